import { phone } from '@qv/platform/phone'
import { checkUpdateAvailable } from '@qv/services/configuration/checkUpdateAvailable'
import { getConfigState } from '@qv/services/configuration/configurationStore'

export type VersionResult = {
  hasNewVersionAvailable: boolean
  isMandatoryToUpdate: boolean
  /** The store's page of the app; empty when the configuration has none. */
  peltoAppStoreUrl: string
}

/** Whether the phone's store has a newer build than the installed one, and whether it must be taken. */
export async function updateValidation(): Promise<VersionResult> {
  const configuration = await getConfigState()
  const { hasNewVersionAvailable, isMandatoryToUpdate } = checkUpdateAvailable({
    appLatestBuildNoForIos: configuration.PELTO_IOS_LATEST_BUILD_NO,
    appLatestBuildNoForAndroid: configuration.PELTO_ANDROID_LATEST_BUILD_NO,
    appIosMandatoryToUpdateToLatest: configuration.PELTO_IOS_UPDATE_MANDATORY,
    appAndroidMandatoryToUpdateToLatest: configuration.PELTO_ANDROID_UPDATE_MANDATORY,
  })
  const storeUrl =
    phone.platform === 'ios' ? configuration.URL_PELTO_IOS_APP : configuration.URL_PELTO_ANDROID_APP
  return {
    hasNewVersionAvailable,
    // The configuration's editors write the flag as a word, too: "false" must not hold the way.
    isMandatoryToUpdate: String(isMandatoryToUpdate).toLowerCase() === 'true',
    peltoAppStoreUrl: String(storeUrl ?? ''),
  }
}
