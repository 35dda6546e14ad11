/** @jest-environment ./testing/testEnvironment.cjs */
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestCheckout } from '@qv/testing/openTestCheckout'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { useCartStore } from '../cart/cartStore'
import { inTurn, refreshCart } from '../cart/checkoutCart'
import { addSkuToCart, removeLine } from '../cart/nativeCart'
import type { OrderedCart } from './orderedCart'
import { sentCarts } from './sentCarts'
import { withoutGone } from './withoutGone'

/**
 * Runs withoutGone against a sandbox shop with a signed-in customer, to show when an order that
 * waits for its payment is still worth asking about. The tests write such an order straight into
 * sentCarts, then change the cart or make it unreadable. They look at the answer and also at the
 * isFormer mark on the kept order, since the two can differ. The kept records are shared by the
 * tests, so they are emptied after each one.
 */
let sandbox: TestSandbox
let stop = () => {}
beforeEach(async () => {
  ;({ sandbox, stop } = await openTestCheckout())
  await useAuthStore.getState().customSignIn('customer', 'pelto')
})
afterEach(async () => {
  await inTurn(async () => {})
  stop()
  sentCarts.store.setState({ records: {} })
  jest.restoreAllMocks()
  await sandbox.close()
})

const [serum, cream] = ['01110601', '01110602']
const toLines = (skus: string[]) => skus.map(sku => ({ sku, quantity: 1, oneTime: true }))

/**
 * Puts the lines on the server without going through the app, as another phone would, so the app
 * learns of them only when it reads the cart again.
 */
const fillCart = (skus: string[]) =>
  fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines: toLines(skus) }),
  })

const earlier = { outcome: 'toPay', redirectUrl: 'https://bank', country: 'US' } as const
const key = () => `${knownAccountNumber()} US`

/** An order of this cart waits for its payment. */
async function leaveToPay(cart?: Partial<OrderedCart>) {
  // Without an argument the order is kept with no cart at all, which stands for one whose products
  // are not known.
  const sent = cart && { version: 1, country: 'US', ...cart }
  const toPay = { redirectUrl: earlier.redirectUrl, until: Date.now(), cart: sent }
  const last = { at: Date.now(), state: 'over', cart: sent } as const
  await sentCarts.set(key(), {
    open: { externalId: 'left', since: Date.now(), last, toPay },
    ends: [],
  })
}

// Each row gives what the cart holds, the products on the server, what the order remembers given
// the id of the current cart, and whether it is still asked about. The same serum does not count
// under the id 'former', while for unknown products anything in the cart is enough.
test.each<[string, string[], (id?: string) => Partial<OrderedCart> | undefined, boolean]>([
  ['its cart', [serum], id => ({ id, lines: toLines([serum]) }), true],
  ['some of its products', [serum], id => ({ id, lines: toLines([serum, cream]) }), true],
  ['the same, put in anew', [serum], () => ({ id: 'former', lines: toLines([serum]) }), false],
  ['other products', [cream], id => ({ id, lines: toLines([serum]) }), false],
  ['nothing any more', [], id => ({ id, lines: toLines([serum]) }), false],
  ['nothing, for an order whose products are not known', [], () => undefined, false],
  ['something, for such an order', [serum], () => undefined, true],
])(
  'where the cart has %s, an order that waits is asked about accordingly',
  async (_, skus, of, isAsked) => {
    await fillCart([serum])
    await refreshCart()
    const { id } = useCartStore.getState().cart
    expect(id).toBeTruthy()
    await leaveToPay(of(id))
    await fillCart(skus)
    expect(await withoutGone(earlier, true)).toEqual(isAsked ? earlier : undefined)
    // It is still looked for, and told once it was paid after all.
    const { toPay } = (await sentCarts.get(key()))?.open ?? {}
    expect(toPay).toMatchObject({ redirectUrl: earlier.redirectUrl })
    // The mark has to agree with the answer: an order that is no longer asked about stays in the
    // records, but as a former one.
    expect(Boolean(toPay?.isFormer)).toBe(!isAsked)
  },
)

test.each([true, false])(
  'a cart that cannot be read leaves the order as it is: %s',
  async isAsked => {
    jest.spyOn(console, 'error').mockImplementation(() => {})
    await refreshCart()
    await leaveToPay({ id: 'former' })
    await sandbox.control('faults', { path: '/cloud/cart/v3', status: 503 })
    // The failed read makes leaveIfGone reject, and the fallback is !isAsked: with true the order
    // counts as not gone and is returned, with false the answer is undefined. Neither way reaches
    // leaveUnpaid, so no mark may appear.
    expect(await withoutGone(earlier, isAsked)).toEqual(isAsked ? earlier : undefined)
    expect((await sentCarts.get(key()))?.open?.toPay?.isFormer).toBeUndefined()
  },
)

test('an order whose cart was emptied is given up, also if the same products come back', async () => {
  await fillCart([serum])
  await refreshCart()
  const { id, lineItems } = useCartStore.getState().cart
  await leaveToPay({ id, lines: toLines([serum]) })
  const [line] = lineItems
  // Removing the only line empties the cart, and that alone has to mark the order, as withoutGone
  // is not called in this test. Adding the serum again must not take the mark away.
  expect(line && (await removeLine(line))).toBe(true)
  await addSkuToCart(serum)
  expect((await sentCarts.get(key()))?.open?.toPay?.isFormer).toBe(true)
})
