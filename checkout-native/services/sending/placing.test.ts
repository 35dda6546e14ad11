/*
 * Tests what comes of an order from the press to a certain answer: when it may go out, how it is
 * looked for by its id if the answer is missing, and how its record holds back the next one. A
 * test plays the service with a function from request to answer, and the array it gets back lists
 * the requests in the order in which they went out. The clock is fake, so where the app asks
 * repeatedly, a press is started, time is passed with `wait`, and only then is the press awaited;
 * awaiting it first would hang. The records in `sentCarts` link one press to the next, and they
 * are emptied before each test.
 */
import { storage } from '@qv/platform/storage'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { playShop } from '@qv/testing/playShop'
import { Cart } from '../cart/Cart'
import { useCartStore } from '../cart/cartStore'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'
import { Order } from '../order/Order'
import { OrderClient } from '../order/OrderClient'
import { SubscriptionClient } from '../subscription/SubscriptionClient'
import { getOrdered } from './orderedCarts'
import { placeOnce } from './orderForTests'
import { priceByRoad } from './orderRoads'
import { sentCarts } from './sentCarts'
import { keepPaid, settleCart } from './settleCart'
import { settleEarlier } from './settleEarlier'

function client(options = {}) {
  const market = getClientMarket()
  if (!market) throw new Error('The market is missing')
  return new OrderClient(market, options)
}

/**
 * Makes a new order each time, because placing one changes it: the code of its card is wiped. The
 * slash in the id shows whether it is encoded in an address, and the odd code is easy to search
 * for in logs.
 */
const anOrder = () => {
  const order = new Order({ ...new Order(), soldToMemberId: '1001', externalId: 'ext/1' })
  order.lineItems = [{ sku: 'A', oneTime: true, quantity: 9, title: 'Cream' }]
  return order.setPaymentFromProfile({ expMonth: '04' }, { verificationCode: 'cvv-123' })
}
/**
 * The envelope in which the service wraps an order. A `redirectUrl` lies beside the detail and not
 * in it, so tests that need one add it themselves.
 */
const detail = (fields: object) => ({ SalesOrderResponse: { SalesOrderDetail: fields } })
/**
 * A request that ends without any answer, unlike a 504, which is one. The type `never` lets it
 * stand wherever an answer is expected.
 */
const lost = (): never => {
  throw new Error('lost')
}

/**
 * Only the first argument of each report. A test that needs the cause reads the call itself.
 */
const reports = () => jest.mocked(Logger.error).mock.calls.map(([message]) => message)

/** Lets the time pass in which the app asks again and again. */
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)

// The clock is replaced before anything can set a timer. `console.error` is silenced but still
// records its calls, which `afterEach` searches.
beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(Logger, 'error')
  await buyAs('1001')
  sentCarts.store.setState({ records: {} })
  // The id and the version come back in what `getOrdered` gives, so tests can tell whether this
  // very cart was kept.
  useCartStore.setState({ cart: new Cart({ id: 'cart' }), version: 4 })
})
// The calls are searched before the mocks are restored, since that would lose them. A leak fails
// whichever test caused it.
afterEach(() => {
  // No log has seen the order, the card or a token.
  expect(JSON.stringify(jest.mocked(console.error).mock.calls)).not.toMatch(
    /cvv-123|eid-|secret|Cream/,
  )
  jest.useRealTimers()
  jest.restoreAllMocks()
})

/**
 * Makes new clients for each call. What must last between a press and a later question is
 * therefore in the records and not in a client.
 */
const clients = () => {
  const subscriptionClient = new SubscriptionClient(getClientMarket() as Market)
  return { orderClient: client(), subscriptionClient }
}
const settle = () => settleEarlier(clients())

test('places an order once, however often somebody presses, and forgets the code of the card', async () => {
  const order = anOrder()
  const sent = playShop(() => ({ data: detail({ OrderID: '77', Status: 'PENDING' }) }))
  // Both presses come before either has an answer. The second gets undefined, because the first is
  // still under way, and the list of requests below has one creation.
  const presses = [placeOnce(client(), order), placeOnce(client(), order)]
  expect(await Promise.all(presses)).toMatchObject([
    { outcome: 'placed', order: { orderId: '77' } },
    undefined,
  ])
  expect(sent).toMatchObject([
    {
      method: 'post',
      body: { OrderAction: 'CREATE', Payment: [{ CreditCard: { VerificationCode: 'cvv-123' } }] },
    },
  ])
  // The code went out in the request above, but the order that the caller still holds no longer
  // has it.
  expect(JSON.stringify(order)).not.toContain('cvv-123')
  // A placed order is closed, so there is nothing to settle. Its cart is still kept, because it
  // has yet to be emptied.
  expect(await settle()).toBeUndefined()
  expect(await getOrdered('1001', 'US')).toMatchObject({ id: 'cart', version: 4, country: 'US' })
})

const found = detail({ OrderID: '77', Status: 'PENDING' })
const messages = [{ level: 'ERROR', message: 'No' }]
// Each row has what became of the order, a name for the answer to its creation, that answer, the
// answer to the later question, the expected outcome and, where one is due, the report.
test.each<[string, string, () => object, object, object, string?]>([
  ['stands', 'no answer', lost, { data: found }, { outcome: 'placed', order: { orderId: '77' } }],
  ['stands', 'nonsense', () => ({ data: '<html>' }), { data: found }, { outcome: 'placed' }],
  ['stands', 'no number', () => ({ data: detail({}) }), { data: found }, { outcome: 'placed' }],
  [
    'was refused',
    '504',
    () => ({ status: 504 }),
    { data: detail({ Status: 'REJECTED' }) },
    { outcome: 'failed' },
  ],
  [
    'never came',
    '504',
    () => ({ status: 504 }),
    { status: 404 },
    { outcome: 'failed' },
    'An order was not placed',
  ],
  [
    'is unknown',
    '504',
    () => ({ status: 504 }),
    { status: 500 },
    { outcome: 'unknown' },
    'Nobody knows whether a cart was ordered',
  ],
])(
  'an order %s although its creation gave %s',
  async (_, __, create, status, placing, report = '') => {
    const sent = playShop(({ method }) => (method === 'post' ? create() : status))
    const press = placeOnce(client(), anOrder())
    // Long enough for the app to stop asking. An order that is found needs only a part of it, but
    // a 404 must last before the order counts as never arrived.
    await wait(75)
    expect(await press).toMatchObject(placing)
    expect(sent.filter(({ method }) => method === 'post')).toHaveLength(1)
    // The question goes out under the id of the order, with its slash encoded. Unencoded, it would
    // be another path.
    expect(sent[1]).toMatchObject({ method: 'get', url: 'https://cloud/order/v1/ext%2F1' })
    expect(reports()).toEqual(report ? [report] : [])
    // The cause in the report is the 504 of the creation and not the 404 or 500 of the questions
    // after it, since the first failure is what explains the rest.
    if (report)
      expect(jest.mocked(Logger.error).mock.lastCall?.[2]).toHaveProperty('cause.status', 504)
  },
)

test('an order that arrives long after its connection was cut is the one that was placed', async () => {
  let status: object = { status: 404 }
  const sent = playShop(({ method }) => (method === 'post' ? { status: 503 } : status))
  const press = placeOnce(client(), anOrder())
  // After 50 s of 404 the order is not yet given up, so the second press is turned away with
  // undefined instead of sending another one.
  await wait(50)
  // Meanwhile nothing else goes out.
  expect(await placeOnce(client(), anOrder())).toBeUndefined()
  // From here on the service has the order. The next question finds it, and the first press is
  // answered with it.
  status = { data: found }
  await wait(2)
  expect(await press).toMatchObject({ outcome: 'placed', order: { orderId: '77' } })
  expect(sent.filter(({ method }) => method === 'post')).toHaveLength(1)
})

// With a page to pay on, the outcome is known within 2 s, even if there is a number already.
// Without one the app goes on asking, and after 122 s it still cannot say more than unknown.
test.each([
  ['with the page on which it is paid', {}, { redirectUrl: 'https://bank' }, 2, 'toPay'],
  ['with that page and a number', { OrderID: '77' }, { redirectUrl: 'https://bank' }, 2, 'toPay'],
  ['without a page', {}, {}, 122, 'unknown'],
])('an order that is pending %s is not placed', async (_, fields, response, seconds, outcome) => {
  const { SalesOrderResponse } = detail({ Status: 'PENDING', ...fields })
  const status = { data: { SalesOrderResponse: { ...SalesOrderResponse, ...response } } }
  playShop(({ method }) => (method === 'post' ? { status: 504 } : status))
  const press = placeOnce(client(), anOrder())
  await wait(seconds)
  // The fields of `response` are expected in the outcome too, so the page has to be handed on to
  // the caller.
  expect(await press).toMatchObject({ outcome, ...response })
})

test('an order with a number is placed, even if it still names the page on which it was paid', async () => {
  // The row above with number 77 and a page was still to be paid. What differs here is the status,
  // which is no longer `PENDING`.
  const status = { data: detail({ OrderID: '77', Status: 'OPEN' }) }
  Object.assign(status.data.SalesOrderResponse, { redirectUrl: 'https://bank' })
  playShop(({ method }) => (method === 'post' ? { status: 504 } : status))
  const press = placeOnce(client(), anOrder())
  await wait(3)
  expect(await press).toMatchObject({ outcome: 'placed', order: { orderId: '77' } })
})

test('an order is found however long its service has failed before', async () => {
  let status: object = { status: 500 }
  playShop(({ method }) => (method === 'post' ? { status: 504 } : status))
  const press = placeOnce(client(), anOrder())
  // For 40 s each question fails with a 500. That says nothing about the order, so the search must
  // outlast it.
  await wait(40)
  status = { data: found }
  await wait(3)
  expect(await press).toMatchObject({ outcome: 'placed' })
})

// The 409 says that the service already has this order. After that a lasting 404 gives unknown,
// whereas after a 504 the same 404 means that the order has failed.
test('an order that its service has, and nobody can find, is asked for before the next', async () => {
  const inProgress = [{ level: 'ERROR', code: 'requestInProgress' }]
  let status: object = { status: 404 }
  const sent = playShop(({ method }) =>
    method === 'post' ? { status: 409, data: { messages: inProgress } } : status,
  )
  const press = placeOnce(client(), anOrder())
  await wait(65)
  expect(await press).toMatchObject({ outcome: 'unknown' })
  status = { data: found }
  // This press sends nothing of its own. It asks for the first order, finds it and is answered
  // with it, which is why one creation is counted in the end.
  const second = placeOnce(client(), anOrder())
  await wait(3)
  expect(await second).toMatchObject({ outcome: 'placed' })
  expect(sent.filter(({ method }) => method === 'post')).toHaveLength(1)
})

test('an order without an answer is unknown to whoever has lost the connection as well', async () => {
  playShop(({ method }) => {
    if (method !== 'post') return { data: found }
    // The connection is lost during the creation: from now on no token can be had, so the question
    // cannot go out, although the service would answer it. The failure has to become an outcome
    // and must not reject.
    useAuthStore.setState({ getEid: () => Promise.reject(new Error('offline')) })
    return lost()
  })
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'unknown' })
})

test('an order that was there once is not taken for one that never came', async () => {
  // The first question finds the order pending, without a page or a number. That proves that it
  // arrived, so the 404 that follows for 72 s cannot make it a failed one.
  let status: object = { data: detail({ Status: 'PENDING' }) }
  playShop(({ method }) => (method === 'post' ? { status: 504 } : status))
  const press = placeOnce(client(), anOrder())
  await wait(3)
  status = { status: 404 }
  await wait(72)
  expect(await press).toMatchObject({ outcome: 'unknown' })
})

test('what is found has its own products, and only these leave the cart', async () => {
  const lineItems = [
    { sku: 'A', oneTime: true, quantity: 9 },
    { sku: 'B', oneTime: true, quantity: 1 },
  ]
  useCartStore.setState({ cart: new Cart({ id: 'cart', lineItems }), version: 4 })
  // The service names 2 of A, while 9 of A and 1 of B were sent. What is found is thus an order
  // with less than the cart.
  const before = detail({
    OrderID: '77',
    LineItemDetails: [{ LineItem: { SKU: 'A', RequestedQuantity: 2, OneTime: true } }],
  })
  playShop(({ method }) => (method === 'post' ? lost() : { data: before }))
  const press = placeOnce(client(), new Order({ ...anOrder(), lineItems }))
  await wait(2)
  expect(await press).toMatchObject({ order: { lineItems: [{ sku: 'A', quantity: 2 }] } })
  const ordered = await getOrdered('1001', 'US')
  // A keeps the 2 of the found order, and B gets 0. As that is not the whole cart, its version
  // becomes -1 and no longer matches 4, which keeps the rest from being deleted with it.
  expect(ordered?.lines?.map(({ quantity }) => quantity)).toEqual([2, 0])
  expect(ordered?.version).not.toBe(4)
})

test('an order that has no id yet gets one before it is placed, or is not placed', async () => {
  const withoutId = () => new Order({ ...anOrder(), externalId: undefined })
  // The answer to the pricing, which is the only `put` here. It is read at each request, so the
  // steps below can change it.
  let price: object = { data: detail({ ExternalID: 'ext-2' }) }
  const sent = playShop(({ method }) =>
    method === 'put' ? price : method === 'post' ? lost() : { data: found },
  )
  const press = placeOnce(client(), withoutId())
  await wait(2)
  expect(await press).toMatchObject({ outcome: 'placed', order: { orderId: '77' } })
  // The price is asked without the card, and its answer brings the id. The creation carries this
  // id, and so does the question after the lost answer.
  expect(sent).toMatchObject([
    { method: 'put', body: { Payment: [] } },
    { method: 'post', body: { ExternalID: 'ext-2', Payment: [{}] } },
    { method: 'get', url: 'https://cloud/order/v1/ext-2' },
  ])

  // Emptied in place, because the played service goes on adding to this same array.
  sent.length = 0
  // A price without an id stops the order: without one, nobody could ask for it after a lost
  // answer. The refused price below stops it as well, but hands its messages on.
  price = { data: detail({}) }
  expect(await placeOnce(client(), withoutId())).toEqual({ outcome: 'failed', messages: [] })
  price = { status: 409, data: { messages } }
  expect(await placeOnce(client(), withoutId())).toMatchObject({ outcome: 'failed', messages })
  expect(sent.map(({ method }) => method)).toEqual(['put', 'put'])
})

// Messages make even a 500 or a success a refusal, and a 403 is one without them. A 504 without
// messages, as in the tests above, leads to a search instead.
test.each([
  ['reasons', () => ({ status: 500, data: { messages } }), messages],
  ['reasons in a success', () => ({ data: { messages } }), messages],
  ['no reason', () => ({ status: 403 }), []],
])('a refusal with %s is final', async (_, answer, said) => {
  const sent = playShop(answer)
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'failed', messages: said })
  // One request means that the refused order was not looked for.
  expect(sent).toHaveLength(1)
  expect(await settle()).toBeUndefined()
  // Without messages there is nothing to show to the person, so the refusal is reported to the
  // log.
  expect(reports()).toEqual(said.length ? [] : ['An order was not placed'])
})

test('asks for an order of which nothing is known before it places another, also after a restart', async () => {
  let status: object = { status: 500 }
  const sent = playShop(({ method }) => (method === 'post' ? lost() : status))
  const first = placeOnce(client(), anOrder())
  await wait(75)
  expect(await first).toMatchObject({ outcome: 'unknown' })
  // Somebody else signs in between and leaves again. The open order of the first person has to
  // survive that.
  await buyAs('1002')
  await buyAs('1001')
  const again = placeOnce(client(), anOrder())
  await wait(75)
  expect(await again).toMatchObject({ outcome: 'unknown' })
  // Two presses ended unknown, but they concern the same order, which is reported once.
  expect(reports()).toHaveLength(1)
  // Plays a restart. Emptying the store also writes the empty records to the storage, so the text
  // is read before, put back after, and then loaded again.
  const stored = (await storage.getItem('sentCarts')) ?? ''
  sentCarts.store.setState({ records: {} })
  await storage.setItem('sentCarts', stored)
  await sentCarts.store.persist.rehydrate()

  await buyAs('1002')
  expect(await settle()).toBeUndefined()
  await buyAs('1001')
  status = { data: found }
  // This order has another id, but the answer is number 77 of the first one. Nothing is created
  // under `ext/2`.
  const second = placeOnce(client(), new Order({ ...anOrder(), externalId: 'ext/2' }))
  await wait(2)
  expect(await second).toMatchObject({ outcome: 'placed', order: { orderId: '77' } })
  expect(sent.filter(({ method }) => method === 'post')).toHaveLength(1)
})

test('nobody pays for the order of the person before them, or learns what has come of it', async () => {
  const sent = playShop(() => ({ data: found }))
  const press = placeOnce(client(), anOrder())
  // The person changes before anything has gone out. The order can be called failed, as no request
  // was made, and that needs no report.
  await buyAs('1002')
  expect(await press).toMatchObject({ outcome: 'failed' })
  expect(sent).toEqual([])
  expect(reports()).toEqual([])

  await buyAs('1001')
  playShop(async ({ method }) => {
    // Now the person changes while the creation is on its way. It may have arrived, so it is
    // unknown, and the next person does not learn that it was placed.
    if (method === 'post') await buyAs('1002')
    return { data: found }
  })
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'unknown' })
  await buyAs('1001')
  // The record belongs to the first person, who learns the outcome after signing in again.
  const settled = settle()
  await wait(2)
  expect(await settled).toMatchObject({ outcome: 'placed' })
})

test('an order is not taken for lost because its person leaves, or while it may still arrive', async () => {
  let status: object = { status: 404 }
  // The creation never gets an answer, so its press never ends and is not awaited.
  playShop(({ method }) => (method === 'post' ? new Promise(() => {}) : status))
  void placeOnce(client(), anOrder())
  await wait(1)
  // The app has begun anew, and the service is still at work.
  const left = settleCart(clients(), 'US')
  // Shows whether `left` has ended without awaiting it, which would hang as long as it has not.
  const isKnown = jest.fn()
  void left.then(isKnown)
  // This is longer than the 75 s after which a 404 counted against a creation that was answered
  // with a 504. This creation has no answer yet, so the question stays open.
  await wait(80)
  expect(isKnown).not.toHaveBeenCalled()
  // Leaving ends the question with unknown. With failed, the same order could be sent a second
  // time.
  await buyAs('1002')
  await wait(2)
  expect(await left).toMatchObject({ outcome: 'unknown' })
  await buyAs('1001')
  status = { data: found }
  const settled = settleCart(clients(), 'US')
  await wait(2)
  expect(await settled).toMatchObject({ outcome: 'placed' })
})

// `PENDING` depends on the person: once they are through with the page it counts as placed, before
// that it is still to be paid. `DECLINED` outweighs a finished page, and an answer with messages
// but no code is a failure.
test.each([
  ['SUCCESS', false, 'placed'],
  ['PROCESSING', false, 'placed'],
  ['PENDING', true, 'placed'],
  ['PENDING', false, 'toPay'],
  ['DECLINED', true, 'failed'],
  [undefined, false, 'failed'],
])('an outside payment that is %s (page done: %s) means "%s"', async (code, hasPaid, outcome) => {
  const redirectUrl = 'https://bank/pay'
  playShop(({ method }) =>
    method === 'post'
      ? { data: { SalesOrderResponse: { redirectUrl } } }
      : { data: { PaymentStatus: { code, sapOrderId: '77' }, messages } },
  )
  const order = anOrder()
  expect(await placeOnce(client(), order)).toEqual({ outcome: 'toPay', redirectUrl })
  if (hasPaid) await keepPaid('US')
  const placing = await settle()
  expect(placing).toMatchObject({ outcome })
  // The state of the payment names no products, so these come from what the app has kept of the
  // order.
  if (outcome === 'placed')
    expect(placing).toMatchObject({ order: { orderId: '77', lineItems: [{ sku: 'A' }] } })
  // Asked again, only an order still to be paid has an answer. Placed and failed ones are closed.
  expect(Boolean(await settle())).toBe(outcome === 'toPay')
})

test('whoever has paid in one country has not paid for an order in another', async () => {
  playShop(() => ({ data: { SalesOrderResponse: { redirectUrl: 'u' } } }))
  await placeOnce(client(), anOrder())
  await keepPaid('JP')
  // A record is filed under account number and country, so the mark for JP must not reach the open
  // order in US.
  expect(await sentCarts.get('1001 US')).not.toHaveProperty('open.toPay.hasPaid')
  await keepPaid('US')
  expect(await sentCarts.get('1001 US')).toHaveProperty('open.toPay.hasPaid', true)
})

test('a payment whose state cannot be had stays open', async () => {
  playShop(({ method }) =>
    method === 'post' ? { data: { SalesOrderResponse: { redirectUrl: 'u' } } } : { status: 500 },
  )
  await placeOnce(client(), anOrder())
  await keepPaid('US')
  expect(await settle()).toMatchObject({ outcome: 'unknown' })
  // A 500 leaves the payment open, and the open payment holds back the next order: this press also
  // gets unknown and not a new page.
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'unknown' })
})

// Each row has the cart that the service gives, measured against the 2 of A ordered here, and the
// type of message expected. Less, another kind or another cart id stops the order, while more does
// not.
test.each<[string, object[] | undefined, string | undefined, string?]>([
  ['fewer of a product', [{ sku: 'A', quantity: 1, oneTime: true }], 'ShopException'],
  ['nothing, as after an order from there', [], 'ShopException'],
  ['another kind of it', [{ sku: 'A', quantity: 2, oneTime: false }], 'ShopException'],
  ['more than before', [{ sku: 'A', quantity: 3, oneTime: true }], undefined],
  [
    'the same once more, after an order from there',
    [{ sku: 'A', quantity: 2, oneTime: true }],
    'ShopException',
    'next cart',
  ],
  ['no answer', undefined, undefined],
])('a cart that has %s by another phone', async (_, lineItems, type, id = 'cart') => {
  const line = { sku: 'A', quantity: 2, oneTime: true }
  useCartStore.setState({ cart: new Cart({ id: 'cart', lineItems: [line] }), version: 4 })
  // The cart is answered apart from the orders, with a version newer than the 4 that this phone
  // knows. No lines stand for a service that fails.
  const sent = playServer(({ url }) => {
    if (!url.includes('/cart/v3/')) return { data: found }
    return lineItems ? { data: { cart: { id, lineItems }, version: 5 } } : { status: 500 }
  })
  const order = new Order({ ...anOrder(), lineItems: [line] })
  const placing = await placeOnce(client(), order)
  const creations = sent.filter(({ method }) => method === 'post')
  // The order also stays unsent if the cart cannot be read. That failure has a message too, but
  // one without a type.
  const isSent = lineItems !== undefined && !type
  expect([placing?.outcome, creations.length]).toEqual(isSent ? ['placed', 1] : ['failed', 0])
  // The service's cart has 3 by now, but the order goes out with the 2 that this person has seen.
  if (isSent) expect(creations).toMatchObject([{ body: { Item: [{ RequestedQuantity: 2 }] } }])
  else expect(placing).toMatchObject({ messages: [{ level: 'ERROR', type }] })
})

test('nothing goes out that a full phone could not remember', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const sent = playShop(() => ({ data: found }))
  // The record is written before the order is sent. If that fails the order is refused, because
  // after a restart nobody would know to ask for it.
  const full = jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('full'))
  expect(await placeOnce(client(), anOrder())).toMatchObject({
    outcome: 'failed',
    messages: [{ message: expect.stringContaining('could not store') }],
  })
  expect(sent).toEqual([])
  // The record must not stay in memory either, or it would hold back the order that is placed once
  // there is room again.
  expect(await sentCarts.get('1001 US')).toBeUndefined()
  full.mockRestore()
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'placed' })
})

test('a cart keeps its id until an order has come of it, also with other products', async () => {
  const sent = playShop(({ method }) =>
    method === 'put'
      ? { data: detail({ ExternalID: 'ext/1' }) }
      : { status: method === 'post' ? 403 : 404 },
  )
  await placeOnce(client(), anOrder())
  // The order comes without an id, and its creation before was refused with a 403. The cart still
  // has `ext/1`, which is put into the order before it is priced.
  const { order } = await priceByRoad(
    clients(),
    new Order({ ...anOrder(), externalId: undefined }),
    {
      name: 'oneTime',
    },
  )
  expect(sent[1]?.body).toMatchObject({ ExternalID: 'ext/1' })
  expect(order?.externalId).toBe('ext/1')
})

test('a price under another id has an order under the first one looked for', async () => {
  const sent = playShop(({ method }) =>
    method === 'put'
      ? { data: detail({ ExternalID: 'ext-9' }) }
      : method === 'post'
        ? { status: 403 }
        : { data: found },
  )
  await placeOnce(client(), anOrder())
  // The record still holds `ext/1`, but the price comes back under `ext-9`. This mismatch raises
  // the doubt whether the first order came through after all, and it is asked for under its own
  // id.
  const priced = await priceByRoad(clients(), anOrder(), { name: 'oneTime' })
  expect(sent[2]).toMatchObject({ method: 'get', url: 'https://cloud/order/v1/ext%2F1' })
  // The first order turns out to be placed in spite of its 403. It is given as `earlier`, and the
  // new price keeps `ext-9`.
  expect(priced).toMatchObject({ earlier: { outcome: 'placed' }, order: { externalId: 'ext-9' } })
})

test('a second try is not taken for the one that the bank has declined', async () => {
  let create: object = { data: { SalesOrderResponse: { redirectUrl: 'https://bank' } } }
  // What the service still says about the first try. Both tries have the same id, so the answer
  // alone does not show which one it means.
  let status: object = { data: detail({ Status: 'REJECTED' }) }
  playShop(({ method, url }) => {
    if (method === 'post') return create
    return url.includes('/extpay/') ? { data: { PaymentStatus: { code: 'DECLINED' } } } : status
  })
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'toPay' })
  expect(await settle()).toMatchObject({ outcome: 'failed' })
  create = { status: 504 }
  const press = placeOnce(client(), anOrder())
  // For 15 s the old refusal comes back, and the second try must not end on it. After a first
  // creation the same status would mean that the order has failed.
  await wait(15)
  status = { data: found }
  await wait(2)
  expect(await press).toMatchObject({ outcome: 'placed', order: { orderId: '77' } })
})

test('an order is asked for once more a day later, and a missing network is no answer', async () => {
  playShop(({ method }) => (method === 'post' ? lost() : { status: 500 }))
  const press = placeOnce(client(), anOrder())
  await wait(75)
  expect(await press).toMatchObject({ outcome: 'unknown' })
  // 25 hours are 90,000 s, a little more than the 86,400 of a day.
  await wait(25 * 3600)
  // Now no request gets an answer at all. That must not use up the late question, or the order
  // would no longer be found when the service is back.
  playShop(lost)
  const offline = placeOnce(client(), anOrder())
  await wait(15)
  expect(await offline).toMatchObject({ outcome: 'unknown' })
  playShop(() => ({ data: found }))
  // The service can be reached again, and the order of the day before is the answer to this press.
  expect(await placeOnce(client(), anOrder())).toMatchObject({ outcome: 'placed' })
})

// The 409 says that the service has the order, and the 404 that it cannot show it, so the payment
// is asked about. A paid one proves the order, but a canceled one does not outweigh the 409 and
// leaves it unknown.
test.each([
  ['SUCCESS', 'placed'],
  ['PROCESSING', 'placed'],
  ['CANCELED', 'unknown'],
])(
  'an order that its service has and cannot show, with a payment that is %s, is %s',
  async (code, outcome) => {
    const messages = [{ level: 'ERROR', code: 'requestInProgress' }]
    playShop(({ method, url }) => {
      if (method === 'post') return { status: 409, data: { messages } }
      return url.includes('/extpay/') ? { data: { PaymentStatus: { code } } } : { status: 404 }
    })
    const press = placeOnce(client(), anOrder())
    await wait(65)
    expect(await press).toMatchObject({ outcome })
  },
)
