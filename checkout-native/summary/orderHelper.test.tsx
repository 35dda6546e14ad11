/*
 * Plays the order summary from its choices to the placed order, with stores and clients as the
 * program has them and a service, a navigation and a clock that the tests control. `openSummary`
 * lets a helper follow the stores and gives back what was sent, and `openPriced` goes on until
 * there is a price to press for. A test then changes a store or calls `create`, lets time pass,
 * and looks at requests, messages, opened screens and the status. The stores outlive a test, so
 * they are set before each one and the summary is closed after it. The last table tries
 * `checkOrderMessages` without a helper.
 */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { buyAs } from '@qv/testing/buyAs'
import { playShop } from '@qv/testing/playShop'
import type { NavigationProp } from '@react-navigation/native'
import { render } from '@testing-library/react'
import { thankFrom } from '../confirmation/thank'
import type { CheckoutRoutes } from '../navigation/screens'
import { Cart } from '../services/cart/Cart'
import { useCartStore } from '../services/cart/cartStore'
import { getClientMarket } from '../services/client/clientMarket'
import { useConfigStore } from '../services/configuration/configStore'
import type { Market } from '../services/configuration/market'
import { clearMessages, showMessage, useMessageStore } from '../services/messages/messageStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { OrderClient, type OrderServiceMessage } from '../services/order/OrderClient'
import { sentCarts } from '../services/sending/sentCarts'
import { useStringsStore } from '../services/strings/stringsStore'
import { SubscriptionClient } from '../services/subscription/SubscriptionClient'
import { SubscriptionType } from '../services/subscription/SubscriptionType'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { checkOrderMessages } from './checkOrderMessages'
import { createOrderHelper } from './createOrderHelper'

const address = { beShippingAddressId: 1, shippingAddress1: '1 Main Street', shippingCountry: 'US' }
/**
 * `paymentTypeId` 1 is the `id` of the payment that `priced` offers. Through that match the order
 * gets the class and the `ofsId` of its payment.
 */
const card = { bePaymentTypeId: 5, paymentTypeId: 1, expMonth: '04', paymentNumber: '4111' }
/**
 * Each call makes a new cart, so `lines(2)` twice is the same in content but not the same object.
 */
const lines = (quantity: number, oneTime = true) =>
  new Cart({ id: 'cart', lineItems: [{ sku: '01110601', quantity, oneTime, title: 'Cream' }] })

type Answer = { status?: number; data?: unknown }

/**
 * `detail` comes after the total of 10 and can replace it, even with null. `response` lies beside
 * the details, where the available payments and a redirect belong.
 */
const answer = (detail: object, messages: OrderServiceMessage[] = [], response = {}): Answer => ({
  data: {
    SalesOrderResponse: {
      SalesOrderDetail: { OrderTotals: { GrandTotal: 10 }, ...detail },
      ...response,
    },
    messages,
  },
})
const priced = (total: number, messages: OrderServiceMessage[] = []) =>
  answer(
    {
      ExternalID: 'ext-1',
      OrderTotals: { GrandTotal: total },
      ShippingAvailableMethods: [{ Code: 'G1' }, { Code: 'E1' }],
    },
    messages,
    { availablePayments: [{ id: 1, ofsId: 'VI', paymentClass: 'CreditCard' }] },
  )
/**
 * The return type `never` lets it stand wherever an answer is expected, for a price as well as for
 * an order.
 */
const lost = (): never => {
  throw new Error('lost')
}
/**
 * Even with 0 it runs what is due and lets pending promises go on, which is what most steps here
 * wait for.
 */
const wait = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds)

/** Where the person is led, the lowest screen first */
let opened: unknown[] = []
/**
 * The navigation reads it each time it is asked, so a test can cover the summary with another page
 * halfway through an order.
 */
let isInView = true
const navigation = {
  dispatch(action: unknown) {
    const state = { routes: [{ name: 'Cart' }, { name: 'Order Summary' }] }
    // An action may be a function of the routes so far, which here are the cart and the summary on
    // top of it.
    const { payload } = typeof action === 'function' ? action(state) : action
    // If the action sets a list of routes, their names are kept; otherwise the whole payload is,
    // with its parameters. That is why some tests expect names and the one for an outside page
    // expects an object.
    opened = payload.routes?.map(({ name }: { name: string }) => name) ?? [payload]
  },
  getParent: () => undefined,
  isFocused: () => isInView,
} as unknown as NavigationProp<CheckoutRoutes>

const shown = () => useMessageStore.getState().messages.map(it => `${it.category}: ${it.text}`)
const store = () => useCheckoutStore.getState()
const total = () => store().order.orderTotals?.grandTotal

/**
 * It does nothing at first, so that the cleanup can call it even if no summary was opened. Tests
 * that leave early call it themselves, so it also runs twice.
 */
let close = () => {}

/** A summary with a service that answers as it is told */
function openSummary(
  price: () => Answer | Promise<Answer>,
  create: (method: string) => Answer | Promise<Answer> = lost,
) {
  // Prices are asked for with `put`. Everything else, such as placing an order or looking for one,
  // goes to `create`, which needs to tell the methods apart if their answers differ.
  const sent = playShop(({ method }) => (method === 'put' ? price() : create(method)))
  const helper = createOrderHelper(navigation)
  const market = getClientMarket() as Market
  const clients = {
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  }
  const stop = helper.follow(clients)
  const stopThanks = thankFrom(navigation)
  close = () => {
    stop()
    stopThanks()
    helper.leave()
  }
  /** From another page, such as that of the ways of sending */
  const comeBack = () => helper.follow(clients)()
  // `status` is a function because the step is replaced with each event, and a value read here
  // would soon be out of date.
  return { helper, sent, comeBack, status: () => helper.store.getState().status }
}

/** The same, with all that the order needs */
async function openPriced(create?: (method: string) => Answer | Promise<Answer>) {
  const summary = openSummary(() => priced(10), create)
  // One wait is not enough: the first price brings the ways of sending, one of them is chosen, and
  // that is priced as well.
  await wait()
  await wait()
  store().setCVV('737')
  // The array is emptied in place, since later requests are added to this same one. From here on a
  // test sees only what it causes itself.
  summary.sent.length = 0
  return summary
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await buyAs('1001')
  setConfigurations({ ...getConfigurations(), ORVANTA_CLOUD_URL: 'https://cloud' })
  clearMessages()
  useOverlayStore.getState().clearOverlays()
  opened = []
  isInView = true
  // Records of sent carts would otherwise last into the next test, which orders a cart with the
  // same id.
  sentCarts.store.setState({ records: {} })
  useCartStore.setState({ cart: lines(2), load: 'loaded', version: 4 })
  useCheckoutStore.setState({ selectedShippingAddress: address, allPayments: [card] })
  useConfigStore.setState({ mrlMarkets: { Webview_Base_URL: 'https://shop/' } })
  // The tests recognise these texts in the messages, so each is short and unlike the others.
  useStringsStore.setState({
    checkoutCommon: {
      simulateFailedErrorMessage: 'No price',
      orderCreateFailedErrorMessage: 'No order',
      outOfStockMessage: 'Too many',
    },
    subscription: { termsncondition: { agreeToTermsSummary: 'Agree first' } } as never,
  })
})
afterEach(() => {
  // Closing comes first, so that no former helper still follows the stores when the next test sets
  // them.
  close()
  jest.useRealTimers()
  jest.restoreAllMocks()
})

// What counts is whether the inputs differ in content. A pick-up point, the payment and
// instalments are not among them, and a cart or an address that is merely a new object is no
// change.
test.each<[string, boolean, () => void]>([
  ['another quantity', true, () => useCartStore.setState({ cart: lines(3) })],
  ['the same cart, loaded again', false, () => useCartStore.setState({ cart: lines(2) })],
  [
    'another address',
    true,
    () => store().setSelectedShippingAddress({ ...address, shippingAddress1: '2 Main Street' }),
  ],
  [
    'the same address, which is the default now',
    false,
    () => store().setSelectedShippingAddress({ ...address, defaultShipping: true }),
  ],
  ['another way of sending', true, () => store().setSelectedShipMethod({ code: 'E1' } as never)],
  ['a code for products', true, () => store().setPromocode('GLOW10')],
  ['a code for the shipping', true, () => store().setShippingcode('FREESHIP')],
  ['a pick-up point', false, () => store().setSelectedPickupLocation({ id: 'P' } as never)],
  ['another payment', false, () => store().setSelectedPayment({ paymentTypeId: 2 })],
  ['instalments', false, () => store().setPaymentInstallments(3)],
])('%s has the order priced again: %s', async (_, isPricedAgain, change) => {
  const { sent, status } = await openPriced()
  change()
  // The status has to change with the store itself, before any time passes, so that a press right
  // after a change finds no price to order at.
  expect(status()).toBe(isPricedAgain ? 'pricing' : 'priced')
  await wait()
  expect(sent.map(({ body }) => (body as { OrderAction: string }).OrderAction)).toEqual(
    isPricedAgain ? ['SIMULATE'] : [],
  )
})

test('only the answer to the latest change counts', async () => {
  // Each request stays open until the test answers it, and its place in the list is its turn: 0 is
  // for two creams, 1 for three, 2 for three with a way of sending, and 3 for the code.
  const answers: ((answer: Answer) => void)[] = []
  const { helper, status } = openSummary(() => new Promise(resolve => answers.push(resolve)))
  await wait()
  useCartStore.setState({ cart: lines(3) })
  await wait()
  answers[1]?.(priced(30))
  await wait()
  expect([total(), status()]).toEqual([30, 'pricing'])
  // The service has chosen a way of sending, which is priced as well.
  answers[2]?.(priced(35))
  await wait()
  // The oldest question is answered last, and its 20 must not replace the 35.
  answers[0]?.(priced(20))
  await wait()
  expect([total(), status()]).toEqual([35, 'priced'])
  store().setPromocode('GLOW10')
  await wait()
  // Leaving gives the open question up, so the price of 5 that arrives afterwards does not reach
  // the store.
  helper.leave()
  answers[3]?.(priced(5))
  await wait()
  expect(total()).toBe(35)
})

// The columns are what the person had chosen, what the service offers, and what is chosen in the
// end. The service itself names G1 in each row, and in the last one E1 still stays.
test.each([
  ['has chosen', undefined, ['G1'], 'G1'],
  ['has chosen and does not offer', undefined, [], undefined],
  ['takes in place of the chosen one', 'E1', ['G1', 'E1'], 'E1'],
])(
  'the way of sending that a service %s is not priced again',
  async (_, chosen, offered, expected) => {
    if (chosen) store().setSelectedShipMethod({ code: chosen } as never)
    const { sent, status } = openSummary(() =>
      answer({
        Shipping: { ShippingMethod: { Code: 'G1' } },
        ShippingAvailableMethods: offered.map(Code => ({ Code })),
      }),
    )
    await wait()
    expect([status(), store().selectedShipMethod?.code]).toEqual(['priced', expected])
    // What the service chose becomes part of the priced inputs. If it counted as a change by the
    // person, a second request would follow.
    expect(sent).toHaveLength(1)
  },
)

test.each<[string, Answer]>([
  ['a price with a complaint', priced(5, [{ level: 'ERROR', message: 'Too late' }])],
  ['a refusal', { status: 400, data: { messages: [{ level: 'ERROR', message: 'Too late' }] } }],
])('%s that comes for former choices says nothing', async (_, late) => {
  // The second question is never answered, so any message could only come from the late answer to
  // the first.
  const answers: ((answer: Answer) => void)[] = []
  openSummary(() => new Promise(resolve => answers.push(resolve)))
  await wait()
  useCartStore.setState({ cart: lines(3) })
  await wait()
  answers[0]?.(late)
  await wait()
  expect(shown()).toEqual([])
})

test('a price is asked for again in another language', async () => {
  const { helper, sent } = await openPriced()
  const market = { ...getClientMarket(), language: 'es' } as Market
  // New clients have the same choices priced once more, since an answer has words in its language.
  // One request is expected although nothing was chosen.
  const stop = helper.follow({
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  })
  await wait()
  stop()
  expect(sent).toHaveLength(1)
})

test('a price that says that the cart is ordered already has that order looked for, and empties nothing', async () => {
  const inProgress = { level: 'ERROR', type: 'OrderException', code: 'requestInProgress' }
  // Both variables are read when a request arrives, so the test can change what the service says
  // while the summary stays open.
  let messages: OrderServiceMessage[] = []
  let found: Answer = { status: 404 }
  const { helper, sent } = openSummary(
    () => priced(10, messages),
    method => (method === 'get' ? found : { status: 401 }),
  )
  await wait()
  await wait()
  store().setCVV('737')
  // This first try ends with a 401. It leaves one sent cart behind, and no further order is sent
  // in this test.
  await helper.create()
  messages = [inProgress]
  await wait(100_000)
  useCartStore.setState({ cart: lines(3) })
  await wait()
  expect(shown()).toEqual([expect.stringContaining('We do not know yet')])
  expect([useCartStore.getState().cart.lineItems.length, opened]).toEqual([1, []])
  // Now the order can be found, but only a new price brings the helper to look for it, which is
  // why the cart changes again.
  found = answer({ OrderID: '77' })
  useCartStore.setState({ cart: lines(2) })
  await wait()
  expect(opened).toEqual(['Cart', 'Order Confirmation'])
  // Looking for the order must not send it a second time.
  expect(sent.filter(({ method }) => method === 'post')).toHaveLength(1)
})

test.each([
  ['an answer without an order', { data: {} }],
  ['an order without a total', answer({ OrderTotals: null })],
])('%s is no price, and the one before no longer holds', async (_, unpriced) => {
  let next = priced(10)
  const { status } = openSummary(() => next)
  await wait()
  await wait()
  expect([status(), total()]).toEqual(['priced', 10])
  next = unpriced
  useCartStore.setState({ cart: lines(3) })
  await wait()
  // The former total of 10 has to be gone from the store, or it would stand beside a cart of three
  // that it does not belong to.
  expect([status(), shown(), total()]).toEqual(['failed', ['CHECKOUT: No price'], undefined])
})

test.each([
  ['one that is near it too', ['P1', 'P2'], 'P1'],
  ['one that is not', ['P3'], undefined],
  ['any, where there is none', [], undefined],
])('after a change of the address, %s is still chosen: %j', async (_, ids, chosen) => {
  // The points near an address come as custom fields of the price, so an empty list means that
  // there are none.
  const near = (points: string[]) =>
    answer({
      ShippingAvailableMethods: [{ Code: 'K1' }],
      Custom: points.map(Value => ({ Type: 'PICKUP', Key: 'PICKUPID', Value })),
    })
  let now = near(['P1'])
  const { sent } = openSummary(() => now)
  await wait()
  store().setSelectedPickupLocation(store().availablePickupLocations?.[0] ?? null)
  now = near(ids)
  // Only the request after the change of address matters. It goes out before the points near the
  // new address are known, so it must not name one.
  sent.length = 0
  store().setSelectedShippingAddress({ ...address, shippingAddress1: '2 Main Street' })
  await wait()
  expect(store().selectedPickupLocation?.id).toBe(chosen)
  expect(JSON.stringify(sent[0]?.body)).not.toContain('PICK_UP')
})

/**
 * The type is what makes this a complaint about a code. Even an answer with a total counts as a
 * refusal when it carries this one.
 */
const refusal = { level: 'ERROR', type: 'PromoCodeException', message: 'Unknown code' }

// The last two columns are the messages and the code that stays in `unanswered`. Only a code about
// which the service said nothing is kept there, and no message is shown for it.
test.each<[string, Answer, string[], string]>([
  ['is refused', { status: 400, data: { messages: [refusal] } }, ['CHECKOUT: Unknown code'], ''],
  ['is over', priced(10, [refusal]), ['CHECKOUT: Unknown code'], ''],
  ['gets no answer', { status: 503 }, [], 'NOPE'],
])(
  'a code that %s gives way to the former one, and its price holds',
  async (_, now, texts, left) => {
    let next = priced(10)
    const { helper, status, sent } = openSummary(() => next)
    await wait()
    store().setPromocode('GLOW10')
    await wait()
    sent.length = 0
    next = now
    store().setPromocode('NOPE')
    await wait()
    expect([store().promocode, store().order.productDiscountCode]).toEqual(['GLOW10', 'GLOW10'])
    expect([shown(), status(), total()]).toEqual([texts, 'priced', 10])
    expect(helper.store.getState().unanswered?.promocode).toBe(left)
    // One request is enough: without NOPE the inputs are those for which the price of 10 was
    // given, so GLOW10 is not priced again.
    expect(sent).toHaveLength(1)
  },
)

test('who leaves before a code is refused finds the former one when they come back', async () => {
  let next: Answer | Promise<Answer> = priced(10)
  openSummary(() => next)
  store().setPromocode('GLOW10')
  await wait()
  // This promise never settles, so the question about NOPE is still open when the person leaves.
  next = new Promise(() => {})
  store().setPromocode('NOPE')
  await wait()
  close()
  // The new helper asks about NOPE first, has it refused, and then asks with GLOW10. The former
  // code thus has to outlast the helper that knew it; a third question would be lost.
  const answers = [{ status: 400, data: { messages: [refusal] } }, priced(9)]
  const { status } = openSummary(() => answers.shift() ?? lost())
  await wait()
  await wait()
  expect([store().promocode, status(), total()]).toEqual(['GLOW10', 'priced', 9])
})

test('a price without ways of sending is asked for again once the person comes back, for what they had chosen', async () => {
  let next = priced(10)
  const { comeBack, status } = openSummary(() => next)
  await wait()
  store().setSelectedShipMethod({ code: 'E1' })
  await wait()
  // A total without ways of sending is still a price, so the status is `priced` although nothing
  // is left to choose from.
  next = answer({ ExternalID: 'ext-1', OrderTotals: { GrandTotal: 10 } })
  useCartStore.setState({ cart: lines(3) })
  await wait()
  expect([status(), store().selectedShipMethod]).toEqual(['priced', null])
  next = priced(15)
  comeBack()
  await wait()
  // E1 had been taken out of the choice by the poor answer, yet it comes back and is not replaced
  // by G1, the first one offered.
  expect([status(), store().selectedShipMethod?.code, total()]).toEqual(['priced', 'E1', 15])
})

test('why the last order was not paid is there until another choice is made', async () => {
  store().setSelectedShipMethod({ code: 'G1' } as never)
  showMessage('Declined', 'ERROR', 'CHECKOUT')
  await openPriced()
  expect(shown()).toEqual(['CHECKOUT: Declined'])
  store().setPromocode('GLOW10')
  // The message goes with the choice itself, before the new price has come.
  expect(shown()).toEqual([])
})

test('who has no price learns it, and can ask for it again', async () => {
  let now: () => Answer = lost
  const { helper, status } = openSummary(() => now())
  await wait()
  expect([shown(), status()]).toEqual([['CHECKOUT: No price'], 'failed'])
  // Without a price a press does nothing. If it sent an order, the lost answer would leave a
  // message of its own.
  await helper.create()
  now = () => priced(10)
  helper.priceAgain()
  await wait()
  expect([shown(), status()]).toEqual([[], 'priced'])
})

test('two presses place one order, with the code of its card', async () => {
  const placed = () => answer({ OrderID: '77', Status: 'OPEN' })
  const { helper, sent } = await openPriced(placed)
  showMessage('What went wrong before', 'ERROR', 'CHECKOUT')
  // The first press moves the step to `placing` at once, so the second finds nothing to press. The
  // third comes when the order is `placed` and is ignored too.
  await Promise.all([helper.create(), helper.create()])
  await helper.create()
  expect(sent).toMatchObject([{ method: 'post', body: { OrderAction: 'CREATE' } }])
  expect(JSON.stringify(sent[0]?.body)).toContain('737')
  expect(opened).toEqual(['Cart', 'Order Confirmation'])
  expect(store().order).toMatchObject({ orderId: '77', orderTotals: { grandTotal: 10 } })
  // The code of the card goes out with the request but must not stay in the order that the store
  // keeps.
  expect(JSON.stringify(store().order)).not.toContain('737')
  expect(shown()).toEqual([])
})

test('nothing is ordered while the cart changes, and what changes meanwhile is priced', async () => {
  const { helper, sent, status } = await openPriced(() => {
    // The cart changes while the order is under way, and the refusal comes after that.
    useCartStore.setState({ cart: lines(3) })
    return { status: 401 }
  })
  useCartStore.setState({ isBusy: true })
  await helper.create()
  expect(sent).toEqual([])
  useCartStore.setState({ isBusy: false })
  await helper.create()
  await wait()
  // The order matters: a change during the placing is not priced until the order has ended without
  // being placed.
  expect(sent.map(({ method }) => method)).toEqual(['post', 'put'])
  expect(status()).toBe('priced')
})

test('nobody is told of the order of the person before them', async () => {
  const { helper } = await openPriced(async () => {
    isInView = false
    // Somebody else signs in before the answer arrives, so it belongs to nobody who is there now.
    // Neither a message, a screen nor an overlay may tell of it.
    await buyAs('1002')
    return { status: 401 }
  })
  await helper.create()
  expect([shown(), opened, useOverlayStore.getState().overlays]).toEqual([[], [], []])
})

// The last two columns are the messages and the screens that open; without screens the person
// stays on the summary. A lack of stock leads to the cart, where it can be mended, and a refusal
// without a reason leads to the page for fatal errors.
test.each<[string, () => Answer, string[], string[]]>([
  [
    'refused with a reason',
    () => ({
      status: 400,
      data: { messages: [{ level: 'ERROR', type: 'PaymentException', message: 'Declined' }] },
    }),
    ['CHECKOUT: Declined'],
    [],
  ],
  [
    'refused for what there is too little of',
    () => ({
      status: 409,
      data: {
        messages: [{ level: 'ERROR', type: 'OrderException', message: 'Too few' }],
        SalesOrderResponse: {
          SalesOrderDetail: {
            LineItemDetails: [
              {
                LineItem: { SKU: '01110601', RequestedQuantity: 2, OneTime: true },
                Name: 'Cream',
                AvailableQuantity: 1,
              },
            ],
          },
        },
      },
    }),
    ['CART: Cream (01110601); Too many'],
    ['Cart'],
  ],
  [
    'refused without one',
    () => ({ status: 422 }),
    ['FATAL_ERROR: No order'],
    ['Cart', 'Fatal Error'],
  ],
  ['refused for the person', () => ({ status: 401 }), ['CHECKOUT: No order'], []],
  ['lost', lost, [expect.stringContaining('We do not know yet')], []],
])('says so when an order is %s, and lets people try again', async (_, create, texts, routes) => {
  const { helper, status } = await openPriced(create)
  const creation = helper.create()
  // A lost order is looked for over some time before the person is told, and the promise of
  // `create` settles only then. Awaiting it without moving the clock would hang.
  await wait(70_000)
  await creation
  expect([shown(), opened, status()]).toEqual([texts, routes, 'priced'])
  expect(useCartStore.getState().cart.lineItems).toHaveLength(1)
})

test('the cart is ordered as it is, whatever gifts and kinds its price names', async () => {
  const line = (fields: object) => ({ LineItem: { SKU: '01110601', ...fields } })
  const detail = { ExternalID: 'ext-1', ShippingAvailableMethods: [{ Code: 'G1' }] }
  // The price names a gift and a line that does not say whether it is bought once. What is ordered
  // comes from the cart instead: one line, two pieces, `OneTime` true.
  const LineItemDetails = [
    { ...line({ RequestedQuantity: 1, OneTime: true }), AddedBySystem: true },
    line({ RequestedQuantity: 2 }),
  ]
  const { helper, sent } = openSummary(
    () =>
      answer({ ...detail, LineItemDetails }, [], { availablePayments: [{ id: 1, ofsId: 'VI' }] }),
    () => answer({ OrderID: '77' }),
  )
  await wait()
  await wait()
  store().setCVV('737')
  await helper.create()
  const { body } = sent.find(({ method }) => method === 'post') ?? {}
  expect(body).toMatchObject({ Item: [{ SKU: '01110601', RequestedQuantity: 2, OneTime: true }] })
  expect((body as { Item: object[] }).Item).toHaveLength(1)
})

test('the price of another quantity is none for this cart', async () => {
  // The price is for one piece while the cart has two, so its total must not be shown for this
  // cart.
  const LineItem = { SKU: '01110601', RequestedQuantity: 1, OneTime: true }
  const { status } = openSummary(() => answer({ LineItemDetails: [{ LineItem }] }))
  await wait()
  expect([status(), shown()]).toEqual(['failed', [expect.stringContaining('another quantity')]])
})

test.each([
  ['placed', answer({ OrderID: '77' }), /Your order was placed.*Order number: 77/],
  ['not there', { status: 404 }, /No order/],
  ['still unknown', { status: 500 }, /do not know yet/],
])('who has left the summary learns that their order is %s', async (_, status, text) => {
  // A 504 leaves open whether the order was placed, so it is looked for with `get`. What that
  // finds changes only after the person has left.
  let state: Answer = { status: 404 }
  const { helper } = await openPriced(method => (method === 'get' ? state : { status: 504 }))
  const creation = helper.create()
  await wait(20_000)
  close()
  state = status
  await wait(60_000)
  await creation
  // Away from the summary the outcome is told in an overlay, so the stack has to be rendered to
  // read it. No screen may open by itself.
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  expect(container.textContent).toMatch(text)
  expect(opened).toEqual([])
})

test('whoever has another page over the summary learns why their order is refused', async () => {
  const messages = [{ level: 'ERROR', type: 'ShopException', message: 'Declined' }]
  const { helper, sent } = await openPriced(() => {
    useCartStore.setState({ cart: lines(3) })
    return { status: 400, data: { messages } }
  })
  isInView = false
  await helper.create()
  await wait(50)
  const { container } = render(<OverlayStack>{null}</OverlayStack>)
  expect(container.textContent).toContain('Declined')
  // The reason is told in the overlay alone. The summary beneath it gets no message that would
  // turn up later.
  expect([shown(), opened]).toEqual([[], []])
  // Nobody looks at a price there.
  expect(sent).toHaveLength(1)
})

test('an order that its service has, and nobody can find, leaves the cart as it is', async () => {
  const messages = [{ level: 'ERROR', type: 'OrderException', code: 'requestInProgress' }]
  const { helper, sent } = await openPriced(method =>
    method === 'get' ? { status: 404 } : { status: 409, data: { messages } },
  )
  const creation = helper.create()
  await wait(70_000)
  await creation
  expect([shown(), opened]).toEqual([[expect.stringContaining('We do not know yet')], []])
  // As long as nobody knows whether the order stands, the cart must not be emptied at the service
  // either.
  expect(sent.filter(({ method }) => method === 'delete')).toEqual([])
  expect(useCartStore.getState().cart.lineItems).toHaveLength(1)
})

test('an order that arrived twice is placed, not refused', async () => {
  const messages = [{ level: 'ERROR', type: 'OrderException', code: 'requestInProgress' }]
  // The refusal is the same as in the test before, but here the order is found. That alone turns
  // the refusal into a placed order.
  const { helper } = await openPriced(method =>
    method === 'get' ? answer({ OrderID: '77' }) : { status: 409, data: { messages } },
  )
  const creation = helper.create()
  await wait(3000)
  await creation
  expect([shown(), opened]).toEqual([[], ['Cart', 'Order Confirmation']])
})

test('leads to an outside page, which knows the way back', async () => {
  const { helper } = await openPriced(() => answer({}, [], { redirectUrl: 'https://bank/?id=1' }))
  await helper.create()
  // The address of the bank already has a query, so the way back is joined with an ampersand. Its
  // part from the hash on is encoded, or the bank's page would take it for its own.
  const redirectUrl =
    'https://bank/?id=1&landingUrl=https://shop/static/checkout/checkout.html%23%2Fen_US%2FexternalPayment'
  expect(opened).toEqual([{ name: 'Order Payment', params: { redirectUrl } }])
})

test.each([
  ['at once', true, '/order/v1/shipImmediate', '/zrm/shipImmediate'],
  ['on a later day', false, '/zrm', '/zrm'],
])('what comes every month and begins %s', async (_, isImmediate, priceAt, createAt) => {
  const choices = useSubscriptionStore.getState()
  // The kind of subscription is set before the summary opens, since it decides to which path even
  // the first price request goes.
  choices.setSelectedSubscriptionType(new SubscriptionType('any', isImmediate))
  useCartStore.setState({ cart: lines(2, false) })
  const { helper, sent } = await openPriced(method =>
    method === 'get' ? { data: {} } : answer({ OrderID: '77' }),
  )
  // Of the formatted time, only the part before the T is sent as the delivery date.
  const day = { dayOfMonth: 15, month: 3, year: 2026, formatted: '2026-03-15T12:00:00-07:00' }
  choices.setZrmDeliveryDate(day)
  await wait()
  const body = { zrm: { DeliveryDate: '2026-03-15', OrderFrequency: 1 } }
  // Choosing the day has the order priced once more, and this request is already the one for a
  // subscription.
  expect(sent).toMatchObject([{ method: 'put', url: expect.stringContaining(priceAt), body }])

  sent.length = 0
  store().setCVV('737')
  await helper.create()
  // Without the agreement a press sends nothing, not even a price, and says what is missing.
  expect([sent, shown()]).toEqual([[], ['SUBSCRIPTION: Agree first']])
  choices.setSubscriptionTncAgree(true)
  await helper.create()
  const created = sent.filter(({ method }) => method === 'post')
  // The path has to end here: without the dollar sign, the shorter one for a later day would also
  // match that of an immediate order.
  expect(created).toMatchObject([{ url: expect.stringMatching(`${createAt}$`), body }])
  expect(opened).toEqual(['Cart', 'Order Confirmation'])
})

/**
 * Of the cream three are wanted and one is there, while there is enough of the serum. A message
 * about stock may therefore name only the cream.
 */
const short = {
  lineItems: [
    { sku: 'A', title: 'Cream', quantity: 3, availableQuantity: 1 },
    { sku: 'B', title: 'Serum', quantity: 1, availableQuantity: 1 },
  ],
}

// In the last row the order under way comes second in the list and has no level, yet its text is
// shown and not the error before it.
test.each<[string, OrderServiceMessage[] | undefined, string[], boolean]>([
  ['nothing', undefined, [], false],
  ['a warning', [{ level: 'WARN', message: 'Soon over' }], [], false],
  ['a technical reason', [{ level: 'ERROR', technicalMessage: 'E5' }], ['CHECKOUT: E5'], false],
  [
    'a lack of stock',
    [{ level: 'ERROR', type: 'OrderException', message: 'No' }],
    ['CART: Cream (A); Too many'],
    true,
  ],
  [
    'an order under way, before any error',
    [{ level: 'ERROR' }, { code: 'requestInProgress', type: 'ShopException', message: 'Wait' }],
    ['CART: Wait'],
    true,
  ],
])('tells people of %s where they can mend it', async (_, messages, texts, opensCart) => {
  playShop(() => ({ data: {} }))
  const isFree = await checkOrderMessages(messages, navigation, short)
  // The result is true only if there was nothing to tell, so a warning does not hold an order up.
  expect([isFree, shown()]).toEqual([texts.length === 0, texts])
  // The message is there as soon as the check ends, while the cart is looked for only after this
  // short time.
  await wait(50)
  expect(opened).toEqual(opensCart ? ['Cart'] : [])
})
