/*
 * Offers a visitor two ways to an account, signing in and signing up, and tells whether a sign-in
 * is running. A failed sign-in is logged and shown in a toast here, so callers need not catch it.
 */
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { AuthErrorCode } from '@qv/services/signIn/authErrors'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { outsideSignUpPage } from '@qv/services/webPages/outsideSignUpPage'
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { errorMessage } from './errorMessage'

const component = 'SkinConsultationNavigator'

/** How a visitor becomes somebody whose answers are kept */
export function useWaysIn() {
  const navigation = useNavigation()
  const [isSigningIn, setSigningIn] = useState(false)

  async function signInFunc() {
    // Set before the wait, so that the busy page shows throughout it.
    setSigningIn(true)
    try {
      await useAuthStore.getState().signIn()
    } catch (error) {
      // Who gave up knows it.
      if (describeError(error).code !== AuthErrorCode.OKTA_CANCELLED) {
        Logger.error('skinV3::The sign-in failed', component, error)
        showQVToast(ToastTypes.ERROR, errorMessage())
      }
    }
    // Reached after a success, a failure and a cancelled sign-in alike; otherwise the busy page
    // would stay.
    setSigningIn(false)
  }

  function navToSignUp() {
    const event = ['skinV3_Sign_Up', component, { account_id: 'anonymous' }] as const
    Logger.event(...event, 'ZephlinProfile-Sign-Up-Click')
    // A page outside the app goes first where there is one. Otherwise the route `SignUp` opens,
    // whose name `useSync` looks for to keep a visitor's answers meanwhile.
    const page = outsideSignUpPage()
    if (page) openWebPage(page)
    else navigation.navigate('SignUp')
  }

  return { isSigningIn, signInFunc, navToSignUp }
}
