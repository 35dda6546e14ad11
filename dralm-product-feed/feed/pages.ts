import type { Product } from '@qv/dralm-api/products/Product'

/** So many more are shown whenever the end of the list is reached. */
const step = 15
/** The next page is fetched once no more than these are left to show. */
const reserve = 60
/** A list goes on waiting after a page with fewer. */
const enough = 5

/** A list that grows while somebody scrolls. Its products come in pages, ahead of the scrolling. */
export type Pages = {
  /** All that have come */
  products: Product[]
  /** Those in the list: the first of them. It stays the same object until it grows. */
  shown: Product[]
  /** How many pages have come */
  count: number
  /**
   * The next page: nobody has asked for it, it was asked for ahead, the list stands at its end and
   * waits for it, it has failed and can be asked for again, or there is none.
   */
  next: 'open' | 'asked' | 'awaited' | 'failed' | 'none'
}

export const noPages: Pages = { products: [], shown: [], count: 0, next: 'none' }

export const firstPage = (products: Product[], isLast = false): Pages => ({
  products,
  shown: products.slice(0, step),
  count: 1,
  next: isLast ? 'none' : 'open',
})

export const isAsked = ({ next }: Pages) => next === 'asked' || next === 'awaited'

/** More products ought to follow the last card, and have not come. */
export const isCutShort = ({ next, shown, products }: Pages) =>
  next === 'failed' && shown.length === products.length

const showMore = (pages: Pages): Pages =>
  pages.shown.length < pages.products.length
    ? { ...pages, shown: pages.products.slice(0, pages.shown.length + step) }
    : pages

/** Somebody has come to the end of the list. */
export function reachEnd(pages: Pages): Pages {
  const left = pages.products.length - pages.shown.length
  const asks = left <= reserve && (pages.next === 'open' || pages.next === 'failed')
  const next = asks ? 'asked' : pages.next
  if (left > 0) return showMore({ ...pages, next })
  return next === 'asked' ? { ...pages, next: 'awaited' } : pages
}

/** The next page has come. */
export function addPage(pages: Pages, page: Product[], isLast: boolean): Pages {
  const isAwaited = pages.next === 'awaited'
  const isThin = isAwaited && page.length < enough
  const added: Pages = {
    ...pages,
    products: [...pages.products, ...page],
    count: pages.count + 1,
    next: isLast ? 'none' : isThin ? 'awaited' : 'open',
  }
  return isAwaited ? showMore(added) : added
}

/** Puts newer records of products in the place of the old ones, as far as these are still there. */
export function replaceProducts(pages: Pages, old: Product[], newer: Product[]): Pages {
  const newerOf = new Map(old.map((product, place) => [product, newer[place] ?? product]))
  const products = pages.products.map(product => newerOf.get(product) ?? product)
  return { ...pages, products, shown: products.slice(0, pages.shown.length) }
}
