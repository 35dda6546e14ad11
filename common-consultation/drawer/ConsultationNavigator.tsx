import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import type { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { createDrawerNavigator, type DrawerContentComponentProps } from '@react-navigation/drawer'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'

const Drawer = createDrawerNavigator()
const Stack = createNativeStackNavigator()

type Pages = {
  /** In the order of registration; the stack opens on the first. */
  screens: ReturnType<typeof stackScreens>
  /** Those that are there for a visitor, too. The others go with their person. */
  forAll: readonly string[]
}
type Props = Pages & {
  /** The route of the drawer's one page, which holds the others */
  name: string
  menu: (drawer: DrawerContentComponentProps) => ReactNode
}

/** The pages of a consultation, with the menu of its sections at the side */
export function ConsultationNavigator({ name, menu, ...pages }: Props) {
  const close = useSharedText('close', 'Close')
  return (
    <Drawer.Navigator
      drawerContent={menu}
      screenOptions={{
        headerShown: false,
        drawerType: 'front',
        overlayAccessibilityLabel: close,
        // Until a page lets it be drawn in: on the first one it would lead past the agreement.
        swipeEnabled: false,
      }}
    >
      <Drawer.Screen name={name}>{() => <ConsultationStack {...pages} />}</Drawer.Screen>
    </Drawer.Navigator>
  )
}

function ConsultationStack({ screens, forAll }: Pages) {
  const person = usePersonKey()
  return (
    <Stack.Navigator
      // A swipe from the left edge draws in the menu. The header leads back.
      screenOptions={{ headerShown: false, gestureEnabled: false }}
      screenLayout={boundedScreen}
    >
      {screens.map(screen => (
        <Stack.Screen
          key={screen.name}
          navigationKey={forAll.includes(screen.name) ? undefined : person}
          {...screen}
        />
      ))}
    </Stack.Navigator>
  )
}
