import { PaymentTypes } from './paymentTypes'

const { VISA, SIMV, CBLU, MC, DISC, JCB, AMEX, DINE, CEDN } = PaymentTypes

/** What a card may be by the beginning of its number, the likeliest first */
const cardTypes: [beginning: RegExp, paymentTypeIds: number[]][] = [
  [/^4/, [VISA, SIMV, CBLU]],
  [/^(5[1-5]|2)/, [MC, CBLU]],
  [/^6/, [DISC, CBLU]],
  [/^35/, [JCB, CBLU]],
  [/^3[47]/, [AMEX, CBLU]],
  [/^3(0[0-5]|[689])/, [DINE, CBLU]],
  [/^97880/, [CEDN, CBLU]],
]

/** What kind of card a number belongs to, among those that can be used here */
export function findPaymentTypeIdOf(number: string, availableIds: number[]): number | undefined {
  const candidates = cardTypes.find(([beginning]) => beginning.test(number))?.[1]
  return candidates?.find(id => availableIds.includes(id))
}

/** Whether the last digit of a number fits the others, which finds most mistypings. */
export function luhnValidate(number: string): boolean {
  if (!/^[\d\s-]+$/.test(number)) return false
  const digits = number.replace(/\D/g, '').split('').reverse().map(Number)
  const sum = digits.reduce((total, digit, index) => {
    const value = index % 2 ? digit * 2 : digit
    return total + (value > 9 ? value - 9 : value)
  }, 0)
  return sum % 10 === 0
}
