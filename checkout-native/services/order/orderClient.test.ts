/*
 * Runs `OrderClient` against a played server: `playServer` takes a function that makes the answers
 * and gives back the requests, which the tests compare and count. Before each test the clock is
 * replaced, a member is set up as the buyer and the store gets a cart. The tests lead from pricing
 * and refusals over the check before sending to the polling, where time has to be moved by hand.
 */
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { Logger } from '@qv/services/logging/Logger'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { Cart } from '../cart/Cart'
import { useCartStore } from '../cart/cartStore'
import { getClientMarket } from '../client/clientMarket'
import { Order } from './Order'
import { OrderClient, OrderSimulateFailure } from './OrderClient'
import { ValidationError } from './orderSchemas'

/**
 * Looks up the market at each call and stops the test with a plain message where there is none.
 */
function client(options = {}) {
  const market = getClientMarket()
  if (!market) throw new Error('The market is missing')
  return new OrderClient(market, options)
}

/**
 * 'Cream' and 'cvv-123' are among the words that the check after each test looks for in the logged
 * errors.
 */
const anOrder = () => {
  const order = new Order({ ...new Order(), soldToMemberId: '1001', externalId: 'ext/1' })
  order.lineItems = [{ sku: 'A', oneTime: true, quantity: 9, title: 'Cream' }]
  return order.setPaymentFromProfile({ expMonth: '04' }, { verificationCode: 'cvv-123' })
}
const detail = (fields: object) => ({ SalesOrderResponse: { SalesOrderDetail: fields } })
/**
 * The return type `never` lets this stand wherever a function that answers is expected.
 */
const lost = (): never => {
  throw new Error('lost')
}

/** Lets the time pass in which the app asks again and again. */
const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(async () => {
  jest.useFakeTimers()
  // The spy keeps the console quiet and also records the calls, which are searched after the test.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(Logger, 'error')
  await buyAs('1001')
  useCartStore.setState({ cart: new Cart({ id: 'cart' }), version: 4 })
})
// The calls have to be read before the mocks are restored, since the real `console.error` has no
// record of them.
afterEach(() => {
  // No log has seen the order, the card or a token.
  expect(JSON.stringify(jest.mocked(console.error).mock.calls)).not.toMatch(
    /cvv-123|eid-|secret|Cream/,
  )
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('prices an order, and tells what it could also be', async () => {
  const order = anOrder()
  const sent = playServer(() => ({
    data: {
      SalesOrderResponse: {
        SalesOrderDetail: {
          OrderTotals: { GrandTotal: 20 },
          ShippingAvailableMethods: [
            { Code: 'G1', Description: 'Ground', Cost: 5 },
            { Code: 'K1' },
          ],
          Custom: [{ Type: 'PICKUP', Key: 'PICKUPID', Value: 'P' }],
        },
        availablePayments: [{ id: 0 }],
      },
      status: 'OK',
    },
  }))
  const { order: priced, extraInfo, status, messages } = await client().orderSimulate(order)
  // The answer has only totals, so the line with its title must come from the order that was sent.
  expect(priced).toMatchObject({ orderTotals: { grandTotal: 20 }, lineItems: [{ title: 'Cream' }] })
  expect([status, messages]).toEqual(['OK', []])
  expect(extraInfo).toMatchObject({
    availablePayments: [{ id: 0 }],
    shippingAvailableMethods: [{ code: 'G1', description: 'Ground', cost: 5 }, { code: 'K1' }],
    emeaPickupPoints: [{ id: 'P' }],
  })
  expect(sent).toMatchObject([
    {
      method: 'put',
      url: 'https://cloud/order/v1',
      params: { locale: 'en_US' },
      headers: { client_id: 'app', client_secret: 'secret', Authorization: 'JWT eid-1001' },
      body: { OrderAction: 'SIMULATE', Item: [{ SKU: 'A' }] },
    },
  ])
  // The order still holds the code of the card, but pricing must not send it.
  expect(JSON.stringify(sent[0]?.body)).not.toContain('cvv-123')
  // A guest's order goes to another service, and `isSignup: false` is sent as the text 'false'
  // instead of being left out.
  await client({ guestCheckout: true, isSignup: false }).orderSimulate(order)
  expect(sent[1]).toMatchObject({
    url: 'https://maker/shop-service/api/v2/order/anonymous',
    params: { signup: 'false' },
  })
  setConfigurations({ ...getConfigurations(), ORVANTA_URL: 'https://test.maker' })
  await client().orderSimulate(order)
  expect(sent[2]?.url).toBe('https://test-cloud/order/v1')
})

test('a refused order says why, and of which line there is too little', async () => {
  const messages = [{ level: 'ERROR', type: 'OrderException', message: 'Too many' }]
  const lines = [{ LineItem: { SKU: 'A', OneTime: true }, AvailableQuantity: 2 }]
  playServer(() => ({ status: 400, data: { ...detail({ LineItemDetails: lines }), messages } }))
  const failure = await client()
    .orderSimulate(anOrder())
    .catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(OrderSimulateFailure)
  // The line keeps the 9 that were asked for beside the 2 that are available, so both can be
  // shown.
  expect(failure).toMatchObject({
    messages,
    order: { lineItems: [{ title: 'Cream', quantity: 9, availableQuantity: 2 }] },
  })
  // The error carries the order as a property, yet turning the error into JSON, as a log might,
  // must not reveal it.
  expect(JSON.stringify(failure)).not.toContain('Cream')
  // Without any answer the failure has an empty list of messages, so a caller can still go through
  // it.
  playServer(lost)
  await expect(client().orderSimulate(anOrder())).rejects.toMatchObject({ messages: [] })
})

test('checks an order before it is sent, and what is null says nothing', async () => {
  const sent = playServer(() => ({ data: {} }))
  const order = anOrder()
  order.lineItems = [{ quantity: '2' as never }]
  await expect(client().orderSimulate(order)).rejects.toThrow(ValidationError)
  await expect(client().orderCreate(order)).rejects.toThrow('/lineItems/0/quantity')
  // Both calls were refused by the check, before any request went out.
  expect(sent).toHaveLength(0)
  const nulls = { orderId: null, status: null, customer: null, messages: [{ code: null }, null] }
  await client().orderSimulate(new Order({ ...anOrder(), ...nulls }))
  expect(sent).toHaveLength(1)
})

test('a payment cannot be asked for without an id', async () => {
  await expect(client().getPaymentStatus('')).rejects.toThrow('without an externalId')
})

// Each row gives the seconds and the number of requests, one every 2 seconds: 62 / 2 = 31 while
// the order is pending, and 12 / 2 = 6 where no answer can be read.
test.each([
  ['PENDING', 62, 31, 'Timed out polling order status'],
  ['none', 12, 6, 'answered what cannot be read'],
])(
  'waits for an order with the status %s for %s seconds',
  async (Status, seconds, count, reason) => {
    const sent = playServer(() => ({ data: Status === 'none' ? {} : detail({ Status }) }))
    const end = client().pollOrderStatus('a').catch(String)
    // The 10 seconds on top show that no request follows once the waiting has ended.
    await wait(seconds + 10)
    expect(await end).toContain(reason)
    expect(sent).toHaveLength(count)
  },
)

test('an order that is no longer pending ends the waiting, and so does its person', async () => {
  const statuses = ['PENDING', 'REJECTED']
  const sent = playServer(() => ({ data: detail({ Status: statuses.shift() }) }))
  const end = client().pollOrderStatus('a')
  await wait(10)
  expect(await end).toMatchObject({ order: { status: 'REJECTED' }, status: 200 })
  // The phone has slept meanwhile.
  const late = client().pollOrderStatus('a')
  statuses.push('OPEN')
  // Sets the clock ten minutes ahead without running the timers, far beyond the 62 seconds of
  // waiting. The client must still ask once more before it gives up, and then finds 'OPEN'.
  jest.setSystemTime(Date.now() + 600_000)
  await wait(2)
  expect(await late).toMatchObject({ order: { status: 'OPEN' } })
  const left = client().pollOrderStatus('a').catch(String)
  await wait(3)
  // Another member takes over while the polling is still going on, which has to end it.
  await buyAs('1002')
  await wait(10)
  expect(await left).toContain('has left')
  // Two requests for the first waiting, one for the second, and one for the third before the
  // member changed; none came after that.
  expect(sent).toHaveLength(4)
})
