/*
 * Takes the checkout store through loading payments, choosing a ship method, placing an order and
 * changing person or market, with a stubbed profile client in place of the service. The store is
 * shared by the tests, so ending the session and setting the US locale before each one is what
 * clears the state of the test before.
 */
import { setLocale } from '@qv/services/localization/localizationStore'
import { endSession } from '@qv/services/signIn/session'
import type { Payment, PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { clearUserOrder, useCheckoutStore } from './checkoutStore'

/**
 * An available type's `id` is held against `paymentTypeId`, so 0 has to count as a real id: the
 * types 0 and 54 let visa and sepa through and stop payPal.
 */
const visa = { bePaymentTypeId: 1, paymentTypeId: 0 }
const payPal = { bePaymentTypeId: 2, paymentTypeId: 119, defaultPayment: true }
const sepa = { bePaymentTypeId: 3, paymentTypeId: 54 }

const store = () => useCheckoutStore.getState()
/**
 * Only this one method exists on the stub, so a store that called another one while loading would
 * throw.
 */
const profiles = (getSavedPayments: () => Promise<Payment[]>) =>
  ({ getSavedPayments }) as unknown as PaymentProfileClient
const load = (...payments: Payment[]) => store().loadPaymentList(profiles(async () => payments))

beforeEach(async () => {
  await endSession()
  await setLocale({ country: 'US', language: 'en' })
})

test('offers the default payment first, and only what the order can be paid with', async () => {
  await load(visa, payPal, sepa)
  expect(store().filteredPayments).toEqual([payPal, visa, sepa])
  expect(store().selectedPayment).toBe(payPal)
  store().setAvailablePaymentTypes([{ id: 0 }, { id: 54 }])
  expect(store()).toMatchObject({ filteredPayments: [visa, sepa], selectedPayment: visa })
  store().setSelectedPayment(sepa)
  // The list brings a copy of sepa, so the choice has to be found again by its content, not by
  // identity. The types set before still keep payPal out.
  await load(visa, payPal, { ...sepa })
  expect(store()).toMatchObject({ filteredPayments: [visa, sepa], selectedPayment: sepa })
  // Without types nothing can be chosen, unlike at the start, where no types had been set yet and
  // all three payments were offered.
  store().setAvailablePaymentTypes()
  expect(store()).toMatchObject({ filteredPayments: [], selectedPayment: null })
})

test('a card keeps its code until another one is chosen, or the order is priced anew', async () => {
  await load(visa, sepa)
  store().setCVV('123')
  store().setSelectedPayment({ ...visa })
  expect(store().cvv).toBe('123')
  store().setSelectedPayment(sepa)
  expect(store().cvv).toBeUndefined()
  store().setCVV('123')
  // Sepa is still offered and chosen, so it is the new pricing alone that drops the code.
  store().setAvailablePaymentTypes([{ id: 54 }])
  expect(store().cvv).toBeUndefined()
})

test('keeps the ship method while it is offered, else takes the default or the first', () => {
  const a = { code: 'A', default: true }
  const [b, c] = [{ code: 'B' }, { code: 'C' }]
  // The choice comes before the list, so the list decides whether it holds: b stays although a is
  // the default, the missing c gives way to a, or to b where there is no default, and an empty
  // list leaves null.
  const choose = (selected: object, ...list: object[]) => {
    store().setSelectedShipMethod(selected)
    store().setShipMethodList(list)
    return store().selectedShipMethod
  }
  expect(choose(b, a, b)).toBe(b)
  expect(choose(c, b, a)).toBe(a)
  expect(choose(c, b)).toBe(b)
  expect(choose(c)).toBeNull()
})

test.each([
  ['the next person', endSession],
  ['another market', () => setLocale({ country: 'DE', language: 'de' })],
])('nothing is left for %s, nor does an answer come late', async (_, change) => {
  await load(visa)
  store().setCVV('123')
  store().setSelectedShippingAddress({ shippingCity: 'Provo' })
  // Started before the change and awaited after it, so the answer belongs to the former person or
  // market. It must still resolve, as a rejection would fail the test.
  const late = load(sepa)
  await change()
  await late
  expect(store()).toMatchObject({ allPayments: [], selectedPayment: null, paymentsLoad: 'waiting' })
  expect(store().cvv).toBeUndefined()
  expect(store().selectedShippingAddress).toBeNull()
})

test('a placed order takes its codes with it, but not the choice of address and payment', async () => {
  await load(visa)
  const { order } = store()
  useCheckoutStore.setState({ promocode: 'GLOW10', shippingcode: 'FREE', cvv: '123' })
  store().setPaymentInstallments(3)
  clearUserOrder()
  expect(store()).toMatchObject({ promocode: '', shippingcode: '', selectedPayment: visa })
  expect([store().cvv, store().paymentInstallments]).toEqual([undefined, undefined])
  expect(store().order).not.toBe(order)
})

test('a failure rejects, and what was known stays', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation()
  const fail = () => store().loadPaymentList(profiles(() => Promise.reject(new Error('503'))))
  await expect(fail()).rejects.toThrow('503')
  // The load counts as failed only while no list is known; once visa has come, the next failure
  // leaves it at "loaded".
  expect(store().paymentsLoad).toBe('failed')
  await load(visa)
  await expect(fail()).rejects.toThrow('503')
  expect(store()).toMatchObject({ paymentsLoad: 'loaded', allPayments: [visa] })
  expect(error).toHaveBeenCalledTimes(2)
})
