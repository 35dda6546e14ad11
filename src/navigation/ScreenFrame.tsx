import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { InSheet } from '@qv/mobile-ui/safeArea/InSheet'
import { OutOfReach } from '@qv/platform/outOfReach'
import { type NavigationProp, useIsFocused } from '@react-navigation/native'
import { type ReactNode, useState } from 'react'
import { isModal } from './isModal'
import type { RootRoutes } from './rootRoutes'
import { routes } from './routes'

type Props = {
  route: { key: string }
  navigation: Pick<NavigationProp<RootRoutes>, 'getState'>
  children: ReactNode
}

/** For each root screen: one that breaks leaves the others alone, and those below another rest. */
export function ScreenFrame({ route, navigation, children }: Props) {
  const [isInSheet] = useState(() => {
    const open = navigation.getState().routes
    const place = open.findIndex(({ key }) => key === route.key)
    return isModal(open.slice(0, place + 1).map(({ name }) => routes[name].options?.presentation))
  })
  const screen = boundedScreen({ children })
  return (
    <OutOfReach when={!useIsFocused()}>
      {isInSheet ? <InSheet>{screen}</InSheet> : screen}
    </OutOfReach>
  )
}
