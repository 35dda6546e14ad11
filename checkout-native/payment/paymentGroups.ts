import type { AvailablePayment } from '../services/order/OrderClient'
import type { Payment } from '../services/profiles/PaymentProfileClient'
import { CreditCardPaymentTypeIds, PaymentTypes } from '../services/profiles/paymentTypes'

export type PaymentTypeGroup = {
  label: string | null | undefined
  /** Choosing the group selects the first of them. */
  paymentTypes: AvailablePayment[]
  selected: boolean
}

const { SDD, SIMV, CBLU } = PaymentTypes

export const isCardType = (id: number | null | undefined) =>
  id !== null && id !== undefined && CreditCardPaymentTypeIds.includes(id)

/** A type for which people enter no number */
export const isEmptyPayment = (type: AvailablePayment | undefined) =>
  type?.formName === 'emptyPayment'

/** What an order offers, as the screens show it: cards in one group, and what can be added */
export function groupPaymentTypes(offered: AvailablePayment[] | null, saved: Payment[]) {
  const ofId = (wanted: number) => offered?.filter(({ id }) => id === wanted) ?? []
  const creditPaymentTypes = offered?.filter(({ id }) => isCardType(id))
  // A type that is saved already is not offered again, except for bank accounts: people can have
  // several.
  const nonCreditPaymentTypes = offered?.filter(
    ({ id }) =>
      !isCardType(id) && (id === SDD || !saved.some(({ paymentTypeId }) => paymentTypeId === id)),
  )
  const groupedCreditPaymentTypes =
    creditPaymentTypes?.filter(({ id }) => id !== SIMV && id !== CBLU) ?? []
  const simvPaymentTypes = ofId(SIMV)
  const carteBleuePaymentTypes = ofId(CBLU)
  const single = [...simvPaymentTypes, ...carteBleuePaymentTypes, ...(nonCreditPaymentTypes ?? [])]
  return {
    creditPaymentTypes,
    nonCreditPaymentTypes,
    groupedCreditPaymentTypes,
    simvPaymentTypes,
    carteBleuePaymentTypes,
    addablePaymentTypes: [...groupedCreditPaymentTypes, ...single],
    singlePaymentTypes: single,
  }
}
