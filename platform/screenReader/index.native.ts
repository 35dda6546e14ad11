import { AccessibilityInfo } from 'react-native'
import type { ScreenReader } from './contract'

/** iPhones have no live regions, and Android's are silent about what has just appeared. */
export const screenReader: ScreenReader = {
  say: (text, atOnce = false) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !atOnce }),
  live: () => ({}),
}
