import type { Selfie } from './Selfie'
import { useSelfiePhotoStore } from './selfiePhotoStore'
import { useSelfieSelectedPhotoStore } from './selfieSelectedPhotoStore'

export function forgetSelfie(selfie: Selfie) {
  useSelfiePhotoStore.getState().removeSelfie(selfie)
  // It may have been picked in a list that is open elsewhere.
  useSelfieSelectedPhotoStore.getState().removeSelfie(selfie)
}
