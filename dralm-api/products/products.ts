import { Logger } from '@qv/services/logging/Logger'
import { runningSales, salesEvents } from '../salesEvents/salesEvents'
import { buildProducts } from './buildProducts'
import type { Product, ProductVariant } from './Product'
import { pick } from './pick'
import { getApolloClient } from './productClient'
import { GET_PRODUCTS_BY_SKU, getProductIDs, getProducts, getProductsCount } from './productQueries'
import { withReason } from './withReason'

/** Who asks, and in which environment; the service wants to know neither. */
type Asker = { okta?: string; environment?: string }

type Page = Asker & { market?: string; language?: string; limit?: number; skip?: number }

export type ProductFeedPage = {
  ProductsData: { products: Product[]; totalCount: number }
  /** Why there are no products */
  error?: unknown
}

const variablesOf = ({ market = 'US', language = 'en', limit = 10, skip = 0 }: Page) => ({
  market,
  language,
  skip,
  limit,
})

/** The service refuses a whole question for one id that is no text. */
const idsIn = (ids: readonly unknown[]) =>
  [...new Set(ids.filter(id => typeof id === 'string' && id !== ''))] as string[]

/** Each question goes to the service: its answer has the sale prices of the moment. */
async function askForProducts(
  ids: readonly unknown[],
  market: { market: string; language: string },
) {
  const { data } = await getApolloClient().query({
    query: getProducts,
    variables: { ids: idsIn(ids), ...market },
    fetchPolicy: 'no-cache',
  })
  return data?.productsById?.products ?? []
}

async function askForPage({ skip, limit, ...market }: ReturnType<typeof variablesOf>) {
  const { data } = await getApolloClient().query({
    query: getProductIDs,
    variables: { ...market, skip, limit },
  })
  const { productIds: ids, totalCount } = data?.publishedProducts ?? {}
  if (!ids) throw new Error('The product service answered without the ids of a page')
  return { products: await askForProducts(ids, market), totalCount: totalCount ?? 0 }
}

/**
 * A page of all that a market has on sale. A failed question is told in the answer's `error`; it
 * rejects when a price cannot be read.
 */
export async function getProductFeed(page: Page = {}): Promise<ProductFeedPage> {
  const variables = variablesOf(page)
  const pricedIn = runningSales(variables.market)
  let answer: Awaited<ReturnType<typeof askForPage>>
  try {
    answer = await askForPage(variables)
  } catch (error) {
    return { ProductsData: { products: [], totalCount: 0 }, error: withReason(error) }
  }
  for (const product of answer.products) {
    if (!product) continue
    const params = { name: 'getProductFeed_DRALMAPI', productId: product.id }
    Logger.event('Productfeed_Query_Response_ids', 'dralm-api/src/index', params, 'tap')
  }
  const activeSales = salesEvents.getActiveEventsSnapshot(variables.market)
  const products = buildProducts(answer.products, activeSales, 'feed', pricedIn)
  return { ProductsData: { products, totalCount: answer.totalCount } }
}

const prices = [
  'retailPrice',
  'wholeSalePrice',
  'retailPriceOriginal',
  'wholeSalePriceOriginal',
  'PV',
  'salesLabel',
] as const satisfies (keyof ProductVariant)[]

/** The same products at the prices of the moment. What is no longer sold stays as it is. */
export async function priceAgain(
  products: Product[],
  place: { market: string; language: string },
): Promise<Product[]> {
  const pricedIn = runningSales(place.market)
  const answer = await askForProducts(
    products.map(({ variants }) => variants[0]?.sku),
    place,
  )
  const activeSales = salesEvents.getActiveEventsSnapshot(place.market)
  const rows = buildProducts(answer, activeSales, 'feed').flatMap(({ variants }) => variants)
  const pricesOf = new Map(rows.map(row => [row.sku, pick(row, prices)]))
  return products.map(product => ({
    ...product,
    pricedIn,
    variants: product.variants.map(row => ({ ...row, ...pricesOf.get(row.sku) })),
  }))
}

/** How many products of a market can be shown. It rejects with a record that has the `error`. */
export async function getProductCount(
  page: Page = {},
): Promise<{ ProductsCount: { validCount: number | undefined } }> {
  try {
    const { data } = await getApolloClient().query({
      query: getProductsCount,
      variables: variablesOf(page),
    })
    return { ProductsCount: { validCount: data?.publishedProducts?.validCount ?? undefined } }
  } catch (error) {
    throw { data: undefined, error: withReason(error) }
  }
}

/**
 * The whole products of which a variant has one of these SKUs, with what the cart wants to know.
 * Each question goes to the service: its answer has the sale prices of the moment.
 */
export async function ProductsBySkus({
  ids = [],
  market = 'US',
  language = 'en',
}: Asker & { ids?: string[]; market?: string; language?: string } = {}): Promise<Product[]> {
  const pricedIn = runningSales(market)
  const { data } = await getApolloClient()
    .query({
      query: GET_PRODUCTS_BY_SKU,
      variables: { ids: idsIn(ids), market, language },
      fetchPolicy: 'no-cache',
    })
    .catch(error => {
      throw withReason(error)
    })
  // A sale may have begun or ended while the answer was on its way.
  const activeSales = salesEvents.getActiveEventsSnapshot(market)
  return buildProducts(data?.productsById?.products, activeSales, 'sku', pricedIn)
}
