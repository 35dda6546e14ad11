import { useFeatureFlagStore } from '../../featureToggles/featureFlagStore'
import { toggles } from '../../featureToggles/toggles'
import { getEnableBiometricLogin, setEnableBiometricLogin } from '../../globalVariables/globalStore'
import { AuthClient } from '../AuthClient'
import { useAuthStore } from '../authStore'

/** The person has asked for their face or finger before a session on this phone is used. */
export const isBiometricGateActive = () =>
  getEnableBiometricLogin() && useFeatureFlagStore.getState().isEnabled(toggles.biometricSignIn)

/**
 * Signs out on this phone. The session waits for a face or finger, so whoever goes on without one
 * must not find themselves in it. Rejects, and keeps the sensor in front of it, when it is still there.
 */
export async function endHeldSession() {
  await useAuthStore.getState().customSignOut()
  if (await new AuthClient().holdsTokens()) throw new Error('The phone still holds the session')
  setEnableBiometricLogin(false)
}
