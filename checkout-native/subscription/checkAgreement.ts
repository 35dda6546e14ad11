import { showMessage } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import type { SubscriptionTexts } from './subscriptionTexts'

const missing = 'Please read and accept the terms of your monthly orders.'

/**
 * Whether a person has agreed to the terms of monthly orders, without which none is placed.
 * `SubscriptionSection` says so where they have not.
 */
export function checkAgreement(): boolean {
  if (useSubscriptionStore.getState().subscriptionTncAgree) return true
  const { termsncondition } = useStringsStore.getState().subscription as SubscriptionTexts
  showMessage(termsncondition?.agreeToTermsSummary || missing, 'ERROR', 'SUBSCRIPTION')
  return false
}
