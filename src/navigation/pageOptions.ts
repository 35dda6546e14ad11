/*
 * Works out a page's options from the navigation state, so that an ordinary page over a modal
 * covers the whole phone where there are sheets.
 */
import { hasSheets } from '@qv/platform/sheets'
import { DefaultTheme, type NavigationProp } from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { isOverModal } from './isOverModal'
import type { RootRoutes } from './rootRoutes'
import { routes } from './routes'

/**
 * A transparent modal lets the page below show through, hence the background.
 */
const wholePage: NativeStackNavigationOptions = {
  presentation: 'transparentModal',
  contentStyle: { backgroundColor: DefaultTheme.colors.background },
}

type Props = { route: { key: string }; navigation: NavigationProp<RootRoutes> }

/** How a root page is shown, beside what its route says itself */
export function pageOptions({ route, navigation }: Props): NativeStackNavigationOptions {
  const open = navigation.getState().routes
  const place = open.findIndex(({ key }) => key === route.key)
  // Pages above are cut off, since they must not change this one. An unknown key gives place -1,
  // an empty list and no override.
  const ways = open.slice(0, place + 1).map(({ name }) => routes[name].options?.presentation)
  return { headerShown: false, ...(hasSheets && isOverModal(ways) ? wholePage : undefined) }
}
