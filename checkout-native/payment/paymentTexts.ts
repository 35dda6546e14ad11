import { useSharedText } from '@qv/services/cms/useSharedText'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { endOfNumber } from '../services/order/samePayment'
import type { Payment } from '../services/profiles/PaymentProfileClient'
import { useStringsStore } from '../services/strings/stringsStore'

/** A text that the editors have for one payment type */
type MethodText = { paymentTypeId?: number | null; paymentMethodText?: string | null }

/** Those that are no single text. Any may be missing. */
type PaymentTexts = {
  creditCard?: { fieldLabel?: string } | null
  creditCardDate?: { label?: string } | null
  otherPaymentMethods?: MethodText[] | null
} & { [Name in TextName]?: string }

type TextName =
  | 'accountHolderLabel'
  | 'add'
  | 'addNewPaymentSectionTitle'
  | 'agreeToSavePaymentType'
  | 'agreeToTermsOfUseMessage'
  | 'billingDisclaimer'
  | 'billingSectionTitle'
  | 'cancel'
  | 'choosePaymentType'
  | 'continue'
  | 'creditCardDateInvalid'
  | 'creditCardDateMonthPlaceholder'
  | 'creditCardDateYearPlaceholder'
  | 'creditCardNotRecognized'
  | 'creditOption'
  | 'cvvInvalid'
  | 'cvvLabel'
  | 'edit'
  | 'endingIn'
  | 'expiring'
  | 'fieldRequired'
  | 'ibanLabel'
  | 'installmentLabel'
  | 'invalidIban'
  | 'invalidIbanCountry'
  | 'nameLabel'
  | 'numbersNotAllowed'
  | 'paymentSectionTitle'
  | 'savedPaymentMethods'
  | 'setAsDefault'
  | 'termsOfUse'

export const usePaymentTexts = () => useStringsStore(s => s.paymentComponent) as PaymentTexts

/** The names of buttons, which nobody would find without one */
export function usePaymentButtons() {
  const texts = usePaymentTexts()
  const next = useSharedText('next', 'Next')
  const cancel = useSharedText('cancel', 'Cancel')
  const add = useSharedText('add', 'Add')
  const edit = useSharedText('edit', 'Edit')
  return {
    next: texts.continue || next,
    cancel: texts.cancel || cancel,
    add: texts.add || add,
    edit: texts.edit || edit,
  }
}

/** What the editors say of a payment type, as HTML */
export const methodTextOf = (
  { otherPaymentMethods }: PaymentTexts,
  typeId: number | null | undefined,
) =>
  otherPaymentMethods?.find(method => method.paymentTypeId === typeId)?.paymentMethodText ||
  undefined

/** The end of a card's or an account's number, in words; empty without a number */
export function endingOf({ endingIn = '' }: PaymentTexts, payment: Pick<Payment, 'paymentNumber'>) {
  const end = endOfNumber(payment)
  return end && `${endingIn} ${end}`.trim()
}

/** "Visa ending in 1111", as far as it is known */
export const nameWithEnding = (
  texts: PaymentTexts,
  name: string | undefined,
  payment: Pick<Payment, 'paymentNumber'> | null | undefined,
) => [name, payment && endingOf(texts, payment)].filter(Boolean).join(' ')

/**
 * The kind of a payment, such as "Visa". What can be pressed is called by it alone: the monitoring
 * service gets the names of pressed elements, and neither the end of a number nor its owner.
 */
export function usePaymentTypeName(payment: Payment | null): string {
  const offered = useCheckoutStore(
    s => s.availablePaymentTypes?.find(({ id }) => id === payment?.paymentTypeId)?.localizedName,
  )
  return payment?.paymentTypeDescription || offered || ''
}
