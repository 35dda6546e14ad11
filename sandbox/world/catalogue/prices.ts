import type { World } from '../world.ts'
import { findProduct, type Part, type Product } from './products.ts'
import { runs, type Sale, salesFor } from './sales.ts'
import { scatter } from './selection.ts'
import { type Shop, shopOf, toCoins } from './shops.ts'
import { productChanges } from './stock.ts'

export type Points = { cv: number; pv: number; sb: number }

/** What one piece costs in a market now. A sale price is null while there is none. */
export type Price = {
  currencyCode: string
  retail: number
  /** For distributors and other members */
  wholesale: number
  retailSales: number | null
  wholesaleSales: number | null
  retailSubscription: number
  wholesaleSubscription: number
  /** As they count now, also in a sale */
  points: Points
  listPoints: Points
}

const off = (shop: Shop, amount: number, percent: number) =>
  toCoins(shop, amount * (1 - percent / 100))

const round = (amount: number) => Math.round(amount * 100) / 100

const pointsOf = (dollars: number): Points => ({
  cv: round(dollars * 0.7),
  pv: round(dollars * 0.6),
  sb: round(dollars * 0.05),
})

/** Points are the same everywhere, whatever the currency. */
const pointsFor = (wholesale: number, shop: Shop) => pointsOf(wholesale / shop.rate)

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

/** The list prices of a variant: a whole number of steps for customers, a fifth less for members */
function listPrice(world: World, shop: Shop, dollars: number, sku: string) {
  const change = productChanges(world).get(sku)
  const retail =
    change?.retail ?? toCoins(shop, Math.round((dollars * shop.rate) / shop.step) * shop.step)
  return { retail, wholesale: change?.wholesale ?? off(shop, retail, 20) }
}

/** Offers of the commerce platform last; only what is in no sale has one. */
export function offerOn(world: World, country: string, product: Product, sku: string) {
  const isOffered =
    shopOf(country)?.commerce &&
    scatter(product.id) % 12 === 0 &&
    salesFor(world, country, product, sku).length === 0
  return isOffered ? 15 : undefined
}

/** What an event makes of the list prices, as it stands in `pricingJson` under the event's name */
export function salePrices(shop: Shop, sale: Sale, list: { retail: number; wholesale: number }) {
  return {
    ...(sale.retail !== undefined && { retail: off(shop, list.retail, sale.retail) }),
    ...(sale.wholesale !== undefined && {
      wholesale: off(shop, list.wholesale, sale.wholesale),
      points: pointsFor(off(shop, list.wholesale, sale.wholesale), shop),
    }),
  }
}

/**
 * What a SKU or a set costs in a market, or nothing where it is not known. Lists, carts and orders
 * all ask here, so that they agree.
 */
export function priceOf(world: World, country: string, number: string): Price | undefined {
  const shop = shopOf(country)
  const product = findProduct(number)
  if (!shop || !product) return undefined
  if (product.set) return priceOfParts(world, country, product, mandatoryParts(product))
  const variant = product.variants.find(({ sku }) => sku === number) ?? product.variants[0]
  if (!variant) return undefined

  const { sku, dollars } = variant
  const list = listPrice(world, shop, dollars, sku)
  const listPoints = pointsFor(list.wholesale, shop)
  const offer = offerOn(world, country, product, sku)
  // Of several sales at once the last one by name counts, each value on its own.
  const now = Object.assign(
    offer
      ? { retail: off(shop, list.retail, offer), wholesale: off(shop, list.wholesale, offer) }
      : {},
    ...salesFor(world, country, product, sku)
      .filter(sale => runs(sale))
      .map(sale => salePrices(shop, sale, list)),
  ) as ReturnType<typeof salePrices>
  return {
    currencyCode: shop.currency,
    ...list,
    retailSales: now.retail ?? null,
    wholesaleSales: now.wholesale ?? null,
    retailSubscription: off(shop, list.retail, 10),
    wholesaleSubscription: off(shop, list.wholesale, 10),
    points: now.points ?? listPoints,
    listPoints,
  }
}

export type ChosenPart = { sku: string; quantity: number }

export const mandatoryParts = ({ set }: Product): ChosenPart[] =>
  (set?.parts ?? []).filter(part => part.mandatory).map(firstOf)

const firstOf = ({ product, quantity }: Part): ChosenPart => ({
  sku: product.variants[0]?.sku ?? '',
  quantity,
})

/**
 * What a set costs with these of its parts. Sales of single products do not count in a set, which
 * has its own discount all the time.
 */
export function priceOfParts(
  world: World,
  country: string,
  { set }: Product,
  parts: ChosenPart[],
  discount = set?.discount ?? 0,
): Price | undefined {
  const shop = shopOf(country)
  if (!shop || !set) return undefined
  const prices = parts.flatMap(({ sku, quantity }) => {
    const price = priceOf(world, country, sku)
    return price ? [{ price, quantity }] : []
  })
  const total = (value: (price: Price) => number) =>
    sum(prices.map(({ price, quantity }) => value(price) * quantity))
  const less = (amount: number) => off(shop, amount, discount)
  const points = {
    cv: round(total(price => price.listPoints.cv)),
    pv: round(total(price => price.listPoints.pv)),
    sb: round(total(price => price.listPoints.sb)),
  }
  return {
    currencyCode: shop.currency,
    retail: less(total(price => price.retail)),
    wholesale: less(total(price => price.wholesale)),
    retailSales: null,
    wholesaleSales: null,
    retailSubscription: less(total(price => price.retailSubscription)),
    wholesaleSubscription: less(total(price => price.wholesaleSubscription)),
    points,
    listPoints: points,
  }
}
