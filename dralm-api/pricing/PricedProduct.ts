import type { PointGroups, Price, Promotion } from './ProductPricing'

/** What has a price. The pricing writes its results back into it. */
export type PricedRecord = {
  price?: Price | null
  points?: PointGroups | null
  pricingJson?: unknown
  totalPrice?: Price | null
  totalPoints?: PointGroups | null
  promotions?: Promotion[]
}

export type PricedVariant = PricedRecord & {
  sku?: string
  id?: string | null
  globalId?: string | null
  /** The variant that was asked for */
  matchingVariant?: boolean | null
  status?: { status?: string | null; inventory?: string | null } | null
  atpQuantity?: number | null
  backorderQuantity?: number | null
  backorderedAvailableDate?: string | null
  dangerousGoods?: boolean | null
}

export type KitLine = {
  quantity?: number | null
  isMandatory?: boolean | null
  product?: { id?: string; variants?: (PricedVariant | null)[] | null } | null
}

export type BundleStock = {
  status: {
    status: 'sellable' | 'inactive'
    isBackordered: boolean
    backorderedAvailableDate?: string
    inventory: 'inStock' | 'backordered' | 'outOfStock'
  }
  availableQuantity: number
  atpQuantity: number
  maxQuantity: number
  backorderQuantity: number
  dangerousGoods: boolean
}

export type PricedBundle = PricedRecord & {
  /** "kit" is sold at a price of its own, any other is a bundle of chosen products. */
  type?: string | null
  /** In percent */
  retailDiscount?: number | null
  wholesaleDiscount?: number | null
  /** In points */
  cvDiscount?: number | null
  pvDiscount?: number | null
  sbDiscount?: number | null
  kitProducts?: (KitLine | null)[] | null
} & Partial<BundleStock>

/** How and where a product is priced */
type ProductDataSource = {
  /** "maralt": by the commerce platform */
  source?: string | null
  webBaseUrl?: string | null
  apiBaseUrl?: string | null
  storeId?: string | null
  market?: string | null
  language?: string | null
}

/** As the product service sends it; it has more fields than the pricing reads. */
export type PricedProduct = {
  id?: string
  variants?: (PricedVariant | null)[] | null
  bundle?: PricedBundle | null
  productDataSource?: ProductDataSource | null
  error?: unknown
}
