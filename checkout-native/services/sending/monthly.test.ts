/*
 * Plays carts with monthly lines against a pretended shop, and follows each one until it is
 * placed, failed, unknown, waiting for payment or added to a recurring order. A test sets what a
 * creation answers and what the list shows, presses or settles, moves fake time on, and compares
 * the outcome. The handler that is set up before each test reads those variables at every request,
 * so a test can change the service in the middle of a search. Several tests put their own shop in
 * its place, which also starts the record of requests anew. The records of sent carts and
 * additions live in stores that outlast a test and are emptied before the next.
 */
import { storage } from '@qv/platform/storage'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { buyAs } from '@qv/testing/buyAs'
import { playShop } from '@qv/testing/playShop'
import { showConfirmation } from '../../confirmation/showConfirmation'
import { Cart } from '../cart/Cart'
import { useCartStore } from '../cart/cartStore'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'
import { Order } from '../order/Order'
import { OrderClient } from '../order/OrderClient'
import { SubscriptionClient } from '../subscription/SubscriptionClient'
import { showSchedule } from '../subscription/schedule'
import { useSubscriptionStore } from '../subscription/subscriptionStore'
import { addCart } from './addCart'
import { openAdditions } from './openAdditions'
import { toOrderedCart } from './orderedCart'
import { getOrdered } from './orderedCarts'
import { getOrderRoad, placeByRoad } from './orderRoads'
import type { Placed } from './placing'
import { findSent, type Place, sentCarts } from './sentCarts'
import { settleEarlier } from './settleEarlier'

/**
 * One monthly line. An order made by the helper for listed orders has the same SKU but no
 * quantity, and still matches, because the search compares SKUs only.
 */
const lineItems = [{ sku: 'A', quantity: 2, oneTime: false }]
const clients = () => {
  const market = getClientMarket() as Market
  return {
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  }
}
/**
 * Differs from the 20 that the list tells, so a result with 30 shows that the totals come from the
 * order as it was sent.
 */
const orderTotals = { grandTotal: 30 }
/**
 * The road is read at each call, so the cart that is in the store at that moment decides it. The
 * external id stays the same from one press to the next.
 */
const place = () =>
  placeByRoad(clients(), new Order({ externalId: 'ext', lineItems, orderTotals }), getOrderRoad())

const listed = (OrderID: string, SKU = 'A') => ({
  SalesOrderDetail: {
    OrderID,
    LineItemDetails: [{ LineItem: { SKU } }],
    // Of the next order, which may lack what came with the first one
    OrderTotals: { GrandTotal: 20 },
  },
})
/** What the person has at the service */
let list: object[]
/**
 * Makes the list answer 500, which is something else than a list without the order: the first
 * leaves the outcome unknown, the second can end in a failure.
 */
let isListDown: boolean
/**
 * Runs while the shop handles the post, after the list from before has been noted. It is not reset
 * between tests, so a test that lets something go out sets it first.
 */
let create: () => object | Promise<object>
/**
 * The requests that the present shop has received. Putting in a new shop starts from none.
 */
let sent: ReturnType<typeof playShop>
/**
 * Counts what is not a get since the last shop was put in, so additions count as well as new
 * orders.
 */
const countCreations = () => sent.filter(({ method }) => method !== 'get').length

/**
 * Throws inside the handler, as if the connection was cut after the service had the request. The
 * type never lets it stand wherever an answer is expected.
 */
const lost = (): never => {
  throw new Error('lost')
}
/**
 * The asynchronous form lets promises run between the timers. With 0 seconds it gives them a turn
 * without moving the clock.
 */
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)
/**
 * The call in the argument has begun before the clock moves. Awaiting a search directly would
 * hang, since it waits on timers that only move here.
 */
async function after<Result>(seconds: number, answer: Promise<Result>): Promise<Result> {
  await wait(seconds)
  return answer
}

/** Whoever was there leaves, and somebody else has the same in their cart. */
async function comeAs(accountNumber: string) {
  // This id and version are what the tests expect to find again in the record of the ordered cart.
  await buyAs(accountNumber)
  useCartStore.setState({ cart: new Cart({ id: 'cart', lineItems }), version: 4 })
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await comeAs('1001')
  sentCarts.store.setState({ records: {} })
  openAdditions.store.setState({ records: {} })
  // Order 1 has SKU A as well, so only its being there before the press keeps it from being taken
  // for the new one.
  list = [listed('1')]
  isListDown = false
  sent = playShop(({ method }) =>
    method === 'post'
      ? create()
      : { status: isListDown ? 500 : 200, data: { ZRMListResponse: { ZRM: list } } },
  )
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test.each([
  ['no answer', lost],
  ['nonsense', () => ({ data: '<html>' })],
  ['no number', () => ({ data: {} })],
])('a creation with %s is looked for among the orders that are new', async (_, answer) => {
  // The list from before has only 1. Of the three that are there afterwards, 1 is known already, 2
  // lacks SKU A, and so 3 is the one that fits.
  create = () => {
    // Meanwhile the person has ordered something else in the browser.
    list = [...list, listed('2', 'B'), listed('3')]
    return answer()
  }
  expect(await after(2, place())).toMatchObject({
    outcome: 'placed',
    order: { orderId: '3', orderTotals },
  })
  expect(await getOrdered('1001', 'US')).toMatchObject({ id: 'cart', version: 4 })
  // The press has already told the end, so nothing is left to settle.
  expect(await settleEarlier(clients())).toBeUndefined()
})

test.each([
  ['while the app runs', false],
  ['after a restart', true],
])(
  'an order that is found in the list %s has what comes only once, too',
  async (_, isRestarted) => {
    // Only the serum comes every month. The search must not ask for the cream, because the list
    // has no line for it.
    const cream = { sku: 'B', quantity: 1, oneTime: true, title: 'Cream' }
    const mixed = [cream, { sku: 'A', quantity: 2, oneTime: false, title: 'Serum' }]
    useCartStore.setState({ cart: new Cart({ id: 'cart', lineItems: mixed }), version: 4 })
    // A promise that does not settle stands for an app that was closed while it waited. The other
    // case has the connection cut.
    create = () => (isRestarted ? new Promise(() => {}) : lost())
    // Only the order has prices, not the cart in the store, so finding them in the result shows
    // that the lines were kept with what was sent.
    const priced = mixed.map(line => ({ ...line, price: 10 }))
    const order = new Order({ externalId: 'ext', lineItems: priced, orderTotals })
    const press = placeByRoad(clients(), order, getOrderRoad())
    await wait(1)
    // Coming back also puts a cart with SKU A alone into the store, so the cream in the result can
    // only come from the record.
    if (isRestarted) await comeAs('1001')
    list = [listed('1'), listed('2')]
    const end = isRestarted ? settleEarlier(clients()) : press
    expect(await after(5, end)).toMatchObject({
      outcome: 'placed',
      order: { orderId: '2', lineItems: priced, orderTotals },
    })
    expect(await getOrdered('1001', 'US')).toMatchObject({
      version: 4,
      lines: [
        { sku: 'B', quantity: 1 },
        { sku: 'A', quantity: 2 },
      ],
    })
  },
)

test('a cart is not sent again while its order may still arrive, also after a restart', async () => {
  // The list goes down only now, since it has to answer before the creation for anything to be
  // sent at all.
  create = () => {
    isListDown = true
    return lost()
  }
  expect(await after(75, place())).toMatchObject({ outcome: 'unknown' })
  // Read before the store is emptied, because the persisted store writes its new state over the
  // stored one. Then the text is put back and loaded, as a start of the app would do.
  const stored = (await storage.getItem('sentCarts')) ?? ''
  sentCarts.store.setState({ records: {} })
  await storage.setItem('sentCarts', stored)
  await sentCarts.store.persist.rehydrate()

  // With this line the cart takes another road. The monthly order that is still open must hold it
  // back all the same, and an addition too.
  useCartStore.setState({ cart: new Cart({ lineItems: [{ ...lineItems[0], oneTime: true }] }) })
  expect(getOrderRoad()).toEqual({ name: 'oneTime' })
  expect(await after(12, place())).toMatchObject({ outcome: 'unknown' })
  const adding = addCart(clients(), '1')
  expect(await after(12, adding)).toMatchObject({ outcome: 'unknown' })
  isListDown = false
  list = [listed('1'), listed('2')]
  // Without a connection the person's tokens may not be had, and so nobody can ask.
  const { getEid } = useAuthStore.getState()
  useAuthStore.setState({ getEid: () => Promise.reject(new Error('offline')) })
  // Awaited without moving the clock: when nobody can ask, the answer comes at once.
  expect(await place()).toMatchObject({ outcome: 'unknown' })
  useAuthStore.setState({ getEid })
  expect(await after(2, place())).toMatchObject({
    outcome: 'placed',
    order: { orderId: '2' },
  })
  // Four presses and an addition have led to one request that creates something.
  expect(countCreations()).toBe(1)
})

test('all who ask for the order of a person get one answer, whoever was there before', async () => {
  create = lost
  const former = place()
  // Gives the first person's order time to go out before somebody else comes.
  await wait(1)
  await comeAs('1002')
  const press = place()
  await wait(1)
  const answer = settleEarlier(clients())
  await wait(3)
  // The search of someone who has left ends without a result, and its end must not clear the
  // shared search of the person who is there now.
  expect(await former).toMatchObject({ outcome: 'unknown' })
  expect(settleEarlier(clients())).toBe(answer)
  // A second press while the first is still under way comes back with nothing.
  expect(await place()).toBeUndefined()
  // Both wait for the same search, so they get the very same object and not two equal ones.
  list = [...list, listed('2')]
  expect(await after(2, press)).toBe(await answer)
  // An answer that is on its way is shared as well.
  const keepOpen = (account: string, before: string[]) => {
    // Orders 1 and 2 both count as known, so nothing in the list fits and the search stays open as
    // long as the test needs it.
    const at = Date.now()
    const monthly = { before, skus: ['A'] }
    const last = { at, state: 'open', cart: toOrderedCart(), monthly } as const
    return sentCarts.set(`${account} US`, { open: { externalId: '', since: at, last }, ends: [] })
  }
  await keepOpen('1002', ['1', '2'])
  const asking = settleEarlier(clients())
  expect(settleEarlier(clients())).toBe(asking)
  await wait(1)
  await keepOpen('1003', ['1', '2'])
  await comeAs('1003')
  const own = settleEarlier(clients())
  await wait(4)
  expect(await asking).toMatchObject({ outcome: 'unknown' })
  expect(settleEarlier(clients())).toBe(own)
  // Lets the last search run to its end, so that it does not reach into the next test.
  await after(100, own)
})

test('an order that arrives long after its connection was cut is the one that was placed', async () => {
  create = lost
  const press = place()
  // The order turns up 50 seconds after the press, still within the time in which it may arrive,
  // and the next question finds it.
  await wait(50)
  list = [listed('1'), listed('2')]
  expect(await after(2, press)).toMatchObject({ outcome: 'placed', order: { orderId: '2' } })
})

test('an order that has not arrived after a minute can be placed anew', async () => {
  create = lost
  // The list has answered all the while without a new order, so this is a failure and not an
  // unknown end, and the way is free for a second creation.
  expect(await after(64, place())).toMatchObject({ outcome: 'failed', messages: [] })
  create = () => ({ data: { SalesOrderResponse: listed('2') } })
  expect(await after(2, place())).toMatchObject({ outcome: 'placed', order: { orderId: '2' } })
  expect(countCreations()).toBe(2)
})

test('nothing is sent that could not be looked for', async () => {
  sent = playShop(() => ({ status: 500 }))
  // Without an error of the order, its summary stays open for another try.
  expect(await place()).toEqual({ outcome: 'failed', messages: [] })
  expect(countCreations()).toBe(0)
})

test('nobody else pays for what somebody has pressed before they left', async () => {
  // Not awaited, so the other person comes in before the creation has gone out.
  const press = place()
  await comeAs('1002')
  expect(await press).toMatchObject({ outcome: 'failed' })
  expect(countCreations()).toBe(0)
})

test('what has come of an order is for its own person', async () => {
  // The person changes while the service is at work. Its answer has a number, but is not told to
  // whoever is there now.
  create = async () => {
    await comeAs('1002')
    return { data: { SalesOrderResponse: listed('2') } }
  }
  expect(await place()).toMatchObject({ outcome: 'unknown' })
  list = [listed('1'), listed('2')]
  expect(await settleEarlier(clients())).toBeUndefined()
  await endSession()
  // The record is kept under the account, so it is still open when its owner comes back, and the
  // list then has order 2.
  await comeAs('1001')
  expect(await after(2, settleEarlier(clients()))).toMatchObject({ outcome: 'placed' })
})

test('an order that is paid on an outside page is like any other from there on', async () => {
  const redirectUrl = 'https://bank'
  create = () => ({ data: { SalesOrderResponse: { ...listed('2'), redirectUrl } } })
  expect(await place()).toEqual({ outcome: 'toPay', redirectUrl })
  sent = playShop(() => ({ data: { PaymentStatus: { code: 'SUCCESS', sapOrderId: '2' } } }))
  expect(await settleEarlier(clients())).toMatchObject({
    outcome: 'placed',
    order: { orderId: '2' },
  })
  // The array must match in length, too: one question about the payment is enough, and the list is
  // not asked.
  expect(sent).toMatchObject([{ url: 'https://cloud/extpay/v1/status/ext' }])
})

/**
 * The day goes into the text without a leading zero, so it needs two digits.
 */
function choose(dayOfMonth: number) {
  const formatted = `2027-01-${dayOfMonth}T12:00:00-07:00`
  const date = { formatted, dayOfMonth, month: 1, year: 2027 }
  showSchedule({ first: date, monthly: date, type: { name: 'future', isImmediate: false } })
}

test.each([
  ['comes late', () => ({ data: { ZrmResponse: { ZRMDetail: listed('2') } } })],
  ['is lost', lost],
])('an order whose answer %s comes on the day that it was sent with', async (_, answer) => {
  create = async () => {
    await wait(1)
    list = [listed('1'), listed('2')]
    return answer()
  }
  choose(15)
  const press = place()
  // Lets the press run on while day 15 is still the chosen one.
  await wait(0)
  // The person has gone back, and looks at other days.
  choose(20)
  const placed = await after(5, press)
  expect(placed).toMatchObject({ outcome: 'placed', order: { orderId: '2' } })
  // The confirmation puts the schedule of the placed order back into the store, over day 20.
  showConfirmation({ dispatch() {} }, placed as Placed)
  expect(useSubscriptionStore.getState().zrmFirstShipDate?.dayOfMonth).toBe(15)
})

test('an order on whose transfer people wait comes on the day that it was sent with', async () => {
  const pay = { data: { SalesOrderResponse: { redirectUrl: 'https://bank' } } }
  create = () => pay
  choose(15)
  expect(await place()).toMatchObject({ outcome: 'toPay' })
  // The next order is under way on the same phone.
  choose(20)
  // A payment in process counts as an order that stands, even though it has no number yet.
  sent = playShop(() => ({ data: { PaymentStatus: { code: 'PROCESSING' } } }))
  const found = await settleEarlier(clients())
  expect(found).toMatchObject({ outcome: 'placed' })
  showConfirmation({ dispatch() {} }, found as Placed)
  const { zrmFirstShipDate, selectedSubscriptionType } = useSubscriptionStore.getState()
  expect([zrmFirstShipDate?.dayOfMonth, selectedSubscriptionType?.name]).toEqual([15, 'future'])
  // A message after a restart names it, too.
  const { ends } = findSent((found as Placed).kept as Place)
  expect(ends.at(-1)?.schedule?.first?.dayOfMonth).toBe(15)
  // Nobody knows the day of one that an earlier version has sent.
  showConfirmation({ dispatch() {} }, { ...(found as Placed), schedule: undefined })
  // The store is emptied of the former day rather than left to show 15 for an order whose day is
  // not known.
  expect(useSubscriptionStore.getState().zrmFirstShipDate).toBeNull()
})

test('an order whose payment page was lost with its answer leads there, though no list has it yet', async () => {
  const redirectUrl = 'https://bank'
  const waiting = { SalesOrderDetail: { Status: 'PENDING' }, redirectUrl }
  create = lost
  // The list still has only order 1, so the question goes on to the order service. There a pending
  // order with a page and no number leads to the payment.
  sent = playShop(({ method, url }) => {
    if (method === 'post') return create()
    const isOrder = url.endsWith('/order/v1/ext')
    return { data: isOrder ? { SalesOrderResponse: waiting } : { ZRMListResponse: { ZRM: list } } }
  })
  expect(await after(2, place())).toMatchObject({ outcome: 'toPay', redirectUrl })
})

test('a cart that may have come into a recurring order is not ordered as well', async () => {
  const products = [
    { sku: 'A', oneTime: false, quantity: 2 },
    // It has gone out by now, and comes only once.
    { sku: 'B', oneTime: true, quantity: 1 },
  ]
  const open = { orderId: '1', products, cart: toOrderedCart(), until: Date.now() }
  await openAdditions.set('1001 US', open)
  // Only the question about recurring order 1 fails. While it does, the cart may be in there, so
  // nothing is sent.
  sent = playShop(({ url }) => (url.endsWith('/1') ? { status: 500 } : { data: {} }))
  expect(await after(12, place())).toMatchObject({ outcome: 'unknown' })
  // SKU B is missing here, yet the addition counts as done: the line that comes every month is
  // enough to tell.
  const LineItem = { SKU: 'A', OneTime: false, ParentID: 0, RequestedQuantity: 2 }
  const SalesOrderDetail = { OrderID: '1', LineItemDetails: [{ LineItem }] }
  sent = playShop(() => ({ data: { ZRMResponse: { ZRMDetail: { SalesOrderDetail } } } }))
  expect(await place()).toMatchObject({ outcome: 'added', orderId: '1' })
  expect(countCreations()).toBe(0)
  expect(await getOrdered('1001', 'US')).toMatchObject({ id: 'cart', version: 4 })
})

test.each([
  ['it is not there', 0, 200, 'failed'],
  ['nobody can tell after a day', 25 * 3_600_000, 500, undefined],
])('after a restart an addition is told once if %s', async (_, age, status, outcome) => {
  // The time for it to arrive ended 1 millisecond ago in the first case. In the second it ended 25
  // hours ago, past the day after which an addition is dropped without an outcome.
  const open = { orderId: '1', products: [{ sku: 'A', oneTime: false, quantity: 2 }] }
  const until = Date.now() - age - 1
  await openAdditions.set('1001 US', { ...open, cart: toOrderedCart(), until })
  sent = playShop(() => ({ status, data: { ZRMResponse: { ZRMDetail: {} } } }))
  expect((await after(12, settleEarlier(clients())))?.outcome).toBe(outcome)
  expect(await settleEarlier(clients())).toBeUndefined()
})

test.each([
  ['has gone out since', '2026-12-20', /perhaps with the products/],
  ['has not gone out since', '2026-11-20', /were not added/],
])('what comes only once may have come with a recurring order that %s', async (_, day, said) => {
  // With nothing but a one-time product, its absence from the order proves little. The date
  // decides: 2026-12-20 is later than the noted 2026-11-20, so the product may have gone out,
  // while the same date means it was not added.
  const open = { orderId: '1', products: [{ sku: 'B', oneTime: true, quantity: 1 }] }
  const cart = toOrderedCart()
  await openAdditions.set('1001 US', { ...open, cart, lastPlaced: '2026-11-20', until: 1 })
  const ZRMDetail = { LastPlacedDate: day, SalesOrderDetail: { OrderID: '1' } }
  sent = playShop(() => ({ data: { ZRMResponse: { ZRMDetail } } }))
  const message = expect.stringMatching(said)
  expect(await settleEarlier(clients())).toMatchObject({ messages: [{ message }] })
  expect(await settleEarlier(clients())).toBeUndefined()
})

test.each([
  [
    'is not there a minute after its answer was lost',
    false,
    'failed',
    'A cart was not added to a recurring order',
  ],
  ['is lost with the connection', true, 'unknown', 'Nobody knows whether a cart was ordered'],
])('an addition that %s is reported once', async (_, isOffline, outcome, message) => {
  const report = jest.spyOn(Logger, 'error')
  const { getEid } = useAuthStore.getState()
  // The recurring order answers without the cart in it. In the offline case the tokens are gone
  // from the moment of the post, so that the addition goes out but cannot be looked for.
  sent = playShop(({ method }) => {
    if (method === 'get') return { data: { ZRMResponse: { ZRMDetail: {} } } }
    if (isOffline) useAuthStore.setState({ getEid: () => Promise.reject(new Error('offline')) })
    return lost()
  })
  const adding = addCart(clients(), '1')
  expect(await after(64, adding)).toMatchObject({ outcome })
  // Compares the whole list of reports, so a second one for the same addition fails the test.
  expect(report.mock.calls.map(([said]) => said)).toEqual([message])
  // Restoring the mocks undoes spies only, not a function that was set in the store.
  useAuthStore.setState({ getEid })
})
