/*
 * Works out the filters and sort orders of a product list for one shopper. Each facet turns a
 * product into the text shown for it, and that same text is what a filter stores and compares, so
 * chosen values belong to one language and, for prices, to one country. Counting needs the list as
 * it was before `filtered`, or values that were filtered out could not stay visible.
 */
import type { World } from '../world.ts'
import { categoryOf } from './categories.ts'
import { kinds } from './kinds.ts'
import { priceOf } from './prices.ts'
import { benefitOf, type Product } from './products.ts'
import { type Shop, shopOf } from './shops.ts'
import { type Language, say, type Words } from './words.ts'

/** For whom products are compared */
export type Shopper = { world: World; country: string; language: Language }

type Facet = { name: Words; valueFor: (product: Product, shopper: Shopper) => string }

/** What a list shows for a product: the price of its first variant, in a sale that of the sale */
function shownPrice(product: Product, { world, country }: Shopper): number {
  const price = priceOf(world, country, product.variants[0]?.sku ?? product.id)
  // A sale price wins even when it is 0. A product without any price counts as 0 and so sorts as
  // the cheapest.
  return price?.retailSales ?? price?.retail ?? 0
}

/** From one bound to the next, in words such as "$120 - $1,000" */
function rangeOf(amount: number, { currency, bounds }: Shop, { language, country }: Shopper) {
  // Intl rejects 'zh-chs' as a language tag with a RangeError, hence the plain 'zh'.
  const format = new Intl.NumberFormat(`${language === 'zh-chs' ? 'zh' : language}-${country}`, {
    style: 'currency',
    currency,
    currencyDisplay: 'narrowSymbol',
    maximumFractionDigits: 0,
  })
  // Needs ascending bounds. With 20, 50 and 120, an amount of 10 gives 0 to 20, exactly 50 gives
  // 50 to 120, and 200 finds no higher bound and gives "120 +".
  const next = bounds.findIndex(bound => amount < bound)
  const [from = 0, to] = next < 0 ? [bounds.at(-1)] : [bounds[next - 1], bounds[next]]
  return to === undefined
    ? `${format.format(from)} +`
    : `${format.format(from)} - ${format.format(to)}`
}

export const facets: Record<string, Facet> = {
  facet_brand: {
    name: 'Brand|Marca|Marque|Marke|ブランド|品牌',
    valueFor: ({ line }) => line.brand,
  },
  facet_productCollections: {
    name: 'Collection|Línea|Gamme|Linie|シリーズ|系列',
    valueFor: ({ line }) => line.name,
  },
  facet_productType: {
    name: 'Product type|Tipo de producto|Type de produit|Produktart|商品の種類|产品类型',
    // A product without a kind is listed as a set; for the others the fourth entry of the kind's
    // row is a category id.
    valueFor: ({ kind }, { language }) =>
      say(categoryOf(kind ? kinds[kind][3] : 'sets')?.name ?? '', language),
  },
  facet_benefit: {
    name: 'Benefit|Beneficio|Bienfait|Wirkung|効果|功效',
    valueFor: (product, { language }) => say(benefitOf(product), language),
  },
  range_facet_price: {
    name: 'Price|Precio|Prix|Preis|価格|价格',
    valueFor: (product, shopper) => {
      const shop = shopOf(shopper.country)
      return shop ? rangeOf(shownPrice(product, shopper), shop, shopper) : ''
    },
  },
}

/** Chosen values by facet */
export type Filter = Record<string, string[]>

/**
 * Values within a facet are alternatives, while different facets must all match. A facet with an
 * empty list of values lets no product through, so leave its key out when nothing is chosen.
 * `except` skips one facet.
 */
const fits = (product: Product, filter: Filter, shopper: Shopper, except?: string) =>
  Object.entries(filter).every(
    ([key, values]) =>
      key === except || values.includes(facets[key]?.valueFor(product, shopper) ?? ''),
  )

export const filtered = (found: Product[], filter: Filter, shopper: Shopper) =>
  found.filter(product => fits(product, filter, shopper))

/**
 * Each value with the number of products that choosing it would show: what is chosen in other facets
 * counts, what is chosen in its own does not. Values stay on the list when nothing is left of them.
 */
export function countFacets(found: Product[], filter: Filter, shopper: Shopper) {
  return Object.entries(facets).map(([key, { name, valueFor }]) => {
    const counts = new Map<string, { count: number; all: number; price: number }>()
    for (const product of found) {
      const value = valueFor(product, shopper)
      // The first product's price stands for the whole value. That is enough to sort price ranges,
      // as they do not overlap.
      const known = counts.get(value) ?? { count: 0, all: 0, price: shownPrice(product, shopper) }
      known.all += 1
      // With three products of brand A and two of B, choosing A still shows B with 2, while the
      // other facets count only the three.
      if (fits(product, filter, shopper, key)) known.count += 1
      counts.set(value, known)
    }
    // Ranges sort by amount, because as text "$120" would come before "$20". Other values sort by
    // `all`, which ignores the filter, so the list does not jump as the shopper chooses.
    const byPrice = key === 'range_facet_price'
    return {
      Key: key,
      Name: say(name, shopper.language),
      values: [...counts]
        .sort(([a, x], [b, y]) =>
          byPrice ? x.price - y.price : y.all - x.all || a.localeCompare(b, shopper.language),
        )
        .map(([value, { count }]) => ({
          Name: value,
          Count: count,
          Selected: filter[key]?.includes(value) ?? false,
        })),
    }
  })
}

/** Orders by which a market can sort, with what they are called */
export const orders: Record<string, Words> = {
  'sort_string_name ASC': 'A-Z|A-Z|A-Z|A-Z|名前の昇順|名称 A-Z',
  'sort_string_name DESC': 'Z-A|Z-A|Z-A|Z-A|名前の降順|名称 Z-A',
  'sort_number_price ASC':
    'Price Low to High|Precio: de menor a mayor|Prix croissant|Preis aufsteigend|価格の安い順|价格从低到高',
  'sort_number_price DESC':
    'Price High to Low|Precio: de mayor a menor|Prix décroissant|Preis absteigend|価格の高い順|价格从高到低',
}

/**
 * Sorts into a new array and leaves `found` as it is. With no order, or an unknown field, the
 * caller gets `found` itself back, so the result must not be changed in place. Ties keep their
 * earlier order in both directions.
 */
export function inOrder(found: Product[], order: string | undefined, shopper: Shopper): Product[] {
  const [field, direction] = order?.split(' ') ?? []
  const sign = direction === 'DESC' ? -1 : 1
  const title = ({ title: words }: Product) => say(words, shopper.language)
  if (field === 'sort_string_name')
    return found.toSorted((a, b) => sign * title(a).localeCompare(title(b), shopper.language))
  if (field === 'sort_number_price')
    return found.toSorted((a, b) => sign * (shownPrice(a, shopper) - shownPrice(b, shopper)))
  return found
}
