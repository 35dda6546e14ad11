/*
 * Turns stored cart lines into the answers of the maker's service. Prices, names and limits are
 * looked up in the catalogue at each call, so a changed price shows up in carts that already
 * exist. The current price of a line is also used by the cart page, which keeps both views of a
 * cart in step. A line whose product or price cannot be found raises an error instead of being
 * left out.
 */
import type { Cart, CartLine } from '../world/carts.ts'
import { type Price, priceOf, priceOfParts } from '../world/catalogue/prices.ts'
import { findProduct, type Product } from '../world/catalogue/products.ts'
import { salesFor } from '../world/catalogue/sales.ts'
import type { World } from '../world/world.ts'
import { nameOf } from './cartMessages.ts'
import { pricingJson } from './pricingJson.ts'
import { wireProduct } from './productRecords.ts'
import type { View } from './shopPlace.ts'

/**
 * Quantity is left out because wireLine sets it to 1: everything sent is for one piece.
 */
type CartView = Omit<View, 'quantity'>

/**
 * A set that carries its chosen parts is priced from those parts; anything else goes by its sku.
 */
function priceOfLine(world: World, country: string, { sku, parts }: CartLine): Price {
  const product = findProduct(sku)
  const price =
    product && parts ? priceOfParts(world, country, product, parts) : priceOf(world, country, sku)
  if (!product || !price) throw new Error(`Something without a price is in a cart: ${sku}`)
  return price
}

/** What one piece of a line costs a customer and a member now */
export function priceNow(world: World, country: string, line: CartLine) {
  // One-time lines take the sale price where there is one, else the list price. Recurring lines
  // have their own price, and sales do not touch it.
  const price = priceOfLine(world, country, line)
  const { currencyCode } = price
  return line.oneTime
    ? {
        currencyCode,
        retail: price.retailSales ?? price.retail,
        wholesale: price.wholesaleSales ?? price.wholesale,
      }
    : {
        currencyCode,
        retail: price.retailSubscription,
        wholesale: price.wholesaleSubscription,
      }
}

/** The prices in sales, by event */
function salePricesOf(product: Product, { sku }: CartLine, view: CartView) {
  // A set's own sku need not be among the variants; then both groups stay empty, in the same
  // shape.
  const variant = product.variants.find(each => each.sku === sku)
  const prices = variant && pricingJson(product, variant, view)
  return prices ? JSON.parse(prices) : { retail: {}, wholesale: {} }
}

function wireLine(line: CartLine, view: CartView) {
  const { id, sku, quantity, oneTime } = line
  const product = findProduct(sku)
  if (!product) throw new Error(`Something unknown is in a cart: ${sku}`)
  const wire = wireProduct(product, { ...view, quantity: 1 })
  const variants = (wire.variants ?? []) as (Record<string, unknown> | null)[]
  // For a set the details come from the bundle, otherwise from the variant with this sku.
  const item = (wire.bundle?.() ?? variants.find(each => each?.sku === sku)) as typeof wire &
    Record<string, unknown>

  // Sales count for one-time lines alone.
  const hasSales = oneTime && salesFor(view.world, view.country, product, sku).length > 0
  const list = priceOfLine(view.world, view.country, line)
  const { currencyCode, ...now } = priceNow(view.world, view.country, line)
  // During a sale the price field holds the list price, and the sale prices travel by event in
  // pricingJson. Outside a sale the current price is sent directly.
  const price = hasSales ? { retail: list.retail, wholesale: list.wholesale } : now
  // Points follow the same choice: the list points go with a sale or a recurring line.
  const { pv } = hasSales || !oneTime ? list.listPoints : list.points
  const title = nameOf(sku, view.language)
  const images = (item.productImages ?? wire.productImages) as { thumbnail: string }[]
  // Subscription points are nine tenths, rounded to two decimals: 12.5 gives 1125, then 11.25.
  // Fields that the variant or bundle lacks fall back, for the images to those of the product.
  return {
    id,
    sku,
    globalId: item.globalId ?? '',
    title,
    description: wire.description,
    country: view.country,
    language: view.language,
    quantity,
    oneTime,
    availableQuantity: item.availableQuantity,
    maxQuantity: item.maxQuantity,
    availableChannels: item.availableChannels,
    customerTypes: item.customerTypes,
    foreignOrderLimit: item.foreignOrderLimit,
    isExclusive: item.isExclusive,
    purchaseTypes: item.purchaseTypes,
    scanQualifiedCount: item.scanQualifiedCount,
    salesLabel: item.salesLabel ?? null,
    status: item.status,
    productImages: images.map(({ thumbnail }) => ({ thumbnail, altText: title })),
    price: { currencyCode, ...price },
    points: {
      retail: { pv },
      wholesale: { pv },
      subscription: { pv: Math.round(pv * 90) / 100 },
    },
    pricingJson: hasSales ? salePricesOf(product, line, view) : { retail: {}, wholesale: {} },
  }
}

/** A cart as the maker's service answers it; prices are for one piece. */
export const wireCart = ({ id, country, lines, scanCards }: Cart, view: CartView) => ({
  id,
  country,
  language: view.language,
  lineItems: lines.map(line => wireLine(line, view)),
  scanCards,
})
