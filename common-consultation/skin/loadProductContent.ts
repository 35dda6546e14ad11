import { ProductsBySkus } from '@qv/dralm-api/products/products'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import type {
  ProductContentBySku,
  RecommendationAnswer,
} from '../recommendations/SkinRecommendations'
import { recommendedSkus } from './recommendedSkus'

/**
 * Each recommended SKU with its product, as far as the market has them. It rejects when the products
 * cannot be asked for, or when the answer is none.
 */
export async function loadProductContent(
  answer: RecommendationAnswer,
): Promise<ProductContentBySku> {
  const ids = recommendedSkus(answer)
  if (ids.length === 0) return {}
  const products = await ProductsBySkus({
    ids,
    market: getLocalization(LocalizationFormat.JUST_COUNTRY),
    language: getLocalization(LocalizationFormat.CS_JUST_LANGUAGE),
  })
  return Object.fromEntries(
    products.flatMap(product =>
      product.variants
        .filter(({ sku }) => product.id && ids.includes(sku))
        .map(variant => [variant.sku, { ...product, variants: [{ ...variant, PId: product.id }] }]),
    ),
  )
}
