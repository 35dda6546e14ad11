/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'

let sandbox: RunningSandbox
// A new sandbox for each test, because some tests change stock and sales and these must not reach
// the next one. Port 0 lets the system pick a free port, which is why addresses are built from
// sandbox.origin.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterEach(() => sandbox.close())

/**
 * A body makes it a POST unless a method is given. The status is not looked at: a refusal comes
 * back as its parsed JSON, and the test has to check the content.
 */
async function send(path: string, body?: unknown, method = body ? 'POST' : 'GET', headers = {}) {
  const answer = await fetch(sandbox.origin + path, {
    method,
    headers: { 'content-type': 'application/json', ...headers },
    body: body ? JSON.stringify(body) : undefined,
  })
  return answer.json()
}

/**
 * Filters as triples in the order field, operation, value; sort as field and direction with a
 * space between, such as "sort_number_price DESC".
 */
type Choice = { filters?: [field: string, operation: string, value: string][]; sort?: string }
type Place = { market?: string; language?: string }
const US: Place = {}

/** What a search answers: titles and prices as shown, facets and the number of products */
async function search(searchTerm: string, place = US, { filters, sort }: Choice = {}) {
  const { market = 'US', language = 'en' } = place
  // Without a sort both parts are undefined, and sortOpt is left out of the variables below.
  const [field, direction] = sort?.split(' ') ?? []
  // At most 12 products come back, so titles and prices may be shorter than count, which is the
  // TotalCount of all pages.
  const { data, errors } = await send('/search/graphql', {
    query: `query($market: String!, $language: String!, $filterOpt: String, $sortOpt: String, $searchTerm: String) {
      productSearchV2(market: $market, language: $language, searchTerm: $searchTerm, filterOpt: $filterOpt, sortOpt: $sortOpt, sizeOpt: 12) {
        ProductContent { products { title variants { price { retail retailSales } } } }
        facetFilter { Key values { Name Count Selected } }
        pageableInfo { TotalCount Count }
      }
    }`,
    variables: {
      market,
      language,
      searchTerm,
      ...(filters && {
        filterOpt: JSON.stringify({
          filters: filters.map(([name, operation, value]) => ({ field: name, operation, value })),
        }),
      }),
      ...(field && { sortOpt: JSON.stringify({ sort: [{ field, direction }] }) }),
    },
  })
  // Returned, not thrown, so that tests of refusals can read the message. The other properties are
  // missing then, which is why callers give defaults such as prices = [].
  if (errors) return { error: errors[0].message as string }
  const { ProductContent, facetFilter, pageableInfo } = data.productSearchV2
  type Found = {
    title: string
    variants: { price: { retail: number; retailSales: number | null } }[]
  }
  type Facet = { Key: string; values: { Name: string; Count: number; Selected: boolean }[] }
  const found = ProductContent.products as Found[]
  // One price per product, that of its first variant, and the sale price where there is one. A
  // product without variants adds no price, so titles and prices need not line up.
  return {
    titles: found.map(({ title }) => title),
    prices: found.flatMap(({ variants: [first] }) =>
      first ? (first.price.retailSales ?? first.price.retail) : [],
    ),
    facets: facetFilter as Facet[] | null,
    count: pageableInfo.TotalCount as number,
  }
}

// Covers half a word, words in another order than in the title, a SKU, and terms outside plain
// Latin letters. The title must match in full, in the language of the place.
test.each([
  ['ser', US, 'Radiance serum'],
  ['cream night', US, 'Radiance night cream'],
  ['01108601', US, 'Corvessa sculpting gel'],
  ['korperol', { market: 'DE', language: 'de' }, 'Verdelune Körperöl'],
  ['シャンプー', { market: 'JP', language: 'ja' }, 'Capelune シャンプー'],
])('finds "%s" by the beginnings of its words', async (term, place, title) => {
  expect((await search(term, place)).titles).toContain(title)
})

test('offers products for half a word, and other words for one that finds nothing', async () => {
  const suggest = async (term: string) => {
    const query = `{ productSuggestionV2(market: "US", language: "en", searchTerm: "${term}") {
      searchTerm suggestion didYouMean imageURL skuProps { sku } } }`
    return (await send('/search/graphql', { query })).data.productSuggestionV2
  }
  const { suggestion, skuProps, imageURL } = await suggest('shampo')
  expect(suggestion[0]).toBe('Capelune shampoo')
  // The first entries belong to products, one for each of skuProps; what follows them are
  // completed terms.
  expect(suggestion.slice(skuProps.length)).toEqual(['shampoo'])
  expect(imageURL[0]).toBe(`${sandbox.origin}/pictures/shop/${skuProps[0].sku}.svg`)
  // A full SKU brings that very variant, not the first one of its product.
  expect((await suggest('01110602')).skuProps).toEqual([{ sku: '01110602' }])
  // Two letters swapped find no product and no completion, so only the correction is left; a term
  // that resembles nothing gets neither.
  expect(await suggest('shmapoo')).toMatchObject({ suggestion: [], didYouMean: ['shampoo'] })
  expect(await suggest('zzzzzz')).toMatchObject({ suggestion: [], didYouMean: [] })
})

test('says with each value of a facet how many products it would leave', async () => {
  const chosen: Choice['filters'] = [['facet_brand', 'IN', 'Orvanta,Glisane']]
  const { facets = [], count } = await search('cream', US, { filters: chosen })
  // Guards against an empty result, with which the comparisons below would prove little.
  expect(count).toBeGreaterThan(5)
  const values = (facets ?? []).flatMap(({ Key, values: all }) =>
    all.map(value => ({ Key, ...value })),
  )
  // Looks through the values of all facets, so it also proves that nothing outside the brands is
  // marked as selected.
  expect(values.filter(value => value.Selected).map(value => value.Name)).toEqual([
    'Orvanta',
    'Glisane',
  ])
  // Brands are left out because the filter already has an entry for facet_brand, and readFilter
  // would let a second one replace it.
  const others = values.filter(({ Key }) => Key !== 'facet_brand')
  expect(others.length).toBeGreaterThan(20)
  // Runs a real search for each value with that value added to the brands; its total must equal
  // the Count that the facet promised. The searches run side by side, and Promise.all keeps their
  // order for the comparison.
  const counted = others.map(async ({ Key, Name }) => {
    const operation = Key === 'range_facet_price' ? 'BETWEEN' : 'IN'
    const found = await search('cream', US, { filters: [...chosen, [Key, operation, Name]] })
    return { Key, Name, Count: found.count }
  })
  expect(await Promise.all(counted)).toEqual(others.map(({ Selected, ...value }) => value))
})

test('takes ranges of prices apart whose names hold commas, and sorts by price', async () => {
  // Two names in one text, the first with a comma of its own, so splitting at every comma would
  // break it.
  const ranges = '$120 - $1,000,$30 - $60'
  const filters: Choice['filters'] = [['range_facet_price', 'BETWEEN', ranges]]
  const { prices = [] } = await search('glisane', US, { filters, sort: 'sort_number_price DESC' })
  // 399 lies in the upper range and all the other prices in the lower one, which shows that both
  // names were understood.
  expect(prices[0]).toBe(399)
  // toSorted works on a copy, so prices is compared in the order in which it arrived.
  expect(prices).toEqual(prices.toSorted((a, b) => b - a))
  expect(prices.slice(1).every(price => price >= 30 && price < 60)).toBe(true)
})

test('has no facets where the commerce platform does not sell', async () => {
  // The query sends no active, so the shop's commerce flag decides, and for GB the answer is null,
  // not an empty list.
  expect((await search('serum', { market: 'GB' })).facets).toBeNull()
})

// Each row holds the name for the title, the path, the query, its variables and a piece of text
// that the first error must contain, so that a refusal for another reason does not pass.
test.each([
  ['a field', '/products/graphql', '{ productById(id: "011106") { titel } }', {}, 'titel'],
  [
    'a variable',
    '/products/graphql',
    'query($id: String!) { productById(id: $id) { id } }',
    { id: '011106', markt: 'US' },
    '$markt',
  ],
  ['a token', '/products/graphql', '{ productById(id: "011106", okta: "x") { id } }', {}, 'token'],
  [
    'a market',
    '/products/graphql',
    '{ productById(id: "011106", market: "us") { id } }',
    {},
    '"us"',
  ],
  [
    'a store',
    '/search/graphql',
    '{ productCategoryV2(market: "US", storeId: "1002") { identifier } }',
    {},
    '1002',
  ],
])('refuses %s that does not exist', async (_, path, query, variables, reason) => {
  const { errors } = await send(path, { query, variables })
  expect(errors[0].message).toContain(reason)
})

// In the first row Orvanta is known and is split off, so the error names the rest. In the last,
// field and direction are sent apart and readOrder joins them again for its message.
test.each([
  [{ filters: [['facet_brand', 'IN', 'Orvanta,Nobody']] }, 'Nobody'],
  [{ filters: [['range_facet_price', 'IN', '$30 - $60']] }, 'BETWEEN'],
  [{ sort: 'price ASC' }, 'price ASC'],
] satisfies [Choice, string][])('refuses the choice %j', async (choice, reason) => {
  expect((await search('cream', US, choice)).error).toContain(reason)
})

/** The prices of one SKU as the list, the page and the commerce platform have them */
async function pricesOf(sku: string, market: string, store: string) {
  const fields = 'price { retail retailSales wholesale } pricingJson sku availableQuantity'
  const query = `{
    productsById(ids: ["${sku}"], market: "${market}") { products { id variants { ${fields} } } }
    productById(id: "${sku}", market: "${market}") { variants { ${fields} } }
  }`
  const { data } = await send('/products/graphql', { query })
  const [product] = data.productsById.products
  const ofSku = (variant: { sku: string }) => variant.sku === sku
  const listed = product.variants.find(ofSku)
  const base = `/commerce/orchestrationservices/storefront/catalogs/products/${product.id}/promotions`
  const platform = await send(
    `${base}?locale=en_${market}&storeId=${store}&includeInventoryStatus=true`,
    {
      categoryId: ['all_products'],
      quantity: '3',
      productId: product.id,
      isSubscriptionIncludedInPromotion: false,
      isFromBrowse: true,
      skus: [{ skuId: sku, productId: product.id, type: 'DEFAULT' }],
    },
  )
  return { listed, page: data.productById.variants.find(ofSku), platform }
}

test('sells at one price everywhere, also in a sale that has just begun', async () => {
  // Began a second ago and ends in ten minutes, so it is running by the time the prices are read
  // again. Retail is the percentage taken off: 62 becomes 31.
  const sale = { startsIn: -1, endsIn: 600, markets: ['US'], retail: 50, products: ['01110601'] }
  // Read before the sale exists, to show that the later price comes from the sale alone.
  const before = await pricesOf('01110601', 'US', '1001')
  expect(before.listed).toMatchObject({
    price: { retail: 62, retailSales: null },
    pricingJson: null,
  })
  await send('/control/sales/HALF_PRICE', sale, 'PATCH')
  // Out of stock at the same time, which must not take the sale price away.
  await send('/control/products/01110601', { inStock: 0 }, 'PATCH')

  const { listed, page, platform } = await pricesOf('01110601', 'US', '1001')
  expect(listed).toMatchObject({ price: { retail: 62, retailSales: 31 }, availableQuantity: 0 })
  expect(page).toEqual(listed)
  expect(JSON.parse(listed.pricingJson).retail).toEqual({ HALF_PRICE: { price: 31 } })
  // Three pieces: 3 × 62 = 186 without the sale and 3 × 31 = 93 with it.
  expect(platform.totalValue.priceFacets['Regular Price']).toEqual({
    'Regular Price': 186,
    'Regular PriceAfterDiscount': 93,
    'Regular PriceOriginal': 186,
  })
  expect(platform.promotion).toMatchObject([{ offerId: 'HALF_PRICE', message: '50% off' }])

  const headers = { client_id: settings.customerClientId }
  // The body is undefined and GET is spelled out only to reach the last parameter, the headers.
  // Without activeWithin the route returns sales of any time.
  const { salesEventResponse: events } = await send(
    '/cloud/sales-event/v1',
    undefined,
    'GET',
    headers,
  )
  const event = events.find((each: { eventName: string }) => each.eventName === 'HALF_PRICE')
  expect(event).toMatchObject({ markets: ['US'], eventEnabled: true })
})

test('a market has only what it sells, also by number or name', async () => {
  const ask = async (market: string) => {
    const { data } = await send('/products/graphql', {
      query: `{
        productById(id: "01901401", market: "${market}") { id }
        productBySlug(slug: "glisane-sheetmask", market: "${market}") { id }
        productsById(ids: ["01901401", "011106"], market: "${market}") { products { id } }
      }`,
    })
    // By SKU, by slug, then the two entries of the list, in this order.
    return [data.productById, data.productBySlug, ...data.productsById.products]
  }
  const [mask, serum] = [{ id: '019014' }, { id: '011106' }]
  expect(await ask('US')).toEqual([mask, mask, mask, serum])
  // DE does not sell the mask. The list keeps a null in its place, so that each entry still stands
  // where its id was asked for.
  expect(await ask('DE')).toEqual([null, null, null, serum])
})
