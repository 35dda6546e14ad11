/*
 * Prices a variant or bundle from the `pricingJson` that came with it, together with the market's
 * active sales. A variant and a bundle of type "kit" are priced as one record, which
 * `getSalesEventPricing` also updates in place. For any other bundle, `askContentPrices` calls
 * itself for each chosen variant and `priceChosenBundle` adds up the results.
 */
import { getActiveSalesEvents } from './activeSalesEvents'
import { variantsOf } from './bundleStock'
import { type ChosenLine, priceChosenBundle } from './chosenBundlePricing'
import type { PricingEnvironment } from './environments'
import type { PricedBundle, PricedRecord, PricedVariant } from './PricedProduct'
import type { ProductPricing } from './ProductPricing'
import { priceWithSales } from './salesEventPricing'
import { hasContent, isNullOrEmpty, presentOf } from './values'

type ContentQuestion = {
  variant?: PricedVariant | null
  bundle?: PricedBundle | null
  kitSkus?: string[] | null
  quantity?: number | null
  market: string
  environment?: Partial<PricingEnvironment>
}

async function getSalesEventPricing(
  record: PricedRecord,
  market: string,
  quantity: number,
  environment?: Partial<PricingEnvironment>,
): Promise<ProductPricing | undefined> {
  const events = await getActiveSalesEvents(market, environment)
  if (!record.pricingJson) return undefined
  const pricing = priceWithSales(record, events, quantity)
  Object.assign(record, pricing)
  const { price, points, promotions, totalPrice, totalPoints } = pricing
  // The result has the same fields for every quantity: for 3 pieces, `price` holds the record's
  // `totalPrice`.
  return quantity === 1
    ? { price, points, promotions }
    : { price: totalPrice, points: totalPoints, promotions }
}

/**
 * The product service's own prices with the sales of the market. What comes without `pricingJson`
 * has none, and gives nothing.
 */
export async function askContentPrices(
  question: ContentQuestion,
): Promise<ProductPricing | undefined> {
  const { variant, bundle, environment } = question
  const quantity = question.quantity || 1
  // The sales events are matched by exact country code, so "us" would find none of those for "US".
  const market = question.market.toUpperCase()
  if (isNullOrEmpty(variant) && isNullOrEmpty(bundle)) return {}
  if (hasContent(variant)) return getSalesEventPricing(variant, market, quantity, environment)
  if (!hasContent(bundle)) return undefined
  if (bundle.type === 'kit') return getSalesEventPricing(bundle, market, quantity, environment)

  const lines: ChosenLine[] = []
  for (const line of presentOf(bundle.kitProducts)) {
    // Unlike in `chosenVariants`, a mandatory line without a listed SKU adds nothing here, and a
    // line with two listed SKUs adds both.
    const chosen = variantsOf(line).filter(({ sku }) => sku && question.kitSkus?.includes(sku))
    for (const one of chosen) {
      // Asked without a quantity, this gives the price of one piece; `priceChosenBundle`
      // multiplies by the line's quantity and then by the bundle's. A variant without
      // `pricingJson` gives undefined, which empties the result for the whole bundle.
      const pricing = await askContentPrices({ variant: one, market, environment })
      lines.push({ pricing, quantity: line.quantity || 1 })
    }
  }
  return priceChosenBundle(bundle, lines, quantity)
}
