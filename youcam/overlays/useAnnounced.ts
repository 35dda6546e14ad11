import { phone } from '@qv/platform/phone'
import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Says a text whenever it changes, where a live region does not: on iPhones. */
export function useAnnounced(text: string) {
  useEffect(() => {
    if (text && phone.platform === 'ios') AccessibilityInfo.announceForAccessibility(text)
  }, [text])
}
