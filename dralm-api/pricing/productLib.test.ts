/*
 * Tests productLib from the outside, with a played server in place of the services. playPricing
 * answers by address and gives back the list of requests sent, so a test can check the price as
 * well as who was asked, in which order and with which token. The product's source decides the
 * path: aProduct has none and gets content prices with sales events, while the commerce source
 * leads to prices in the person's name or to promotions. Warnings are collected anew for each
 * test.
 */
import { settings } from '@qv/services/settings'
import { playServer } from '@qv/testing/playServer'
import type { PricedProduct } from './PricedProduct'
import { productLib } from './productLib'

const { getPricingForId } = productLib
const skus = ['10000001', '10000002', '10000003']
const now = Date.now()
const summer = {
  eventName: 'summer',
  startTimestamp: now - 1000,
  endTimestamp: now + 60_000,
  eventEnabled: true,
  markets: ['US'],
}

/**
 * The retail prices are 10, 20 and 30, so a result shows which variant was chosen. The sale price
 * of 5 is the same for all three.
 */
const aProduct = (fields: Partial<PricedProduct> = {}): PricedProduct => ({
  id: 'serum',
  variants: skus.map((sku, i) => ({
    sku,
    globalId: `global-${sku}`,
    price: { currencyCode: 'USD', retail: 10 * (i + 1), wholesale: 8 * (i + 1) },
    pricingJson: '{"retail":{"summer":{"price":5}}}',
  })),
  ...fields,
})

/**
 * This source value is the one that getPricing takes for a commerce product. The slash in the
 * store id shows whether it is encoded in the address.
 */
const commerce = { source: 'maralt', apiBaseUrl: 'http://shop', storeId: 'a/b' }
const promotions = {
  totalValue: { priceFacets: { 'Regular Price': { 'Regular Price': 21 } } },
}

type Body = { operationName?: string; variables: Record<string, string | null> }

/** Answers with the product, the events and the commerce platform's prices. */
const playPricing = (product: (body: Body) => PricedProduct | undefined, events: unknown[] = []) =>
  playServer(({ url, body }) => {
    if (url.endsWith('/sales-event/v1')) return { data: { salesEventResponse: events } }
    if (url.startsWith('http://shop')) return { data: promotions }
    // The outer data is the response body; the inner one is the GraphQL answer, in which
    // askProductService looks for productById.
    return { data: { data: { productById: product(body as Body) } } }
  })

const warnings: unknown[][] = []
beforeEach(() => {
  // Empties the array in place, because the mock pushes into this same one.
  warnings.length = 0
  jest.spyOn(console, 'warn').mockImplementation((...values) => warnings.push(values))
})

test.each([
  [skus[1], 20],
  ['global-10000003', 30],
  ['serum', 10],
])('gives the price of the variant that "%s" names, else of the first', async (id, retail) => {
  // Only an id of eight digits is passed on as a SKU. For a global id, getPricing can leave the
  // first variant only through matchingVariant.
  const sent = playPricing(() => aProduct(), [summer])
  const pricing = await getPricingForId(id ?? '', 'US', 'en', 1, 'prod', 'token')
  expect(pricing?.price).toMatchObject({ retail, retailSales: 5 })
  // The count fits one request for the product and one for each of its three variants.
  expect(sent).toHaveLength(4)
  expect(JSON.stringify(sent)).not.toContain('token')
})

test('follows the sales that run in the market, by name, up to an entry that cannot be read', async () => {
  // Each of these breaks one condition: enabled, started, not yet ended, and sold in the US.
  const others = [
    { ...summer, eventName: 'off', eventEnabled: false },
    { ...summer, eventName: 'next', startTimestamp: now + 60_000 },
    { ...summer, eventName: 'past', endTimestamp: now - 1 },
    { ...summer, eventName: 'abroad', markets: ['CA'] },
  ]
  const glow = { ...summer, eventName: 'glow' }
  // The last summer lies behind the entry whose markets are null, so it must not turn up as a
  // second one in the result.
  playPricing(() => aProduct(), [...others, summer, glow, { ...summer, markets: null }, summer])
  const events = await productLib.getActiveSalesEvents('US')
  expect(events).toEqual([{ eventName: 'unitTestsNeedAnEvent' }, glow, summer])
})

test('asks for prices in a person’s name where the commerce platform sells', async () => {
  // Only a question with a token gets the price of 1, which tells the personal price from the one
  // loaded at first.
  const sent = playPricing(({ variables: { id, okta } }) => {
    const variants = aProduct().variants?.map(variant => ({
      ...variant,
      ...(okta && { price: { retail: 1, wholesale: 1 } }),
    }))
    // Losing the first variant must not stop the others: its price stays empty, and the second one
    // is still found.
    if (id === skus[0] && okta) throw new Error('lost')
    return aProduct({ variants, productDataSource: commerce })
  })
  const pricing = await getPricingForId('global-10000002', 'CA', 'fr', 1, 'prod', 'token')
  expect(pricing?.price).toEqual({ retail: 1, wholesale: 1 })
  const asked = sent.map(({ body }) => (body as Body).variables)
  // The first question loads the product and carries no token; the three others price its
  // variants.
  expect(asked.map(({ okta }) => okta)).toEqual([null, 'token', 'token', 'token'])
  // The answers' source names neither market nor language, so this holds only if the handle
  // carries them from one variant to the next.
  expect(asked.every(({ market, language }) => market === 'CA' && language === 'fr')).toBe(true)
  expect(warnings).toHaveLength(1)
  expect(JSON.stringify(warnings)).not.toContain('token')
})

test('asks the commerce platform for other quantities, with the bare token', async () => {
  const variants = [{ sku: '10000001', price: { currencyCode: 'CAD', retail: 8 } }]
  const product = aProduct({ id: 'serum & co', variants, productDataSource: commerce })
  const sent = playPricing(() => product)
  const pricing = await getPricingForId('10000001', 'CA', 'fr', 3, 'prod', 'token')
  // The price given is the total of 21 for three pieces. The variant's record keeps its unit price
  // of 8 and gets the 21 as totalPrice.
  expect(pricing?.price).toMatchObject({ currencyCode: 'CAD', retail: 21 })
  expect(variants[0]).toMatchObject({ price: { retail: 8 }, totalPrice: { retail: 21 } })
  // The request at index 0 loads the product, so this is the first one for prices. Product id and
  // store id are encoded, and the locale joins language and market.
  expect(sent[1]).toMatchObject({
    method: 'post',
    url: 'http://shop/orchestrationservices/storefront/catalogs/products/serum%20%26%20co/promotions?locale=fr_CA&storeId=a%2Fb&includeInventoryStatus=true',
    headers: { Authorization: 'token' },
    body: { quantity: '3', skus: [{ skuId: '10000001', type: 'DEFAULT' }] },
  })
})

test('prices the chosen products of a bundle before the bundle', async () => {
  // Each product has two variants, so that a choice other than the first can be tested.
  const line = (id: string, sku: string, isMandatory: boolean) => ({
    isMandatory,
    quantity: 2,
    product: { id, variants: [{ sku }, { sku: `${sku}-large` }] },
  })
  // Product a is in the bundle without being chosen, b is optional and left out, and c is optional
  // but chosen by its second variant.
  const kitProducts = [line('a', '1', true), line('b', '2', false), line('c', '3', false)]
  const bundle = { type: 'skuKit', price: { currencyCode: 'CAD' }, kitProducts }
  // With a base address that ends in /apis, the path goes on directly with catalogs, unlike in the
  // test above.
  const productDataSource = { ...commerce, apiBaseUrl: 'http://shop/apis' }
  const sent = playPricing(() => aProduct({ variants: [], bundle, productDataSource }))
  await getPricingForId('serum', 'CA', 'fr', 1, 'prod', '', ['3-large'])
  expect(sent.map(({ url }) => url.split('?')[0]).slice(1)).toEqual([
    'http://shop/apis/catalogs/products/c/promotions',
    'http://shop/apis/catalogs/products/serum/promotions',
  ])
  // An empty token must leave the header out altogether.
  expect(sent[2]?.headers).not.toHaveProperty('Authorization')
  expect(sent[2]?.body).toMatchObject({
    skus: [
      { skuId: '1', productId: 'a', quantity: 2, type: 'kit' },
      { skuId: '3-large', productId: 'c', quantity: 2, type: 'kit' },
    ],
  })
  // The price is written into the bundle's own record, where the currency stays.
  expect(bundle.price).toMatchObject({ currencyCode: 'CAD', retail: 21 })
})

test('prices a bundle of chosen products with the sales of each', async () => {
  const kitProducts = [{ quantity: 2, isMandatory: true, product: aProduct() }]
  playPricing(() => aProduct({ variants: null, bundle: { type: 'bundle', kitProducts } }), [summer])
  const price = async (kitSkus: string[]) =>
    (await getPricingForId('set', 'US', 'en', 3, 'prod', '', kitSkus))?.price
  // Two pieces per set and three sets make six: 6 × 20 is 120, and with the sale 6 × 5 is 30.
  await expect(price(['10000002'])).resolves.toMatchObject({ retail: 120, retailSales: 30 })
  // Without a chosen SKU there is no price, although the product is mandatory.
  await expect(price([])).resolves.toBeUndefined()
})

test('keeps each call to its own environment', async () => {
  // Set after the imports have run, so the hosts must be read at the time of the call. Both kinds
  // of gateway share a host here, and their requests are counted together.
  Object.assign(settings.productGateways, { dev: 'http://dev', prod: 'http://prod' })
  Object.assign(settings.gateways, { dev: 'http://dev', prod: 'http://prod' })
  const sent = playPricing(({ variables }) => aProduct({ id: variables.id ?? '' }))
  // Started together, so that an environment kept in shared state would send requests to the wrong
  // host.
  await Promise.all([
    getPricingForId('serum', 'US', 'en', 1, 'dev'),
    getPricingForId('cream', 'US', 'en', 1, 'prod'),
  ])
  const askedOf = (host: string) => sent.filter(({ url }) => url.startsWith(host)).length
  expect([askedOf('http://dev'), askedOf('http://prod')]).toEqual([4, 4])
  await productLib.getActiveSalesEvents('US')
  expect(askedOf('http://prod')).toBe(5)
})

test.each([
  ['no such environment', () => getPricingForId('serum', 'US', 'en', 1, 'stage')],
  ['no market', () => getPricingForId('serum', '', 'en')],
  ['no product', async () => (await productLib.getProduct()).getPricing()],
])('gives nothing and asks nobody for %s', async (_, ask) => {
  const sent = playPricing(() => aProduct())
  await expect(ask()).resolves.toEqual({})
  expect(sent).toEqual([])
})

test('gives nothing where the services fail', async () => {
  playServer(() => ({ status: 503 }))
  // A product that could not be loaded has no bundle and no variants, which getPricing answers
  // with an empty object.
  await expect(getPricingForId('serum', 'US', 'en')).resolves.toEqual({})
  await expect(productLib.getPublishedProducts('US', 'en', 'prod')).resolves.toBeUndefined()
  // The one event left is the fixed entry that heads the list in the test of running sales.
  await expect(productLib.getActiveSalesEvents('US')).resolves.toHaveLength(1)
  const { data } = await productLib.getProduct({ fromId: 'serum', env: 'stage' })
  expect(data).toEqual({
    error: 'Missing env in props, please include the environment and re-initialize',
  })
})
