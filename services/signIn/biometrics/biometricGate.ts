import { mayBeOn } from '../../featureToggles/featureFlagStore'
import { toggles } from '../../featureToggles/toggles'
import { getEnableBiometricLogin, setEnableBiometricLogin } from '../../globalVariables/globalStore'
import { renewDamagedRecords } from '../../guardedRecord'
import { inTime } from '../../inTime'
import { AuthClient } from '../AuthClient'
import { useAuthStore } from '../authStore'
import { renewRecords } from './proof'

/**
 * The person has asked for their face or finger before a session on this phone is used, or nobody
 * knows whether they have.
 */
export const isBiometricGateActive = () =>
  getEnableBiometricLogin() && mayBeOn(toggles.biometricSignIn)

const patienceMs = 3000

/** Whether a session may be on this phone. One that fails to answer, or is slow, does not say no. */
export async function mayHoldSession(): Promise<boolean> {
  const mayHold = await inTime(new AuthClient().holdsTokens(), patienceMs).catch(() => true)
  if (!mayHold) renewDamagedRecords({ asksForFace: false })
  return mayHold
}

/**
 * Signs out on this phone. The session waits for a face or finger, so whoever goes on without one
 * must not find themselves in it. Rejects, and keeps the sensor in front of it, when it is still there.
 */
export async function endHeldSession() {
  await useAuthStore.getState().customSignOut()
  if (await new AuthClient().holdsTokens()) throw new Error('The phone still holds the session')
  renewRecords(false)
  setEnableBiometricLogin(false)
}
