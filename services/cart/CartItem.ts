type Status = { isBackordered?: boolean | null }

type PurchaseTypes = { buyOnce?: boolean | null; subscription?: boolean | null }

/** A part of a bundle, with the variant that was chosen */
type BundleProduct = {
  product: { id?: string | null; variants: { sku?: string | null; status?: Status | null }[] }
  selectedVariant?: number
  isMandatory?: boolean | null
  quantity?: number | null
}

/** What the carts read of a product: the rows of lists and of the product page have all of it. */
export type CartItem = {
  sku: string
  ID?: string
  /** The product's id */
  PId?: string
  /** "variants", or the kind of a bundle: "skuKit" or "bundle" */
  type?: string | null
  /** Some rows have its text alone. */
  status?: string | Status | null
  purchaseTypes?: PurchaseTypes | null
  availableChannels?: unknown
  bundleProducts?: BundleProduct[] | null
}

/** A branded item that may ride along. */
export type VimbrelMe = { code: string; name: string; label: string }

export const isItemSubscriptionOnly = ({ purchaseTypes }: Pick<CartItem, 'purchaseTypes'>) =>
  purchaseTypes?.buyOnce === false && purchaseTypes.subscription === true

export type CartOrder = {
  items: CartItem | CartItem[]
  /** Of each item */
  quantity?: number
  vimbrelme?: VimbrelMe | null
  /** Optional parts of a bundle come along only when they are named. */
  optionalBundleSkus?: string[]
}

/** A product of which only the numbers are known */
export type SkuOrder = {
  sku: string
  productId: string
  quantity: number
  oneTime: boolean
  vimbrelme?: VimbrelMe
}
