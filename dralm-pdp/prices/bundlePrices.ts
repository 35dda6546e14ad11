import type { ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import type { BundlePrices } from './priceRules'

type Bundle = PDPProduct['bundle']

/** As the product came: for one */
export const listBundlePrices = (bundle: Bundle): BundlePrices => ({
  quantity: 1,
  price: bundle?.price ?? {},
  pv: bundle?.points?.wholesale?.pv,
})

const numberOf = (amount: unknown) => (amount ? Number(amount) : undefined)

/** The answer to a question for a quantity. Without one, that many cost as many times as much. */
export function readBundlePrices(
  answer: ProductPricing | undefined,
  bundle: Bundle,
  quantity: number,
): BundlePrices {
  const { price, points } = answer ?? {}
  if (price)
    return {
      quantity,
      price: {
        retail: numberOf(price.retail),
        wholesale: numberOf(price.wholesale),
        retailSales: numberOf(price.retailSales),
        wholesaleSales: numberOf(price.wholesaleSales),
      },
      pv: bundle?.points ? (numberOf(points?.wholesale?.pv) ?? 0) : undefined,
    }

  const one = listBundlePrices(bundle)
  const times = (amount: number | null | undefined) => (amount ? amount * quantity : undefined)
  return {
    quantity,
    price: {
      retail: times(one.price.retail),
      wholesale: times(one.price.wholesale),
      retailSales: times(one.price.retailSales),
      wholesaleSales: times(one.price.wholesaleSales),
    },
    pv: times(one.pv),
  }
}
