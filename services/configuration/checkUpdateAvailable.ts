import { phone } from '@qv/platform/phone'

type LatestBuilds = {
  appLatestBuildNoForIos?: unknown
  appLatestBuildNoForAndroid?: unknown
  appIosMandatoryToUpdateToLatest?: unknown
  appAndroidMandatoryToUpdateToLatest?: unknown
}

/** Compares the installed build with the latest one; a number that is missing means no update. */
export function checkUpdateAvailable(latest: LatestBuilds) {
  const ios = phone.platform === 'ios'
  const latestBuild = ios ? latest.appLatestBuildNoForIos : latest.appLatestBuildNoForAndroid
  return {
    hasNewVersionAvailable:
      Number.parseInt(phone.buildNumber, 10) < Number.parseInt(String(latestBuild), 10),
    isMandatoryToUpdate: ios
      ? latest.appIosMandatoryToUpdateToLatest
      : latest.appAndroidMandatoryToUpdateToLatest,
  }
}
