import { privacyCenter } from '@pelto/services/agreements/privacyCenter'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import {
  getEnableBiometricLogin,
  setEnableBiometricLogin,
} from '@pelto/services/globalVariables/globalStore'
import { clearProductsStore } from '@pelto/services/sponsor/purchasedProducts'
import { useAuthStore } from '../authStore'

/** The person has asked for their face or finger before a session on this phone is used. */
export const isBiometricGateActive = () =>
  getEnableBiometricLogin() && useFeatureFlagStore.getState().isEnabled(toggles.biometricSignIn)

/** What nobody who is signed out shall find of the person before them. */
export async function forgetPerson() {
  setEnableBiometricLogin(false)
  void clearProductsStore()
  // A failure has been logged, and leaves no former consent behind.
  await privacyCenter.loadAgreements('anonymous').catch(() => {})
}

/**
 * Signs out on this phone. The session waits for a face or finger, so whoever goes on without one
 * must not find themselves in it.
 */
export async function endHeldSession() {
  await useAuthStore.getState().customSignOut()
  await forgetPerson()
}
