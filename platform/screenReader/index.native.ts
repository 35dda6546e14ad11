import { AccessibilityInfo } from 'react-native'
import { phone } from '../phone'
import type { ScreenReader } from './contract'

/** iPhones have no live regions, and Android's are silent about what has just appeared. */
export const screenReader: ScreenReader = {
  roleOf: role => (phone.platform === 'ios' ? 'button' : role),
  say: (text, atOnce = false) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !atOnce }),
  live: () => ({}),
}
