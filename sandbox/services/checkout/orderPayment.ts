import { Refusal } from '../../router.ts'
import { numberOfToken } from '../../world/checkout/cardTokens.ts'
import {
  findPaymentType,
  instalmentsFor,
  isCard,
  type PaymentType,
} from '../../world/checkout/paymentTypes.ts'
import { savedPayments } from '../../world/checkout/savedPayments.ts'
import type { Person } from '../../world/people.ts'
import type { World } from '../../world/world.ts'
import type { OrderNote } from './orderMessages.ts'
import { entryOf } from './orderRequest.ts'
import { isAccountNumber, isCardNumber, isInFuture } from './paymentNumbers.ts'

type Wire = Record<string, unknown>

/** What the bank does with a card, by its security code; every other code is right. */
const refusals: Record<string, OrderNote['code']> = {
  '000': 'cardCodeWrong',
  '001': 'paymentDeclined',
  '002': 'bankSilent',
}
/** The bank asks the owner of the card on a page of its own. */
const askingCode = '003'
/** The bank takes its time, so that the order is pending for a while. */
const slowCode = '004'

/** A card or account is named by its number, or by what the profile gives in place of it. */
function isKnown(world: World, person: Person, type: PaymentType, payment: Wire): boolean {
  const { CreditCard, Bank, Custom } = payment as {
    CreditCard?: Wire
    Bank?: Wire
    Custom: unknown
  }
  const number = String((isCard(type) ? CreditCard?.CardNumber : Bank?.IBAN) ?? '')
  const saved = savedPayments(world).find(person, entryOf(Custom, 'PROFILE_ID'))
  if (saved && [saved.ccToken, saved.paymentNumber].includes(number)) return true
  return isCard(type)
    ? numberOfToken(world, number) !== undefined || isCardNumber(number)
    : isAccountNumber(number)
}

/** How an order is paid, or why not. What cannot come from a careful app is refused at once. */
export function readOrderPayment(
  world: World,
  person: Person,
  order: {
    total: number
    currency: string
    payments: Wire[]
    types: PaymentType[]
    country: string
  },
): { isOutside?: boolean; isSlow?: boolean } | OrderNote {
  const { country, payments, currency, total, types } = order
  const [payment] = payments
  if (!payment || payments.length > 1) throw new Refusal(400, { error: 'An order has one payment' })
  const { CreditCard: card, Currency, action } = payment as { CreditCard?: Wire } & Wire
  const type = findPaymentType(Number(entryOf(payment.Custom, 'PAYMENT_TYPE') ?? Number.NaN))
  if (!type || !types.includes(type)) return { code: 'paymentNotOffered' }
  if (payment.type !== type.paymentClass || action !== 'ADD' || Currency !== currency)
    throw new Refusal(400, { error: 'Class, action or currency of the payment are wrong' })
  if (type.ofsId === 'WIRE' && entryOf(payment.Custom, 'WIRE', 'CARD_TYPE') !== type.ofsId)
    throw new Refusal(400, { error: 'The entry CARD_TYPE of the payment is missing' })
  if (type.formName === 'emptyPayment') return { isOutside: type.isOutside }
  if (!isKnown(world, person, type, payment)) return { code: 'paymentNotOffered' }
  if (!isCard(type)) return {}

  const { Type, ExpirationMonth, ExpirationYear, VerificationCode: code, Installments } = card ?? {}
  if (Type !== type.ofsId)
    throw new Refusal(400, { error: `The type of the card is ${type.ofsId}` })
  if (!isInFuture(ExpirationMonth, ExpirationYear)) return { code: 'cardExpired' }
  if (!/^\d{3,4}$/.test(String(code))) return { code: 'cardCodeWrong' }
  if (typeof Installments === 'number' && Installments > 1) {
    const { numbers = [], from = 0 } = instalmentsFor(country, type) ?? {}
    if (!numbers.includes(Installments) || total < from)
      return { code: 'instalments', count: Installments }
  }
  const refusal = refusals[String(code)]
  return refusal ? { code: refusal } : { isOutside: code === askingCode, isSlow: code === slowCode }
}

/** A payment as the service gives it back: nobody can pay with it. */
export function withoutNumbers(world: World, payment: Wire): Wire {
  const { CreditCard, Bank } = payment as { CreditCard?: Wire; Bank?: Wire }
  const endOf = (number: unknown) =>
    `XXXX${String(numberOfToken(world, number) ?? number ?? '').slice(-4)}`
  return {
    ...payment,
    CreditCard: CreditCard
      ? { ...CreditCard, CardNumber: endOf(CreditCard.CardNumber), VerificationCode: null }
      : null,
    Bank: Bank ? { ...Bank, IBAN: endOf(Bank.IBAN) } : null,
  }
}
