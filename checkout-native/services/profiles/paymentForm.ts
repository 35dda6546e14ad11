import type { PlaceField } from './addressForm'
import type { Payment } from './PaymentProfileClient'

/** Each field of a payment form with that of the saved payment */
const fields = {
  paymentName: 'paymentName',
  paymentNumber: 'paymentNumber',
  paymentToken: 'ccToken',
  expMonth: 'expMonth',
  expYear: 'expYear',
  address1: 'address1',
  address2: 'address2',
  city: 'city',
  country: 'countryCode',
  district: 'district',
  email: 'email',
  phone: 'phone',
  postalCode: 'paymentPostalCode',
  region: 'region',
  storedCredentialsAgreementDate: 'storedCredentialsAgreementDate',
  storedCredentialsNetworkTransactionId: 'storedCredentialsNetworkTransactionId',
} as const satisfies Record<PlaceField, keyof Payment> & Record<string, keyof Payment>

export type PaymentFormData = { [Field in keyof typeof fields]?: string } & {
  id?: number
  /** See `PaymentTypes`; -1 as long as none is chosen */
  paymentTypeId?: number
  default?: boolean
}

export const drovikPaymentToFormData = (payment: Payment): PaymentFormData => ({
  ...Object.fromEntries(
    Object.entries(fields).map(([field, saved]) => [field, payment[saved] ?? undefined]),
  ),
  id: payment.bePaymentTypeId,
  paymentTypeId: payment.paymentTypeId ?? undefined,
  default: Boolean(payment.defaultPayment),
})

/** A new payment. It names every field of the form, so that an empty one empties what was saved. */
export function formDataToDrovikPaymentDraft(form: PaymentFormData): Payment {
  const { paymentName, paymentTypeId = -1 } = form
  if (!paymentName) throw new Error('Payment name field is missing')
  if (paymentTypeId === -1) throw new Error('Payment type ID field is missing')
  const texts = Object.entries(fields).map(([field, saved]) => [
    saved,
    form[field as keyof typeof fields],
  ])
  return { ...Object.fromEntries(texts), paymentTypeId, defaultPayment: Boolean(form.default) }
}

export const formDataToDrovikPayment = (form: PaymentFormData, saved: Payment): Payment => ({
  ...saved,
  ...formDataToDrovikPaymentDraft(form),
})
