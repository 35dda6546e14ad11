/*
 * Gives one short pulse, through Android's own haptics there and as a medium impact elsewhere,
 * without making the caller wait or handle failures.
 */
import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  performAndroidHapticsAsync,
} from 'expo-haptics'
import { phone } from '../phone'
import type { Pulse } from './contract'

export const pulse: Pulse = () => {
  const done =
    phone.platform === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Context_Click)
      : impactAsync(ImpactFeedbackStyle.Medium)
  // A phone that cannot do it stays still.
  done.catch(() => {})
}
