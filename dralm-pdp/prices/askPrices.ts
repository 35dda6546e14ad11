import type { ProductPricing } from '@qv/dralm-api/pricing/ProductPricing'
import { productLib } from '@qv/dralm-api/pricing/productLib'
import type { PDPVariant } from '@qv/dralm-api/products/productDetails'
import { listOf } from '../content/lists'

export type Place = { market: string; language: string; configEnv: string }

/**
 * What each variant costs a person. `getPricingForId` would price all of them for every one; here
 * the product is loaded once, and each variant is asked for alone. A visitor's prices come with the
 * product.
 */
export async function askVariantPrices(
  productId: string,
  variants: PDPVariant[],
  { configEnv: env, ...place }: Place,
  token: string,
): Promise<(ProductPricing | undefined)[]> {
  const { data } = await productLib.getProduct({ ...place, env, fromId: productId })
  const isPriced = !token && data.productDataSource?.source === 'maralt'
  return Promise.all(
    variants.map(async ({ sku }) => {
      const variant = listOf(data.variants).find(it => it.sku === sku)
      if (!variant) return undefined
      if (isPriced)
        return { price: variant.price ?? undefined, points: variant.points ?? undefined }
      const alone = { ...data, variants: [variant] }
      const product = await productLib.getProduct({ ...place, env, data: alone })
      return product.getPricing(1, token, sku)
    }),
  )
}
