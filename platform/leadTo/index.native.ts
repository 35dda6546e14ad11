/*
 * Moves the screen reader's focus by an accessibility event; null does nothing.
 */
import { AccessibilityInfo } from 'react-native'
import type { leadTo as inBrowser } from './index'

export const leadTo: typeof inBrowser = element => {
  if (element) AccessibilityInfo.sendAccessibilityEvent(element, 'focus')
}
