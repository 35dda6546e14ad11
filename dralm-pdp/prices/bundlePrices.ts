import type { ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import type { PDPProduct } from '@qv/dralm-api/products/productDetails'
import { partsOf } from '../choice/parts'
import { type Amount, amountOf } from './amounts'
import type { BundlePrices } from './priceRules'

type Bundle = PDPProduct['bundle']

/** As the product came: for one */
export const listBundlePrices = (bundle: Bundle): BundlePrices => ({
  quantity: 1,
  price: bundle?.price ?? {},
  pv: bundle?.points?.wholesale?.pv,
})

/** Whether a set with these products can cost something else than as it comes */
export const hasOtherPrice = (product: PDPProduct, skus: string[]) =>
  partsOf(product).some(({ product: { variants } }) => {
    const [first, chosen] = [variants[0], variants.find(({ sku }) => sku && skus.includes(sku))]
    if (!chosen) return false
    return (['retail', 'wholesale'] as const).some(
      kind => chosen.price?.[kind] !== first?.price?.[kind],
    )
  })

/**
 * The answer to a question for a quantity. Without one, that many cost as many times as much, unless
 * `isOther`: then nothing is known of the price.
 */
export function readBundlePrices(
  answer: ProductPricing | undefined,
  bundle: Bundle,
  quantity: number,
  isOther = false,
): BundlePrices {
  const { price, points } = answer ?? {}
  if (!price && isOther) return { quantity, price: {} }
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
