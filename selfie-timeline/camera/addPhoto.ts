import { showNativeAlert } from '@qv/platform/nativeAlert'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { forgetSelfie } from '../selfies/forgetSelfie'
import { logFailure } from '../selfies/logFailure'
import type { Selfie } from '../selfies/Selfie'
import { getSelfieTimelineFormattedDate, getSelfieTimelineRawDate } from '../selfies/selfieDates'
import {
  discardPicture,
  generateSelfieID,
  moveSelfieToStorage,
  SelfieFileSystem,
} from '../selfies/selfieFiles'
import { selfiesStored, useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { component, type PhotoPage } from './photoPage'

/** Lists a selfie whose picture is there. Without a place in the stored list it would be lost. */
async function keepSelfie(selfie: Selfie, errorText: string) {
  useSelfiePhotoStore.getState().addSelfie(selfie)
  try {
    await selfiesStored()
  } catch (cause) {
    forgetSelfie(selfie)
    throw new Error(errorText, { cause })
  }
}

/** Puts a photo among the selfies. The camera has closed by then, so a failure shows over any page. */
export async function addPhoto(
  photo: string,
  caption: string,
  page: Pick<PhotoPage, 'selfie_date_format' | 'selfie_save_error'>,
  time = getSelfieTimelineRawDate(),
) {
  const id = generateSelfieID()
  const base64 = `${id}.jpg`
  const address = `${SelfieFileSystem.selfieFileDirectory}${base64}`
  try {
    await moveSelfieToStorage(photo, address, page.selfie_save_error)
    const selfie = {
      id,
      base64,
      dateTimeRaw: time,
      dateTimeFormatted: getSelfieTimelineFormattedDate(
        true,
        page.selfie_date_format ?? '',
        getLocalization(LocalizationFormat.MOMENT),
        time,
      ),
      caption,
    }
    await keepSelfie(selfie, page.selfie_save_error)
  } catch (error) {
    logFailure('Selfie Timeline Save Photo Error', component, error)
    showNativeAlert('', describeError(error).message, { text: 'OK' })
    // It lies where the camera put it, or already among the selfies.
    await Promise.all([photo, address].map(discardPicture))
    return
  }
  Logger.event('Selfie_Timeline_Photo_Saved', component, { 'file-name': base64 }, 'click')
}
