/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../../server.ts'
import {
  type AccountName,
  accounts,
  type Country,
  partsOfOrder,
  signInBuyer,
  type Wire,
} from './buyerForTests.ts'

const path = '/site/shop-service/api/v2/zrm'
const serum = '01110601'
const cream = '01110801'
const omega = '01510401'

let sandbox: RunningSandbox
// Each test gets a sandbox of its own, so nothing that one test subscribes to or ends is seen by
// the next. Port 0 lets the system pick a free port, which is why addresses are built from
// sandbox.origin.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterEach(() => sandbox.close())

/**
 * Gives a UTC day as text: on 2024-05-15, dayIn(-2) is 2024-05-13.
 */
const dayIn = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10)
/** None is open on the last days of a month. */
const openDay = () => [5, 9].map(dayIn).find(day => Number(day.slice(8)) < 29)

/**
 * Without a body the second argument of fetch is undefined, which makes it a plain GET that reads
 * the state; with one it is a PUT that sets it.
 */
const control = async (request: string, body?: object): Promise<Wire> => {
  const headers = { 'content-type': 'application/json' }
  const change = { method: 'PUT', headers, body: JSON.stringify(body) }
  return (await fetch(`${sandbox.origin}/control/${request}`, body && change)).json()
}

/**
 * Signs in one account and returns helpers bound to its number, country and locale, so that a test
 * can have two people act side by side.
 */
async function subscriber(username: AccountName, country: Country = 'US') {
  const ask = await signInBuyer(sandbox.origin, username)
  const { order, card, payPal } = partsOfOrder(username, country)
  const locale = `en_${country}`
  const list = async () => {
    const query = { locale, countries: country }
    const { json } = await ask(`${path}/list/${accounts[username]}`, { query })
    // Whoever has no subscriptions gets an answer without ZRM, which becomes an empty list here.
    return (json.ZRMListResponse.ZRM ?? []) as Wire[]
  }
  const send = (method: string, to: string, SalesOrder: Wire, changes: Wire = {}) => {
    // The default applies only where DeliveryDate is undefined, so a test can still send an empty
    // one. What else is in changes goes beside zrm in the body, as OrderTotals must.
    const { DeliveryDate = openDay(), ...rest } = changes
    const body = { zrm: { SalesOrder, DeliveryDate, OrderFrequency: 1 }, ...rest }
    return ask(to, { method, query: { locale, signup: 'false' }, body })
  }
  /** Prices an order and places it as it was priced. */
  const subscribe = async (isImmediate: boolean, body: Wire, changes: Wire = {}) => {
    const to = isImmediate ? '/cloud/order/v1/shipImmediate' : path
    // A refused pricing has no order in its answer, and taking it apart below would throw. So
    // subscribe suits only orders that can be priced; refusals of a price are tested with send.
    const priced = detailOf(await send('PUT', to, body, changes)) as Wire
    const { ExternalID, Shipping, OrderTotals } = priced
    // The ExternalID and Shipping of the pricing go back with the order. The changes of a test are
    // spread later, so they win over these.
    const placed = { ...body, ExternalID, Shipping, OrderAction: 'CREATE', Payment: [card('737')] }
    // Only an order sent at once has to repeat its totals; spreading false adds nothing.
    const totals = isImmediate && { OrderTotals }
    const target = isImmediate ? `${path}/shipImmediate` : path
    return send('POST', target, { ...placed, ...changes.order }, { ...totals, ...changes })
  }
  // The number stands both in the address and in doc_number, because the service refuses a request
  // in which they differ. An empty Custom is filled in unless the line has its own.
  const update = (id: string, Item: Wire[]) =>
    ask(`${path}/${id}`, {
      method: 'PUT',
      query: { locale, countryCode: country },
      body: {
        zrm: {
          SalesOrder: {
            OrderAction: 'MANAGE',
            Reason: 'STANDARD',
            CountryCode: country,
            SoldToMemberID: accounts[username],
            Item: Item.map(line => ({ Custom: [], ...line })),
          },
          timestamp: Date.now(),
        },
        doc_number: id,
      },
    })
  return { ask, order, card, payPal, list, send, subscribe, update }
}

/** The order of an answer, in whichever of its three places it stands */
const detailOf = ({ json }: Wire) =>
  (
    json.SalesOrderResponse ??
    json.ZrmResponse?.ZRMDetail ??
    json.ZrmShipImmediateResponse?.salesOrderResponse
  )?.SalesOrderDetail
/**
 * Gives the status with the code of the first message; a refusal that has only an error text
 * leaves the code undefined.
 */
const refusalOf = ({ status, json }: Wire) => [status, json.messages?.[0]?.code]
/**
 * Drops what stands beside LineItem, such as Price, and keeps the lines in their order.
 */
const linesOf = ({ SalesOrderDetail }: Wire): Wire[] =>
  SalesOrderDetail.LineItemDetails.map(({ LineItem }: Wire) => LineItem)

test('knows what people have subscribed to, with the parts of sets and one that is being packed', async () => {
  const { ask, list } = await subscriber('customer')
  const all = await list()
  expect(all).toMatchObject([
    { Editable: false, Scan: [{ ScanNumber: expect.any(String) }] },
    { Editable: true, LastPlacedDate: expect.any(String) },
    { Editable: true, LastPlacedDate: null },
  ])
  // The tests count on the order of this account's list: first the one being packed, then the open
  // one with a set, then one that has never been sent.
  const [, withSet] = all as [Wire, Wire]
  const set = linesOf(withSet).find(({ SKU }) => SKU === 'set-radiance-duo')
  const serums = linesOf(withSet).filter(({ SKU }) => SKU === serum)
  // The same product stands here twice: once as a part, pointing to the line of its set, and once
  // as a line of its own, with parent 0.
  expect(serums).toMatchObject([{ ParentID: set?.LineID }, { ParentID: 0, OneTime: true }])

  const id = withSet.SalesOrderDetail.OrderID
  const one = await ask(`${path}/${id}`, { query: { countryCode: 'US' } })
  // Only SalesOrderDetail is compared, as the TimeStamp beside it is made anew for each answer.
  expect(one.json.ZRMResponse.ZRMDetail.SalesOrderDetail).toEqual(withSet.SalesOrderDetail)
  const other = await subscriber('newcomer')
  expect(await other.list()).toEqual([])
  // Another person's subscription answers just like one that does not exist.
  expect((await other.ask(`${path}/${id}`, { query: { countryCode: 'US' } })).status).toBe(404)
})

// The last column lists what the subscription keeps. The serum is wanted once, so it is gone from
// the lines when the first order is sent at once, but stays when that order is still to come.
test.each([
  ['later', false, [serum, omega]],
  ['at once', true, [omega]],
])('begins a recurring order %s, once, at the monthly prices', async (_, isImmediate, skus) => {
  const { ask, order, list, subscribe } = await subscriber('customer')
  const before = await list()
  const body = order([serum, `${omega}*2 monthly`])
  const answer = await subscribe(isImmediate, body)
  const detail = detailOf(answer)
  expect(answer.status).toBe(200)

  // Puts the same product into the cart as a monthly line, to compare the price there with that of
  // the order.
  const [cart] = [await control('carts/customer', { lines: [{ sku: omega, oneTime: false }] })]
  expect(cart.lines).toHaveLength(1)
  const { json } = await ask('/cloud/cart/v3/getCartByAccountId/US01004711', {
    query: { country: 'US', language: 'en', type: 'market' },
  })
  const monthly = detail.LineItemDetails.find(({ LineItem }: Wire) => LineItem.SKU === omega)
  expect(monthly.Price).toBe(json.cart.lineItems[0].price.retail)

  // Cuts off the subscriptions that were there before. One order with two lines must begin exactly
  // one more.
  const [begun, ...more] = (await list()).slice(before.length) as [Wire]
  expect(more).toEqual([])
  expect(begun).toMatchObject({
    SalesOrderDetail: { OrderID: detail.OrderID, ExternalID: detail.ExternalID },
    NextDeliveryDate: openDay(),
    LastPlacedDate: isImmediate ? expect.any(String) : null,
  })
  expect(linesOf(begun).map(({ SKU }) => SKU)).toEqual(skus)
  // Neither the number of the card nor its security code may be kept with a subscription.
  expect(JSON.stringify(await control('subscriptions'))).not.toMatch(/4242424242424242|"737"/)

  const { ExternalID } = detail
  // This prices the order anew but places it under the first ExternalID, which is taken by then.
  // The order read afterwards must still be the first one.
  const again = await subscribe(isImmediate, body, { order: { ExternalID } })
  expect(refusalOf(again)).toEqual([409, 'requestInProgress'])
  const read = await ask(`/cloud/order/v1/${ExternalID}`)
  expect(detailOf(read).OrderID).toBe(detail.OrderID)
})

test('names a saved card by the end of its number', async () => {
  const { ask, order, card, list, subscribe } = await subscriber('customer')
  const { json } = await ask(`/cloud/paymentprofile/v1/${accounts.customer}`)
  const saved = json.PaymentList.find(({ paymentNumber }: Wire) => paymentNumber?.endsWith('1111'))
  // The token of the saved card is sent in the place of a card number, and both the answer and the
  // subscription must show only its last four digits.
  const Payment = [card('737', { CardNumber: saved.ccToken })]
  const placed = await subscribe(false, order([`${serum} monthly`]), { order: { Payment } })
  const [begun] = (await list()).slice(-1) as [Wire]
  for (const { Payment } of [detailOf(placed), begun.SalesOrderDetail])
    expect(Payment[0].CreditCard.CardNumber).toBe('XXXX1111')
})

test('says why a recurring order cannot begin', async () => {
  const { order, payPal, list, send, subscribe } = await subscriber('customer')
  const before = await list()
  const body = order([`${serum} monthly`])
  const price = (order: Wire, changes?: Wire) => send('PUT', path, order, changes)
  // A day that has passed is a refusal with a code, while an empty day asks the service to choose
  // one. 2024-02-31 has the right shape but is no day. The last two fail for want of a monthly
  // line and for totals inside the order while it is only priced.
  expect(refusalOf(await price(body, { DeliveryDate: dayIn(-2) }))).toEqual([400, 'shipDayGone'])
  expect((await price(body, { DeliveryDate: '' })).status).toBe(200)
  expect((await price(body, { DeliveryDate: '2024-02-31' })).status).toBe(400)
  expect((await price(order([serum]))).status).toBe(400)
  expect((await price({ ...body, OrderTotals: {} })).status).toBe(400)

  // The total of 1 replaces the priced one, so the two no longer agree.
  const cheaper = await subscribe(true, body, { OrderTotals: { GrandTotal: 1 } })
  expect(refusalOf(cheaper)).toEqual([409, 'priceChanged'])
  // Nothing begins before it is paid for.
  const toPay = await subscribe(true, body, { order: { Payment: [payPal] } })
  expect(toPay.json.ZrmShipImmediateResponse.salesOrderResponse.redirectUrl).toContain('/payment')
  expect(await list()).toHaveLength(before.length)
})

test('takes the scan cards of the cart, which nobody can redeem again', async () => {
  const { ask, order, list, subscribe } = await subscriber('customer')
  await control('carts/customer', { lines: [{ sku: omega, oneTime: false }] })
  const place = { accountId: accounts.customer, country: 'US', language: 'en', type: 'market' }
  const redeem = (scanNumber: string) =>
    ask('/cloud/cart/v3/updateCart/', {
      method: 'PUT',
      body: { ...place, actions: [{ action: 'addScanCard', scanCard: { scanNumber, label: '' } }] },
    })
  // This number is refused before the test has subscribed to anything, so it is already used when
  // the sandbox starts.
  expect(refusalOf(await redeem('40028817'))).toEqual([409, 'ScanCardUsed'])
  expect((await redeem('12345678')).json.cart.scanCards).toHaveLength(1)
  // No scan card is named with this order; the one redeemed just before comes from the cart.
  await subscribe(false, order([`${omega} monthly`]))
  expect((await list()).at(-1)).toMatchObject({ Scan: [{ ScanNumber: '12345678' }] })
  await control('carts/customer', { lines: [] })
  await control('carts/customer', { lines: [{ sku: omega, oneTime: false }] })
  // The cart has been emptied and filled again, so the refusal must come from the subscription
  // that holds the number. Another number still passes.
  expect(refusalOf(await redeem('12345678'))).toEqual([409, 'ScanCardUsed'])
  expect((await redeem('87654321')).status).toBe(200)
})

test('adds to a subscription: more of a line by its number, or a new line', async () => {
  const { list, update } = await subscriber('customer')
  const [packed, open] = (await list()) as [Wire, Wire]
  const id = open.SalesOrderDetail.OrderID
  const [part, single] = linesOf(open).filter(({ SKU }) => SKU === serum) as [Wire, Wire]
  // The quantity of an update is the new total and not an increase.
  const more = { ...single, RequestedQuantity: 3, Action: 'UPDATE' }
  const added = { SKU: cream, RequestedQuantity: 2, OneTime: false, Action: 'ADD' }

  const { json } = await update(id, [more, added])
  const detail = json.ZrmResponse.ZRMDetail
  // Parts of sets are left out by their parent. Lines that are not named stay as they were and in
  // their places, and the new one comes last.
  expect(linesOf(detail).filter(({ ParentID }) => ParentID === 0)).toEqual([
    ...linesOf(open)
      .filter(({ ParentID }) => ParentID === 0)
      .map(line => (line.LineID === single.LineID ? { ...line, RequestedQuantity: 3 } : line)),
    expect.objectContaining({ SKU: cream, RequestedQuantity: 2, OneTime: false }),
  ])

  // In turn: a part of a set cannot be changed by itself, the cream is already there after the
  // first update, and the subscription being packed takes no changes.
  const wrong: [string, Wire, string][] = [
    [id, { ...more, LineID: part.LineID, ParentID: part.ParentID }, 'subscriptionChanged'],
    [id, added, 'subscriptionChanged'],
    [packed.SalesOrderDetail.OrderID, added, 'subscriptionClosed'],
  ]
  for (const [target, line, code] of wrong)
    expect(refusalOf(await update(target, [line]))).toEqual([409, code])
  // None of the refused updates may leave a trace, so the state is still that of the first one.
  expect((await list())[1]).toMatchObject({ SalesOrderDetail: detail.SalesOrderDetail })
})

test('ends a subscription, and has others where they are wanted', async () => {
  const { ask, list } = await subscriber('newcomer')
  // Here a plain line recurs and "once" marks the exception; in the orders above it is "monthly"
  // that has to be written.
  const start = { lines: [`${serum}*2`, `${cream} once`], nextIn: 10 }
  const [{ id }] = await control('subscriptions/newcomer', { subscriptions: [start] })
  expect((await list()).map(linesOf)).toMatchObject([
    [{ SKU: serum, RequestedQuantity: 2, OneTime: false }, { OneTime: true }],
  ])
  const other = await subscriber('customer')
  expect((await other.ask(`${path}/${id}`, { method: 'DELETE' })).status).toBe(404)
  // The owner can still end it, which shows that the refused attempt above removed nothing.
  expect((await ask(`${path}/${id}`, { method: 'DELETE' })).status).toBe(200)
  expect(await list()).toEqual([])
})
