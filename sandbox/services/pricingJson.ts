import { offerOn, priceOf, salePrices } from '../world/catalogue/prices.ts'
import type { Product, Variant } from '../world/catalogue/products.ts'
import { salesFor } from '../world/catalogue/sales.ts'
import { scatter } from '../world/catalogue/selection.ts'
import { shopOf } from '../world/catalogue/shops.ts'
import type { World } from '../world/world.ts'

/**
 * The text with a variant's prices in sales. Where a sale runs or will run, and wherever the
 * commerce platform does not sell: by event. Else the platform's offer as it computes it; or, for a
 * product asked for alone, the sign that the prices are to be asked for.
 */
export function pricingJson(
  product: Product,
  variant: Variant,
  { world, country, alone }: { world: World; country: string; alone?: boolean },
): string | null {
  const shop = shopOf(country)
  const price = priceOf(world, country, variant.sku)
  if (!shop || !price) return null
  const sales = salesFor(world, country, product, variant.sku)
  if (sales.length > 0 || !shop.commerce) {
    const value: Record<'retail' | 'wholesale', object> = { retail: {}, wholesale: {} }
    for (const sale of sales) {
      const { retail, wholesale, points } = salePrices(shop, sale, price)
      const name = sale.eventName
      if (retail !== undefined) Object.assign(value.retail, { [name]: { price: retail } })
      if (wholesale === undefined || !points) continue
      const { cv, pv, sb } = points
      Object.assign(value.wholesale, { [name]: { price: wholesale, pv, cv, SB: sb } })
    }
    return JSON.stringify(value)
  }
  const isOffered = offerOn(world, country, product, variant.sku) !== undefined
  // In lists some products have this sign too, which the app must ignore there.
  if (alone || (!isOffered && scatter(variant.sku) % 5 === 0))
    return JSON.stringify({ prices: { retail: price.retail, wholesale: price.wholesale } })
  if (!isOffered) return null
  const facets = {
    'Wholesale Price': {
      'Wholesale Price': price.wholesale,
      'Wholesale PriceAfterDiscount': price.wholesaleSales,
    },
    PV: { PV: price.points.pv },
  }
  return JSON.stringify({
    totalValue: { priceAfterDiscount: price.retailSales, priceFacets: facets },
  })
}
