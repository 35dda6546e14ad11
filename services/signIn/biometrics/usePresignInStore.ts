import type { PromptOptions, PromptResult } from '@qv/platform/biometrics'
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { setEnableBiometricLogin } from '../../globalVariables/globalStore'
import { inTime } from '../../inTime'
import { Logger } from '../../logging/datadogLogger'
import { describeError } from '../../logging/describeError'
import { passWelcomePage } from '../../navigation/passWelcomePage'
import { useAuthStore } from '../authStore'
import { currentSession, type Session } from '../session'
import { signOutOnPhone } from '../signOutOnPhone'
import { BIOMETRIC_ERROR, BiometricAuth } from './BiometricAuth'
import { endHeldSession, isBiometricGateActive, mayHoldSession } from './biometricGate'
import { askForProof, proveByFace } from './proof'

const defaultPrompt: PromptOptions = {
  promptMessage: 'Authenticate using your biometric.',
  cancelButtonText: 'Cancel',
}

/** The way into a session that this phone still holds: past the phone's sensor. */
export function usePresignInStore() {
  const navigation = useNavigation()
  const { key } = useRoute()
  const [biometryType, setBiometryType] = useState<string>()
  const [status, setStatus] = useState<'idle' | 'busy' | 'refused' | 'failed'>('idle')

  /** Whose session the sensor was asked about. */
  const [asked, setAsked] = useState<Session>()

  async function authenticateWithBiometric(options = defaultPrompt): Promise<PromptResult> {
    const sensor = await BiometricAuth.isSensorAvailable()
    setBiometryType(sensor.biometryType)
    if (!sensor.available) return { success: false, error: sensor.error }
    if (!isBiometricGateActive()) {
      return { success: false, error: 'User did not allow to use biometric' }
    }
    return BiometricAuth.simplePrompt(options).catch((refusal: PromptResult) => refusal)
  }

  async function enter() {
    proveByFace()
    const { isCurrent } = currentSession()
    const user = await useAuthStore.getState().getUser()
    if (!isCurrent()) return
    if (user) passWelcomePage(navigation, key)
    else if (await mayHoldSession()) throw new Error('The phone did not give the session')
  }

  async function leave() {
    const tellServices = await signOutOnPhone()
    setEnableBiometricLogin(false)
    // Nobody waits for them: the phone is signed out.
    void tellServices().catch((error: unknown) =>
      console.log('Failed sign out', describeError(error)),
    )
  }

  async function signIn(options?: PromptOptions) {
    // Without the gate, a refused or cancelled prompt must not end the session.
    if (!isBiometricGateActive()) return
    setStatus('idle')
    askForProof()
    const session = currentSession()
    const { isCurrent } = session
    try {
      // A visitor may have asked for it when they still had a session.
      if (!(await mayHoldSession())) return
      setAsked(session)
      const { success, error } = await authenticateWithBiometric(options)
      // Whoever was asked has gone on in another way: the answer must not end what came after.
      if (!isCurrent()) return
      if (error === BIOMETRIC_ERROR.TRY_LIMIT_EXCEEDED) console.log('Limited exceded')
      // Only meanwhile the phone may have told that they never asked for this.
      const mayEnter = success || !isBiometricGateActive()
      const next = mayEnter ? enter : endings[error ?? '']
      if (next) {
        setStatus('busy')
        await inTime(next())
      }
      setStatus(mayEnter || error === BIOMETRIC_ERROR.USER_CANCELLATION ? 'idle' : 'refused')
    } catch (error) {
      Logger.error('Biometric sign-in failed', 'usePresignInStore', error)
      setStatus('failed')
    }
  }

  const endings: Record<string, () => Promise<void>> = {
    [BIOMETRIC_ERROR.PERMISSION_DENIED]: endHeldSession,
    // Cancelling the prompt signs out.
    [BIOMETRIC_ERROR.USER_CANCELLATION]: leave,
  }

  return {
    authenticateWithBiometric,
    useBiometricLogin: signIn,
    biometryType,
    loadingState: status === 'busy',
    /** The sensor did not know the person, or could not ask. */
    refused: status === 'refused',
    failed: status === 'failed',
    /** Not after a sign-in that was begun and given up: it has ended the session behind the sensor. */
    canAskAgain: Boolean(asked?.isCurrent()) && isBiometricGateActive(),
  }
}
