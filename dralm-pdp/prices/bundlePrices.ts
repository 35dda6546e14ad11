import type { ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { type Amount, amountOf } from './amounts'
import type { BundlePrices } from './priceRules'

type Bundle = PDPProduct['bundle']

/** As the product came: for one */
export const listBundlePrices = (bundle: Bundle): BundlePrices => ({
  quantity: 1,
  price: bundle?.price ?? {},
  pv: bundle?.points?.wholesale?.pv,
})

/** The answer to a question for a quantity. Without one, that many cost as many times as much. */
export function readBundlePrices(
  answer: ProductPricing | undefined,
  bundle: Bundle,
  quantity: number,
): BundlePrices {
  const { price, points } = answer ?? {}
  const one = listBundlePrices(bundle)
  const times = (amount: Amount) => {
    const each = amountOf(amount)
    return each && each * quantity
  }
  // Totals of 0 are left out of an answer.
  const total = (sum: Amount, listed: Amount) =>
    amountOf(sum) ?? (amountOf(listed) === 0 ? 0 : undefined)
  if (price)
    return {
      quantity,
      price: {
        retail: total(price.retail, one.price.retail),
        wholesale: total(price.wholesale, one.price.wholesale),
        retailSales: amountOf(price.retailSales),
        wholesaleSales: amountOf(price.wholesaleSales),
      },
      pv: bundle?.points ? (amountOf(points?.wholesale?.pv) ?? 0) : undefined,
    }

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
