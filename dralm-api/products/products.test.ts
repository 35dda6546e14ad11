/*
 * Runs the product functions against a played GraphQL service. `playService` takes the place of
 * `fetch`, answers by operation name and notes each question in `asked`, while `fill` cuts an
 * answer down to what the query selects, so a field that a query forgets is missing in the result
 * too. The address, the cached page ids and the active sales live in modules and outlast a test,
 * so the order of the first test and the setup before the others matter.
 */
import { Logger } from '@qv/services/logging/Logger'
import { act, renderHook } from '@testing-library/react'
import type { FieldNode, OperationDefinitionNode, SelectionSetNode } from 'graphql'
import { parse } from 'graphql'
import { salesEvents } from '../salesEvents/salesEvents'
import { getCurrencyCode, getCurrencySymbol } from './currency'
import { GetProductDetails } from './GetProductDetails'
import { updateProductApiUrl } from './productClient'
import { getProductCount, getProductFeed, ProductsBySkus, priceAgain } from './products'

type Variables = Record<string, unknown> & { market: string }
type Fields = Record<string, unknown>

/**
 * Operation names in the order of asking. `playService` empties the list, so a test that plays a
 * second service counts from there.
 */
const asked: string[] = []

/** As a service answers: with null for each field that is asked for and not there */
function fill(value: unknown, selections: SelectionSetNode | undefined): unknown {
  if (Array.isArray(value)) return value.map(item => fill(item, selections))
  // Without a selection the value is a leaf. `??` keeps a 0 or an empty text, which are answers,
  // and turns only what is missing into null.
  if (!selections || !value) return value ?? null
  // The cast counts on plain fields: an inline fragment has no `name`, and an alias would be
  // ignored.
  const fields = (selections.selections as FieldNode[]).map(({ name, selectionSet }) => [
    name.value,
    fill((value as Fields)[name.value], selectionSet),
  ])
  // `__typename` comes last to replace the null that `fill` gives to the one Apollo adds to its
  // queries.
  return { ...Object.fromEntries(fields), __typename: 'Any' }
}

/** Answers each question by its name; one without an answer has no connection. */
function playService(answers: Record<string, (variables: Variables) => Fields | Promise<Fields>>) {
  asked.length = 0
  // A plain assignment, which `restoreAllMocks` does not undo: the played service stays until the
  // next call.
  globalThis.fetch = (async (_: string, { body }: { body: string }) => {
    const { operationName, variables, query } = JSON.parse(body)
    // Noted before an answer is looked up, so a question that fails counts as well.
    asked.push(operationName)
    const answer = answers[operationName]
    // `fetch` rejects with a `TypeError` when the network fails, so the client goes the same way
    // here.
    if (!answer) throw new TypeError('Failed to fetch')
    const [operation] = parse(query).definitions as OperationDefinitionNode[]
    const text = JSON.stringify({ data: fill(await answer(variables), operation?.selectionSet) })
    const headers = { get: () => 'application/json' }
    return { status: 200, ok: true, headers, text: async () => text }
  }) as never
}

/**
 * One product id with two prices far apart, so that a price from the wrong market is noticed.
 */
const retailIn: Record<string, number> = { US: 50, JP: 6000 }
const aProduct = ({ market }: Variables, pricingJson = '') => ({
  id: 'P1',
  variants: [
    { id: 'V1', sku: 'S1', price: { retail: retailIn[market], wholesale: 1 }, pricingJson },
  ],
})
/**
 * The two counts differ to show which of them a function has read.
 */
const ids = () => ({ publishedProducts: { totalCount: 47, productIds: ['P1'], validCount: 45 } })
const service = {
  PublishedProducts: ids,
  getProducts: (variables: Variables) => ({ productsById: { products: [aProduct(variables)] } }),
}

const pricesIn = async (market: string) => {
  const { ProductsData, error } = await getProductFeed({ market })
  expect(error).toBeUndefined()
  return ProductsData.products.map(({ variants }) => variants[0]?.retailPrice)
}

let logged: jest.SpyInstance
beforeEach(() => {
  logged = jest.spyOn(Logger, 'event').mockImplementation(() => {})
})
afterEach(() => jest.restoreAllMocks())

// Has to run before the tests with an address: an empty one does not take away an address that is
// already set.
test('before the service has an address, every question fails without a request', async () => {
  playService(service)
  updateProductApiUrl('')
  expect((await getProductFeed()).error).toBeInstanceOf(Error)
  await expect(ProductsBySkus({ ids: ['S1'] })).rejects.toThrow('no address')
  expect(asked).toEqual([])
})

describe('with an address', () => {
  // Setting an address drops the page ids cached so far, so no test is answered from the one
  // before.
  beforeEach(() => updateProductApiUrl('http://products'))

  test('asks once what lies on a page, until the next configuration, and each time what it costs', async () => {
    playService(service)
    const page = await getProductFeed()
    expect(page.ProductsData).toMatchObject({ totalCount: 47, products: [{ id: 'P1' }] })
    await getProductFeed()
    updateProductApiUrl('')
    await getProductFeed()
    // Three feeds ask for the ids once, as those come from the cache, and for the products three
    // times, as `getProducts` is sent with `no-cache`. The empty address in between changes
    // nothing.
    expect(asked).toEqual(['PublishedProducts', 'getProducts', 'getProducts', 'getProducts'])
    updateProductApiUrl('http://products')
    await getProductFeed()
    // Even the same address starts anew. The first four questions are those above.
    expect(asked.slice(4)).toEqual(['PublishedProducts', 'getProducts'])
    expect(logged.mock.calls[0]).toEqual([
      'Productfeed_Query_Response_ids',
      'dralm-api/src/index',
      { name: 'getProductFeed_DRALMAPI', productId: 'P1' },
      'tap',
    ])
  })

  test('an id that is none is left out of a question, and the others are found', async () => {
    const questions: unknown[] = []
    const find = (variables: Variables) => {
      questions.push(variables.ids)
      return service.getProducts(variables)
    }
    // Of these five, a single `P1` goes out: null, the empty text and the number are no ids, and
    // the second `P1` is a duplicate.
    const page = { totalCount: 5, productIds: [null, 'P1', '', 7, 'P1'] }
    playService({
      PublishedProducts: () => ({ publishedProducts: page }),
      getProducts: find,
      ProductsById: find,
    })
    expect(await pricesIn('US')).toEqual([50])
    expect(await ProductsBySkus({ ids: [null as never, 'S1'] })).toHaveLength(1)
    expect(questions).toEqual([['P1'], ['S1']])
  })

  test('a product keeps the price of each market, there and back', async () => {
    playService(service)
    expect(await pricesIn('US')).toEqual([50])
    expect(await pricesIn('JP')).toEqual([6000])
    // Had the product been cached by its id alone, the 6000 of JP would come back here.
    expect(await pricesIn('US')).toEqual([50])
  })

  test('products get the prices of the moment, and stay as they are where there are none', async () => {
    const rows = [
      { id: 'V1', sku: 'S1', price: { retail: 50, wholesale: 40 }, variantLabel: 'a' },
      { id: 'V2', sku: 'S2', price: { retail: 60, wholesale: 40 }, variantLabel: 'b' },
    ]
    const sold = (variants: Fields[]) => ({
      productsById: { products: [{ id: 'P1', variants }, null] },
    })
    playService({ ProductsById: () => sold(rows) })
    const before = await ProductsBySkus({ ids: ['S1'] })
    const price = { retail: 55, wholesale: 44 }
    const pricingJson = '{"retail":{"Glow":{"price":30}},"wholesale":{}}'
    // Only S2 is still sold, so S1 has to keep the prices it had.
    playService({ getProducts: () => sold([{ ...rows[1], price, pricingJson }]) })
    // Not awaited yet. `priceAgain` has noted the running sales by now, but reads the active ones
    // only after the answer, so the sale set below counts for the prices and not for `pricedIn`.
    const asking = priceAgain(before, { market: 'US', language: 'en' })
    const glow = { eventName: 'Glow', startTime: 0, endTime: 9, markets: ['US'] }
    salesEvents.setActiveEvents([glow])
    const [product] = await asking
    // The sales are shared by all tests, so they are cleared again.
    salesEvents.setActiveEvents([])
    const [gone, sale] = before[0]?.variants ?? []
    // Glow has a retail price of 30, which goes before the list price of 55. It has none for
    // wholesale, so that stays at 44. The originals are the list prices.
    expect(product).toEqual({
      ...before[0],
      // The sale has begun since.
      pricedIn: '',
      variants: [
        gone,
        {
          ...sale,
          retailPrice: 30,
          wholeSalePrice: 44,
          retailPriceOriginal: 55,
          wholeSalePriceOriginal: 44,
        },
      ],
    })
  })

  // The last column is the number of questions: without ids the feed stops after the first, and
  // with them it goes on to ask for the products.
  test.each([
    ['names no ids', { PublishedProducts: () => ({ publishedProducts: null }) }, 1],
    ['is out of reach', {}, 1],
    ['does not find the products', { PublishedProducts: ids }, 2],
  ])('a service that %s is told in the answer', async (_, answers, questions) => {
    playService(answers)
    expect(await getProductFeed()).toEqual({
      ProductsData: { products: [], totalCount: 0 },
      error: expect.any(Error),
    })
    expect(asked).toHaveLength(questions)
  })

  test('a page with a price that cannot be read fails', async () => {
    const getProducts = (variables: Variables) => ({
      productsById: { products: [aProduct(variables, '{')] },
    })
    playService({ ...service, getProducts })
    // The prices are read after the `try` of `getProductFeed`, so the error rejects and does not
    // end up in `error`.
    await expect(getProductFeed()).rejects.toThrow(SyntaxError)
  })

  test('counts the products, or fails with a record', async () => {
    playService(service)
    expect(await getProductCount({ limit: 1000 })).toEqual({ ProductsCount: { validCount: 45 } })
    playService({})
    // The default `limit` of 10 makes this another question than the 1000 above, so the cached
    // count cannot answer it.
    await expect(getProductCount()).rejects.toEqual({ data: undefined, error: expect.any(Error) })
  })

  test('the details of a product follow the last call', async () => {
    // Milliseconds until each answer: the product asked for first arrives last.
    const waits: Record<string, number> = { slow: 20, fast: 0 }
    const bundle = { price: { retail: 4 } }
    playService({
      async ProductById({ productById: id }) {
        await new Promise(resolve => setTimeout(resolve, waits[String(id)]))
        return { productById: { id, bundle } }
      },
    })
    const { result } = renderHook(() => GetProductDetails({ id: 'slow', market: 'US' }))
    // Rendering asks for nothing; `loading` stays false until `fetchProductData` is called.
    expect(result.current).toMatchObject({
      productData: { productDetails: { variants: [], bundle: null } },
      loading: false,
    })
    // Waits for both answers. Without `await first` the check could run before the slow one had a
    // chance to replace the fast one.
    await act(async () => {
      const first = result.current.fetchProductData()
      await result.current.fetchProductData({ variables: { productById: 'fast' } })
      await first
    })
    const { productDetails } = result.current.productData
    expect(productDetails).toMatchObject({ id: 'fast', bundle, variants: [] })
    // As the page does once it knows what is true now.
    Object.assign(productDetails.bundle?.price ?? {}, { retail: 5 })
    // `Object.assign` throws on a frozen object, and Apollo freezes cached results outside
    // production, so the bundle has to be a copy that the page may change.
    expect(productDetails.bundle?.price?.retail).toBe(5)

    playService({})
    // A failed question takes away the product shown before, so no old details stand beside the
    // error.
    await act(() => result.current.fetchProductData())
    expect(result.current).toMatchObject({
      productData: { productDetails: { variants: [], bundle: null } },
      loading: false,
      error: expect.any(Error),
    })
  })
})

// Country codes count in capitals only. A country that is not known has no currency code, but
// still gets `$` as its symbol.
test.each([
  ['DE', 'EUR', '€'],
  ['NC', 'XPF', '₣'],
  ['CW', 'ANG', 'ƒ'],
  ['JP', 'JPY', '¥'],
  ['AQ', undefined, '$'],
  ['de', undefined, '$'],
])('people in %s pay with %s', (country, code, symbol) => {
  expect(getCurrencyCode(country)).toBe(code)
  expect(getCurrencySymbol(country)).toBe(symbol)
})
