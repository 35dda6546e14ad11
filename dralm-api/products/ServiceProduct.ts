import type { KitProduct, ProductStatus, PurchaseTypes } from './Product'

/** Services leave out what they do not know, or send null. */
type Sent<T> = { [Key in keyof T]?: T[Key] | null }

export type ServicePrice = Sent<{
  currencyCode: string
  retail: number
  wholesale: number
  /** The service's own sale prices; 0 is none. */
  retailSales: number
  wholesaleSales: number
  retailSubscription: number
  wholesaleSubscription: number
}>

export type ServiceImages = (Sent<{ url: string; thumbnail: string }> | null)[] | null | undefined

/** What variants and bundles have in common */
type Sellable = {
  price: ServicePrice
  points: Sent<{ wholesale: Sent<{ pv: number }> }>
  availableQuantity: number
  status: ProductStatus
  purchaseTypes: PurchaseTypes
}

export type ServiceVariant = Sent<
  Sellable & {
    id: string
    sku: string
    title: string
    productImages: ServiceImages
    /** JSON, see `shownPrices` */
    globalId: string
    pricingJson: string
    primaryBrand: string
    variantColor: string
    variantLabel: string
    salesLabel: string
    salesText: string
    isExclusive: boolean
  }
>

export type ServiceBundle = Sent<
  Sellable & { type: string; availableChannels: unknown; kitProducts: KitProduct[] }
>

/** As the services of products and of searches send it; each question asks for a part of this. */
export type ServiceProduct = { id: string } & Sent<{
  title: string
  salesLabel: string
  variantSelectLabel: string
  variants: (ServiceVariant | null)[]
  bundle: ServiceBundle
  productImages: ServiceImages
}>
