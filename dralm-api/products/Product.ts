/** As the product service sends it */
export type ProductStatus = {
  /** "sellable" lets a product go into the cart. */
  status: string
  isBackordered?: boolean
  backorderedAvailableDate?: string
}

export type PurchaseTypes = { buyOnce?: boolean; subscription?: boolean }

/** A product in a bundle, with the variant that goes into the cart */
export type KitProduct = {
  isMandatory: boolean
  quantity: number
  product: { id: string; variants: { sku: string; status?: ProductStatus }[] }
  /** Only where the whole kit goes into the cart as it is */
  selectedVariant?: number
}

/**
 * One thing that can be bought: a variant of a product, or a bundle as a whole. The names of the
 * fields are those that the cart services know. Prices are those shown when the row was built.
 */
export type ProductVariant = {
  /** The product's id */
  PId: string
  /** Unique in the list that it came with */
  key: string
  ID: string
  sku: string
  currencyCode?: string
  retailPrice?: number
  wholeSalePrice?: number
  retailSubscription?: number
  wholesaleSubscription?: number
  /** The list prices; a price shown that differs from them is a sale price. */
  retailPriceOriginal?: number
  wholeSalePriceOriginal?: number
  /** Points for distributors */
  PV?: number
  Brand?: string | null
  Title?: string | null
  salesLabel?: string
  salesText?: string
  /** An address, or "" */
  Image: string
  /** Null is none. */
  availableQuantity?: number | null
  variantColor?: string | null
  variantLabel?: string | null
  /** Its text alone, or the whole record where products were asked for by their SKUs */
  status?: string | ProductStatus
  backorderStatus?: ProductStatus
  purchaseTypes?: PurchaseTypes
  /** "variants", or the kind of a bundle, such as "skuKit" and "bundle" */
  type?: string
  isExclusive?: boolean
  availableChannels?: unknown
  bundleProducts: KitProduct[]
  /** It was asked for by its own SKU. */
  matchingVariant?: boolean
  /** Its parts are to be chosen first, on the product's own page. */
  forcePDPOnQuickAddCart?: boolean
}

/** A product in a list; it has at least one row. */
export type Product = {
  id: string
  /** Above the choice between its variants */
  variantSelectLabel?: string
  variants: ProductVariant[]
  isSelected: boolean
  salesLabel?: string
  /** The names of the sales that ran when it was asked for. Its prices count as long as these run. */
  pricedIn?: string
  /** The variant that was asked for is not sold here: nothing goes into the cart before a choice. */
  needsChoice?: boolean
  /** The numbers of its variants that have no row, since they lack a name or a price */
  unlisted?: string[]
  /** One of these, where somebody has typed it: its page tells that it is not to be had. */
  typedUnlisted?: string
}

/** Both forms of a row's status tell the same. */
export const statusOf = ({ status }: { status?: string | ProductStatus | null }) =>
  typeof status === 'string' ? status : status?.status

/** The variant with which a product shows: the one that was asked for, or its first. */
export const variantAtFirst = ({ variants }: Product) =>
  variants.find(({ matchingVariant }) => matchingVariant) ?? variants[0]

type Stocked = { availableQuantity?: number | null }

/** What has been sold more often than it was there has less than nothing in stock. */
export const isInStock = ({ availableQuantity }: Stocked) => (availableQuantity ?? 0) > 0

export const isBuyable = (variant: ProductVariant) =>
  statusOf(variant) === 'sellable' && isInStock(variant)

/** Whether a product can go into the cart: its first variant decides, whichever is shown. */
export const canBeBought = ({ variants: [first] }: Product): boolean =>
  first !== undefined && isBuyable(first)
