import type { AvailablePayment } from '../../services/order/OrderClient'
import { countryOfEntry, type PlaceField, placeFields } from '../../services/profiles/addressForm'
import type { PaymentFormData } from '../../services/profiles/paymentForm'
import { PaymentTypes } from '../../services/profiles/paymentTypes'
import { isCardType, isEmptyPayment } from '../paymentGroups'

/** What a payment is made of: a card, a bank account, or nothing that has to be typed */
export type FormType = 'CCARD' | 'SEPA' | 'OTHER'

/** "unknown" until the market's settings and the order's payment types are there */
export type BillingAddress = 'shown' | 'hidden' | 'unknown'

export type PaymentFormValues = PaymentFormData & {
  /** A new payment is saved anyway. With this, a bank account becomes the default if there is none. */
  save?: boolean
  mobilePhone?: string
  mobilePhoneCountry?: string
}

/** Undefined for a type that cannot be added here */
export function formTypeOf(type: AvailablePayment | null | undefined): FormType | undefined {
  if (!type) return undefined
  if (isCardType(type.id)) return 'CCARD'
  if (type.id === PaymentTypes.SDD) return 'SEPA'
  return isEmptyPayment(type) ? 'OTHER' : undefined
}

export function billingAddressOf(
  typeId: number | undefined,
  offered: AvailablePayment[] | null,
  useNewBillingAddress: boolean | undefined,
): BillingAddress {
  if (useNewBillingAddress === false) return 'hidden'
  if (useNewBillingAddress === undefined || !offered) return 'unknown'
  const type = offered.find(({ id }) => id === typeId)
  return type?.formName?.toLowerCase().includes('withaddress') ? 'shown' : 'hidden'
}

const addressFields = [...(Object.keys(placeFields) as PlaceField[]), 'email', 'phone'] as const
const cardFields = ['paymentName', 'paymentTypeId', 'paymentNumber', 'expMonth', 'expYear'] as const

const pick = <Field extends keyof PaymentFormData>(
  values: PaymentFormData,
  fields: readonly Field[],
) => Object.fromEntries(fields.map(field => [field, values[field]])) as Pick<PaymentFormData, Field>

type NewPayment = {
  type: AvailablePayment
  country: string
  address: BillingAddress
}

/**
 * A new payment with what its own fields hold, and nothing of those that were shown before: the
 * number of a card does not go out with another kind of payment.
 */
export function newPayment(
  values: PaymentFormValues,
  { type, country, address }: NewPayment,
): PaymentFormData {
  const { id: paymentTypeId, localizedName } = type
  const common = {
    ...(address === 'shown' && pick(values, addressFields)),
    country,
    default: Boolean(values.default),
  }
  switch (formTypeOf(type)) {
    case 'CCARD':
      return { ...common, ...pick(values, cardFields) }
    case 'SEPA':
      return { ...common, ...pick(values, ['paymentName', 'paymentNumber']), paymentTypeId }
    case 'OTHER':
      return { ...common, paymentName: localizedName ?? undefined, paymentTypeId }
    default:
      throw new Error(`There is no form for the payment type ${paymentTypeId}`)
  }
}

type ChangedPayment = {
  address: BillingAddress
  /** As the form was opened */
  opened: PaymentFormData
  market: string
}

/** A changed payment. Its address goes only where the market has none, and not while that is unknown. */
export function changedPayment(
  values: PaymentFormValues,
  { address, opened, market }: ChangedPayment,
): PaymentFormData {
  if (address === 'unknown') return values
  if (address === 'shown') return { ...values, country: countryOfEntry(values, opened, market) }
  const none = Object.fromEntries(addressFields.map(field => [field, undefined]))
  return { ...values, ...none }
}
