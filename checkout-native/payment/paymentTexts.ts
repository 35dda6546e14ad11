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
  | 'savedPaymentMethods'
  | 'setAsDefault'
  | 'termsOfUse'

export const usePaymentTexts = () => useStringsStore(s => s.paymentComponent) as PaymentTexts

/** What the editors say of a payment type, as HTML */
export const methodTextOf = (
  { otherPaymentMethods }: PaymentTexts,
  typeId: number | null | undefined,
) =>
  otherPaymentMethods?.find(method => method.paymentTypeId === typeId)?.paymentMethodText ||
  undefined
