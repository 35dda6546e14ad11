import { privacyCenter } from '@pelto/agreements/privacyCenter'
import { setEnableBiometricLogin } from '@pelto/globalVariables/globalStore'
import { useAuthStore } from '@pelto/signIn/authStore'
import { clearProductsStore } from '@pelto/sponsor/purchasedProducts'

/**
 * Signs out on this phone. The session waits for a fingerprint or face, so whoever goes on without
 * one must not find themselves in it.
 */
export async function endHeldSession() {
  await useAuthStore.getState().customSignOut()
  setEnableBiometricLogin(false)
  void clearProductsStore()
  // A failure has been logged, and leaves no former consent behind.
  await privacyCenter.loadAgreements('anonymous').catch(() => {})
}
