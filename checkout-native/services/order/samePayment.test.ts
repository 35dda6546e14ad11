/*
 * Checks which payment of a later list findPayment takes for an earlier one: by id first, then by
 * what people see of it.
 */
import { findPayment } from './samePayment'

const visa = { paymentTypeId: 0, paymentNumber: '***1111', paymentName: 'Ana' }
const other = { ...visa, paymentNumber: '***2222' }
const payPal = { paymentTypeId: 119, paymentName: 'PayPal' }
/**
 * Spreads the payment last, so an id of its own would win over the given one.
 */
const withId = (id: number, payment: object) => ({ bePaymentTypeId: id, ...payment })

test.each([
  ['its id', withId(2, visa), [withId(1, visa), withId(2, { ...visa, paymentName: 'Eva' })], 1],
  ['what it is, without ids', other, [visa, other], 1],
  ['what it is, with equal ids', withId(5, other), [withId(5, visa), withId(5, other)], 1],
  ['nothing, if only another with its id is left', withId(5, other), [withId(5, visa)], -1],
  ['nothing, if only PayPal has its id', withId(5, visa), [withId(5, payPal)], -1],
  ['nothing, if the same card has another id', withId(1, visa), [withId(2, visa)], -1],
])('a payment is found in a later list by %s', (_, wanted, list, place) => {
  // Compares by identity. A place of -1 reads undefined from the list, which stands for no match.
  expect(findPayment(list, wanted)).toBe(list[place])
})
