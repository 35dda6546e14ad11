/*
 * Runs the search operations against a mocked `fetch`, from the question that is sent to the
 * records a screen gets. `answer` sets what the service says next, and `market` gives the
 * arguments that the operations share. The tests cover the questions themselves, the mapping of
 * products, facets, orders and categories, failures, caching, and the pricing by row in the cart.
 */
import { createProductClient } from '@qv/services/cms/createProductClient'
import type { ProductPricing } from '../pricing/ProductPricing'
import { productLib } from '../pricing/productLib'
import { salesEvents } from '../salesEvents/salesEvents'
import { GetSearchDataV2 as searchInCart } from './cartSearchClient'
import { GetSuggestionAndDidYouMean } from './olderSearchClient'
import {
  GetCategoryFilterV2,
  GetCategorySearchDataV2,
  GetFormatedData,
  GetProductCategoriesV2,
  GetSearchDataV2,
  GetSearchFilterV2,
  GetSuggestionAndDidYouMeanV2,
} from './searchClient'

const fetchMock = jest.fn()

/** The service answers every question with this field, or fails without one. */
function answer(field?: unknown) {
  // The reply has to carry the name of the field that was asked for. It is read from the query, as
  // the first word after the list of variables, so one helper serves all the operations.
  fetchMock.mockImplementation(async (_, { body }) => {
    const [, root = ''] = /\) \{\s*(\w+)/.exec(JSON.parse(body).query) ?? []
    // A failure comes with status 200 and a list of errors, as GraphQL has it. `null` is an
    // answer, not a failure.
    const answered = field === undefined ? { errors: [{ message: 'Out of order' }] } : undefined
    return {
      status: 200,
      ok: true,
      headers: { get: () => 'application/json' },
      text: async () => JSON.stringify(answered ?? { data: { [root]: field } }),
    }
  })
}

/**
 * The current operations send all of these as variables; the older one tested below sends just the
 * first three.
 */
const inShop = {
  market: 'DE',
  language: 'de',
  storeId: '7',
  apiBaseUrl: 'https://shop',
  active: true,
}
/**
 * Without a cache, no answer of an earlier question can stand in for the one a test has set.
 */
const market = () => ({
  client: createProductClient('https://search', { query: { fetchPolicy: 'no-cache' } }),
  ...inShop,
})

beforeEach(() => {
  fetchMock.mockReset()
  globalThis.fetch = fetchMock
  for (const level of ['log', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  // The sale runs in the market that is searched, which is what makes its price count. Its times
  // are not looked at here.
  salesEvents.setActiveEvents([{ eventName: 'Glow', startTime: 0, endTime: 9, markets: ['DE'] }])
})
afterEach(() => jest.restoreAllMocks())

const page = { filterOpt: '{"filters":[]}', sortOpt: '', pageOpt: 2 }

// A row holds a name, the call, a pattern for the query, and the variables expected beyond those
// of `inShop`. Search and category differ in the names of their arguments and variables, such as
// `store_Id` and `storeId`. An empty order is sent as `null` by the two listings.
test.each([
  [
    'a search',
    () => GetSearchDataV2({ ...market(), searchTerm: 'oil', ...page, okta: 'secret' }),
    /query ProductSearch.*productSearchV2\(.*store_Id: \$storeId/,
    { searchTerm: 'oil', filterOpt: page.filterOpt, sortOpt: null, pageOpt: 2, sizeOpt: 10 },
  ],
  [
    'a category',
    () => GetCategorySearchDataV2({ ...market(), categoryId: 'c1', ...page, sizeOpt: 20 }),
    /query CategoryProducts.*categoryProductsV2\(.*storeId: \$storeId.*pageOpt: \$page/,
    { categoryId: 'c1', filter: page.filterOpt, sort: null, page: 2, size: 20 },
  ],
  [
    'the counts of a search',
    () => GetSearchFilterV2({ ...market(), searchTerm: 'oil', filterOpt: page.filterOpt }),
    /query ProductSearch.*productSearchV2\(.*store_Id: \$storeId/,
    { searchTerm: 'oil', filterOpt: page.filterOpt },
  ],
  [
    'the counts of a category',
    () => GetCategoryFilterV2({ ...market(), categoryId: 'c1' }),
    /query CategoryProducts.*categoryProductsV2\(.*storeId: \$storeId/,
    { categoryId: 'c1', filterOpt: null, sortOpt: '', pageOpt: 1, sizeOpt: 10 },
  ],
  ['the categories', () => GetProductCategoriesV2(market()), /productCategoryV2\(/, {}],
  [
    'suggestions',
    () => GetSuggestionAndDidYouMeanV2({ ...market(), searchTerm: 'oi' }),
    /query ProductSuggestions.*productSuggestionV2\(/,
    { searchTerm: 'oi' },
  ],
])('asks for %s of a market, and says nothing of the person', async (_, ask, query, variables) => {
  // The question alone matters here, and an empty answer is enough for each of these operations to
  // finish.
  answer(null)
  await ask()
  const [address, { headers, body }] = fetchMock.mock.calls[0]
  const sent = JSON.parse(body)
  expect(address).toBe('https://search')
  // The first row passes a token as `okta`. As headers and variables are both compared in full, it
  // would show up here if it were sent.
  expect(Object.keys(headers)).toEqual(['accept', 'content-type'])
  // The queries span several lines, which `.` does not match, so white space is made single spaces
  // first.
  expect(sent.query.replace(/\s+/g, ' ')).toMatch(query)
  expect(sent.variables).toEqual({ ...inShop, ...variables })
})

test('the older service is not told of the commerce platform', async () => {
  answer(null)
  await GetSuggestionAndDidYouMean({ ...market(), searchTerm: 'oi' })
  const sent = JSON.parse(fetchMock.mock.calls[0][1].body)
  expect(sent.query).toMatch(/query ProductSuggestion\(.*\sproductSuggestion\(/s)
  expect(sent.variables).toEqual({ market: 'DE', language: 'de', storeId: '7', searchTerm: 'oi' })
})

/**
 * The three retail prices tell which one is taken: 30 from the running sale, before the 45 and 50
 * of `price`.
 */
const product = {
  id: 'P1',
  salesLabel: null,
  variants: [
    {
      id: 'V1',
      sku: 'S1',
      isExclusive: true,
      price: { retail: 50, wholesale: 40, retailSales: 45, retailSubscription: 44 },
      pricingJson: '{"retail":{"Glow":{"price":30}},"wholesale":{}}',
    },
  ],
}
const facets = [
  { Key: 'facet_brand', Name: 'Marke', values: [{ Count: 3, Name: 'A', Selected: true }] },
]
/**
 * The gap in the middle keeps its place in the count: the orders get the ids 1 and 3, after 0 for
 * the best match.
 */
const sortedByName = [
  { Key: 'sort_string_name ASC', Name: 'A-Z', Selected: false },
  null,
  { Key: 'sort_string_name DESC', Name: 'Z-A', Selected: true },
]
const pageableInfo = { Page: 1, Size: 10, Count: 1, TotalCount: 12 }

test('gives the products of a page, what can be filtered by, and the orders', async () => {
  // The first product has no price and is left out, as is the missing facet. A facet without
  // values stays, with an empty list.
  answer({
    ProductContent: { products: [{ id: 'unpriced', variants: [{ sku: 'S0' }] }, product] },
    facetFilter: [null, ...facets, { Key: 'facet_bare', Name: null, values: null }],
    sort: sortedByName,
    pageableInfo,
  })
  const found = await GetSearchDataV2({ ...market(), searchTerm: 'oil' })
  expect(found).toMatchObject({
    productsData: [
      {
        id: 'P1',
        salesLabel: '',
        variants: [{ key: '1-0-S1', retailPrice: 30, isExclusive: true }],
      },
    ],
    facetFilter: [
      { facetId: 'facet_brand', facetName: 'Marke', count: 6, filters: facets[0]?.values },
      { facetId: 'facet_bare', facetName: '', filters: [] },
    ],
    sort: [
      { id: 0, value: null, name: 'Best Match', selected: false },
      { id: 1, value: 'sort_string_name ASC', name: 'A-Z', selected: false },
      { id: 3, value: 'sort_string_name DESC', name: 'Z-A', selected: true },
    ],
    pageableInfo,
  })
  // The service gave 44 for this, but the result does not carry it.
  expect(found.productsData[0]?.variants[0]?.retailSubscription).toBeUndefined()

  // The products come under another name here, and a category does not pass on `isExclusive`. A
  // missing list of facets stays missing, while an empty list of orders still gets the best match,
  // chosen.
  answer({ product: { products: [product] }, sort: [] })
  const category = await GetCategorySearchDataV2({ ...market(), categoryId: 'c1' })
  expect(category.productsData[0]?.variants[0]?.isExclusive).toBeUndefined()
  expect(category.facetFilter).toBeUndefined()
  expect(category.sort).toEqual([{ id: 0, value: null, name: 'Best Match', selected: true }])
})

test('puts later pages behind the earlier ones', () => {
  const pageOf = (id: string) => ({
    productsData: [{ id, variants: [], isSelected: false }],
    pageableInfo: { Page: Number(id) },
  })
  // Page 1 begins a new list, so product 9 of the former search is dropped.
  const first = GetFormatedData(pageOf('1'), 1, pageOf('9'))
  const both = GetFormatedData(pageOf('2'), 2, first)
  expect(both.productsData.map(({ id }) => id)).toEqual(['1', '2'])
  expect(both).toMatchObject({
    pageableInfo: { Page: 2 },
    NonMaraltSelected: 'sort_best_match ASC',
  })
  // Joining makes a new list and leaves that of the first page as it was.
  expect(first.productsData).toHaveLength(1)
})

test('a failure rejects, but for counts, which tell it', async () => {
  answer()
  await expect(GetSearchDataV2({ ...market(), searchTerm: 'oil' })).rejects.toThrow('Out of order')
  // Counts resolve in any case, with a general message for the caller; the service's own words go
  // to the log.
  const failed = (message: string) => ({ filters: [], pageableInfo: {}, error: new Error(message) })
  const ofSearch = () => GetSearchFilterV2({ ...market(), searchTerm: 'oil' })
  const ofCategory = () => GetCategoryFilterV2({ ...market(), categoryId: 'c1' })
  await expect(ofSearch()).resolves.toEqual(failed('Unable to fetch filters.'))
  await expect(ofCategory()).resolves.toEqual(failed('Unable to fetch category filters.'))
  const report = [expect.stringContaining('were not counted'), 'Out of order']
  // The whole log is compared: one report for each of the two counts, and none for the search,
  // which tells its failure by rejecting.
  expect(jest.mocked(console.error).mock.calls).toEqual([report, report])

  // Without facets the counts of a search are a failure, but those of a category are an answer
  // with `filters` undefined.
  answer({ facetFilter: null, pageableInfo })
  await expect(ofSearch()).resolves.toEqual(failed('Unable to fetch filters.'))
  await expect(ofCategory()).resolves.toEqual({ filters: undefined, pageableInfo, error: null })

  answer({ facetFilter: facets, pageableInfo })
  // Unlike the facets of a listing, these have no `count`.
  const filters = [{ facetId: 'facet_brand', facetName: 'Marke', filters: facets[0]?.values }]
  await expect(ofSearch()).resolves.toEqual({ filters, pageableInfo, error: null })
})

test('the same search asks the service each time, since prices change; the categories come once', async () => {
  // This client has no cache setting of its own, so what is seen here is how the operations
  // themselves use the cache.
  const client = createProductClient('https://search')
  const listing = { ...inShop, client, searchTerm: 'oil', categoryId: 'c1' }
  const searches = [GetSearchDataV2, GetCategorySearchDataV2, searchInCart]
  const prices: unknown[] = []
  // Three searches ask at 50 and again at 40, with the same client and arguments. A kept answer
  // would show 50 in the second round.
  for (const retail of [50, 40]) {
    const now = { id: 'P1', variants: [{ sku: 'S1', price: { retail, wholesale: 1 } }] }
    for (const search of searches) {
      answer({ ProductContent: { products: [now] } })
      const { productsData } = await search(listing)
      prices.push(productsData[0]?.variants[0]?.retailPrice)
    }
  }
  expect(prices).toEqual([50, 50, 50, 40, 40, 40])
  fetchMock.mockClear()
  answer([])
  // The arguments are the same both times, which lets the second question be answered from the
  // first.
  for (let times = 0; times < 2; times += 1) await GetProductCategoriesV2({ ...inShop, client })
  expect(fetchMock).toHaveBeenCalledTimes(1)
})

test('a tree of categories tells each by its place among its siblings', async () => {
  const node = (identifier: string, subCategories: unknown = null) => ({
    identifier,
    parentId: 'above',
    properties: { name: identifier, imageURL: `${identifier}.jpg`, description: 'All' },
    subCategories,
  })
  // The missing first entry takes the 0, so `care` is 1 and `gifts` 2. Below them the count begins
  // at 0 again.
  answer([null, node('care', [node('face', [node('serum')]), node('body')]), node('gifts')])
  await expect(GetProductCategoriesV2(market())).resolves.toMatchObject([
    {
      id: 1,
      subTitle: 'Products',
      categories: [
        { id: 0, parentId: 'above', subCategory: [{ id: 0, name: 'serum', describe: 'All' }] },
        { id: 1, url: 'body.jpg', subCategory: undefined },
      ],
    },
    { id: 2, identifier: 'gifts', url: 'gifts.jpg', categories: undefined },
  ])

  // A category without `properties` has no name to read, and this rejects the whole answer rather
  // than leaving the entry out.
  answer([{ identifier: 'broken' }])
  await expect(GetProductCategoriesV2(market())).rejects.toThrow()
})

test('has an empty list of suggestions where the service has none', async () => {
  answer(null)
  const ask = () => GetSuggestionAndDidYouMeanV2({ ...market(), searchTerm: 'oi' })
  const none = { suggestion: [], didYouMean: [], searchTerm: '', skuProps: [], imageURL: [] }
  await expect(ask()).resolves.toEqual(none)
  // Missing fields are filled one by one, whether they are `null` or absent, and the others are
  // kept.
  answer({ suggestion: ['oil'], didYouMean: null, searchTerm: 'oi', skuProps: [{ sku: 'S1' }] })
  await expect(ask()).resolves.toMatchObject({
    ...none,
    suggestion: ['oil'],
    searchTerm: 'oi',
    skuProps: [{ sku: 'S1' }],
  })
})

test('the search in the cart prices each row by itself, or none', async () => {
  // A bundle without variants becomes a row of its own, under the id of the product.
  const bundle = { type: 'bundle', price: { retail: 90, wholesale: 70, retailSales: 80 } }
  answer({ ProductContent: { products: [{ id: 'kit', variants: [], bundle }, product] } })
  // `kit` has no entry, so its row keeps the prices of the search. For S1 the retail price of 0 is
  // passed over, while its 0 points are taken.
  const pricing: Record<string, ProductPricing | undefined> = {
    S1: { price: { retail: 0, wholesale: 38 }, points: { wholesale: { pv: 0 } } },
  }
  // The spy works because the price function is looked up on `productLib` for every row.
  const price = jest
    .spyOn(productLib, 'getPricingForId')
    .mockImplementation(async sku => pricing[sku])
  const search = async () => {
    const asked = { ...market(), searchTerm: 'oil', okta: 'token' }
    const { productsData } = await searchInCart(asked)
    return productsData.flatMap(({ variants }) => variants)
  }

  const kit = { sku: 'kit', retailPrice: 90, wholeSalePrice: 70 }
  // Sales of the market that is searched do not count here, but those of the app's own.
  await expect(search()).resolves.toMatchObject([
    kit,
    { sku: 'S1', retailPrice: 50, wholeSalePrice: 38, wholeSalePriceOriginal: 38, PV: 0 },
  ])
  // No environment was given, so `test` is the default. Here the token is passed on, to the
  // pricing.
  expect(price).toHaveBeenLastCalledWith('S1', 'DE', 'de', 1, 'test', 'token')
  const sent = JSON.parse(fetchMock.mock.calls[0][1].body)
  expect(sent.query).toMatch(/storeId: \$storeId/)

  // The price of S1 can still be had, but the failure for `kit` sets both rows back: the wholesale
  // price is the 40 of the search again, not 38.
  price.mockImplementation(async sku => {
    if (sku === 'kit') throw new Error('Out of order')
    return pricing[sku]
  })
  await expect(search()).resolves.toMatchObject([kit, { sku: 'S1', wholeSalePrice: 40 }])
})
