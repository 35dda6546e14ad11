import * as Application from 'expo-application'
import * as Device from 'expo-device'
import { getLocales } from 'expo-localization'
import { AccessibilityInfo, Platform } from 'react-native'
import { createEvents } from '../createEvents'
import type { Phone } from './contract'

export type { Phone, PlatformName } from './contract'

let screenReader = false
const screenReaderStarts = createEvents<void>()
function keepScreenReader(isOn: boolean) {
  const starts = isOn && !screenReader
  screenReader = isOn
  if (starts) screenReaderStarts.emit()
}
// The answer comes while the splash is in view.
AccessibilityInfo.isScreenReaderEnabled().then(keepScreenReader, () => {})
AccessibilityInfo.addEventListener('screenReaderChanged', keepScreenReader)

export const phone: Phone = {
  platform: Platform.OS === 'android' ? 'android' : 'ios',
  apiLevel: Device.platformApiLevel ?? 0,
  applicationName: Application.applicationName ?? 'Pelto',
  version: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  get locale() {
    const { languageTag, languageCode, regionCode } = getLocales()[0] ?? {}
    // The tag may have no country, or another part before it: "es-419" in Mexico, "zh-Hant-TW" in Taiwan.
    return languageCode && regionCode ? `${languageCode}-${regionCode}` : languageTag
  },
  get screenReader() {
    return screenReader
  },
  onScreenReader: screenReaderStarts.on,
}
