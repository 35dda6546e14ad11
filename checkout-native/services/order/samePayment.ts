import type { Payment } from '../profiles/PaymentProfileClient'

/** What lists show of a card's or an account's number; people write the latter in groups. */
export const endOfNumber = ({ paymentNumber }: Pick<Payment, 'paymentNumber'>): string =>
  paymentNumber?.replace(/\s/g, '').slice(-4) ?? ''

export const isSameKind = (one: Payment, other: Payment) =>
  one.paymentTypeId === other.paymentTypeId && endOfNumber(one) === endOfNumber(other)

const shown = ['paymentName', 'expMonth', 'expYear'] as const
export const looksSame = (one: Payment, other: Payment) =>
  isSameKind(one, other) && shown.every(field => (one[field] ?? '') === (other[field] ?? ''))

const hasId = ({ bePaymentTypeId: id }: Payment) => id !== undefined && id !== null

/** Another number is another card, even if it is all that is left of two with one id. */
const canBeSame = (one: Payment, other: Payment) =>
  endOfNumber(one) && endOfNumber(other)
    ? endOfNumber(one) === endOfNumber(other)
    : one.paymentTypeId === other.paymentTypeId

/**
 * The payment of a list that is this one, which may be of an earlier list. It is known by its id; where
 * that is missing, or others have the same, by what people see of it.
 */
export function findPayment(
  payments: Payment[],
  wanted: Payment | null | undefined,
): Payment | undefined {
  if (!wanted || payments.includes(wanted)) return wanted ?? undefined
  const sameId = payments.filter(
    payment =>
      hasId(wanted) &&
      payment.bePaymentTypeId === wanted.bePaymentTypeId &&
      canBeSame(payment, wanted),
  )
  if (sameId.length === 1) return sameId[0]
  const candidates = sameId.length
    ? sameId
    : payments.filter(payment => !hasId(payment) || !hasId(wanted))
  const like = candidates.filter(payment => looksSame(payment, wanted))
  return like.find(payment => JSON.stringify(payment) === JSON.stringify(wanted)) ?? like[0]
}
