/** @jest-environment ./testing/testEnvironment.cjs */

import { storage } from '@qv/platform/storage'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { shopIn as moveTo } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { waitFor } from '@testing-library/dom'
import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { useAuthStore } from '../signIn/authStore'
import { getVisitorSessionId } from '../signIn/sessionId'
import { signOutOnPhone } from '../signIn/signOutOnPhone'
import { addingTexts } from './addingTexts'
import { rememberBuyer } from './cartMarket'
import { setQuantity, useCartStore } from './cartStore'
import { addItemToCart, followCart, reload } from './shopCart'
import { shopsWaitingCarts } from './waitingCarts'

/** A market for each service that has carts, and how a visitor's does not come into an account */
const markets = [
  ['on the commerce platform', 'US', { path: '/commerce/customers', status: 503 }],
  ['with the maker', 'GB', { path: '/cloud/cart/v2/mergeAnonymousCart', body: { any: 'thing' } }],
  ['in Korea', 'KR', { path: '/korea/api/sales/v2.0/carts', method: 'POST', status: 503 }],
] as const
const pearl = '01908001'
const lilac = '01908002'

let sandbox: TestSandbox
let stop = () => {}

const shopIn = (country: string) => moveTo(sandbox.origin, country, country === 'KR' ? 'ko' : 'en')

/**
 * rememberBuyer runs at the press, so a later change of person is judged against whoever pressed.
 * Without a type the item counts as a variant, and its platform line takes the empty PId.
 */
const add = (sku: string, quantity = 1) =>
  addItemToCart({ items: { sku, PId: '', ID: sku }, quantity }, rememberBuyer())

const signInAs = (person: string) => useAuthStore.getState().customSignIn(person, 'pelto')
const signOut = () => useAuthStore.getState().customSignOut()

const breakDown = (fault: object) => sandbox.control('faults', fault)
const repair = () => fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })

/** Once all that was asked for has been done */
async function expectCount(itemCount: number) {
  // reload queues behind the work already asked for, so its end means that earlier merges and adds
  // are done. It logs a failure instead of rejecting, and the count then stays as it was.
  await reload()
  expect(useCartStore.getState()).toMatchObject({ itemCount })
}

/** As after a restart */
function forgetAll() {
  shopsWaitingCarts.restart()
  // The second argument replaces the whole state instead of merging into it. What shopCart.ts
  // holds in its own variables stays.
  useCartStore.setState(useCartStore.getInitialState(), true)
}

beforeEach(async () => {
  sandbox = await startTestSandbox()
  forgetAll()
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx114-176', enabled: true }] })
})
afterEach(async () => {
  // Following stops first, then reload lets the queue run empty while the sandbox can still
  // answer. Closing it earlier would leave requests without a server.
  stop()
  await reload()
  jest.restoreAllMocks()
  await sandbox.close()
})

test.each(markets)('what a visitor adds %s goes into their account once', async (_, country) => {
  await shopIn(country)
  stop = followCart()
  expect(await Promise.all([add(pearl), add(lilac, 2)])).toEqual([true, true])
  await expectCount(3)
  await signInAs('customer')
  await expectCount(3)
  await signOut()
  await expectCount(0)
  await signInAs('distributor')
  await expectCount(0)
  // The distributor's own pearl tells the accounts apart: theirs counts 1 and the customer's is
  // still 3, neither 4 nor 6, so nothing was merged a second time.
  expect(await add(pearl)).toBe(true)
  await expectCount(1)
  await signInAs('customer')
  await expectCount(3)
})

test.each(markets)('what a visitor adds %s comes there while they sign in', async (_, country) => {
  await shopIn(country)
  stop = followCart()
  const adds = [add(pearl), add(lilac, 2)]
  sandbox.person.choice = 'wait'
  // The expectation is attached before the other sign-in overtakes this one, so the rejection is
  // handled when it comes.
  const isCancelled = expect(useAuthStore.getState().signIn()).rejects.toBeDefined()
  expect(await Promise.all(adds)).toEqual([true, true])
  await signInAs('customer')
  await isCancelled
  await expectCount(3)
})

/**
 * The start of the addresses that an add uses in each market. The countries in `markets` are
 * literal types through `as const`, which lets them index this object.
 */
const slowAnswers = { US: '/commerce/carts', GB: '/cloud/cart/v2', KR: '/korea/api/sales' }
test.each(markets)('what a visitor adds %s last comes into their account', async (_, country) => {
  await shopIn(country)
  stop = followCart()
  // One late answer lets the sign-in overtake the adds. They still give true, since a visitor who
  // signs in counts as the same buyer.
  await breakDown({ path: slowAnswers[country], delay: 600, times: 1 })
  const adds = [add(pearl), add(lilac, 2)]
  await signInAs('customer')
  expect(await Promise.all(adds)).toEqual([true, true])
  await expectCount(3)
})

test.each(markets)('counts what a visitor adds %s with the first product', async (_, country) => {
  await shopIn(country)
  stop = followCart()
  // What follows is read without a reload: the add itself must bring the count, and must raise the
  // version no more than once.
  expect(await add(pearl)).toBe(true)
  // A cart page that lies below shows it, too.
  expect(useCartStore.getState()).toMatchObject({ itemCount: 1, cartVersion: 1 })
})

test('goes on in one new session when that of a visitor runs out, and not before', async () => {
  const store = 'locale=en_US&storeId=1001'
  // Ends the session at the service alone. The app still holds its id and learns of the end from
  // the next refusal.
  async function endSession() {
    const headers = { 'x-sk-session-id': (await getVisitorSessionId()) ?? '' }
    const address = `${sandbox.origin}/commerce/customers/logout?${store}`
    expect((await fetch(address, { method: 'DELETE', headers })).status).toBe(200)
  }
  const path = '/commerce/carts/USER/items'
  await shopIn('US')
  stop = followCart()
  expect(await add(pearl)).toBe(true)
  await endSession()
  // The first send is refused. The repeat reads the cart, which begins another session, and then
  // adds. The pearl stayed in the old one, so the count is 2 and not 3.
  expect(await add(lilac, 2)).toBe(true)
  await expectCount(2)

  // Two refusals use up the send and its one repeat. The count of 2 afterwards shows that the
  // session was kept.
  await breakDown({ path, status: 403, times: 2 })
  expect(await add(pearl)).toBe(false)
  await expectCount(2)

  await endSession()
  await breakDown({ path, status: 504, times: 1 })
  // The tries run one after the other. The first ends with the 504, which is no refusal and so is
  // not sent again; the second finds that nothing has arrived and adds 3. The lilac went with the
  // ended session, hence 3 and not 5.
  expect([await add(pearl, 3), await add(pearl, 3)]).toEqual([false, true])
  await expectCount(3)
  await signInAs('customer')
  await expectCount(3)
})

test.each(markets)(
  'a cart %s that cannot be merged waits for its account, and nobody else gets it',
  async (_, country, fault) => {
    await shopIn(country)
    stop = followCart()
    expect(await add(pearl)).toBe(true)
    await breakDown(fault)
    await signInAs('customer')
    await expectCount(0)
    // Signing out before the repair gives the merge no chance to succeed while the customer is
    // still there.
    await signOut()
    await repair()
    await expectCount(0)
    // This goes into a new visitor's cart, apart from the one that waits: the distributor gets
    // these 2 and not the pearl.
    expect(await add(lilac, 2)).toBe(true)
    await expectCount(2)
    await signInAs('distributor')
    await expectCount(2)
    await signOut()
    // Two more lilac join the waiting pearl when the customer signs in: 2 + 1 = 3.
    expect(await add(lilac, 2)).toBe(true)
    await signInAs('customer')
    await expectCount(3)
    await signOut()
    await expectCount(0)
  },
)

test.each(markets)(
  'a cart %s that did not come into the account comes by itself, and until then its person is told',
  async (_, country, fault) => {
    await shopIn(country)
    stop = followCart()
    // Who has chosen nothing misses nothing.
    await expectCount(0)
    // The count of 0 has put this cart among the empty ones, so isLeftBehind stays false although
    // its merge fails too.
    await breakDown(fault)
    await signInAs('customer')
    await expectCount(0)
    expect(useCartStore.getState()).toMatchObject({ isLeftBehind: false })
    await signOut()
    await repair()
    expect(await add(pearl)).toBe(true)
    await breakDown(fault)
    await signInAs('customer')
    await expectCount(0)
    expect(useCartStore.getState()).toMatchObject({ isLeftBehind: true })
    await repair()
    const comeBack = () => {
      bench.appState('background')
      bench.appState('active')
    }
    // It would take the place of the page on which they may be ordering.
    useCartStore.setState({ isPageInUse: true })
    // expectCount queues behind what this return starts, so a merge at the wrong moment would show
    // as 1.
    comeBack()
    await expectCount(0)
    useCartStore.setState({ isPageInUse: false })
    // With the page free, the same return merges the cart and clears the mark.
    comeBack()
    const all = { itemCount: 1, isLeftBehind: false }
    await waitFor(() => expect(useCartStore.getState()).toMatchObject(all))
  },
)

/**
 * These are functions because a hold starts when it is set. Korea merges by the same address as it
 * adds, so comeLate sets the hold after its add is done.
 */
const holdMerge = {
  US: () => holdAnswer('get', '/commerce/customers'),
  GB: () => holdAnswer('put', '/cloud/cart/v2/mergeAnonymousCart'),
  KR: () => holdAnswer('post', '/korea/api/sales/v2.0/carts'),
}
test.each(markets)(
  'the cart page %s shows what comes late, but leaves the thanks for an order in view',
  async (_, country) => {
    await shopIn(country)
    stop = followCart()
    async function comeLate(itemCount: number) {
      expect(await add(pearl)).toBe(true)
      const answer = holdMerge[country]()
      sandbox.person.choice = { person: 'customer' }
      await useAuthStore.getState().signIn()
      // The visitor's count is not the account's.
      expect(useCartStore.getState()).toMatchObject({ itemCount: 0 })
      // This comes after the sign-in, which sets the count to 0. isLeftBehind starts as true, so a
      // later false is the merge's own report. A count of 0 on a page in use stands for the thanks
      // after an order.
      useCartStore.setState({ isPageInUse: true, isLeftBehind: true, itemCount })
      const { cartVersion: before } = useCartStore.getState()
      answer()
      // Waits until the merge has had its turn; before that the version would tell nothing.
      await reload()
      const { cartVersion, isLeftBehind } = useCartStore.getState()
      await signOut()
      return { isShown: cartVersion > before, isLeftBehind }
    }
    expect(await comeLate(2)).toEqual({ isShown: true, isLeftBehind: false })
    expect(await comeLate(0)).toEqual({ isShown: false, isLeftBehind: false })
  },
)

test('the cart page does not load again for who signs in with nothing to bring', async () => {
  await shopIn('US')
  stop = followCart()
  // Finding 0 marks the visitor's cart as empty. Its merge then does not pass as something that
  // came, and `merge` returns before it raises the version.
  await expectCount(0)
  const { cartVersion } = useCartStore.getState()
  // The visitor's count comes when the page has told that of the account.
  const answer = holdAnswer('get', '/commerce/carts')
  await signInAs('customer')
  // Plays the cart page, which tells its own count while the answer is still held.
  setQuantity(2)
  answer()
  await expectCount(0)
  expect(useCartStore.getState()).toMatchObject({ cartVersion })
})

test('a visitor’s cart is still there after a sign-out before it has reached the account', async () => {
  await shopIn('US')
  stop = followCart()
  expect(await add(pearl)).toBe(true)
  // A merge without an answer leaves the cart waiting. The sign-out must then spare the visitor's
  // session, because the platform finds their cart by it.
  await breakDown({ path: '/commerce/customers', method: 'GET', drop: true })
  await signInAs('customer')
  await expectCount(0)
  const leave = async () => (await signOutOnPhone())()
  await leave()
  await repair()
  await signInAs('customer')
  await expectCount(1)
  // The session is the account's by now, and ends with its sign-out.
  await leave()
  // One logout for two sign-outs: the first has left the session alone.
  expect(await sandbox.requests('/commerce/customers/logout')).toHaveLength(1)
})

test('nobody waits for a cart that its service has no more', async () => {
  await shopIn('GB')
  stop = followCart()
  expect(await add(pearl)).toBe(true)
  // mergeFrom forgets an id when the backend's merge resolves. The empty list below thus shows
  // that a 404 passes as an answer and is not thrown.
  await breakDown({ path: '/cloud/cart/v2/mergeAnonymousCart', status: 404, times: 1 })
  await signInAs('customer')
  await expectCount(0)
  expect(useCartStore.getState()).toMatchObject({ isLeftBehind: false })
  expect(await shopsWaitingCarts.waitingFor('US01004711', 'GB')).toEqual([])
})

test.each([
  ['refuses', { status: 409 }, ['더 담을 수 없습니다.'], false, 1],
  ['has already taken', { status: 409, after: true }, [], false, 2],
  ['does not let in', { status: 403 }, [], true, 2],
  ['does not find', { status: 404 }, [], true, 2],
])(
  'what Korea’s cart %s at the sign-in comes only if it was no refusal',
  async (_, fault, refusals, isLeftBehind, count) => {
    await shopIn('KR')
    stop = followCart()
    expect(await add(pearl)).toBe(true)
    const path = '/korea/api/sales/v2.0/carts'
    const body = { message: '더 담을 수 없습니다.' }
    // The row's fields go last and set the status; with `after` the service does its work before
    // it answers with the fault. It strikes once, so the merge that the next add begins gets
    // through.
    await breakDown({ path, method: 'POST', body, times: 1, ...fault })
    await signInAs('customer')
    await reload()
    expect(useCartStore.getState()).toMatchObject({ refusals, isLeftBehind })
    // An add merges before it sends. What was left behind comes now, 1 + 1 = 2, and what was
    // already taken counts as well. The refused pearl is gone, which leaves 1.
    expect(await add(lilac)).toBe(true)
    await expectCount(count)
  },
)

test.each(markets)(
  'a cart %s goes to who signs in elsewhere, and not to the next person',
  async (_, country) => {
    await shopIn(country)
    stop = followCart()
    expect(await add(pearl)).toBe(true)
    // Australia is not on the commerce platform, so synchronise also merges the platform's waiting
    // carts there, and the one from the US comes at once. The others stay noted for the customer
    // until somebody shops in their market as that customer.
    await shopIn('AU')
    await signInAs('customer')
    await expectCount(0)
    await signOut()
    await signInAs('distributor')
    await shopIn(country)
    await expectCount(0)
    await signInAs('customer')
    await expectCount(1)
  },
)

test.each([
  ['on the commerce platform', 'US', '/commerce/carts/USER/items'],
  ['with the maker', 'GB', '/cloud/cart/v2/updateCart'],
  ['in Korea', 'KR', '/korea/api/sales/v2.0/carts'],
])('tells of a failure to add to the cart %s', async (_, country, path) => {
  await shopIn(country)
  stop = followCart()
  await signInAs('customer')
  expect(await add(pearl)).toBe(true)
  await breakDown({ path, status: 500, times: 1 })
  expect(await add(lilac)).toBe(false)
  expect(useCartStore.getState()).toMatchObject({ itemCount: 1, error: expect.any(Error) })
  // The fault is spent by now, so here the service itself turns down the sku.
  expect(await add('00000000')).toBe(false)
  await expectCount(1)
})

test.each([
  ['on the commerce platform', 'US', '/commerce/carts/USER'],
  ['with the maker', 'GB', '/cloud/cart/v2/getCart'],
  ['in Korea', 'KR', '/korea/api/sales/v2.0/carts'],
])('counts a cart %s once it can be had, when the person comes back', async (_, country, path) => {
  await shopIn(country)
  await signInAs('customer')
  expect(await add(pearl, 3)).toBe(true)
  forgetAll()
  // load marks the count as missing before it asks, and a failure leaves that mark. It is the
  // reason why the return reads again.
  await breakDown({ path, status: 503 })
  stop = followCart()
  await expectCount(0)
  // The repair falls between leaving and returning, so the return is the first chance to read the
  // cart.
  bench.appState('background')
  await repair()
  bench.appState('active')
  await waitFor(() => expect(useCartStore.getState()).toMatchObject({ itemCount: 3 }))
})

test.each([
  ['on the commerce platform', 'US', 'platform'],
  ['with the maker', 'GB', 'maker'],
  ['in Korea', 'KR', 'korea'],
])('counts an account’s cart %s again when the person comes back', async (_, country, keeper) => {
  const changeElsewhere = (quantity: number) =>
    fetch(`${sandbox.origin}/control/carts/customer`, {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ country, keeper, lines: [{ sku: pearl, quantity }] }),
    })
  await shopIn(country)
  stop = followCart()
  await signInAs('customer')
  await expectCount(0)
  await changeElsewhere(3)
  bench.appState('background')
  bench.appState('active')
  await waitFor(() => expect(useCartStore.getState()).toMatchObject({ itemCount: 3 }))

  // What the cart page tells meanwhile is newer.
  const asked = (await sandbox.requests('/')).length
  const answer = holdAnswer('get', sandbox.origin)
  const count = reload()
  // setQuantity must come after load has noted the old count of 3. Otherwise load would start from
  // 4, see no change meanwhile and let the answer of 3 win.
  await waitFor(async () => expect((await sandbox.requests('/')).length).toBeGreaterThan(asked))
  setQuantity(4)
  answer()
  await count
  expect(useCartStore.getState()).toMatchObject({ itemCount: 4 })
})

test('asks no more for a cart that nobody sees, until it is the one in use again', async () => {
  // Replaces the whole list of toggles, including the one that beforeEach has set.
  const own = (enabled: boolean) =>
    useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled }] })
  await shopIn('GB')
  await signInAs('customer')
  expect(await add(pearl, 3)).toBe(true)
  forgetAll()
  own(true)
  await breakDown({ path: '/cloud/cart/v2/getCart', status: 503 })
  stop = followCart()
  await expectCount(0)
  await repair()
  const asked = async () => (await sandbox.requests('/cloud/cart/v2/getCart')).length
  const before = await asked()
  // This return must ask nothing, since the other cart is in use. Switching the toggle back reads
  // once and expectCount once more; a request from here would make it three.
  bench.appState('background')
  bench.appState('active')
  own(false)
  await expectCount(3)
  // Once for the cart in use, and once for this test
  expect((await asked()) - before).toBe(2)
})

test('sees whether an add without an answer has arrived, and what the other cart has changed', async () => {
  const changeElsewhere = (quantity: number) =>
    fetch(`${sandbox.origin}/control/carts/customer`, {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ country: 'GB', lines: [{ sku: pearl, quantity }] }),
    })
  await shopIn('GB')
  stop = followCart()
  await signInAs('customer')
  expect(await add(pearl)).toBe(true)
  const path = '/cloud/cart/v2/updateCart'
  await breakDown({ path, status: 504, times: 1 })
  const answer = holdAnswer('put', path)
  const late = add(pearl, 2)
  // The first of the two requests was the pearl above, the second is the one that is held.
  await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(2))
  // Plays the arrival of the add: 1 in the cart and 2 sent make 3. After the 504, send reads the
  // cart, finds that the count has grown to fit and gives success.
  await changeElsewhere(3)
  answer()
  expect(await late).toBe(true)
  expect(useCartStore.getState()).toMatchObject({ itemCount: 3 })

  await changeElsewhere(2)
  // The toggle is among the inputs that followCart watches, so switching it reads the cart anew.
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx16_8118', enabled: true }] })
  await waitFor(() => expect(useCartStore.getState()).toMatchObject({ itemCount: 2 }))
})

test.each([
  ['on the commerce platform', 'US', '/commerce/carts/USER', '/commerce/carts/USER/items'],
  ['with the maker', 'GB', '/cloud/cart/v2/getCart', '/cloud/cart/v2/updateCart'],
  ['in Korea', 'KR', '/korea/api/sales/v2.0/carts/', '/korea/api/sales/v2.0/carts'],
])(
  'looks into a cart %s before it adds again what had no answer',
  async (_, country, read, change) => {
    const method = country === 'GB' ? 'PUT' : 'POST'
    // Korea's reads have an address that starts like that of its changes, so the method has to
    // tell them apart.
    const changes = async () =>
      (await sandbox.requests(change)).filter(it => it.method === method).length
    async function addWithoutAnswer(sku: string, isDone: boolean) {
      // `after` decides whether the service has added the product before the connection drops. To
      // the app both cases look the same.
      await breakDown({ path: change, method, drop: true, after: isDone, times: 1 })
      const answer = holdAnswer(country === 'GB' ? 'put' : 'post', change)
      const before = await changes()
      const adding = add(sku)
      await waitFor(async () => expect(await changes()).toBe(before + 1))
      // The read must be broken while the add is still held: send looks into the cart as soon as
      // the add fails, and would otherwise know the outcome at once.
      await breakDown({ path: read, method: 'GET', drop: true, times: 1 })
      answer()
      return adding
    }
    const note = () => useCartStore.getState().addingNote?.text
    await shopIn(country)
    stop = followCart()
    await signInAs('customer')
    await expectCount(0)
    expect([await addWithoutAnswer(pearl, true), note()]).toEqual([
      false,
      addingTexts.addingNotKnown,
    ])
    // Another sku leaves the doubt about the pearl as it is. send passes the lilac's own 1 along
    // as `added`, so that growth can be told from the pearl's.
    expect(await add(lilac)).toBe(true)
    // The cart can be read again and holds the pearl, so it is not sent a second time: the count
    // is 2 and not 3.
    expect([await add(pearl), note()]).toEqual([false, addingTexts.addedAlready])
    await expectCount(2)
    // It is not that of the last try any more.
    expect([await add(pearl), note()]).toEqual([true, undefined])
    await expectCount(3)

    const cream = '01510401'
    expect([await addWithoutAnswer(cream, false), note()]).toEqual([
      false,
      addingTexts.addingNotKnown,
    ])
    // The cream did not arrive, so the read shows no growth and it is sent after all: 3 + 1 = 4.
    expect([await add(cream), note()]).toEqual([true, undefined])
    await expectCount(4)
  },
)

test.each([
  ['on the commerce platform', 'US', '/commerce/carts/USER/items', '/commerce/carts/USER'],
  ['with the maker', 'GB', '/cloud/cart/v2/update', '/cloud/cart/v2/get'],
])(
  'looks in the account for what a visitor has added %s without an answer',
  async (_, country, path, read) => {
    await shopIn(country)
    stop = followCart()
    await signInAs('customer')
    expect(await add(lilac, 2)).toBe(true)
    await signOut()
    expect(await add(lilac)).toBe(true)
    const changes = async () => (await sandbox.requests(path)).length
    const former = await changes()
    await breakDown({ path, drop: true, after: true, times: 1 })
    const answer = holdAnswer(country === 'GB' ? 'put' : 'post', path)
    const adding = add(pearl)
    await waitFor(async () => expect(await changes()).toBe(former + 1))
    await breakDown({ path: read, method: 'GET', drop: true, times: 1 })
    answer()
    expect(await adding).toBe(false)
    // The account's 2 lilac, the visitor's 1 and the pearl make 4. As the visitor's cart is in
    // doubt, mergeFrom asks for the account's count of 2 before it merges, and hands that to
    // moveAdditions.
    await signInAs('customer')
    await expectCount(4)
    // The doubt has followed into the account: this press finds the pearl there, while the next
    // one is a new wish, 4 + 1 = 5.
    expect([await add(pearl), useCartStore.getState().addingNote?.text]).toEqual([
      false,
      addingTexts.addedAlready,
    ])
    expect(await add(pearl)).toBe(true)
    await expectCount(5)
  },
)

test.each(markets)(
  'what was chosen %s goes to nobody else if its owner leaves before anybody knows them',
  async (_, country) => {
    await shopIn(country)
    stop = followCart()
    expect(await add(pearl)).toBe(true)
    await signInAs('customer')
    // Pins the moment that is meant: signed in, but with the user not yet known, so the cart has
    // no account to wait for.
    expect(useAuthStore.getState().user).toBeUndefined()
    await signOut()
    await expectCount(0)
    await signInAs('distributor')
    await expectCount(0)
  },
)

test('keeps a cart for each market, whenever its answer comes, and over a restart', async () => {
  await shopIn('GB')
  stop = followCart()
  await breakDown({ path: '/cloud/cart/v2/updateAnonymousCart', delay: 200, times: 1 })
  const late = add(pearl)
  // The request must have left before the move, so that its answer comes for a market no longer in
  // use. keep saves the cart's id before it checks whether the place is current, and so this cart
  // can be found again.
  await waitFor(async () => expect(await sandbox.requests('/cloud/cart/v2')).toHaveLength(1))
  await shopIn('AU')
  expect(await late).toBe(true)
  await expectCount(0)
  expect(await add(lilac, 2)).toBe(true)

  const stored = (await storage.getItem('cartId')) ?? ''
  const id = expect.any(String)
  expect(JSON.parse(stored)).toEqual({ anonymousCartMap: { GB: id, AU: id }, userId: '' })
  // Following ends before the reset, so that the old follower does not react to it.
  stop()
  forgetAll()
  stop = followCart()
  await expectCount(2)
  await shopIn('GB')
  await expectCount(1)
})

test('puts nothing into the cart of somebody who comes after the press', async () => {
  await shopIn('GB')
  stop = followCart()
  await signInAs('customer')
  const answer = holdAnswer('put', '/cloud/cart/v2/updateCart')
  // The pearl's request is held, and the lilac waits behind it for its turn.
  const adds = [add(pearl), add(lilac)]
  await waitFor(async () => expect(await sandbox.requests('/cloud/cart/v2/update')).toHaveLength(1))
  await signOut()
  answer()
  await signInAs('distributor')
  // The pearl was sent for the customer and lands in their cart. The lilac's turn comes after the
  // change of person, and `make` gives false before it sends anything or an error arises.
  expect(await Promise.all(adds)).toEqual([true, false])
  await expectCount(0)
  expect(useCartStore.getState().error).toBeFalsy()
  await signInAs('customer')
  await expectCount(1)
})

test('asks once after changes that come together, and never for a person without a number', async () => {
  const asked = async () => (await sandbox.requests('/cloud/cart/v2')).length
  await shopIn('GB')
  stop = followCart()
  // Once, the person comes without an account number; the later sign-in gets the usual answer.
  await breakDown({ path: '/identity/me', status: 200, body: { sub: '00u1customer' }, times: 1 })
  await signInAs('customer')
  await reload()
  expect(useAuthStore.getState().user).toEqual({ sub: '00u1customer' })
  expect(await asked()).toBe(0)
  await signInAs('customer')
  // The market changes right after the sign-in, so one request serves both, and reload makes the
  // second.
  await shopIn('AU')
  await reload()
  expect(await asked()).toBe(2)
})
