import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { showMessage } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { type SubscriptionTexts, termsMissing } from './subscriptionTexts'

/**
 * Whether a person has agreed to the terms of monthly orders, without which none is placed.
 * `SubscriptionSection` says so where they have not.
 */
export function checkAgreement(): boolean {
  if (useSubscriptionStore.getState().subscriptionTncAgree) return true
  const { termsncondition } = useStringsStore.getState().subscription as SubscriptionTexts
  const text =
    termsncondition?.agreeToTermsSummary || getCommonStrings().recurringTermsMissing || termsMissing
  showMessage(text, 'ERROR', 'SUBSCRIPTION')
  return false
}
