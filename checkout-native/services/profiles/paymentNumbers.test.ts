import { findPaymentTypeIdOf, luhnValidate } from './cardNumbers'
import { isValidIban } from './iban'
import { imageUrlOf } from './paymentLogos'
import { CreditCardPaymentTypeIds, LuhnCheckPaymentTypeIds, PaymentTypes } from './paymentTypes'

test('names every payment type, and which of them are cards', () => {
  expect(new Set(Object.values(PaymentTypes)).size).toBe(55)
  expect(new Set(CreditCardPaymentTypeIds).size).toBe(20)
  expect(new Set(LuhnCheckPaymentTypeIds).size).toBe(32)
  const ids = Array.from({ length: 200 }, (_, id) => id)
  expect(ids.filter(imageUrlOf)).toHaveLength(48)
})

test.each([
  [8, 'CC-25.png'],
  [119, 'CC-119.png'],
  [121, 'CC-127.png'],
  [4, undefined],
])('shows payment type %s with the logo %s', (id, file) => {
  expect(imageUrlOf(id)?.split('/').at(-1)).toBe(file)
})

const { VISA, SIMV, CBLU, MC, DINE, JCB, CEDN, DISC, AMEX } = PaymentTypes
test.each([
  ['4111', [CBLU, SIMV], SIMV],
  ['4111', [CBLU], CBLU],
  ['34', [VISA, MC], undefined],
  ['37', [AMEX], AMEX],
  ['22', [MC], MC],
  ['55', [MC], MC],
  ['56', [MC], undefined],
  ['305', [DINE], DINE],
  ['306', [DINE], undefined],
  ['353', [JCB], JCB],
  ['6', [DISC], DISC],
  ['97880', [CEDN], CEDN],
  ['', [VISA], undefined],
])('knows a card that begins with "%s" among %j as %s', (number, offered, id) => {
  expect(findPaymentTypeIdOf(number, offered)).toBe(id)
})

test.each([
  ['4111 1111-1111 1111', true],
  ['4111111111111112', false],
  ['4111/1111', false],
  [' - ', true],
  ['', false],
])('finds in "%s" that its last digit fits: %s', (number, fits) => {
  expect(luhnValidate(number)).toBe(fits)
})

test.each([
  ['DE89 3704 0044 0532 0130 00', true],
  ['gb82 west 1234 5698 7654 32', true],
  ['CR0515202001026284066', true],
  ['DE88 3704 0044 0532 0130 00', false],
  ['DE8937040044053201300', false],
  ['DE893704004405320130000', false],
  ['DE89 3704 0044 0532 0130 0-', false],
  ['XX89370400440532013000', false],
  ['', false],
])('takes "%s" for the number of an account: %s', (text, isNumber) => {
  expect(isValidIban(text)).toBe(isNumber)
})
