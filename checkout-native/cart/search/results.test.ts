/*
 * Checks the steps of a search without a service or a screen: paging, the order of variants,
 * duplicates and new prices. Made-up pages go through `withPage`, and skus such as `1-0a` tell the
 * page, the product and the variant.
 */
import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import {
  hasMore,
  needsPage,
  type Results,
  showMore,
  startSearch,
  withPage,
  withPrices,
} from './results'

/** A page with so many products of two variants each */
const page = (number: number, products: number, TotalCount: number) => ({
  productsData: Array.from({ length: products }, (_, index) => ({
    variants: ['a', 'b'].map(kind => ({ sku: `${number}-${index}${kind}` })),
  })) as Product[],
  pageableInfo: { Page: number, TotalCount },
})
/**
 * Only the sku is filled in, which is all that paging and duplicates depend on.
 */
const toItem = ({ sku }: ProductVariant) => ({ sku }) as Results['found'][number]

test('shows five more at a time, and asks for a page only when that needs one', () => {
  let results = startSearch('serum')
  const asked: number[] = []
  // The same loop as in `CartSearch`: pages first, then `showMore`.
  const goOn = () => {
    while (needsPage(results)) {
      asked.push(results.nextPage)
      results = withPage(
        results,
        page(results.nextPage, results.nextPage === 1 ? 7 : 3, 10),
        toItem,
      )
    }
    results = showMore(results)
    return { asked: asked.length, shown: results.shown, more: hasMore(results) }
  }
  // Page 1 brings 7 products, so 14 variants. The second step needs 11 and asks for nothing; the
  // third needs 16 and fetches the other 6, which makes 20.
  expect(goOn()).toEqual({ asked: 1, shown: 5, more: true })
  expect(goOn()).toEqual({ asked: 1, shown: 10, more: true })
  expect(goOn()).toEqual({ asked: 2, shown: 15, more: true })
  expect(goOn()).toEqual({ asked: 2, shown: 20, more: false })
  expect(asked).toEqual([1, 2])
})

// Without `pageableInfo`, the page counts as the one that was asked for.
test('begins with the variant whose number was typed', () => {
  const { found } = withPage(
    startSearch('01110602'),
    {
      productsData: [{ variants: [{ sku: '01110601' }, { sku: '01110602' }] }] as Product[],
    },
    toItem,
  )
  expect(found.map(({ sku }) => sku)).toEqual(['01110602', '01110601'])
})

test('lists nothing twice', () => {
  const once = withPage(startSearch('serum'), page(1, 2, 20), toItem)
  // Page 1 comes again with a third product, and only its two variants are added.
  expect(withPage(once, page(1, 3, 20), toItem).found.map(({ sku }) => sku)).toEqual([
    '1-0a',
    '1-0b',
    '1-1a',
    '1-1b',
    '1-2a',
    '1-2b',
  ])
})

test('takes the prices of a newer search, and keeps what that does not find', () => {
  const priced = (price: string) => (variant: ProductVariant) => ({ ...toItem(variant), price })
  const old = withPage(startSearch('serum', 'Spring'), page(1, 2, 20), priced('$31'))
  const newer = withPage(startSearch('serum', ''), page(1, 1, 20), priced('$62'))
  const { found, pricedIn, ...rest } = withPrices(old, newer)
  // The newer search finds one product of two, so the variants of the other keep $31.
  expect(found.map(({ price }) => price)).toEqual(['$62', '$62', '$31', '$31'])
  expect(pricedIn).toBe('')
  expect(old).toMatchObject(rest)
})
