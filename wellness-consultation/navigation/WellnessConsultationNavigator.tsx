import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { createDrawerNavigator } from '@react-navigation/drawer'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type WellnessDrawerRoutes, type WellnessRoutes, wellnessScreens } from './wellnessRoutes'

const Drawer = createDrawerNavigator<WellnessDrawerRoutes>()
const Stack = createNativeStackNavigator<WellnessRoutes>()
const screens = stackScreens(wellnessScreens)

/** The consultation with the menu of its sections at the side */
export const WellnessConsultationNavigator = () => (
  <Drawer.Navigator screenOptions={{ headerShown: false }}>
    <Drawer.Screen name="Wellness Consult" component={WellnessStackNavigator} />
  </Drawer.Navigator>
)

const WellnessStackNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={boundedScreen}>
    {screens.map(screen => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
)
