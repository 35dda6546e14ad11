import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { createDrawerNavigator } from '@react-navigation/drawer'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { WellnessDrawer } from './WellnessDrawer'
import { type WellnessDrawerRoutes, type WellnessRoutes, wellnessScreens } from './wellnessRoutes'

const Drawer = createDrawerNavigator<WellnessDrawerRoutes>()
const Stack = createNativeStackNavigator<WellnessRoutes>()
const screens = stackScreens(wellnessScreens)

/** They are there for a visitor, too, who may sign in on the second. */
const forAll: readonly (keyof WellnessRoutes)[] = ['WellnessConsultation', 'Wellness MainList']

/** The consultation with the menu of its sections at the side */
export function WellnessConsultationNavigator() {
  const close = useSharedText('close', 'Close')
  return (
    <Drawer.Navigator
      drawerContent={props => <WellnessDrawer {...props} />}
      screenOptions={{
        headerShown: false,
        drawerType: 'front',
        overlayAccessibilityLabel: close,
        // Until a page lets it be drawn in: on the first one it would lead past the agreement.
        swipeEnabled: false,
      }}
    >
      <Drawer.Screen name="Wellness Consult" component={WellnessStackNavigator} />
    </Drawer.Navigator>
  )
}

/** When the person changes, the former one's sections go. */
function WellnessStackNavigator() {
  const person = usePersonKey()
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={boundedScreen}>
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
