/** @jest-environment ./testing/testEnvironment.cjs */

import { storage } from '@qv/platform/storage'
import { useNativeCart } from '@qv/services/cart/nativeCart'
import { checkoutsWaitingCarts } from '@qv/services/cart/waitingCarts'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { allAnswered } from '@qv/testing/allAnswered'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { useMessageStore } from '../messages/messageStore'
import { followCheckout } from '../start/followCheckout'
import { Cart } from './Cart'
import { removeCart } from './cartClient'
import { setCart, useCartStore } from './cartStore'
import { findPlace, forgetCart, inTurn, refreshCart, removeUserCart } from './checkoutCart'
import { cartEmptied } from './heldCart'
import {
  addItemToCart,
  addSkuIfMissing,
  addSkuToCart,
  addToLine,
  removeCartItem,
  removeLine,
  setLineQuantity,
  toggleItemOnetime,
  updateCartScanCard,
} from './nativeCart'

const pearl = '01908001'
const lilac = '01908002'
/** Can also be part of a recurring order, and then allows a scan card each */
const capsules = '01510401'

/**
 * Started anew before a test and closed after it. The helpers below look it up when they are
 * called, so they reach the sandbox of the test that is running.
 */
let sandbox: TestSandbox
/**
 * Ends what `followCheckout` has begun. A test that stops it and begins again has to put the new
 * function here, or the cleanup would leave the second one running.
 */
let stop = () => {}

const signInAs = (person: string) => useAuthStore.getState().customSignIn(person, 'pelto')
const signOut = () => useAuthStore.getState().customSignOut()
/**
 * A `path` is matched by its beginning: "/cloud/cart/v3/update" strikes the changes of visitors
 * and of accounts alike. With `times` the fault is over after so many requests; without it, it
 * lasts until `repair` or the end of the sandbox.
 */
const breakDown = (fault: object) => sandbox.control('faults', fault)
const repair = () => fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
/** The person changes their cart elsewhere, such as on the shop's pages. */
const changeElsewhere = (...lines: { sku: string; quantity: number; oneTime?: boolean }[]) =>
  fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines }),
  })
/**
 * Replaces the whole list of toggles, so no other flag is set while these tests run.
 */
const switchNativeCart = (enabled: boolean) =>
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled }] })

/**
 * Has to be called again after a change: `setCart` puts a new `Cart` into the store, so one taken
 * out earlier still shows the former lines.
 */
const store = () => useCartStore.getState()
/**
 * Texts of whatever category, in their order. A message that stands in both the cart and the
 * checkout therefore counts twice.
 */
const messages = () => useMessageStore.getState().messages.map(({ text }) => text)

/** Once all that was asked for has been done */
const settled = () => inTurn(async () => {})

/** The lines as "SKU x quantity", those of the recurring order with an "*" */
async function expectCart(...lines: string[]) {
  // Signing in or changing the market returns before the cart has been read. Without this turn at
  // the end of the queue, the lines of the former cart would be compared.
  await settled()
  const { cart, itemCount } = store()
  expect(
    cart.lineItems.map(({ sku, quantity, oneTime }) => `${sku} x ${quantity}${oneTime ? '' : '*'}`),
  ).toEqual(lines)
  // `setCart` hands the same count to the store and to the app's other screens. They must still
  // agree after a cart was forgotten, refused or exchanged.
  expect(itemCount).toBe(useNativeCart.getState().itemCount)
}

// Storage, the waiting carts and the held cart outlive a test, so they are emptied here. The
// stored ids go first, because the waiting carts take them up again when they restart. Flag and
// market are set before `followCheckout` begins, so that it starts with the US cart.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  await storage.removeItem('asyncCartId')
  checkoutsWaitingCarts.restart()
  forgetCart()
  switchNativeCart(true)
  await shopIn(sandbox.origin, 'US')
  stop = followCheckout()
})
// Real timers come back first, since waiting for answers would stand still with fake ones. Then
// nothing new is set going, what is under way ends, and the sandbox closes last because those
// requests still need it.
afterEach(async () => {
  jest.useRealTimers()
  stop()
  await settled()
  await allAnswered()
  jest.restoreAllMocks()
  await sandbox.close()
})

// Both additions start before the visitor has a cart. They take turns, so the second goes into the
// cart whose id came with the answer to the first. The same 1 and 2 after the second sign-in show
// that the merge was not repeated, which would have made them 2 and 4.
test("a visitor's first products come into one cart, which goes into their account once", async () => {
  expect(await Promise.all([addSkuToCart(pearl), addSkuToCart(lilac, '', 2)])).toEqual([true, true])
  await expectCart(`${pearl} x 1`, `${lilac} x 2`)
  await signInAs('customer')
  await expectCart(`${pearl} x 1`, `${lilac} x 2`)
  // No market has a visitor's cart waiting any more, so the next person to sign in has nothing to
  // take over.
  expect(await storage.getItem('asyncCartId')).toBe('{}')
  await signOut()
  await expectCart()
  await signInAs('distributor')
  await expectCart()
  await signInAs('customer')
  await expectCart(`${pearl} x 1`, `${lilac} x 2`)
})

test('what a visitor has changed last goes into their cart while they sign in', async () => {
  await addSkuToCart(pearl)
  // Keeps the first change on its way for 200 ms, so that the second still waits for its turn when
  // signing in begins.
  await breakDown({ path: '/cloud/cart/v3/updateCart', delay: 200, times: 1 })
  const changes = [addSkuToCart(pearl), addSkuToCart(lilac)]
  sandbox.person.choice = 'wait'
  const signIn = useAuthStore.getState().signIn()
  // Attached before the sign-in is cancelled by the one below. A rejection that nobody listens to
  // yet would fail the test by itself.
  const isCancelled = expect(signIn).rejects.toMatchObject({ code: 'OKTA_CANCELLED' })
  expect(await Promise.all(changes)).toEqual([true, true])
  await signInAs('customer')
  await isCancelled
  await expectCart(`${pearl} x 2`, `${lilac} x 1`)
})

// The account has 1 pearl, the visitor 1 pearl and 1 lilac. The three changes belong to the
// visitor's cart and make it 2 pearls and 2 + 1 = 3 lilacs; the merge then gives 1 + 2 = 3 pearls.
// If the quantity were set after the merge, there would be 2 pearls.
test('what a visitor has changed last goes into their account once they have signed in', async () => {
  await signInAs('customer')
  await addSkuToCart(pearl)
  await signOut()
  await addSkuToCart(pearl)
  await addSkuToCart(lilac)
  const [line, other] = store().cart.lineItems
  if (!line || !other) throw new Error('A line is missing')
  await breakDown({ path: '/cloud/cart/v3/update', delay: 600, times: 1 })
  const changes = [setLineQuantity(other, 2), setLineQuantity(line, 2), addSkuToCart(lilac)]
  await signInAs('customer')
  expect(await Promise.all(changes)).toEqual([true, true, true])
  await expectCart(`${pearl} x 3`, `${lilac} x 3`)
})

test('why a change has failed is still to be read once a visitor has signed in, and by nobody after them', async () => {
  await addSkuToCart(pearl)
  await breakDown({ path: '/cloud/cart/v3/update', status: 503, times: 1 })
  expect(await addSkuToCart(lilac)).toBe(false)
  const told = messages()
  expect(told).toEqual(['Unable to add product to cart'])
  await signInAs('customer')
  await expectCart(`${pearl} x 1`)
  // Reading the cart does not take this message back: `checkOf` gives no check for additions, as a
  // cart does not tell whose products they are.
  expect(messages()).toEqual(told)
  await signOut()
  expect(messages()).toEqual([])
})

test("a visitor's cart that cannot be merged stays until the next change of the account's", async () => {
  await addSkuToCart(pearl)
  // It is tried again at once.
  await breakDown({ path: '/cloud/cart/v3/mergeAnonymousCart', status: 503, times: 2 })
  await signInAs('customer')
  await expectCart()
  const leftBehind = expect.stringContaining('chose before you signed in')
  // Once for the category CART and once for CHECKOUT.
  expect(messages()).toEqual([leftBehind, leftBehind])
  // An addition merges what is left behind before it sends its own steps, which is why pearl
  // stands before lilac. The notice then goes from both categories, though the change itself was
  // one of the cart.
  expect(await addSkuToCart(lilac)).toBe(true)
  await expectCart(`${pearl} x 1`, `${lilac} x 1`)
  expect(messages()).toEqual([])
  await signOut()
  await expectCart()
})

test("a visitor's cart that its service does not know any more is not waited for", async () => {
  await addSkuToCart(pearl)
  // Unlike a 503, a 404 will not get better with another try. The id is dropped and nobody is told
  // that products are still to come.
  await breakDown({ path: '/cloud/cart/v3/mergeAnonymousCart', status: 404, times: 1 })
  await signInAs('customer')
  await expectCart()
  expect(messages()).toEqual([])
  expect(await storage.getItem('asyncCartId')).toBe('{}')
})

test('what a visitor has left behind waits for the one who came after them, and for nobody else', async () => {
  await shopIn(sandbox.origin, 'GB')
  await addSkuToCart(pearl)
  await shopIn(sandbox.origin, 'US')
  await addSkuToCart(lilac)
  // Lasts until `repair`, so neither the first try nor a later one can merge while the customer is
  // signed in.
  await breakDown({ path: '/cloud/cart/v3/mergeAnonymousCart', status: 503 })
  await signInAs('customer')
  await settled()
  await signOut()
  await repair()
  await expectCart()
  // Merging would work again by now, so the empty carts show that the products are kept for the
  // customer. That holds for the GB cart too, although the customer had not been in that market
  // while signed in.
  await signInAs('distributor')
  await expectCart()
  await shopIn(sandbox.origin, 'GB')
  await expectCart()
  await signOut()
  await signInAs('customer')
  await expectCart(`${pearl} x 1`)
  await shopIn(sandbox.origin, 'US')
  await expectCart(`${lilac} x 1`)
  expect(await storage.getItem('asyncCartId')).toBe('{}')
})

test('each market has a cart of its own, whenever its answer comes, and over a restart', async () => {
  await breakDown({ path: '/cloud/cart/v3/updateAnonymousCart', delay: 200, times: 1 })
  const late = addSkuToCart(pearl)
  // The request has to be out before the market changes; a change still waiting for its turn would
  // be another case.
  await waitFor(async () => expect(await sandbox.requests('/cloud/cart/v3')).toHaveLength(1))
  await shopIn(sandbox.origin, 'GB')
  expect(store().itemCount).toBe(0)
  // The place was chosen before the market changed, so the answer is kept for US and its id stored
  // there. GB, which is on screen by now, stays empty.
  expect(await late).toBe(true)
  await expectCart()
  await addSkuToCart(lilac, '', 2)

  // Plays a restart of the app: what is held in memory goes, and the carts of both markets have to
  // be found again by their stored ids.
  stop()
  const stored = (await storage.getItem('asyncCartId')) ?? ''
  expect(JSON.parse(stored)).toEqual({ US: expect.any(String), GB: expect.any(String) })
  forgetCart()
  checkoutsWaitingCarts.restart()
  stop = followCheckout()
  await expectCart(`${lilac} x 2`)
  await shopIn(sandbox.origin, 'US')
  await expectCart(`${pearl} x 1`)
})

test('changes how much there is of a product, and in which way it is bought', async () => {
  await addItemToCart({ sku: capsules, purchaseTypes: { buyOnce: false, subscription: true } }, 2)
  await addItemToCart({ sku: capsules })
  await expectCart(`${capsules} x 2*`, `${capsules} x 1`)
  const scanCard = { scanNumber: '12345678', label: '' }
  expect(await updateCartScanCard(scanCard)).toBe('made')
  expect(store().cart.scanCards).toEqual([scanCard])
  // The service refuses a card it already has and gives the reason, which `showFailure` prefers to
  // the general text. It stands under the category of scan cards and not among the messages of the
  // cart.
  expect(await updateCartScanCard(scanCard)).toBe('refused')
  expect(useMessageStore.getState().messages).toMatchObject([
    { text: 'This card has already been redeemed.', category: 'SCAN_CARD', messageType: 'ERROR' },
  ])
  // The recurring line was added first. Bought once from now on, its 2 join the 1 that is there
  // already, which makes one line of 3.
  const [recurring] = store().cart.lineItems
  if (recurring) await toggleItemOnetime(recurring)
  await expectCart(`${capsules} x 3`)
  expect(await removeCartItem(pearl)).toBe(false)
  expect(await removeCartItem(capsules)).toBe(true)
  await expectCart()
  expect(store()).toMatchObject({ isBusy: false, version: -1 })
})

// The second column tells whether `cartEmptied` must be heard. It is, once, when the person's cart
// has been emptied or replaced; it is not when the order was placed here, when person or market
// change, or when the removal is refused.
test.each<[string, boolean, () => unknown]>([
  ['its person takes out the last product', true, () => removeCartItem(pearl)],
  [
    'it has been ordered or emptied on another phone',
    true,
    async () => {
      await changeElsewhere()
      await refreshCart()
    },
  ],
  [
    'it has been ordered on another phone, where the next one has begun',
    true,
    async () => {
      // The next cart holds 1 pearl, just as the former did, so comparing the lines would not show
      // that it is another one.
      await removeCart(await findPlace(), store().cart.id ?? '')
      await changeElsewhere({ sku: pearl, quantity: 1 })
      await refreshCart()
    },
  ],
  [
    'it has been emptied on another phone, and has other products since',
    true,
    async () => {
      // The app does not see this cart empty: between two readings pearl has given way to lilac,
      // and that has to count as emptied.
      await changeElsewhere({ sku: lilac, quantity: 1 })
      await refreshCart()
    },
  ],
  ['it was ordered here', false, removeUserCart],
  ['they sign out', false, signOut],
  ['they buy in another country', false, () => shopIn(sandbox.origin, 'CA')],
  [
    'that is refused',
    false,
    async () => {
      await breakDown({ path: '/cloud/cart/v3/update', status: 409, body: { messages: [] } })
      await removeCartItem(pearl)
    },
  ],
])('what was chosen for a cart is over once %s: %s', async (_, isOver, empty) => {
  jest.spyOn(console, 'error').mockImplementation()
  await signInAs('customer')
  await addSkuToCart(pearl)
  await addSkuToCart(lilac)
  const hear = jest.fn()
  const hearing = cartEmptied.on(hear)
  // Heard already, so that the test also covers this removal: with pearl still in the cart, it is
  // not emptied.
  await removeCartItem(lilac)
  expect(hear).not.toHaveBeenCalled()
  await empty()
  await settled()
  hearing.remove()
  expect(hear).toHaveBeenCalledTimes(isOver ? 1 : 0)
})

test('shows the former cart after a refusal, with its reason', async () => {
  await addSkuToCart(pearl)
  // A copy, so that the 40 stand on screen without touching the cart that is held as the
  // service's. The refusal below has to bring that one back, with its 1 pearl.
  const ahead = new Cart(store().cart.toJSON())
  for (const line of ahead.lineItems) line.quantity = 40
  setCart(ahead)
  expect(store().itemCount).toBe(40)
  const adds = [addSkuToCart(pearl, '', 1000), addSkuToCart(lilac)]
  expect(store().isBusy).toBe(true)
  // A refusal does not stop the queue: the lilac behind it still goes out.
  expect(await Promise.all(adds)).toEqual([false, true])
  await expectCart(`${pearl} x 1`, `${lilac} x 1`)
  expect(await addSkuToCart(pearl, '', 1000)).toBe(false)
  expect(messages()).toEqual([expect.stringMatching(/^You can have at most \d+ of/)])
  // This refusal brings no reason, so the general text for additions is shown.
  await breakDown({ path: '/cloud/cart/v3/update', status: 400, times: 1 })
  expect(await addSkuToCart(pearl)).toBe(false)
  expect(messages()).toEqual(['Unable to add product to cart'])
})

test('shows no message without words, and says at least that something went wrong', async () => {
  await signInAs('customer')
  // The INFO without words is left out, while the ERROR gets the general text. The change still
  // counts as made, because the service answered with a cart.
  const body = {
    cart: { lineItems: [] },
    version: 2,
    messages: [{ type: 'INFO' }, { type: 'ERROR' }],
  }
  await breakDown({ path: '/cloud/cart/v3/update', body, times: 1 })
  expect(await addSkuToCart(pearl)).toBe(true)
  expect(messages()).toEqual(['Failed to update persisted cart'])
})

// There are 2 pearls and 1 more is sent, so 3 means that it arrived and 2 that it did not. Lilac
// comes in from elsewhere in both rows: that the cart has changed proves nothing about this
// addition.
test.each([
  ['has arrived', 3, true],
  ['has not, though the cart has changed', 2, false],
])(
  'sends a change without an answer once, and sees whether it %s',
  async (_, quantity, isThere) => {
    await signInAs('customer')
    await addSkuToCart(pearl, '', 2)
    const path = '/cloud/cart/v3/update'
    await breakDown({ path, status: 504, times: 1 })
    // Holds the 504 back until the cart has been changed elsewhere, so that the reading which
    // follows it finds that cart.
    const answer = holdAnswer('put', path)
    const change = addSkuToCart(pearl)
    await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(2))
    await changeElsewhere({ sku: pearl, quantity }, { sku: lilac, quantity: 1 })
    answer()
    expect(await change).toBe(isThere)
    await expectCart(`${pearl} x ${quantity}`, `${lilac} x 1`)
    // The first 2 pearls and the addition in question; it was not sent again to find out.
    expect(await sandbox.requests('/cloud/cart/v3/update')).toHaveLength(2)
  },
)

/** The service adds something, and its answer gets lost, as does the cart that is asked for then. */
async function addWithoutAnswer(quantity?: number) {
  // With `after`, the service does its work before the answer is dropped. Both faults strike once,
  // so the next try finds the service working and can compare the cart.
  await breakDown({ path: '/cloud/cart/v3/update', drop: true, after: true, times: 1 })
  await breakDown({ path: '/cloud/cart/v3/get', status: 503, times: 1 })
  expect(await addSkuToCart(pearl, '', quantity)).toBe(false)
  expect(messages()).toEqual([expect.stringContaining('We do not know yet')])
}

// The lost addition has made 2 of 1 pearl. Another try for pearl is answered with "there", which
// `changeCart` reports as false, even if it asks for 3. Adding lilac is another wish and goes out.
// Removing pearl settles the matter, so adding it afterwards gives 1.
test.each([
  ['the same again', () => addSkuToCart(pearl), false, 2],
  ['another quantity', () => addSkuToCart(pearl, '', 3), false, 2],
  ['something else', () => addSkuToCart(lilac), true, 2],
  ['it after it was removed', () => removeCartItem(pearl).then(() => addSkuToCart(pearl)), true, 1],
])(
  'after an addition without an answer, who adds %s gets nothing twice',
  async (_, add, isAdded, count) => {
    await signInAs('customer')
    await addSkuToCart(pearl)
    await addWithoutAnswer()
    expect(await add()).toBe(isAdded)
    expect(messages()).toEqual(isAdded ? [] : [expect.stringContaining('had already come')])
    await settled()
    expect(store().cart.lineItems.find(({ sku }) => sku === pearl)?.quantity).toBe(count)
  },
)

test('nor does a visitor who signs in before they try again, nor the next person', async () => {
  await addSkuToCart(lilac)
  await addWithoutAnswer(2)
  await signInAs('customer')
  // The open addition has moved into the account along with the visitor's cart. The 2 pearls are
  // found there, and trying again does not make them 4.
  expect(await addSkuToCart(pearl, '', 2)).toBe(false)
  await expectCart(`${lilac} x 1`, `${pearl} x 2`)
  // The try before has settled the open addition, so this is a new wish and goes out.
  expect(await addSkuToCart(pearl)).toBe(true)
  await removeCartItem(pearl)
  await addWithoutAnswer()
  await signOut()
  await signInAs('distributor')
  // What is open belongs to the customer's cart. For the distributor the same product is a first
  // addition and must not be held back.
  expect(await addSkuToCart(pearl)).toBe(true)
  await expectCart(`${pearl} x 1`)
})

test('adds what has not arrived, and nothing as long as nobody can tell', async () => {
  await signInAs('customer')
  await breakDown({ path: '/cloud/cart/v3', status: 503 })
  expect(await addSkuToCart(capsules)).toBe(false)
  // With an addition still open, the cart is read before anything is sent. That reading fails, so
  // the number of updates stays at 1.
  expect(await addSkuToCart(capsules)).toBe(false)
  expect(messages()).toEqual([expect.stringContaining('We do not know yet')])
  expect(await sandbox.requests('/cloud/cart/v3/update')).toHaveLength(1)
  await repair()
  // Now the cart can be read and has no capsules, so the addition is known to be missing and is
  // sent.
  expect(await addSkuToCart(capsules)).toBe(true)
  await expectCart(`${capsules} x 1`)
})

test('nobody waits longer than 10 seconds, and what was given up does not go out later', async () => {
  await signInAs('customer')
  await settled()
  // Only the clock is to stand still; the requests to the sandbox need these three to get on.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  let free = () => {}
  // Takes the turn and keeps it until `free` is called, so the addition behind it spends its whole
  // time waiting.
  const hanging = inTurn(() => new Promise<void>(resolve => (free = resolve)))
  const add = addSkuToCart(capsules)
  await jest.advanceTimersByTimeAsync(10_500)
  expect(await add).toBe(false)
  jest.useRealTimers()
  free()
  await hanging
  await expectCart()
  // Nothing had been sent, so this is a plain failure and not "We do not know yet". When its turn
  // comes at last, `timeLeft` ends it before any request.
  expect(messages()).toEqual(['Unable to add product to cart'])
  expect(await sandbox.requests('/cloud/cart/v3/update')).toEqual([])
})

test('an addition that ends after nobody waits any more, as in the background, is not made twice', async () => {
  const answer = holdAnswer('put', '/cart/v3/update')
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  const add = addSkuToCart(lilac)
  const isSent = async () => (await sandbox.requests('/cloud/cart/v3/update')).length > 0
  // Moves the clock in steps of 1 ms until the request is out. A big step could use up the 10
  // seconds before anything was sent, which is the case of the test above.
  while (!(await isSent())) await jest.advanceTimersByTimeAsync(1)
  await jest.advanceTimersByTimeAsync(10_500)
  expect(await add).toBe(false)
  expect(messages()).toEqual([expect.stringContaining('We do not know yet')])
  jest.useRealTimers()
  answer()
  await expectCart(`${lilac} x 1`)
  // The answer came after the person had been told that nobody knows. The addition therefore stays
  // noted, now under the cart id from that answer, and this try finds it in the cart.
  expect(await addSkuToCart(lilac)).toBe(false)
  await expectCart(`${lilac} x 1`)
})

test('has as many of a line as was chosen, whatever became of it elsewhere', async () => {
  await signInAs('customer')
  await addSkuToCart(pearl)
  const [line] = store().cart.lineItems
  if (!line) throw new Error('The line is missing')
  await changeElsewhere({ sku: pearl, quantity: 3 })
  expect(await setLineQuantity(line, 2)).toBe(true)
  await expectCart(`${pearl} x 2`)
  await changeElsewhere({ sku: pearl, quantity: 3 })
  // There are 3 already, so no step is needed: that counts as made, without a request.
  expect(await setLineQuantity(line, 3)).toBe(true)
  expect(await removeCartItem(pearl)).toBe(true)
  await expectCart()
  // Nothing goes out before it is known what there is.
  await breakDown({ path: '/cloud/cart/v3/get', status: 503 })
  expect(await setLineQuantity(line, 2)).toBe(false)
  // The first addition, the change to 2 and the removal. The last try ended with the reading that
  // failed.
  expect(await sandbox.requests('/cloud/cart/v3/update')).toHaveLength(3)
})

const gone = expect.stringContaining('was changed or ordered elsewhere')

// One more is counted from what the service has: 5 + 1 = 6, and 1 + 1 = 2 for the line that has
// become recurring. `findLine` takes that one for the same because no recurring line had been seen
// beside it. A line that has gone is not put back; the person is told.
test.each([
  ['has more of it', [{ sku: capsules, quantity: 5 }], [`${capsules} x 6`], []],
  ['comes every month', [{ sku: capsules, quantity: 1, oneTime: false }], [`${capsules} x 2*`], []],
  ['has left it', [{ sku: lilac, quantity: 1 }], [`${lilac} x 1`], [gone]],
])('one more of a line that by now %s', async (_, elsewhere, expected, told) => {
  await signInAs('customer')
  await addSkuToCart(capsules)
  const [line] = store().cart.lineItems
  if (!line) throw new Error('The line is missing')
  await changeElsewhere(...elsewhere)
  expect(await addToLine(line, 1)).toBe(told.length === 0)
  await expectCart(...expected)
  expect(messages()).toEqual(told)
})

// Both kinds were on screen, so `findLine` does not take the recurring line for the one that has
// gone. Removing what is gone already counts as done, and nobody is told that it is missing.
test('of two lines of a product, the one that is left is not taken for the other', async () => {
  await signInAs('customer')
  await addSkuToCart(capsules)
  await addSkuToCart(capsules, '', 1, false)
  const line = store().cart.lineItems.find(({ oneTime }) => oneTime)
  if (!line) throw new Error('The line is missing')
  await changeElsewhere({ sku: capsules, quantity: 1, oneTime: false })
  expect(await removeLine(line)).toBe(true)
  await expectCart(`${capsules} x 1*`)
})

test('what nobody has asked for comes once, also when two phones put it in at the same moment', async () => {
  await signInAs('customer')
  const path = '/cloud/cart/v3/update'
  await breakDown({ path, delay: 200, times: 1 })
  const add = addSkuIfMissing(pearl)
  // The addition has left by the time the other phone puts pearl in, so having looked at the cart
  // beforehand is not enough to prevent a second one.
  await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(1))
  await changeElsewhere({ sku: pearl, quantity: 1 })
  expect(await add).toBe(true)
  await expectCart(`${pearl} x 1`)
  expect(await addSkuIfMissing(pearl)).toBe(true)
  await expectCart(`${pearl} x 1`)
})

test('one more that had no answer is not added twice when people try again', async () => {
  await signInAs('customer')
  await addSkuToCart(pearl)
  const [line] = store().cart.lineItems
  if (!line) throw new Error('The line is missing')
  const path = '/cloud/cart/v3/update'
  await breakDown({ path, status: 504, after: true, times: 1 })
  const answer = holdAnswer('put', path)
  const add = addToLine(line, 1)
  await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(2))
  // Neither the check of the change nor the reading after it gets a cart. The app goes on showing
  // 1 while the service has 2, and the next try must end with 2, not 3.
  await breakDown({ path: '/cloud/cart/v3/get', status: 503, times: 2 })
  answer()
  expect(await add).toBe(false)
  await settled()
  expect(store().itemCount).toBe(1)
  expect(await addToLine(line, 1)).toBe(true)
  await expectCart(`${pearl} x 2`)
})

test('reads the cart of an account when its owner comes back to the app', async () => {
  await addSkuToCart(lilac)
  const asked = async () => (await sandbox.requests('/cloud/cart/v3/get')).length
  const comeBack = async () => {
    bench.appState('background')
    bench.appState('active')
    // Coming back does not hand out a promise. The pause lets the reading join the queue;
    // otherwise `settled` could be over before it.
    await new Promise(resolve => setTimeout(resolve, 50))
    await settled()
  }
  const before = await asked()
  // Nobody else has a visitor's cart.
  await comeBack()
  expect(await asked()).toBe(before)
  stop()
  stop = followCheckout()
  await signInAs('customer')
  await settled()
  await changeElsewhere({ sku: pearl, quantity: 3 })
  await comeBack()
  await expectCart(`${pearl} x 3`)
})

// `after` tells whether the service made the change, `times` how many readings fail, without end
// if undefined, and `count` how many messages are left once the cart could be read.
test.each([
  ['at once', true, 1, 0],
  ['later', true, undefined, 0],
  ['that it was not', false, undefined, 1],
])(
  'says that a quantity was not changed until the cart shows %s',
  async (_, after, times, count) => {
    await signInAs('customer')
    await addSkuToCart(pearl)
    const [line] = store().cart.lineItems
    if (!line) throw new Error('The line is missing')
    const path = '/cloud/cart/v3/update'
    await breakDown({ path, status: 504, after, times: 1 })
    const answer = holdAnswer('put', path)
    const change = setLineQuantity(line, 2)
    await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(2))
    await breakDown({ path: '/cloud/cart/v3/getCart', status: 503, times })
    answer()
    expect(await change).toBe(false)
    // The failure is told without waiting for the reading that follows, so it stands here even
    // where that reading will take it back.
    expect(messages()).toHaveLength(1)
    await settled()
    expect(store().load).toBe(times ? 'loaded' : 'failed')
    await repair()
    // As soon as the cart is loaded, the change is asked again which steps it needs. With 2 pearls
    // it needs none, so it was made and the message goes; with 1 the message stays.
    await refreshCart()
    await expectCart(`${pearl} x ${after ? 2 : 1}`)
    expect(messages()).toHaveLength(count)
  },
)

test('shows who opens the cart what has become of it elsewhere', async () => {
  await signInAs('customer')
  await addSkuToCart(pearl)
  await changeElsewhere({ sku: lilac, quantity: 2 })
  await refreshCart()
  await expectCart(`${lilac} x 2`)
  await breakDown({ path: '/cloud/cart/v3/getCart', status: 503 })
  // A cart is known already, so it stays on screen and the failed refresh brings no message.
  await refreshCart()
  await expectCart(`${lilac} x 2`)
  expect(messages()).toEqual([])
})

test.each([
  ['the cart', '/cloud/cart/v3/getCart'],
  ["the person's token", '/cloud/authorize/v2'],
])('tells an empty cart from one that cannot be had for want of %s', async (_, path) => {
  await breakDown({ path, status: 503 })
  await signInAs('customer')
  await settled()
  // The count is 0 for an empty cart as well; `load` is what tells the two apart.
  expect(store()).toMatchObject({ load: 'failed', itemCount: 0 })
  expect(messages()).toEqual(['Unable to load the cart'])
  await repair()
  await refreshCart()
  expect(store().load).toBe('loaded')
  expect(messages()).toEqual([])
})

test('reads a cart that could not be had again when the person comes back, without a word', async () => {
  await signInAs('customer')
  await changeElsewhere({ sku: pearl, quantity: 3 })
  await breakDown({ path: '/cloud/cart/v3/getCart', status: 503 })
  // Going to another market and back makes the app ask for the US cart again while it cannot be
  // had.
  await shopIn(sandbox.origin, 'GB')
  await shopIn(sandbox.origin, 'US')
  await expectCart()
  // Cleared so that a message from the next failed reading would be noticed.
  useMessageStore.setState({ messages: [] })
  const comeBack = () => {
    bench.appState('background')
    bench.appState('active')
    return settled()
  }
  await comeBack()
  expect(store()).toMatchObject({ load: 'failed', itemCount: 0 })
  expect(messages()).toEqual([])
  await repair()
  await comeBack()
  await expectCart(`${pearl} x 3`)
})

test('keeps what a person had when it cannot be had again', async () => {
  await signInAs('customer')
  await addSkuToCart(pearl)
  await breakDown({ path: '/cloud/cart/v3/getCart', status: 503 })
  // The same market in another language: the cart is asked for again, but it is still the same
  // one, so the last known lines may stay.
  await shopIn(sandbox.origin, 'US', 'es')
  await expectCart(`${pearl} x 1`)
  expect(messages()).toEqual(['Unable to load the cart'])
})

test('nobody gets what the person before them has put into the cart', async () => {
  await signInAs('customer')
  await addSkuToCart(pearl)
  const answer = holdAnswer('put', '/cloud/cart/v3/updateCart')
  const adds = [addSkuToCart(pearl), addSkuToCart(lilac)]
  // One request for the first pearl and one for the next. The lilac still waits for its turn when
  // its person signs out.
  await waitFor(async () =>
    expect(await sandbox.requests('/cloud/cart/v3/updateCart')).toHaveLength(2),
  )
  await signOut()
  expect(store().itemCount).toBe(0)
  answer()
  await signInAs('distributor')
  // The pearl had gone out for the customer and was made in their cart. The lilac finds another
  // buyer when its turn comes, so it is neither sent nor told to the distributor.
  expect(await Promise.all(adds)).toEqual([true, false])
  await expectCart()
  expect(messages()).toEqual([])
})

test('nor does a visitor, when the person leaves while it is asked who they are', async () => {
  await signInAs('customer')
  await addSkuToCart(lilac)
  await settled()
  const { getUser } = useAuthStore.getState()
  const leave = async () => {
    // The real function comes back before signing out, so this happens once and later calls, in
    // other tests too, are not caught.
    useAuthStore.setState({ getUser })
    await signOut()
    return undefined
  }
  useAuthStore.setState({ getUser: leave })
  // The buyer is compared again after the place has been found. Without that, pearl would land in
  // the cart of the visitor who is there now.
  expect(await addSkuToCart(pearl)).toBe(false)
  await expectCart()
})

test('begins when it is switched on', async () => {
  await addSkuToCart(pearl)
  stop()
  forgetCart()
  // Switched off before `followCheckout` begins, so that it starts without the native cart. The
  // visitor's cart id stays stored and leads back to pearl once the flag is on.
  switchNativeCart(false)
  stop = followCheckout()
  await expectCart()
  expect(store().load).toBe('waiting')
  switchNativeCart(true)
  await expectCart(`${pearl} x 1`)
})

test("shows the person's prices as soon as the market's rules have come", async () => {
  const price = () => store().cart.lineItems[0]?.priceType
  await sandbox.control('configuration', {
    map: 'Cart',
    country: 'DE',
    values: { showWholeSalePricing: true },
  })
  // Holds back the market's rules, so that the product is in the cart before they are known. Its
  // price has to change when they come, without another change of the cart.
  const answer = holdAnswer('get', '/v1/Cart/DE')
  await shopIn(sandbox.origin, 'DE')
  await addSkuToCart(pearl)
  expect(price()).toBe('retail')
  answer()
  await waitFor(() => expect(price()).toBe('wholesale'))
  // The rules for GB cannot be had. The price must then be retail and not the wholesale that was
  // right for DE.
  await breakDown({ path: '/cloud/contentstack-configuration/v1/Cart/GB', status: 503 })
  await shopIn(sandbox.origin, 'GB')
  await addSkuToCart(pearl)
  expect(price()).toBe('retail')
})
