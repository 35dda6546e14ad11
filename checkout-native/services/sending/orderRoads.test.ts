/** @jest-environment ./testing/testEnvironment.cjs */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { shopIn } from '@qv/testing/shopIn'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { Cart } from '../cart/Cart'
import { useCartStore } from '../cart/cartStore'
import { getClientMarket } from '../client/clientMarket'
import type { Market } from '../configuration/market'
import { Order } from '../order/Order'
import { OrderClient, OrderSimulateFailure } from '../order/OrderClient'
import { PaymentProfileClient } from '../profiles/PaymentProfileClient'
import { ShippingProfileClient } from '../profiles/ShippingProfileClient'
import { SubscriptionClient } from '../subscription/SubscriptionClient'
import { SubscriptionType } from '../subscription/SubscriptionType'
import { useSubscriptionStore } from '../subscription/subscriptionStore'
import { getOrderRoad, placeByRoad, priceByRoad } from './orderRoads'
import { sentCarts } from './sentCarts'

let sandbox: TestSandbox
// Each test gets a sandbox of its own, so orders placed in one do not count in the next. Errors
// are kept out of the output, as these tests bring about failures on purpose.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  jest.spyOn(console, 'error').mockImplementation(() => {})
})
// The store of sent carts outlives a test within this module, so an order left open there would
// still be looked for in the next one.
afterEach(async () => {
  sentCarts.store.setState({ records: {} })
  jest.restoreAllMocks()
  await sandbox.close()
})

/** Somebody in the US with a serum in their cart that comes every month */
async function readyToOrder(isImmediate: boolean) {
  await shopIn(sandbox.origin, 'US')
  await useAuthStore.getState().customSignIn('customer', 'pelto')
  // Not being a one-time product is what makes this line monthly.
  const lineItems = [{ sku: '01110601', quantity: 2, oneTime: false }]
  useCartStore.setState({ cart: new Cart({ lineItems }), version: 4 })
  // The account's cart in the sandbox gets the same lines as the store of the app, so that both
  // sides agree on what is ordered.
  await fetch(`${sandbox.origin}/control/carts/customer`, {
    method: 'PUT',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ lines: lineItems }),
  })
  // The type has to be selected before the road is asked for, since getOrderRoad takes no
  // arguments and goes by what is stored.
  const type = isImmediate ? SubscriptionType.IMMEDIATE : SubscriptionType.FUTURE
  useSubscriptionStore
    .getState()
    .setSelectedSubscriptionType(new SubscriptionType(type, isImmediate))
  const market = getClientMarket() as Market
  const clients = {
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  }
  const addresses = await new ShippingProfileClient(market).getShippingAddresses()
  const payments = await new PaymentProfileClient(market).getSavedPayments({ includeAll: true })
  const payment = payments.find(({ defaultPayment }) => defaultPayment)
  const order = new Order({
    soldToMemberId: useAuthStore.getState().user?.user_profile?.sapId,
    countryCode: market.country,
    lineItems,
  }).setShippingAddressFromProfile(addresses?.find(({ defaultShipping }) => defaultShipping))
  const road = getOrderRoad()
  const { order: priced, extraInfo } = await priceByRoad(clients, order, road)
  const types = extraInfo?.availablePayments?.find(({ id }) => id === payment?.paymentTypeId)
  // Every call makes a new order from the one price. The default code is accepted, while 000
  // stands for a card that is refused.
  const pay = (verificationCode = '737') =>
    new Order(priced).setPaymentFromProfile(payment, {
      type: types?.paymentClass,
      paymentOfsId: types?.ofsId,
      verificationCode,
    })
  return { clients, road, order, pay }
}

test.each([true, false])(
  'a monthly order that begins at once (%s) can be tried again',
  async now => {
    const { clients, road, pay } = await readyToOrder(now)
    expect(road).toMatchObject({ name: now ? 'immediate' : 'future', orderFrequency: 1 })
    const refused = pay('000')
    // The totals are kept aside and must be above zero, so that the later comparisons cannot pass
    // with two missing values.
    const { orderTotals } = refused
    expect(orderTotals?.grandTotal).toBeGreaterThan(0)
    expect(await placeByRoad(clients, refused, road)).toMatchObject({
      outcome: 'failed',
      messages: [{ type: 'PaymentException' }],
    })
    // A refusal must leave the sums of the order as they were, or the next try would show other
    // ones.
    expect(refused.orderTotals).toEqual(orderTotals)
    // Both calls start before either is awaited, like a double tap. The first places the order,
    // and the second comes back with undefined instead of placing another.
    const presses = [placeByRoad(clients, pay(), road), placeByRoad(clients, pay(), road)]
    expect(await Promise.all(presses)).toMatchObject([
      { outcome: 'placed', order: { orderId: expect.any(String), orderTotals } },
      undefined,
    ])
  },
)

test('a monthly order whose answer is lost is placed once', async () => {
  const { clients, road, pay } = await readyToOrder(true)
  // It strikes once only, so whatever is asked on that path afterwards gets its regular answer.
  const fault = { method: 'POST', status: 504, after: true, times: 1 }
  await sandbox.control('faults', { ...fault, path: '/site/shop-service/api/v2/zrm' })
  // The account may have monthly orders already, so the test compares with their number before:
  // one more means placed, two more would mean placed twice.
  const before = await clients.subscriptionClient.getSubscriptions()
  expect(await placeByRoad(clients, pay(), road)).toMatchObject({
    outcome: 'placed',
    order: { orderId: expect.any(String), lineItems: [{ sku: '01110601' }] },
  })
  expect(await clients.subscriptionClient.getSubscriptions()).toHaveLength(before.length + 1)
})

test('a price that is refused says why, as that of any order', async () => {
  const { clients, road, order } = await readyToOrder(false)
  // The code is set only after readyToOrder has priced the order without it, so the refusal comes
  // from this second pricing.
  order.productDiscountCode = 'NONE'
  // The error becomes the value. If the price were accepted, its result would land here and fail
  // the check of the class below.
  const refusal = await priceByRoad(clients, order, road).catch((error: unknown) => error)
  expect(refusal).toBeInstanceOf(OrderSimulateFailure)
  expect(refusal).toMatchObject({ messages: [{ type: 'PromoCodeException' }] })
})
