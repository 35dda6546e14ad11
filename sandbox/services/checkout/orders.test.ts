/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../../server.ts'
import {
  type AccountName,
  type Country,
  currencies,
  partsOfOrder,
  signInBuyer,
  type Wire,
} from './buyerForTests.ts'

const path = '/cloud/order/v1'
/**
 * The two products sort in this order, serum before cleanser, which the checks on answered lines
 * rely on.
 */
const serum = '01110601'
const cleanser = '01110801'

/**
 * Each test gets a sandbox of its own, so stock, carts and orders changed in one test do not reach
 * the next. Port 0 lets the system pick a free port.
 */
let sandbox: RunningSandbox
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterEach(() => sandbox.close())

/**
 * Reaches the sandbox's control routes, with which tests set up or read its state without signing
 * in. Without a body nothing is serialised, as a GET request may not carry one.
 */
const control = (request: string, method: string, body?: object) =>
  fetch(`${sandbox.origin}/control/${request}`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  })

/** Somebody who orders in a country */
async function buyer(username: AccountName, country: Country = 'US') {
  // Signs in first; the requests made through the returned helpers then share that session and the
  // locale of the country.
  const ask = await signInBuyer(sandbox.origin, username)
  const query = { locale: `en_${country}` }
  const { order, shipTo, card, payPal } = partsOfOrder(username, country)
  const simulate = (body: Wire) => ask(path, { method: 'PUT', query, body })
  /** Prices an order and places it as it was priced. */
  const create = async (body: Wire, payment: Wire, changes: Wire = {}) => {
    // Placing needs the ExternalID, totals and shipping from a priced answer, so every create
    // makes two requests.
    const { json } = await simulate(body)
    const { ExternalID, OrderTotals, Shipping } = json.SalesOrderResponse.SalesOrderDetail
    const priced = { ...body, ExternalID, OrderTotals, Shipping, OrderAction: 'CREATE' }
    // The changes are spread last and replace whole fields, even Payment. That is how tests send a
    // total or an ExternalID that differs from the priced one.
    return ask(path, { query, body: { ...priced, Payment: [payment], ...changes } })
  }
  return { ask: (to: string) => ask(to, { query }), order, shipTo, card, payPal, simulate, create }
}

const detailOf = ({ json }: Wire) => json.SalesOrderResponse.SalesOrderDetail
/**
 * Looks at the first message only; an answer without messages gives undefined as its type.
 */
const refusalOf = ({ status, json }: Wire) => [status, json.messages?.[0]?.type]

async function stockOf(sku: string): Promise<number> {
  const products = (await (await control('products', 'GET')).json()) as Wire[]
  const variants = products.flatMap(({ variants }) => variants as Wire[])
  return variants.find(variant => variant.sku === sku)?.inStock
}

test.each<[AccountName, Country]>([
  ['customer', 'US'],
  ['distributor', 'US'],
  ['preferred', 'CA'],
  ['customer', 'DE'],
])('prices an order of the %s in %s as the cart does', async (username, country) => {
  const { order, simulate } = await buyer(username, country)
  // The cart holds the products in the opposite order from the request below, and its cleanser has
  // no quantity. Both must still come to the same subtotal.
  const put = { country, lines: [{ sku: cleanser }, { sku: serum, quantity: 2 }] }
  await control(`carts/${username}`, 'PUT', put)
  const page = await (await signInBuyer(sandbox.origin, username))('/site/static/cart/lines', {
    query: { locale: `en_${country}` },
    body: {},
  })
  const answer = await simulate(order([`${serum}*2`, cleanser]))
  const { LineItemDetails, OrderTotals: totals, OrderID } = detailOf(answer)
  expect(OrderID).toBeNull()
  const sum = (LineItemDetails as Wire[]).reduce(
    (total, { Price, LineItem }) => total + Price * LineItem.RequestedQuantity,
    0,
  )
  // Sums of money are compared with toBeCloseTo because adding fractions can leave tiny rounding
  // differences.
  expect(totals.ItemSubtotal).toBeCloseTo(sum)
  const money = new Intl.NumberFormat(`en-${country}`, {
    style: 'currency',
    currency: currencies[country],
  })
  expect(page.json.html).toContain(money.format(totals.ItemSubtotal))
  // The further tax is an optional entry, so a missing one counts as 0.
  const further = totals.Custom[0]?.Value ?? 0
  // Where prices include tax, it must not be added again. A subtotal of 100 with shipping 8, tax 5
  // and further tax 7 has to give 120, or 108 if tax is included.
  const tax = totals.TaxInclusive ? 0 : totals.Tax + further
  expect(totals.GrandTotal).toBeCloseTo(totals.ItemSubtotal + totals.Shipping + tax)
})

test('places an order once, takes its products out of stock and leaves the cart alone', async () => {
  const { ask, order, card, create } = await buyer('customer')
  await control('carts/customer', 'PUT', { lines: [{ sku: serum }] })
  // Read before ordering, so the checks count the difference and do not depend on how much the
  // sandbox starts with.
  const before = await stockOf(serum)

  const placed = await create(order([serum]), card('737'))
  const { OrderID, Status, ExternalID, Payment } = detailOf(placed)
  expect({ OrderID, Status }).toEqual({ OrderID: expect.any(String), Status: 'OPEN' })
  // The whole payment is searched as text, so neither the card number nor the code may turn up in
  // any field.
  expect(JSON.stringify(Payment)).not.toMatch(/4242424242424242|737/)
  expect(await stockOf(serum)).toBe(before - 1)
  expect(await (await control('carts', 'GET')).json()).toMatchObject([{ lines: [{ sku: serum }] }])

  expect(detailOf(await ask(`${path}/${ExternalID}`))).toMatchObject({ OrderID, Status })
  // create prices anew and would get a new ExternalID; the change puts the first one back, so this
  // is the same order sent twice. It must be turned away and must not take stock again.
  const again = await create(order([serum]), card('737'), { ExternalID })
  expect(again.json.messages).toMatchObject([{ code: 'requestInProgress' }])
  expect(await stockOf(serum)).toBe(before - 1)
  expect((await ask(`${path}/unknown`)).status).toBe(404)
  // Somebody else's order has to look just like one that does not exist.
  const other = await signInBuyer(sandbox.origin, 'distributor')
  expect((await other(`${path}/${ExternalID}`)).status).toBe(404)
})

test('says in its messages why an order cannot be', async () => {
  const { order, shipTo, card, simulate, create } = await buyer('customer')
  // Replaces the shipping party by one with a single changed field, so each address below has one
  // thing wrong with it.
  const sentTo = (change: Wire) => ({ Shipping: { ShippingParty: [shipTo(change)] } })
  // Each row holds a body, then the status and the type of message expected for it.
  const refusals: [Wire, number, string][] = [
    [order(['01908001*4']), 400, 'ShopException'],
    [order(['99999999']), 400, 'ProductDiscontinuedException'],
    [order([serum], sentTo({ Street1: '' })), 400, 'ShipException'],
    [order([serum], sentTo({ PostalCode: '8460' })), 400, 'ShipException'],
    [order([serum], sentTo({ CountryCode: 'CA' })), 400, 'ShipException'],
    [order([serum], sentTo({ Street1: 'P.O. Box 7' })), 400, 'ShipException'],
    [order([serum], { ProductDiscountCode: 'NONE' }), 400, 'PromoCodeException'],
    [order([serum], { ShippingDiscountCode: 'GLOW10' }), 400, 'PromoCodeException'],
  ]
  // The rest pattern gathers status and type into an array such as [400, 'ShipException'], the
  // same shape that refusalOf returns.
  for (const [body, ...refusal] of refusals)
    expect(refusalOf(await simulate(body))).toEqual(refusal)

  // A shortage is answered with the full order detail, so the app can show what is available.
  // Lines come sorted by product number, hence the cleanser in second place.
  const missing = await simulate(order([serum, `${cleanser}*5000`]))
  expect(refusalOf(missing)).toEqual([409, 'OrderException'])
  expect(detailOf(missing).LineItemDetails).toMatchObject([
    { AvailableQuantity: expect.any(Number), Name: expect.any(String) },
    { LineItem: { SKU: cleanser, RequestedQuantity: 5000 } },
  ])

  // Two codes that the bank refuses, one code with too few digits, and a card whose year has
  // passed.
  const payments = [card('000'), card('001'), card('73'), card('737', { ExpirationYear: '20' })]
  for (const payment of payments)
    expect(refusalOf(await create(order([serum]), payment))).toEqual([400, 'PaymentException'])
  // A silent bank gives a message without text for the person; only the technical message says
  // what happened.
  const silent = await create(order([serum]), card('002'))
  expect(silent.json.messages).toMatchObject([
    { message: '', technicalMessage: expect.stringContaining('Payment') },
  ])
  // Replaces the priced totals, so the sum the person has seen no longer matches the order.
  const cheaper = { OrderTotals: { GrandTotal: 1 } }
  expect(refusalOf(await create(order([serum]), card('737'), cheaper))[0]).toBe(409)
  // Has to come last, since the downtime would turn every later request of this test into a 503.
  await control('downtime', 'POST', { startsIn: 0, lasts: 60 })
  expect(refusalOf(await simulate(order([serum])))).toEqual([503, 'ShopException'])
})

test('takes codes off the price, and tells of one that is over', async () => {
  const { order, simulate } = await buyer('customer')
  // Returns the totals together with the type of the first message, so a price and the remark on
  // it can be compared in one step.
  const totals = async (codes: Wire) => {
    const answer = await simulate(order([`${serum}*2`], codes))
    const { LineItemDetails, OrderTotals } = detailOf(answer)
    expect(LineItemDetails[0].Price * 2).toBeCloseTo(OrderTotals.ItemSubtotal)
    return { ...OrderTotals, type: answer.json.messages[0]?.type }
  }
  const full = await totals({})
  const ProductDiscountCode = 'half'
  const less = await totals({ ProductDiscountCode, ShippingDiscountCode: 'FREESHIP' })
  // The second argument of closeTo allows a difference below 0.05, which leaves room for rounding
  // each price to the cent.
  expect(less).toMatchObject({ Shipping: 0, Savings: expect.closeTo(full.ItemSubtotal / 2, 1) })
  expect(less.ItemSubtotal + less.Savings).toBeCloseTo(full.ItemSubtotal)
  // A code that is over costs nothing but a message: every total must equal that of the order
  // without codes.
  const over = await totals({ ProductDiscountCode: 'SPRING15' })
  expect(over).toEqual({ ...full, type: 'PromoCodeException' })
})

test('sends an order to a pick-up point only where one was chosen', async () => {
  const { order, shipTo, card, simulate, create } = await buyer('customer', 'DE')
  // The priced answer also carries the choices: the methods, and the pick-up points as entries in
  // Custom.
  const { Custom, ShippingAvailableMethods } = detailOf(await simulate(order([serum])))
  const pickup = ShippingAvailableMethods.find((method: Wire) => method.PickUpLocation)
  const [id] = Custom.filter(({ Key }: Wire) => Key === 'PICKUPID')
  const point = { Type: 'PICK_UP', Custom: [{ Type: 'PICKUPID', Key: 'TYPE', Value: id.Value }] }
  // Empty totals leave the seen total undefined, so no earlier sum stands against the one that the
  // chosen method leads to.
  const sent = (ShippingMethod: Wire, ...more: Wire[]) =>
    create(order([serum]), card('737'), {
      OrderTotals: {},
      Shipping: { ShippingMethod, ShippingParty: [shipTo({}), ...more] },
    })
  // A pick-up method without a point and a point with another method are both refused; only the
  // two together pass.
  expect(refusalOf(await sent(pickup))).toEqual([400, 'ShipException'])
  expect(refusalOf(await sent(ShippingAvailableMethods[0], point))).toEqual([400, 'ShipException'])
  expect((await sent(pickup, point)).status).toBe(200)
})

test('offers instalments from a sum on', async () => {
  const { order, card, create } = await buyer('customer', 'MX')
  const pay = (skus: string[], Installments: number) =>
    create(order(skus), card('737', { Installments }))
  // Both orders hold the same nine products, so the sum is equal and the number of instalments
  // alone decides: 5 is refused, 6 is accepted.
  expect(refusalOf(await pay([`${serum}*9`], 5))).toEqual([400, 'PaymentException'])
  expect((await pay([`${serum}*9`], 6)).status).toBe(200)
})

// Each row names the button pressed, the payment state it leads to and whether the order then has
// a number.
test.each([
  ['pay', 'SUCCESS', true],
  ['wait', 'PROCESSING', false],
  ['decline', 'DECLINED', false],
  ['cancel', 'CANCELED', false],
])('lets people %s on an outside page', async (choice, code, hasNumber) => {
  const { ask, order, payPal, create } = await buyer('customer')
  const before = await stockOf(serum)
  // The order is placed before it is paid, so it has an ExternalID but no OrderID yet.
  const placed = await create(order([serum]), payPal)
  const { ExternalID, OrderID } = detailOf(placed)
  expect(OrderID).toBeNull()
  const landing = `${sandbox.origin}/shop/static/checkout/checkout.html`
  // The redirect address already has a query with the order in it, so the landing address is added
  // with "&".
  const target = `${placed.json.SalesOrderResponse.redirectUrl}&landingUrl=${landing}`
  const status = async () => (await ask(`/cloud/extpay/v1/status/${ExternalID}`)).json
  expect(await status()).toMatchObject({ PaymentStatus: { code: 'PENDING', sapOrderId: null } })

  // With redirects followed, fetch would load the landing page and the location header could not
  // be read.
  const press = (address: string) =>
    fetch(address, { method: 'POST', body: new URLSearchParams({ choice }), redirect: 'manual' })
  // The first "/shop" is the one in the landing address, so this sends people to a wrong path. The
  // refusal must leave the payment pending, or the next press would fail.
  expect((await press(target.replace('/shop', '/site'))).status).toBe(400)
  // The hash is percent-encoded, because a plain "#" would end the query and would not reach the
  // server.
  const answer = await press(`${target}%23%2Fen_US%2FexternalPayment`)
  expect(answer.headers.get('location')).toBe(`${landing}#/en_US/externalPayment`)
  expect(await status()).toMatchObject({
    PaymentStatus: { code, sapOrderId: hasNumber ? expect.any(String) : null },
    messages: code === 'DECLINED' ? [{ type: 'PaymentException' }] : [],
  })
  // A transfer under way keeps its products out of stock just as a finished payment does;
  // declining or cancelling puts them back.
  const isSold = ['pay', 'wait'].includes(choice)
  expect(await stockOf(serum)).toBe(before - (isSold ? 1 : 0))
  // Any choice ends the pending state, even "wait", so the page cannot be used a second time.
  expect((await press(target)).status).toBe(404)
})

test('wants the starter product in the first order of a new distributor, and only there', async () => {
  const { order, card, simulate, create } = await buyer('newcomer')
  // The same order of cleanser alone is refused first and accepted at the end; the order with the
  // serum in between makes the difference.
  expect(refusalOf(await simulate(order([cleanser])))).toEqual([400, 'MemberException'])
  expect((await create(order([serum]), card('737'))).status).toBe(200)
  expect((await simulate(order([cleanser]))).status).toBe(200)
})

test('can offer other ways to pay, and let an order end otherwise', async () => {
  const { ask, order, card, payPal, create } = await buyer('customer')
  // Leaves the country with one type of payment, so the card is refused while the outside payment
  // still goes through.
  await control('payment-types/US', 'PUT', { ids: [119] })
  expect(refusalOf(await create(order([serum]), card('737')))).toEqual([400, 'PaymentException'])
  const { ExternalID } = detailOf(await create(order([serum]), payPal))
  // Ends the waiting payment from the control side, with a state that no button on the page leads
  // to.
  await control('orders/last', 'PATCH', { payment: 'ERROR' })
  expect(detailOf(await ask(`${path}/${ExternalID}`))).toMatchObject({ Status: 'REJECTED' })
})
