/** @jest-environment ./testing/testEnvironment.cjs */

import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { followCheckout } from '../start/followCheckout'
import { useCartStore } from './cartStore'
import { forgetCart, inTurn, refreshCart, removeUserCart } from './checkoutCart'
import { addSkuToCart } from './nativeCart'
import { orderedCarts } from './orderedCarts'

const pearl = '01908001'
const lilac = '01908002'

let sandbox: TestSandbox
let stop = () => {}

const lines = () => useCartStore.getState().cart.lineItems.map(({ sku }) => sku)

/** As it is once an order for the cart has been placed */
async function order() {
  // Takes the id and version from the store, so it must run once the cart there has its answer:
  // only a cart that still has both counts as the ordered one.
  const { cart, version } = useCartStore.getState()
  const { sapId = '' } = useAuthStore.getState().user?.user_profile ?? {}
  await orderedCarts.set(sapId, { id: cart.id, version, country: 'US' })
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: true }] })
  // The held cart and the store outlive a test, so they are emptied before the next person signs
  // in.
  forgetCart()
  await shopIn(sandbox.origin, 'US')
  stop = followCheckout()
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await addSkuToCart(pearl)
})
afterEach(async () => {
  stop()
  // An empty turn ends after those queued before it, so no cart work is left when the sandbox
  // closes.
  await inTurn(async () => {})
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a cart that was ordered is empty, also where the service fails to delete it at first', async () => {
  await order()
  const fault = { path: '/cloud/cart/v3/deleteCart', status: 503, times: 1 }
  await sandbox.control('faults', fault)
  // The empty cart is shown before the service is asked to delete it. The 503 then skips
  // `forgetOrdered`, so the record stays and the next change can finish the removal.
  expect(await removeUserCart()).toBe(false)
  expect(lines()).toEqual([])
  expect(await addSkuToCart(lilac)).toBe(true)
  expect(lines()).toEqual([lilac])
  await refreshCart()
  expect(lines()).toEqual([lilac])
})

test('a restart before the cart was emptied orders nothing twice', async () => {
  await order()
  // Reading is enough: id and version still match the record, so `removeOrdered` deletes the cart.
  await refreshCart()
  expect(lines()).toEqual([])
})

test('what has come into the cart since the order stays there', async () => {
  await order()
  const { records } = orderedCarts.store.getState()
  // With the record in place, adding lilac would first take out what was ordered.
  orderedCarts.store.setState({ records: {} })
  await addSkuToCart(lilac)
  orderedCarts.store.setState({ records })
  // The version has moved on, so the cart is not deleted whole. The record names no lines, so
  // pearl stays too.
  expect(await removeUserCart()).toBe(true)
  expect(lines()).toEqual([pearl, lilac])
})
