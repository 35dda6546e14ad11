/*
 * Puts the home page and the selfie timeline on one native stack that starts at home, with the
 * same boundary layout around both screens.
 */
import { SelfieTimelinePage } from '@pelto/navigation/SelfieTimelinePage'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { SelfieTimelineNavOptions } from '@qv/selfie-timeline/navigation/SelfieTimelineNavOptions'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { HomePageV2 } from './HomePageV2'
import { HOME_V2, Selfie_TImeline } from './routeNames'

/**
 * The keys are the constants that name the screens below, so type and navigator can't drift apart.
 */
export type HomeRoutes = {
  [HOME_V2]: object | undefined
  [Selfie_TImeline]: object | undefined
}

const Stack = createNativeStackNavigator<HomeRoutes>()

/**
 * A screen's own options win over screenOptions, so the timeline's can override the hidden header.
 */
export const HomeNavigationV2 = () => (
  <Stack.Navigator
    initialRouteName={HOME_V2}
    screenOptions={{ headerShown: false }}
    screenLayout={boundedScreen}
  >
    <Stack.Screen name={HOME_V2} component={HomePageV2} />
    <Stack.Screen
      name={Selfie_TImeline}
      component={SelfieTimelinePage}
      options={SelfieTimelineNavOptions()}
    />
  </Stack.Navigator>
)
