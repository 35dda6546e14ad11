/*
 * Holds the profile tab's own stack: the profile page first, with the sign-up and the selfie
 * timeline opening on top of it. Every screen is wrapped by the same boundary layout, and the
 * stack's headers are off unless a screen's options say otherwise.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { SelfieTimelinePage } from '@pelto/navigation/SelfieTimelinePage'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { SelfieTimelineNavOptions } from '@qv/selfie-timeline/navigation/SelfieTimelineNavOptions'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useCallback } from 'react'
import { MyProfile } from './MyProfile'

/**
 * The names are also written out elsewhere: openCard passes "My Profile Home" as the origin, and a
 * card's navigation_reference may name a route here. Renaming one means changing those too.
 */
export type MyProfileRoutes = {
  'My Profile Home': object | undefined
  SignUp: RootRoutes['SignUp']
  'Selfie Timeline': object | undefined
}

/**
 * Made once, outside the component: made during a render, it would be a new component each time
 * and lose its state.
 */
const SignUp = lazyScreen(async () => (await import('@pelto/screens/signUp/SignUp')).SignUp)

const Stack = createNativeStackNavigator<MyProfileRoutes>()

export function MyProfileNavigation() {
  // The effect runs again whenever its callback changes, so without useCallback each render in
  // focus would log another visit.
  useFocusEffect(
    useCallback(() => Logger.info('User navigated to the MyProfileNavigation page.'), []),
  )
  return (
    <Stack.Navigator
      initialRouteName="My Profile Home"
      screenOptions={{ headerShown: false }}
      screenLayout={boundedScreen}
    >
      <Stack.Screen name="My Profile Home" component={MyProfile} />
      <Stack.Screen name="SignUp" component={SignUp} />
      <Stack.Screen
        name="Selfie Timeline"
        component={SelfieTimelinePage}
        options={SelfieTimelineNavOptions()}
      />
    </Stack.Navigator>
  )
}
