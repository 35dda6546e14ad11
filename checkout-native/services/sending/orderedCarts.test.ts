/** @jest-environment ./testing/testEnvironment.cjs */

import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { Cart } from '../cart/Cart'
import { useCartStore } from '../cart/cartStore'
import {
  forgetCart,
  inTurn,
  readCartOnReturn,
  refreshCart,
  removeUserCart,
} from '../cart/checkoutCart'
import { addSkuToCart } from '../cart/nativeCart'
import { onlyOrdered, toOrderedCart, toStepsWithoutOrdered } from './orderedCart'
import { keepOrdered } from './orderedCarts'
import { sentCarts } from './sentCarts'

/**
 * Two products that tell the carts apart: `pearl` is in the cart from the start of each test, and
 * `lilac` comes in later.
 */
const pearl = '01908001'
const lilac = '01908002'

/**
 * Both are set anew by `beforeEach`, because `afterEach` has to stop and close just what this test
 * has opened.
 */
let sandbox: TestSandbox
let stop = () => {}

/**
 * What the app itself shows. What still lies with the service is seen only after `refreshCart`.
 */
const lines = () => useCartStore.getState().cart.lineItems.map(({ sku }) => sku)

const accountNumber = () => useAuthStore.getState().user?.user_profile?.sapId ?? ''

/** As it is once an order for the cart has been placed */
const order = () => keepOrdered(accountNumber(), toOrderedCart())

beforeEach(async () => {
  forgetCart()
  ;({ sandbox, stop } = await openTestCheckout())
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  await addSkuToCart(pearl)
})
// The records of ordered carts are shared by the tests of this file. One that stayed would have
// the next test's cart taken for ordered.
afterEach(async () => {
  stop()
  await inTurn(async () => {})
  await allAnswered()
  sentCarts.store.setState({ records: {} })
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a cart that was ordered is empty, also where the service fails to delete it at first', async () => {
  await order()
  // With `times: 1` the first deletion gets a 503 and the next one gets through. `removeUserCart`
  // tells of the failure with false, yet the cart in the app is already empty.
  const fault = { path: '/cloud/cart/v3/deleteCart', status: 503, times: 1 }
  await sandbox.control('faults', fault)
  expect(await removeUserCart()).toBe(false)
  expect(lines()).toEqual([])
  expect(await addSkuToCart(lilac)).toBe(true)
  expect(lines()).toEqual([lilac])
  // Had the ordered cart survived at the service, `pearl` would come back here beside `lilac`.
  await refreshCart()
  expect(lines()).toEqual([lilac])
})

test('on a return, what was ordered stays until the thanks have it, and then leaves the service, too', async () => {
  const deletions = () => sandbox.requests('/cloud/cart/v3/deleteCart')
  await order()
  await readCartOnReturn()
  expect(lines()).toEqual([pearl])
  await sandbox.control('faults', { path: '/cloud/cart/v3/deleteCart', status: 503, times: 1 })
  expect(await removeUserCart()).toBe(false)
  await readCartOnReturn()
  // The first deletion is the failed one of `removeUserCart`. The second shows that
  // `readCartOnReturn` makes up for it, since the record of the ordered cart was still there.
  expect(await deletions()).toMatchObject([{ status: 503 }, { status: 200 }])
})

test.each([
  ['', order],
  [
    ' and an order in another country',
    async () => {
      await order()
      // The record is filed under the country of the cart, so this one must not push out the one
      // for US.
      await keepOrdered(accountNumber(), { id: 'other', version: 1, country: 'CA' })
    },
  ],
])('a restart%s before the cart was emptied orders nothing twice', async (_, keep) => {
  await keep()
  await refreshCart()
  expect(lines()).toEqual([])
})

test.each([
  ['more of the same', pearl, [[pearl, 1]]],
  ['something else', lilac, [[lilac, 1]]],
])('of a cart into which %s has come since, only the order goes', async (_, sku, left) => {
  await order()
  // The record is away while the product is added, so that `addSkuToCart` finds no ordered cart
  // that it would have to empty first.
  const { records } = sentCarts.store.getState()
  sentCarts.store.setState({ records: {} })
  await addSkuToCart(sku)
  sentCarts.store.setState({ records })
  // Without an answer it is not done twice.
  const fault = { path: '/cloud/cart/v3/updateCart', drop: true, after: true, times: 1 }
  // The service does the update, but its answer is lost. With 2 of `pearl` in the cart and 1
  // ordered, one step of -1 leaves 1; the same step again would leave none.
  await sandbox.control('faults', fault)
  expect(await removeUserCart()).toBe(true)
  await refreshCart()
  const { cart } = useCartStore.getState()
  expect(cart.lineItems.map(({ sku, quantity }) => [sku, quantity])).toEqual(left)
})

test('of the ordered cart only what was ordered goes, and never more than there is', () => {
  const line = { sku: pearl, oneTime: true, quantity: 3 }
  const ordered = { id: 'cart', version: 1, country: 'US', lines: [line] }
  // Where the order does not tell its products, it has all of them.
  expect(onlyOrdered(ordered, { lineItems: [] })).toBe(ordered)
  const lineItems = [
    { ...line, oneTime: false },
    { ...line, quantity: 2 },
  ]
  // The cart has 2 left of the 3 that were ordered once, so min(2, 3) = 2 go. The line that comes
  // every month is another line and stays, and a cart with another id gives no steps.
  const stepsOf = (id: string) => toStepsWithoutOrdered(new Cart({ id, lineItems }), ordered)
  expect(stepsOf('cart')).toMatchObject([{ sku: pearl, oneTime: true, quantity: -2 }])
  expect(stepsOf('another')).toEqual([])
})
