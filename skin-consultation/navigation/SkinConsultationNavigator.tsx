import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type SkinRoutes, skinScreens } from './skinRoutes'

const Stack = createNativeStackNavigator<SkinRoutes>()
const screens = stackScreens(skinScreens)

export const SkinConsultationNavigator = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={boundedScreen}>
    {screens.map(screen => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
)
