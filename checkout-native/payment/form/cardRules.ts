import { findPaymentTypeIdOf, luhnValidate } from '../../services/profiles/cardNumbers'
import { LuhnCheckPaymentTypeIds, PaymentTypes } from '../../services/profiles/paymentTypes'

const { VISA, MC, DISC, AMEX, JCB, DINE } = PaymentTypes

/** Cards that people type here, beside the types that the service names */
const checked: number[] = [...LuhnCheckPaymentTypeIds, VISA, MC, DISC, AMEX, JCB, DINE]

/** The type that a card's number says, or -1 */
export const cardTypeOf = (number: string, offeredIds: number[]) =>
  findPaymentTypeIdOf(number, offeredIds) ?? -1

/** Whether a number can be that of a card which the order takes */
export function isCardTaken(number: string, typeId: number | undefined, offeredIds: number[]) {
  if (typeId === undefined || !offeredIds.includes(typeId)) return false
  return !checked.includes(typeId) || luhnValidate(number)
}

/** Whether a card can still be used; "26" is 2026, and its month counts to the end. */
export function isNotOver(month: string, year: string, now = new Date()): boolean {
  const thisYear = now.getFullYear()
  const itsYear = 2000 + Number(year)
  return itsYear > thisYear || (itsYear === thisYear && Number(month) >= now.getMonth() + 1)
}
