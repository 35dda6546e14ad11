/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'
import { productsIn } from '../world/catalogue/selection.ts'
import { today } from '../world/days.ts'

/**
 * Each test gets a sandbox of its own, so stock, carts and orders changed in one do not reach the
 * next. The helpers read this variable when called, not when defined.
 */
let sandbox: RunningSandbox
beforeEach(async () => {
  // Port 0 lets the system pick a free port, which is why addresses are built from sandbox.origin.
  sandbox = await startSandbox({ port: 0 })
})
afterEach(() => sandbox.close())

type Request = { method?: string; headers?: Record<string, string>; body?: unknown }

/**
 * A body turns the request into a POST unless a method is given. The answer is parsed as JSON
 * whatever its status, so refusals can be examined like successes.
 */
async function ask(path: string, { method, headers, body }: Request = {}) {
  const answer = await fetch(sandbox.origin + path, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: { 'content-type': 'application/json', ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  })
  return { status: answer.status, headers: answer.headers, json: await answer.json() }
}

/**
 * Signs in by password and then exchanges the two tokens for an eid. Both results are ready for
 * the authorization header: jwt for the cloud carts and the cart page, access for the platform and
 * Korea.
 */
async function signIn(username: string) {
  const form = { client_id: settings.oidcClientId, grant_type: 'password', username }
  // Sent with fetch directly because the token request is form-encoded, while ask sends JSON.
  const body = new URLSearchParams({ ...form, password: settings.password })
  const tokens = await (
    await fetch(`${sandbox.origin}/identity/token`, { method: 'POST', body })
  ).json()
  const { access_token, id_token } = tokens as Record<string, string>
  const { json } = await ask('/cloud/authorize/v2', {
    headers: { client_id: settings.eidClientId, client_secret: settings.eidClientSecret },
    body: { access_token, id_token },
  })
  return { jwt: `JWT ${json.eid}`, access: `Bearer ${access_token}` }
}

const client = {
  client_id: settings.customerClientId,
  client_secret: settings.customerClientSecret,
}
const US = { country: 'US', language: 'en', type: 'market' }
const inUS = new URLSearchParams(US)
/**
 * The account behind the "customer" login; the order placed at the end has it as owner.
 */
const maya = { accountId: 'US01004711' }

/**
 * A negative quantity takes pieces out again, which the tests below use to empty a line.
 */
const add = (sku: string, quantity = 1, { oneTime = true } = {}) => ({
  action: 'add',
  product: { gpid: '', sku, quantity, oneTime, isExclusive: false },
})
/**
 * Fields of the body override the US market, so a test can switch country or language. Without a
 * jwt the request comes from a visitor.
 */
const put = (path: string, body: object, jwt?: string) =>
  ask(`/cloud/cart/v3/${path}`, {
    method: 'PUT',
    headers: { ...client, ...(jwt && { authorization: jwt }) },
    body: { ...US, ...body },
  })

type Line = {
  sku: string
  quantity: number
  oneTime: boolean
  price: Record<string, number>
  points: Record<string, { pv: number }>
  pricingJson: Record<string, Record<string, { price: number; pv?: number }>>
}
/**
 * Writes each line as "sku quantity", with "monthly" added if it recurs. A null cart gives
 * undefined, not an empty list.
 */
const contents = ({ json }: { json: { cart: { lineItems: Line[] } | null } }) =>
  json.cart?.lineItems.map(({ sku, quantity, oneTime }) =>
    [sku, quantity, ...(oneTime ? [] : ['monthly'])].join(' '),
  )

test('a visitor’s cart joins the account’s once, with nothing lost', async () => {
  const { jwt } = await signIn('customer')
  await put('updateCart/', { ...maya, actions: [add('01110601')] }, jwt)

  // Without an id in the path a new cart is made, and its id comes back in the answer.
  const first = await put('updateAnonymousCart/', { actions: [add('01110601', 2)], version: -1 })
  const { id } = first.json.cart
  const actions = [add('01110801', 1, { oneTime: false })]
  const second = await put(`updateAnonymousCart/${id}`, { actions, version: first.json.version })
  // The second change names the version it was based on, so the cart does not count as outdated.
  expect(second.json).toMatchObject({ cart: { id }, version: 2, cartOutdated: false, messages: [] })

  // Merging needs a signed-in account, and the refused try must leave the visitor's cart whole for
  // the next one.
  expect((await put(`mergeAnonymousCart/${id}`, maya)).status).toBe(401)
  // The account's one piece and the visitor's two become a single line of three; the monthly line
  // is carried over.
  const merged = await put(`mergeAnonymousCart/${id}`, maya, jwt)
  expect(contents(merged)).toEqual(['01110601 3', '01110801 1 monthly'])
  // Merging again must add nothing: counted twice, the visitor's two pieces would make five.
  expect(contents(await put(`mergeAnonymousCart/${id}`, maya, jwt))).toEqual(contents(merged))
  const headers = { ...client, authorization: jwt }
  const own = await ask(`/cloud/cart/v3/getCartByAccountId/${maya.accountId}?${inUS}`, { headers })
  expect(contents(own)).toEqual(contents(merged))
  // After the merge the visitor's cart is gone, which is answered with null and version -1, not
  // with an error.
  const former = await ask(`/cloud/cart/v3/getAnonymousCart/${id}?${inUS}`, { headers })
  expect(former.json).toEqual({ cart: null, version: -1 })
})

test('makes every part of a change, or none and says why', async () => {
  const { json } = await put('updateAnonymousCart/', { actions: [add('01110601', 3)] })
  // No version is sent with these changes, and the answer below is expected to call the cart
  // outdated.
  const change = (...actions: object[]) => put(`updateAnonymousCart/${json.cart.id}`, { actions })
  const scanCard = { scanNumber: '12345678', label: '' }

  // One case for each kind of refusal: too many of a product, one that cannot recur, an unknown
  // sku and a scan card where none are allowed.
  const refusals: [object, string][] = [
    [add('01908001', 4), 'You can have at most 3 of Glisane facial device'],
    [add('01908001', 1, { oneTime: false }), 'cannot be part of a recurring order'],
    [add('99999999'), 'could not find'],
    [{ action: 'addScanCard', scanCard }, '0 at most'],
  ]
  for (const [action, message] of refusals) {
    // Each refused action follows one that would succeed alone. If that first part were kept, the
    // three pieces would be gone and the next steps would fail.
    const refused = await change(add('01110601', -3), action)
    expect(refused.status).toBe(409)
    expect(refused.json.messages).toEqual([
      { type: 'ERROR', code: expect.any(String), message: expect.stringContaining(message) },
    ])
  }
  // Moves all three pieces from one-time to monthly within one change.
  const monthly = await change(add('01110601', -3), add('01110601', 3, { oneTime: false }))
  expect(contents(monthly)).toEqual(['01110601 3 monthly'])
  // Version 2 shows that the four refusals before did not count as changes.
  expect(monthly.json).toMatchObject({ version: 2, cartOutdated: true })
  // Taking out the last piece leaves a visitor with no cart at all.
  expect((await change(add('01110601', -3, { oneTime: false }))).json.cart).toBeNull()
})

test('puts what is sold out into the recurring order', async () => {
  // Sells the product out, so that the one-time wish below cannot be met.
  await ask('/control/products/01110601', { method: 'PATCH', body: { inStock: 0 } })
  // The piece is accepted as monthly, with a notice in the requested language instead of a
  // refusal.
  const answer = await put('updateAnonymousCart/', { language: 'de', actions: [add('01110601')] })
  expect(contents(answer)).toEqual(['01110601 1 monthly'])
  expect(answer.json.messages).toMatchObject([
    { type: 'INFO', message: expect.stringContaining('Radiance Serum, 30 ml ist zurzeit') },
  ])
})

/** As the cart counts: the last running sale that has a price, else the line's own */
function lineValues({ price, points, pricingJson }: Line, events: string[], kind: string) {
  // Price and points are searched separately, from the last event backwards. With events A at 50
  // and B without a price, the result is 50, even if the points come from B. The points fall back
  // to the wholesale ones for either kind.
  const inSales = events.map(name => pricingJson[kind]?.[name])
  return [
    inSales.findLast(it => it?.price)?.price ?? price[kind],
    inSales.findLast(it => it?.pv)?.pv ?? points.wholesale?.pv,
  ]
}

test.each(['US', 'DE', 'JP', 'KR'])(
  'prices in %s are those of the product lists',
  async country => {
    const { json: sales } = await ask('/control/sales')
    // Keeps the sales that run in this market now; the start counts as running, the end does not.
    // Sorting by name matters because lineValues takes the last match.
    const events = sales
      .filter(
        (sale: {
          markets: string[]
          eventEnabled: boolean
          startTimestamp: number
          endTimestamp: number
        }) =>
          sale.markets.includes(country) &&
          sale.eventEnabled &&
          sale.startTimestamp <= Date.now() &&
          sale.endTimestamp > Date.now(),
      )
      .map((sale: { eventName: string }) => sale.eventName)
      .sort()
    const ids = productsIn(country)
      .slice(0, 100)
      .map(({ id }) => id)
    const query = `query($ids: [String!]!) { productsById(ids: $ids, market: "${country}") { products {
    bundle { id price { retail wholesale retailSales wholesaleSales } points { wholesale { pv } } }
    variants { sku price { retail wholesale retailSales wholesaleSales } points { wholesale { pv } } }
  } } }`
    const { json } = await ask('/products/graphql', { body: { query, variables: { ids } } })
    type Listed = {
      sku?: string
      id?: string
      price: Record<string, number | null>
      points: { wholesale: { pv: number } }
    }
    // Flattens products into one list of bundles and variants, dropping the null entries.
    const listed = (
      json.data.productsById.products as ({
        bundle: Listed | null
        variants: (Listed | null)[]
      } | null)[]
    ).flatMap(product => [product?.bundle, ...(product?.variants ?? [])].flatMap(it => it ?? []))

    // Counts real comparisons, since the loop skips some entries and would otherwise pass without
    // checking anything.
    let compared = 0
    for (const { sku, id, price, points } of listed) {
      const actions = [add(sku ?? id ?? '')]
      // No cart id is given, so each product lands in a fresh cart and its line is the first.
      const answer = await put('updateAnonymousCart/', { country, actions })
      const line: Line | undefined = answer.json.cart?.lineItems[0]
      // Skips what was refused and what was put into the recurring order, because the lists are
      // compared with one-time prices.
      if (!line?.oneTime) continue
      compared += 1
      // The sku stands on both sides so that a failure names the product. Points are cut off here
      // and checked with the wholesale price.
      expect([line.sku, ...lineValues(line, events, 'retail').slice(0, 1)]).toEqual([
        line.sku,
        price.retailSales ?? price.retail,
      ])
      expect([line.sku, ...lineValues(line, events, 'wholesale')]).toEqual([
        line.sku,
        price.wholesaleSales ?? price.wholesale,
        points.wholesale.pv,
      ])
    }
    // More than 100 is possible from 100 products because one product can bring several variants.
    expect(compared).toBeGreaterThan(100)
  },
)

test('the platform knows visitors by their session, and their cart goes with them', async () => {
  const store = 'locale=en_US&storeId=1001'
  // A visitor is recognised by the session id in the cookie, without any token.
  const visitor = (session: string) => ({
    cookie: `x-role-user=ROLE_ACCOUNT_BUYER_ADMIN; x-sk-session-id=${session}`,
  })
  const count = async (headers: Record<string, string>) =>
    (await ask(`/commerce/carts/USER?${store}`, { headers })).json
  const { sessionId } = (await ask(`/commerce/customers?${store}`)).json
  // A new session has no cart yet, which the platform reports as a code in the answer.
  expect(await count(visitor(sessionId))).toMatchObject({ code: 'EOCACG0001' })

  const serum = { skuId: '01110601', productId: '011106', type: 'DEFAULT' }
  // A set is sent as the kit followed by its parts, all in one line.
  const duo = (...parts: string[]) => ({
    quantity: 1,
    isSubscription: false,
    skus: [
      { productId: 'set-radiance-duo', skuId: 'set-radiance-duo', type: 'SKUKIT' },
      ...parts.map(skuId => {
        // The first six characters of a sku name its product: 01110602 belongs to 011106.
        const productId = skuId.slice(0, 6)
        return { productId, skuId, type: 'MANDATORY', skuQuantity: 1, backOrdered: false }
      }),
    ],
  })
  const post = (lines: object[], headers = visitor(sessionId)) =>
    ask(`/commerce/carts/USER/items?${store}&isNativeApp=true`, { headers, body: lines })
  // A set with too few parts is refused, and so is a session that the platform did not hand out.
  expect((await post([duo('01110602')])).status).toBe(400)
  expect((await post([{ quantity: 2, skus: [serum] }], visitor('another'))).status).toBe(401)
  expect((await post([{ quantity: 2, skus: [serum] }, duo('01110602', '01110801')])).status).toBe(
    201,
  )

  const { access } = await signIn('customer')
  const signedIn = { authorization: access }
  expect(await count(signedIn)).toMatchObject({ code: 'EOCACG0001' })
  const headers = { ...signedIn, 'x-sk-session-id': sessionId }
  // Asking for the customer with both the token and the session id is what moves the cart to the
  // account.
  await ask(`/commerce/customers?${store}`, { headers })
  // Two serums and one set make three; the set counts once, not by its parts.
  expect(await count(signedIn)).toMatchObject({ value: { count: 3 } })
  // The old session no longer opens a cart after the move.
  expect((await ask(`/commerce/carts/USER?${store}`, { headers: visitor(sessionId) })).status).toBe(
    401,
  )
})

test('Korea’s cart takes new products and more of them in two ways', async () => {
  const { access } = await signIn('korean')
  const headers = {
    'orvapi-client': settings.koreanClient,
    'orvapi-key': settings.koreanKey,
    authorization: access,
  }
  // Sends the same two pieces each time, so that the method and the member make the difference.
  const send = (method: string, memberId = 'KR09005500') =>
    ask('/korea/api/sales/v2.0/carts', {
      method,
      headers,
      body: { memberId, sku: '01110601', quantity: 2 },
    })
  const statuses = []
  // The order of these calls matters. PUT needs the product to be in the cart already, and POST
  // needs it not to be, so the first PUT and the second POST fail. The last call names another
  // member.
  for (const [method, member] of [['PUT'], ['POST'], ['POST'], ['PUT'], ['PUT', 'KR1']] as const)
    statuses.push((await send(method, member)).status)
  expect(statuses).toEqual([404, 200, 409, 200, 403])
  const cart = await ask('/korea/api/sales/v2.0/carts/KR09005500', { headers })
  // Four pieces show that the PUT which succeeded added its two to those already there instead of
  // replacing them.
  expect(cart.json).toMatchObject({ groups: [{ items: [{ sku: '01110601', quantity: 4 }] }] })
})

test('the cart page shows and changes the same cart, and nobody else’s', async () => {
  const { jwt } = await signIn('distributor')
  const lines = [{ sku: '01110601', quantity: 2 }]
  // The control answer supplies the ids of cart and line that the page requests need.
  const { json } = await ask('/control/carts/distributor', { method: 'PUT', body: { lines } })
  const look = (body: object, headers?: Record<string, string>) =>
    ask('/site/static/cart/lines?locale=en_US', { headers, body })

  const headers = { authorization: jwt }
  // Adds one to the two pieces, hence the count of 3.
  const page = await look({ line: json.lines[0].id, by: 1 }, headers)
  expect(page.json).toMatchObject({ count: 3, html: expect.stringContaining('$148.80') })
  const account = `/cloud/cart/v2/getCartByAccountId/US01008800?${inUS}`
  // Reads the cart back through the cloud service to show that the page changed the same one.
  const own = await ask(account, { headers: { ...client, ...headers } })
  expect(contents(own)).toEqual(['01110601 3'])
  // Knowing the id is not enough: without the token, an account's cart is refused.
  expect((await look({ anonymousCartId: json.id })).status).toBe(403)
})

test('the cart page places an order once, at the price that it has shown', async () => {
  const { jwt } = await signIn('customer')
  // Quantities are left out and come to one each. The second line recurs, so the order must bring
  // a subscription.
  const lines = [{ sku: 'set-radiance-duo' }, { sku: '01110601', oneTime: false }]
  await ask('/control/carts/customer', { method: 'PUT', body: { lines } })
  const look = (body: object) =>
    ask('/site/static/cart/lines?locale=en_US', { headers: { authorization: jwt }, body })
  const { html } = (await look({})).json
  expect(html).toContain('418 Juniper Lane')
  // Takes the total from the button, as the page would send it back.
  const total = Number(/data-order="([\d.]+)"/.exec(html)?.[1])

  // One order has a total that is off by one, the other an address of blanks, which counts as
  // empty.
  const refused = [
    [{ order: total - 1, address: 'Provo' }, 'The price of your order has changed'],
    [{ order: total, address: ' ' }, 'The shipping address is incomplete'],
  ] as const
  // A count of 2 after each refusal shows that the cart was left as it was.
  for (const [order, reason] of refused)
    expect((await look(order)).json).toMatchObject({
      count: 2,
      html: expect.stringContaining(reason),
    })
  const order = { order: total, address: 'Provo' }
  expect((await look(order)).json).toEqual({ count: 0, html: expect.stringMatching(/number: \d+/) })
  // Sending the identical order again meets an empty cart, so nothing more is placed.
  expect((await look(order)).json.html).toContain('nothing in your cart')
  const [placed, ...others] = (await ask('/control/orders')).json
  // Exactly one order may exist, in spite of two refusals and a repeat.
  expect(others).toEqual([])
  expect(placed).toMatchObject({ owner: 'US01004711', subscription: { lastPlaced: today() } })
})
