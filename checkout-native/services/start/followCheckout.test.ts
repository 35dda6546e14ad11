/** @jest-environment ./testing/testEnvironment.cjs */

import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import { shopIn } from '@qv/testing/shopIn'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { inTurn } from '../cart/checkoutCart'
import { addSkuToCart } from '../cart/nativeCart'
import { getClientMarket } from '../client/clientMarket'
import { useConfigStore } from '../configuration/configStore'
import type { Market } from '../configuration/market'
import { useCheckoutStore } from '../order/checkoutStore'
import { PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { type ShippingAddress, ShippingProfileClient } from '../profiles/ShippingProfileClient'
import { useSubscriptionStore } from '../subscription/subscriptionStore'

/**
 * Takes an opened checkout through sign-ins, a return from the background and a change of market,
 * and checks what its stores hold afterwards. The tests do not fill these stores themselves: they
 * cause an event and wait until the stores have followed.
 */
let sandbox: TestSandbox
let stop = () => {}
beforeEach(async () => {
  ;({ sandbox, stop } = await openTestCheckout())
})
afterEach(async () => {
  // Stopped first, so that the queued cart changes and open requests can run out before the
  // sandbox closes.
  stop()
  jest.restoreAllMocks()
  await inTurn(async () => {})
  await allAnswered()
  await sandbox.close()
})

const recurringPayments = () => useSubscriptionStore.getState().subscriptionPaymentTypes
const store = () => useCheckoutStore.getState()

test('whoever signs in has their own addresses and payments at hand, the default first', async () => {
  // Collects the buyers of both people's addresses: one after the customer, two after the
  // distributor. If the second person were shown the first one's list, the size would stay at one.
  const names = new Set<unknown>()
  for (const person of ['customer', 'distributor']) {
    await useAuthStore.getState().customSignIn(person, 'pelto')
    await waitFor(() => expect(store().selectedShippingAddress).not.toBeNull())
    await waitFor(() => expect(store().selectedPayment).not.toBeNull())
    expect(store().selectedShippingAddress?.defaultShipping).toBe(true)
    expect(store().selectedPayment?.defaultPayment).toBe(true)
    if (person === 'customer') await addSkuToCart('01110601')
    await waitFor(() => expect(recurringPayments().length > 0).toBe(person === 'customer'))
    for (const { buyerId } of store().shippingAddressList ?? []) names.add(buyerId)
    expect(names.size).toBe(person === 'customer' ? 1 : 2)
    await useAuthStore.getState().customSignOut()
    // Checked without waitFor, since nothing of the person may be left once the sign-out has
    // resolved.
    expect(store()).toMatchObject({ selectedShippingAddress: null, allPayments: [] })
  }
})

test('what was changed or removed on another phone is so here once its owner comes back', async () => {
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await waitFor(() => expect(store().selectedShippingAddress).not.toBeNull())
  const there = new ShippingProfileClient(getClientMarket() as Market)
  const before = store().selectedShippingAddress as ShippingAddress
  await there.updateShippingAddress({ ...before, shippingAddress1: '9 Moved Away' })

  const payments = new PaymentProfileClient(getClientMarket() as Market)
  await waitFor(() => expect(store().allPayments).toHaveLength(3))
  await payments.deletePayment(store().allPayments[0]?.bePaymentTypeId as number)

  const path = '/cloud/shippingprofile'
  // Only the first read of the addresses fails, so the first return must keep the old street and
  // the second brings the new one.
  await sandbox.control('faults', { path, status: 503, times: 1 })
  // The real function is taken before the spy replaces it; calling Date.now inside the mock would
  // call the mock itself without end.
  const { now } = Date
  // The first pass runs at the real time, the second 10 seconds ahead, so that it does not count
  // as coming back at once.
  for (const [index, street] of [before.shippingAddress1, '9 Moved Away'].entries()) {
    // Who comes back again at once has it read a little later.
    jest.spyOn(Date, 'now').mockImplementation(() => now() + index * 10_000)
    const asked = (await sandbox.requests(path)).length
    bench.appState('background')
    bench.appState('active')
    await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(asked + 1))
    // On the first pass the store has the old street already, so the check below would succeed
    // before the failed answer had even arrived.
    await allAnswered()
    await waitFor(() => expect(store().selectedShippingAddress?.shippingAddress1).toBe(street))
    await waitFor(() => expect(store().allPayments).toHaveLength(2))
  }
})

test('what one market allows does not count in the next, however long its cart takes', async () => {
  const mode = () => useConfigStore.getState().checkout?.zrmMode
  await waitFor(() => expect(mode()).toBe('immediateFuture'))
  // Held back so that the cart of the former market is answered only after the shop has moved to
  // the next one.
  const answer = holdAnswer('put', '/cloud/cart')
  const change = addSkuToCart('01110601')
  await waitFor(async () => expect(await sandbox.requests('/cloud/cart')).toHaveLength(1))
  await shopIn(sandbox.origin, 'JP')
  // The old mode has to be gone as soon as the market has changed, and the late answer must not
  // bring it back.
  expect(mode()).toBeUndefined()
  answer()
  await waitFor(() => expect(mode()).toBe('immediateOnly'))
  await change
})
