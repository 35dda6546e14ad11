/*
 * Gathers the account's screens in one native stack that opens at AccountMain, without the stack's
 * own headers and with each screen laid out through boundedScreen. The route types fix what a
 * screen may be passed, and a line is logged whenever the stack gains focus.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useCallback } from 'react'
import { AccountInformation } from './information/AccountInformation'
import { AccountMain } from './main/AccountMain'
import { ManageMyData } from './manageMyData/ManageMyData'
import { ProfileMarketSelector } from './market/ProfileMarketSelector'
import { PrivacyScreen } from './privacy/PrivacyScreen'
import { AccountSettings } from './settings/AccountSettings'

/** The account page passes on the title under which it lists the screen. */
type FromMenu = { screenTitle?: string } | undefined

/**
 * The stack below is typed by these keys, so a screen's name has to be one of them. FromMenu
 * includes undefined, so those screens open with or without a title. SignUp borrows its params
 * from the root routes, which keeps the two in step.
 */
export type AccountRoutes = {
  AccountMain: undefined
  AccountInformation: FromMenu
  SignUp: RootRoutes['SignUp']
  AccountSettings: FromMenu
  Privacy: FromMenu
  ManageMyData: FromMenu
  ProfileMarketSelector: FromMenu
}

/**
 * Made once, outside the component: made at each render it would be a new component type, and
 * React would mount the screen anew.
 */
const SignUp = lazyScreen(async () => (await import('@pelto/screens/signUp/SignUp')).SignUp)

const Stack = createNativeStackNavigator<AccountRoutes>()

export function AccountNavigation() {
  // useCallback keeps the effect the same between renders; a new function each time would log at
  // every render while focused.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the AccountNavigator page.'), []))
  return (
    <Stack.Navigator
      initialRouteName="AccountMain"
      screenOptions={{ headerShown: false }}
      screenLayout={boundedScreen}
    >
      <Stack.Screen name="AccountMain" component={AccountMain} />
      <Stack.Screen name="AccountInformation" component={AccountInformation} />
      <Stack.Screen name="SignUp" component={SignUp} />
      <Stack.Screen name="AccountSettings" component={AccountSettings} />
      <Stack.Screen name="Privacy" component={PrivacyScreen} />
      <Stack.Screen name="ManageMyData" component={ManageMyData} />
      <Stack.Screen name="ProfileMarketSelector" component={ProfileMarketSelector} />
    </Stack.Navigator>
  )
}
