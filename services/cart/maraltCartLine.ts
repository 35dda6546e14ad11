/*
 * Turns a shop item and a quantity into the line that the commerce platform takes. The item's type
 * decides the path: kits and bundles become a head sku followed by one sku for each part that is
 * kept, and the rest becomes a single DEFAULT sku. Both share the quantity and the subscription
 * fields. Nothing is kept between calls.
 */
import { type CartItem, isItemSubscriptionOnly } from './CartItem'

type MaraltCartSku = {
  skuId: string
  productId?: string
  type: 'DEFAULT' | 'SKUKIT' | 'BUNDLE' | 'MANDATORY' | 'OPTIONAL'
  skuQuantity?: number
  backOrdered?: boolean
  availableChannels?: unknown
}

/** One line of a cart on the commerce platform */
export type MaraltCartLine = {
  quantity: number
  skus: MaraltCartSku[]
  isSubscription?: boolean
  subscription?: { frequencyPeriod: string; frequencyType: string }
  properties?: { isBackOrdered: boolean; productId?: string }
}

const bundleTypes: Record<string, 'SKUKIT' | 'BUNDLE'> = { skuKit: 'SKUKIT', bundle: 'BUNDLE' }

/** A product as the platform takes it; of a bundle it wants to know which variants were chosen. */
export function getMrlBodyFromItem(
  item: CartItem,
  quantity: number,
  optionalBundleSkus: string[] = [],
): MaraltCartLine {
  const isSubscription = isItemSubscriptionOnly(item)
  const line = {
    quantity,
    isSubscription,
    ...(isSubscription && { subscription: { frequencyPeriod: '1', frequencyType: 'MONTHS' } }),
  }
  const { ID, PId, sku, type, status, availableChannels } = item
  // The lookup heeds case: skuKit is found, while SKUKIT would go on as a single product.
  const bundleType = bundleTypes[type ?? '']
  if (!bundleType) {
    const isVariant = !type || type.toLowerCase() === 'variants'
    // typeof null is 'object' as well, hence the ?. after it.
    const isBackOrdered = typeof status === 'object' && status?.isBackordered
    return {
      ...line,
      skus: [{ skuId: sku, productId: isVariant ? PId : ID, type: 'DEFAULT' }],
      ...(isBackOrdered && { properties: { isBackOrdered, productId: ID } }),
    }
  }
  const parts = (item.bundleProducts ?? []).flatMap((part): MaraltCartSku[] => {
    // An index past the end gives undefined, and the next line drops that part.
    const variant = part.product.variants[part.selectedVariant ?? 0]
    if (!variant?.sku || !(part.isMandatory || optionalBundleSkus.includes(variant.sku))) return []
    return [
      {
        productId: part.product.id ?? undefined,
        skuId: variant.sku,
        type: part.isMandatory ? 'MANDATORY' : 'OPTIONAL',
        skuQuantity: part.quantity ?? 1,
        backOrdered: variant.status?.isBackordered === true,
        availableChannels,
      },
    ]
  })
  // Parts left out do not count here, and with no parts some gives false.
  return {
    ...line,
    skus: [{ productId: ID, skuId: sku, type: bundleType, availableChannels }, ...parts],
    properties: { isBackOrdered: parts.some(part => part.backOrdered), productId: ID },
  }
}
