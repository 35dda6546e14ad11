/*
 * Plays a server and checks what the subscription client sends and how it reads what comes back. A
 * fresh person, market and cloud address are set before each test, and each call builds its client
 * from that market. The handler given to `playServer` makes the answers, and the array it returns
 * holds the requests in the order they were sent, so the tests compare `sent[0]` with the
 * arguments and the result with the answer. Three kinds of answers are told apart: refusals with
 * messages, empty records, and data of the wrong shape.
 */
import { getConfigurations, setConfigurations } from '@qv/services/configuration/configurationStore'
import { ServiceError } from '@qv/services/http/ServiceError'
import { buyAs } from '@qv/testing/buyAs'
import { playServer } from '@qv/testing/playServer'
import { getClientMarket } from '../client/clientMarket'
import { Order } from '../order/Order'
import { ScanCard, Subscription, SubscriptionRequest } from './Subscription'
import { SubscriptionClient, SubscriptionServiceError } from './SubscriptionClient'
import { SubscriptionType } from './SubscriptionType'

/**
 * Built anew for each call, so that it has the market of that moment; the throw also rules out a
 * missing market for the type checker.
 */
function client() {
  const market = getClientMarket()
  if (!market) throw new Error('The market is missing')
  return new SubscriptionClient(market)
}

/**
 * 25 and 5 of tax make 30. The tests know this price again in the request, and tell it from the 31
 * of the answers below.
 */
const orderTotals = { grandTotal: 30, itemSubtotal: 25, tax: 5, taxInclusive: false }
function anOrder() {
  const order = new Order({ ...new Order(), orderTotals, soldToMemberId: '1001' })
  order.lineItems = [{ sku: 'A', oneTime: false, quantity: 1, title: 'Cream' }]
  // The verification code is a value to search for: it has to reach the service when an order is
  // created, and must not show up in a simulation or in the order written as JSON.
  return order.setPaymentFromProfile({ expMonth: '04' }, { verificationCode: '737' })
}
const options = { deliveryDate: '2026-03-15', orderFrequency: 1 }

beforeEach(async () => {
  // The account number has a slash on purpose. In a path it must become `10%2F01`, or it would
  // split into two segments.
  await buyAs('10/01', 'CA', 'fr')
  setConfigurations({ ...getConfigurations(), ORVANTA_CLOUD_URL: 'https://cloud' })
})

const zrm = 'https://maker/shop-service/api/v2/zrm'
const locale = 'fr_CA'
const signup = 'false'
// Each row is a method, then the verb, address and query it must use. `../7` must come out as
// `..%2F7`, since as it stands it would lead to another path. Simulating an immediate order is the
// one call that goes to the cloud address, and deleting is the one without a query.
test.each<[keyof SubscriptionClient, string, string, object | undefined]>([
  ['getUserStatus', 'get', `${zrm}/status/10%2F01`, { countryGroup: 'CA', locale }],
  ['getSubscriptions', 'get', `${zrm}/list/10%2F01`, { countries: 'CA', locale }],
  ['getSubscription', 'get', `${zrm}/..%2F7`, { countryCode: 'CA', locale }],
  ['simulateSubscription', 'put', zrm, { locale, signup }],
  ['createSubscription', 'post', zrm, { locale, signup }],
  [
    'simulateImmediateSubscription',
    'put',
    'https://cloud/order/v1/shipImmediate',
    { locale, signup },
  ],
  ['createImmediateSubscription', 'post', `${zrm}/shipImmediate`, { locale, signup }],
  ['updateSubscription', 'put', `${zrm}/..%2F7`, { countryCode: 'CA', locale }],
  ['deleteSubscription', 'delete', `${zrm}/..%2F7`, undefined],
])('%s asks %s %s, and hands on why it is refused', async (name, method, url, params) => {
  // The handler reads this variable at each request, so giving it a new value further down changes
  // the second answer without a new server.
  let answer: object = { messages: [{ level: 'ERROR', message: 'No' }] }
  const sent = playServer(() => ({ status: 409, data: answer }))
  const ask = () => {
    const request = new SubscriptionRequest({ order: { ...anOrder(), orderId: '../7' } })
    // What the methods take first, where it is not an order. The rest get `anOrder()`, which the
    // two that need no argument are handed as well.
    const first = {
      getSubscription: '../7',
      deleteSubscription: '../7',
      updateSubscription: request,
    }
    const argument = first[name as keyof typeof first] ?? anOrder()
    // The cast changes only the type. The method is still called on its client, so `this` is kept.
    return (client()[name] as (...given: unknown[]) => Promise<unknown>)(argument, options)
  }
  // Turns the rejection into a value, so that one refusal can be looked at several times.
  const refusal = await ask().catch((error: unknown) => error)
  // In the header the account number stays as it is; only paths have it encoded.
  expect(sent[0]).toMatchObject({ method, url, headers: { Authorization: 'JWT eid-10/01' } })
  expect(sent[0]?.params).toEqual(params)
  // Deleting gives no `SubscriptionServiceError` even for an answer with messages.
  if (name === 'deleteSubscription') expect(refusal).not.toBeInstanceOf(SubscriptionServiceError)
  else expect(refusal).toMatchObject({ name: 'SubscriptionServiceError', status: 409, ...answer })
  // The status is still 409, but there is no list of messages now. That alone makes the difference
  // between a `SubscriptionServiceError` and a plain `ServiceError`.
  answer = { error: 'No' }
  const failure = await ask().catch((error: unknown) => error)
  expect(failure).toBeInstanceOf(ServiceError)
  expect(failure).not.toBeInstanceOf(SubscriptionServiceError)
})

const SalesOrderDetail = {
  OrderID: '77',
  OrderTotals: { GrandTotal: 31 },
  ShippingAvailableMethods: [{ Code: 'G1' }],
}
const availablePayments = [{ id: 0 }]
// The same order in three wrappings. Every row is sent through `createImmediateSubscription`, so
// the reading must go by the shape of the answer and not by the method that was called.
test.each([
  ['plain', { SalesOrderResponse: { SalesOrderDetail, availablePayments } }],
  ['recurring', { ZrmResponse: { ZRMDetail: { SalesOrderDetail }, availablePayments } }],
  [
    'immediate',
    { ZrmShipImmediateResponse: { salesOrderResponse: { SalesOrderDetail, availablePayments } } },
  ],
])('reads the order of a %s answer, and leaves the price of what was sent', async (_, data) => {
  const sent = playServer(() => ({ data: { ...data, status: 200 } }))
  const order = anOrder()
  const scanCards = [new ScanCard({ scanNumber: 'S1', label: 'Ana' })]
  const result = await client().createImmediateSubscription(order, { ...options, scanCards })
  // The number and the 31 come from the answer. It has no lines, so the title `Cream` can only
  // come from the order that was sent.
  expect(result).toMatchObject({
    order: { orderId: '77', orderTotals: { grandTotal: 31 }, lineItems: [{ title: 'Cream' }] },
    extraInfo: { availablePayments, shippingAvailableMethods: [{ code: 'G1' }] },
    status: 200,
    messages: [],
  })
  // The result is an order of its own: the one that was sent still says 30 after an answer of 31.
  expect(order.orderTotals).toEqual(orderTotals)
  expect(JSON.stringify(order)).not.toContain('737')
  expect(sent[0]?.body).toMatchObject({
    OrderTotals: { GrandTotal: 30, ItemSubtotal: 25, Tax: 5, TaxInclusive: false },
    zrm: {
      SalesOrder: {
        OrderAction: 'CREATE',
        Item: [{ SKU: 'A' }],
        Payment: [{ CreditCard: { VerificationCode: '737' } }],
      },
      DeliveryDate: '2026-03-15',
      OrderFrequency: 1,
      Scan: [{ ScanNumber: 'S1', Label: 'Ana', Active: 'true', Action: 'ADD' }],
    },
  })
  // The dots are a path into the body. The totals belong beside `zrm`, as checked above, and not
  // inside its sales order.
  expect(sent[0]?.body).not.toHaveProperty('zrm.SalesOrder.OrderTotals')
})

test('an answer that says nothing is no price, no list and no deletion', async () => {
  const sent = playServer(({ method }) => ({ status: method === 'delete' ? 204 : 200, data: {} }))
  const priced = await client().simulateSubscription(anOrder(), options)
  // The totals are null and not the 30 that was sent, so that an old price is not taken for the
  // service's answer. The lines stay.
  expect(priced).toMatchObject({ order: { orderTotals: null, lineItems: [{ sku: 'A' }] } })
  expect(sent[0]?.body).not.toHaveProperty('zrm.Scan')
  expect(JSON.stringify(sent[0]?.body)).not.toContain('737')
  expect(await client().getSubscriptions()).toEqual([])
  // The status 204 is not enough to count as deleted when the answer says nothing.
  expect(await client().deleteSubscription('7')).toBe(false)
  await expect(client().getSubscription('7')).rejects.toThrow('a recurring order was expected')
})

// Unlike the empty record above, which gives an empty list, these answers have the wrong shape and
// must reject. Read as an empty list, they would say that the person has no recurring orders.
test.each([
  ['null', null],
  ['a list', [{}]],
  ['a list in its record', { ZRMListResponse: [{}], ZRMResponse: [{}], ZrmResponse: [{}] }],
  ['orders that are none', { ZRMListResponse: { ZRM: [[]] }, ZRMResponse: { ZRMDetail: [{}] } }],
])('%s tells neither of an order nor that there is none', async (_, data) => {
  playServer(() => ({ data }))
  const change = new SubscriptionRequest({ order: { ...anOrder(), orderId: '7' } })
  for (const answer of [
    client().getSubscriptions(),
    client().getSubscription('7'),
    client().updateSubscription(change),
  ])
    await expect(answer).rejects.toMatchObject({ kind: 'broken' })
  // Only the first two rows go on from here. The others are records with unfit fields, which are
  // checked for the three methods above alone.
  const isNoRecord = data === null || Array.isArray(data)
  if (!isNoRecord) return
  for (const answer of [
    client().getUserStatus(),
    client().simulateSubscription(anOrder(), options),
    client().createSubscription(anOrder(), options),
  ])
    await expect(answer).rejects.toMatchObject({ kind: 'broken' })
})

test('changes a recurring order by its lines alone', async () => {
  const LineItemDetails = [
    { LineItem: { SKU: 'SET', OneTime: false, ParentID: 0 } },
    { LineItem: { SKU: 'PART', OneTime: false, ParentID: 10 } },
    { LineItem: { SKU: 'ONCE', OneTime: true, ParentID: 0 } },
  ]
  const ZRMDetail = { SalesOrderDetail: { OrderID: '7', LineItemDetails }, Editable: true }
  const sent = playServer(() => ({ data: { ZrmResponse: { ZRMDetail } } }))
  const lineItems = [{ action: 'UPDATE', lineId: 10, parentId: 0, sku: 'SET', quantity: 3 }]
  const order = { orderId: '7', countryCode: 'CA', soldToMemberId: '1001', lineItems }
  const changed = await client().updateSubscription(new SubscriptionRequest({ order }))
  expect(sent[0]?.body).toMatchObject({
    zrm: {
      SalesOrder: { OrderAction: 'MANAGE', Item: [{ Action: 'UPDATE', LineID: 10 }] },
      timestamp: expect.any(Number),
    },
    doc_number: '7',
  })
  expect(changed).toMatchObject({ order: { orderId: '7' }, editable: true, scanCards: undefined })
  expect(changed.recurringItems.map(({ sku }) => sku)).toEqual(['SET'])
  expect(changed.oneTimeItems.map(({ sku }) => sku)).toEqual(['ONCE'])
})

test('reads scan cards of the service and of the app, and tells types of subscriptions apart', () => {
  // With `Label` and `label` both given, the service's spelling wins, hence `Ana` and not `Old`.
  const card = new ScanCard({ ScanNumber: '', scanNumber: 'X', Label: 'Ana', label: 'Old' })
  // A card can be read again from its own fields without losing anything.
  expect(new ScanCard(card)).toEqual(card)
  expect(card).toMatchObject({ scanNumber: 'X', label: 'Ana' })
  expect(new Subscription({ Scan: [{ ScanNumber: 'S1' }] }).scanCards).toMatchObject([
    { scanNumber: 'S1' },
  ])
  const always = new SubscriptionType(SubscriptionType.ALWAYS, false)
  // Two types are equal by name and by whether they are immediate, not by being the same object.
  expect(always.equals(new SubscriptionType('always', false))).toBe(true)
  expect(always.equals(new SubscriptionType('always', true))).toBe(false)
})
