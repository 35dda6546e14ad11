import { markTyped } from '@qv/dralm-api/products/markNamed'
import type { Product, ProductVariant, PurchaseTypes } from '@qv/dralm-api/products/Product'

/** One thing that a search has found, as the cart takes it */
export type CartSearchItem = {
  image: string
  title: string
  sku: string
  isExclusive: boolean
  /** Empty: a search does not give it. */
  globalId: string
  currencyCode: string | undefined
  /** As it is shown to the person who searches, such as "$95.50" */
  price: string
  purchaseTypes: PurchaseTypes | undefined
  availableQuantity: number
}

/** So many products are asked for at a time. */
export const pageSize = 7
const shownAtATime = 5

export type Results = {
  term: string
  /** The names of the sales that ran when the search began: pages that come later may know others. */
  pricedIn: string
  /** All so far, each once, whether they are shown already or not */
  found: CartSearchItem[]
  shown: number
  nextPage: number
  /** The service has no more of them. */
  isComplete: boolean
}

export const startSearch = (term: string, pricedIn = ''): Results => ({
  term,
  pricedIn,
  found: [],
  shown: 0,
  nextPage: 1,
  isComplete: false,
})

type Page = { productsData: Product[]; pageableInfo?: { Page?: number; TotalCount?: number } }

/** Whether another page is needed before more can be shown. One more than that tells of the rest. */
export const needsPage = ({ found, shown, isComplete }: Results) =>
  !isComplete && found.length < shown + shownAtATime + (shown > 0 ? 1 : 0)

/** The variants of a product, with the one first whose number was typed */
const typedFirst = ({ variants }: Product) => [
  ...variants.filter(({ matchingVariant }) => matchingVariant),
  ...variants.filter(({ matchingVariant }) => !matchingVariant),
]

/** Adds what is new on a page of products. */
export function withPage(
  results: Results,
  { productsData, pageableInfo = {} }: Page,
  toItem: (variant: ProductVariant) => CartSearchItem,
): Results {
  const { Page: page = results.nextPage, TotalCount = 0 } = pageableInfo
  const found = [...results.found]
  const known = new Set(found.map(({ sku }) => sku))
  for (const variant of markTyped(productsData, results.term).flatMap(typedFirst)) {
    if (known.has(variant.sku)) continue
    known.add(variant.sku)
    found.push(toItem(variant))
  }
  return { ...results, found, nextPage: page + 1, isComplete: page * pageSize >= TotalCount }
}

/** The same results, with the prices of a newer search for the same term */
export function withPrices(results: Results, { found, pricedIn }: Results): Results {
  const prices = new Map(found.map(({ sku, price }) => [sku, price]))
  return {
    ...results,
    pricedIn,
    found: results.found.map(item => ({ ...item, price: prices.get(item.sku) ?? item.price })),
  }
}

export const showMore = (results: Results): Results => ({
  ...results,
  shown: Math.min(results.shown + shownAtATime, results.found.length),
})

/** Whether nothing can be shown because a page did not come. */
export const isFailed = ({ shown, isComplete }: Results) => shown === 0 && !isComplete

/** Whether there is, or may be, more than is shown. */
export const hasMore = ({ found, shown, isComplete }: Results) =>
  found.length > shown || !isComplete
