/*
 * Asks the commerce platform for prices and both returns the answer and writes it into the variant
 * or bundle in question. `askCommercePrices` first collects the SKUs, for which it calls itself
 * once per listed variant of a bundle, then posts the request for the whole and has
 * `readCommercePricing` translate the answer. The records are changed in place, so whoever else
 * holds the product sees the new prices too.
 */
import { httpClient } from '@qv/services/http/httpClient'
import { chosenVariants } from './bundleStock'
import { type CommerceAnswer, readCommercePricing } from './commercePricing'
import type { PricedBundle, PricedProduct, PricedVariant } from './PricedProduct'
import type { ProductPricing } from './ProductPricing'
import { reportFailure } from './reportFailure'
import { hasContent, isNullOrEmpty } from './values'

type CommerceQuestion = {
  variant?: PricedVariant | null
  bundle?: PricedBundle | null
  kitSkus?: string[] | null
  quantity?: number | null
  /** The person's access token, which the platform wants as it is, without a scheme */
  auth?: string
  /** The product's own unless given */
  productId?: string
  sponsorId?: string
}

/**
 * Throws where there is no base address. The call stands inside the `try` of `askCommercePrices`,
 * so this ends as a reported failure with an empty result, not as a rejection.
 */
function addressOf(source: PricedProduct['productDataSource'], productId: string) {
  const { apiBaseUrl, language, market, storeId } = source ?? {}
  if (!apiBaseUrl) throw new Error('The product does not say where it is priced')
  // A base with "apis" anywhere in it is taken as complete; any other gets the service path
  // appended.
  const base = apiBaseUrl.includes('apis')
    ? apiBaseUrl
    : `${apiBaseUrl}/orchestrationservices/storefront`
  const locale = encodeURIComponent(`${language}_${market?.toUpperCase()}`)
  const store = encodeURIComponent(storeId ?? '')
  return `${base}/catalogs/products/${encodeURIComponent(productId)}/promotions?locale=${locale}&storeId=${store}&includeInventoryStatus=true`
}

/**
 * What a variant or bundle costs this person on the commerce platform, promotions included. The
 * products chosen for a bundle are priced before it. Empty where the platform fails.
 */
export async function askCommercePrices(
  product: PricedProduct,
  question: CommerceQuestion,
): Promise<ProductPricing> {
  const { variant, bundle, auth, sponsorId } = question
  if (isNullOrEmpty(variant) && isNullOrEmpty(bundle)) return {}
  // A quantity of 0 counts as 1, just like a missing one.
  const quantity = question.quantity || 1
  const productId = question.productId || product.id || ''

  const skusOf = async () => {
    // A variant goes before a bundle that is given along with it, here and in the choice of
    // `record` below.
    if (hasContent(variant)) return [{ skuId: variant.sku, productId, type: 'DEFAULT' }]
    if (!hasContent(bundle)) return undefined
    const chosen = chosenVariants(bundle, question.kitSkus ?? []).map(one => ({
      ...one,
      productId: one.line.product?.id,
      quantity: Number(one.line.quantity ?? 1),
    }))
    // A first variant that only stands in for a mandatory line is not priced by itself, but its
    // SKU is still sent with the bundle.
    const listed = chosen.filter(({ isListed }) => isListed)
    // These calls run side by side. Each has a variant, so the recursion goes no deeper, and each
    // handles its own failed request, so one failure does not stop the bundle's request.
    await Promise.all(listed.map(one => askCommercePrices(product, { ...one, auth, sponsorId })))
    return chosen.map(one => ({
      skuId: one.variant.sku,
      productId: one.productId,
      quantity: one.quantity,
      type: 'kit',
    }))
  }

  const skus = await skusOf()
  const record = hasContent(variant) ? variant : bundle
  try {
    const { data } = await httpClient.post<CommerceAnswer | undefined>(
      addressOf(product.productDataSource, productId),
      {
        categoryId: ['all_products'],
        quantity: String(quantity),
        productId,
        isSubscriptionIncludedInPromotion: false,
        isFromBrowse: true,
        skus,
      },
      {
        headers: {
          'Content-Type': 'application/json',
          ...(auth && { Authorization: auth }),
          ...(sponsorId && { 'x-orvanta-sponsorid': sponsorId }),
        },
      },
    )
    // The currency comes from the price that the record already has, as the answer is not read for
    // one.
    const pricing = readCommercePricing(data, record?.price?.currencyCode)
    const { price, points, promotions } = pricing
    if (record) {
      Object.assign(record, { totalPrice: price, totalPoints: points, promotions })
      // `price` and `points` hold for one piece. A request for 3 sets the totals only and leaves
      // these two as they were.
      if (quantity === 1) Object.assign(record, { price, points })
    }
    return pricing
  } catch (error) {
    reportFailure('The commerce platform gave no prices', error)
    return {}
  }
}
