import { useSharedText } from '@qv/services/cms/useSharedText'
import { useStringsStore } from '../services/strings/stringsStore'

type TextName =
  | 'selectZrmOptionText'
  | 'shipImmediateLabel'
  | 'shipFutureLabel'
  | 'defaultShipLabel'
  | 'shipAlwaysLabel'
  | 'zrmOptions'
  | 'processMyZrmText'
  | 'firstOrderText'
  | 'recurringOrderTextImmediate'
  | 'recurringOrderTextFuture'
  | 'manageYourZrmText'

type Group<Name extends string> = { [Key in Name]?: string } | null

/** What is said about orders that come every month. Any text may be missing, and any group. */
export type SubscriptionTexts = { [Name in TextName]?: string } & {
  termsncondition?: Group<'zrmTncText' | 'zrmTncUrl' | 'zrmTncCheckboxText' | 'agreeToTermsSummary'>
  smallShipTextFields?: Group<
    'shipNowTextSmall' | 'firstShipTextSmall' | 'recurringShipDayTextSmall'
  >
}

export const useSubscriptionTexts = () => useStringsStore(s => s.subscription) as SubscriptionTexts

export const termsMissing = 'Please accept the terms of recurring orders.'

/** What asks people to agree to the terms, and what they agree to; neither is ever empty. */
export function useTerms() {
  const { termsncondition } = useSubscriptionTexts()
  const missing = useSharedText('recurringTermsMissing', termsMissing)
  const agreed = useSharedText('recurringTermsAgree', 'I accept the terms of recurring orders.')
  return {
    summary: termsncondition?.agreeToTermsSummary || missing,
    label: termsncondition?.zrmTncCheckboxText || agreed,
  }
}
