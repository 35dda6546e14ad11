import type { ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import type { PDPVariant } from '@qv/dralm-api/products/productDetails'
import { saleNow } from '@qv/dralm-api/products/shownPrices'
import { amountOf, specialAmountOf } from './amounts'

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
      retailPrice: amountOf(price.retail),
      wholeSalePrice: amountOf(price.wholesale),
      retailSalesPrice: amountOf(price.retailSales),
      wholesaleSalesPrice: amountOf(price.wholesaleSales),
      PV: amountOf(points?.wholesale?.pv),
      wholesaleSubscription: amountOf(price.wholesaleSubscription),
      retailSubscription: amountOf(price.retailSubscription),
    }
  })
}

/** The variant in the sales that run now, by the rule that lists and carts follow */
export function withSalePrices(variant: PDPVariant, sales: string[]): PDPVariant {
  const now = saleNow(variant.pricingJsonObject, sales)
  return {
    ...variant,
    retailSalesPrice: specialAmountOf(now.retailPrice),
    wholesaleSalesPrice: specialAmountOf(now.wholeSalePrice),
    pvSales: specialAmountOf(now.PV),
  }
}
