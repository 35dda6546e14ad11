import type { Amount, ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import type { PDPVariant } from '@qv/dralm-api/products/productDetails'
import { isRecord } from '@qv/services/isRecord'

const numberOf = (amount: Amount | undefined) =>
  amount === undefined || amount === null ? amount : Number(amount)

/** Where the commerce platform sells, prices are to be asked for; elsewhere they come by sale. */
export const needsAsking = ({ pricingJsonObject }: PDPVariant) =>
  !pricingJsonObject || 'prices' in pricingJsonObject

/** The variants with the prices that were asked for; one without an answer ends the list. */
export function withAskedPrices(
  variants: PDPVariant[],
  answers: (ProductPricing | undefined)[],
): PDPVariant[] {
  const missing = answers.findIndex(answer => !answer?.price || !answer.points)
  const count = missing < 0 ? answers.length : missing
  return variants.map((variant, index) => {
    const { price, points } = (index < count && answers[index]) || {}
    if (!price) return variant
    return {
      ...variant,
      retailPrice: numberOf(price.retail),
      wholeSalePrice: numberOf(price.wholesale),
      retailSalesPrice: numberOf(price.retailSales),
      wholesaleSalesPrice: numberOf(price.wholesaleSales),
      PV: numberOf(points?.wholesale?.pv),
      wholesaleSubscription: numberOf(price.wholesaleSubscription),
      retailSubscription: numberOf(price.retailSubscription),
    }
  })
}

function amountAt(prices: Record<string, unknown>, ...way: string[]): number | undefined {
  const found = way.reduce<unknown>(
    (value, name) => (isRecord(value) && Object.hasOwn(value, name) ? value[name] : undefined),
    prices,
  )
  return Number(found) || undefined
}

/** The variant in the sales that run now: the first one counts that has a price for members. */
export function withSalePrices(variant: PDPVariant, sales: string[]): PDPVariant {
  const prices = variant.pricingJsonObject
  const name = sales.find(sale => amountAt(prices, 'wholesale', sale, 'price')) ?? sales.at(-1)
  const amount = (group: string, field: string) =>
    name === undefined ? undefined : amountAt(prices, group, name, field)
  return {
    ...variant,
    wholesaleSalesPrice: amount('wholesale', 'price'),
    retailSalesPrice: amount('retail', 'price'),
    pvSales: amount('wholesale', 'pv'),
  }
}
