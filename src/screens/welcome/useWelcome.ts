import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { openAddress } from '@qv/platform/openAddress'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import {
  areGlobalVariablesKnown,
  globalVariablesRead,
} from '@qv/services/globalVariables/globalStore'
import { inTime } from '@qv/services/inTime'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { passWelcomePage } from '@qv/services/navigation/passWelcomePage'
import { AuthErrorCode } from '@qv/services/signIn/authErrors'
import { useAuthStore } from '@qv/services/signIn/authStore'
import {
  endHeldSession,
  isBiometricGateActive,
  mayHoldSession,
} from '@qv/services/signIn/biometrics/biometricGate'
import { isProven } from '@qv/services/signIn/biometrics/proof'
import { usePresignInStore } from '@qv/services/signIn/biometrics/usePresignInStore'
import { outsideSignUpPage } from '@qv/services/webPages/outsideSignUpPage'
import { useIsFocused, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useRef, useState } from 'react'
import { tellSignInFailed } from './tellSignInFailed'

type Navigation = NativeStackNavigationProp<RootRoutes, 'PreSignIn'>

const screen = 'PreSignIn'
const anonymous = { account_id: 'anonymous' }

function biometricPrompt() {
  const { promptMessageBiometric, cancel } = getCommonStrings()
  return {
    promptMessage: promptMessageBiometric || 'Authenticate using your biometrics.',
    cancelButtonText: cancel || 'Cancel',
  }
}

/** Right after a sign-in the person's record is still to be loaded; nobody waits for that. */
async function recordSignIn() {
  const accountNumber = (await useAuthStore.getState().getUser())?.user_profile?.sapId
  Logger.info('User logged in')
  Logger.event(
    'PreSignIn_Log_In',
    screen,
    { account_id: accountNumber },
    'preSignIn-validate-user-already-loggedIn',
  )
}

/** The ways from the welcome page into the app. */
export function useWelcome(navigation: Navigation) {
  const [signingIn, setSigningIn] = useState(false)
  const [failed, setFailed] = useState(false)
  /** The person has gone on without the sensor, so its failure no longer shows. */
  const [passedBy, setPassedBy] = useState(false)
  const mounted = useRef(false)
  const { key } = useRoute()
  const { useBiometricLogin: passSensor, ...biometric } = usePresignInStore()

  const isBusy = signingIn || biometric.loadingState
  const isOnTheirWay = () => isBusy && isProven()

  async function enterWithBiometrics() {
    const isChoiceKnown = areGlobalVariablesKnown()
    // Whoever cancels the prompt is signed out, and would end what they have just begun.
    if (!signingIn) await passSensor(biometricPrompt())
    if (isChoiceKnown) return
    // The phone may tell only now that they have never asked for this.
    await globalVariablesRead()
    if (mounted.current && !isBiometricGateActive()) await enterIfSignedIn()
  }

  async function enterIfSignedIn({ isNew = false } = {}) {
    const { getAccessToken } = useAuthStore.getState()
    try {
      const access = await getAccessToken()
      if (!access?.token) return
      if (mounted.current) passWelcomePage(navigation, key)
      else if (!isNew) return
      await recordSignIn()
    } catch (error) {
      const { isAuthenticated } = useAuthStore.getState()
      Logger.error(describeError(error).message, screen, error, { authStatus: isAuthenticated })
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each visit
  useEffect(() => {
    mounted.current = true
    void (isBiometricGateActive() ? enterWithBiometrics() : enterIfSignedIn())
    return () => {
      mounted.current = false
    }
  }, [])

  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  useEffect(() => {
    // Whoever signs in on another page does not come back to this one.
    if (isAuthenticated && !navigation.isFocused()) passWelcomePage(navigation, key)
  }, [isAuthenticated, navigation, key])

  async function signIn() {
    // The busy indicator lets touches through.
    if (signingIn) return
    setSigningIn(true)
    setFailed(false)
    // It ends the session behind the sensor, which nobody can be asked to try again.
    setPassedBy(true)
    try {
      await useAuthStore.getState().signIn()
      // Whoever has just signed in needs no further proof.
      await enterIfSignedIn({ isNew: true })
    } catch (error) {
      Logger.error('User sign in failed', screen, error)
      // Nobody needs a message about what they have cancelled.
      const hasFailed = describeError(error).code !== AuthErrorCode.OKTA_CANCELLED
      setFailed(hasFailed)
      if (hasFailed && !navigation.isFocused()) tellSignInFailed()
    } finally {
      setSigningIn(false)
    }
  }

  /**
   * Every way on that asks for neither a face nor a sign-in begins with this, or it would lead into
   * the session behind the sensor. Says whether the way is open.
   */
  async function leaveSensor(): Promise<boolean> {
    if (!isBiometricGateActive()) return true
    try {
      // Whoever is just signing in, or has shown their face, would lose the session that begins.
      if (!isOnTheirWay() && (await mayHoldSession()) && !isOnTheirWay()) {
        await inTime(endHeldSession())
      }
      setPassedBy(true)
      return true
    } catch (error) {
      Logger.error('The session behind the sensor was not ended', screen, error)
      setFailed(true)
      return false
    }
  }

  async function signUp() {
    setFailed(false)
    Logger.event('PreSignIn_Sign_Up', screen, anonymous, 'presignin-navigate-to-signUp-page')
    const address = outsideSignUpPage()
    if (!address) {
      if (await leaveSensor()) navigation.navigate('SignUp', { afterSignUpNav: 'Home' })
      return
    }
    try {
      await openAddress(address)
    } catch (error) {
      const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
      Logger.error('The sign-up page was not opened', screen, error, { country })
      setFailed(true)
    }
  }

  async function skip() {
    if (useDowntimeConfigStore.getState().isAppInMaintenance()) {
      navigation.push('Maintenance')
      return
    }
    if (!(await leaveSensor())) return
    Logger.event('PreSignIn_Skip_Log_In', screen, anonymous, 'presignin-skip-login-btnClicked')
    navigation.navigate('TabNavEntry')
  }

  // The indicator covers the whole app, and whoever has gone on waits for nothing.
  const isInView = useIsFocused()
  const sensorFailed = !passedBy && (biometric.failed || biometric.refused)

  return {
    busy: isBusy && isInView,
    failure: (failed || sensorFailed) && {
      isSensor: biometric.refused && !failed,
      biometryType: biometric.biometryType,
      askSensorAgain: biometric.canAskAgain ? enterWithBiometrics : undefined,
    },
    signIn,
    signUp,
    skip,
  }
}
