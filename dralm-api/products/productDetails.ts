/*
 * Turns a product as the service answers it into the flat record that a product page reads. The
 * types describe both sides: nested and mostly nullable fields coming in, and variants with prices
 * and points lifted out of their objects going out. `buildProductDetails` first settles whether
 * there is anything to buy. Then it copies the content fields by the names that `productContent`
 * and `variantContent` list, and maps the renamed ones by hand.
 */
import type { ProductStatus, PurchaseTypes } from './Product'
import { pick } from './pick'
import {
  type PartContent,
  type ProductContent,
  productContent,
  type VariantContent,
  variantContent,
} from './productContent'
import type { ServiceBundle, ServiceImages, ServiceVariant } from './ServiceProduct'

type ServiceError = {
  name?: string | null
  message?: string | null
  status?: unknown
  errors?: unknown
  lines?: unknown
}

/** A product in a bundle, as the service sends it */
export type ServicePart = {
  isMandatory?: boolean | null
  quantity?: number | null
  product: PartContent & {
    id?: string | null
    sku?: string | null
    title?: string | null
    refundPolicy?: string | null
    productImages?: ServiceImages
    variants?: ((ServiceVariant & PartContent) | null)[] | null
  }
}

/**
 * `kitProducts` is taken out before it is declared anew, because a plain intersection would demand
 * both types of it at once.
 */
type DetailedBundle = Omit<ServiceBundle, 'kitProducts'> & {
  kitProducts?: (ServicePart | null)[] | null
}

/** A product with all that its own page shows, as the service sends it */
export type ServiceProductDetails = ProductContent & {
  id: string
  title?: string | null
  variants?: ((ServiceVariant & VariantContent) | null)[] | null
  bundle?: DetailedBundle | null
  productImages?: { url: string }[] | null
  refundPolicy?: string | null
  shippingText?: string | null
  error?: ServiceError | null
}

export type PDPVariant = VariantContent & {
  PId: string
  /**
   * The service's own id of the variant, or its position and SKU where it has none, such as `0-A`.
   */
  ID: string
  sku: string
  /** The page can also be opened by it. */
  globalId?: string | null
  Brand?: string | null
  Title?: string | null
  Images: { src: string }[]
  currencyCode?: string | null
  /** The list prices. `dralm-pdp/prices` gives the page those that count now, also in a sale. */
  retailPrice?: number | null
  wholeSalePrice?: number | null
  retailSubscription?: number | null
  wholesaleSubscription?: number | null
  PV?: number | null
  retailSalesPrice?: number | null
  wholesaleSalesPrice?: number | null
  pvSales?: number | null
  isExclusive?: boolean | null
  variantColor?: string | null
  variantLabel?: string | null
  availableQuantity?: number | null
  status?: ProductStatus | null
  purchaseTypes?: PurchaseTypes | null
  pricingJson?: string | null
  /** Empty where there is none, or none that can be read */
  pricingJsonObject: Record<string, unknown>
}

export type PDPProduct = ProductContent & {
  id?: string
  title?: string | null
  /** None in a bundle */
  variants: PDPVariant[]
  bundle?: DetailedBundle | null
  productImages?: { url: string }[] | null
  refund?: string | null
  shipping?: string | null
  /** What the service says of a product that it does not have */
  error?: ServiceError
}

/**
 * Shared: `buildProductDetails` returns this very object when there is no error to add, so it must
 * not be written to.
 */
export const noProduct: PDPProduct = { variants: [], bundle: null }

/**
 * `Object.keys` is typed as `string[]`; the cast gives `pick` the literal names back.
 */
const namesOf = <Fields extends object>(fields: Fields) => Object.keys(fields) as (keyof Fields)[]

/**
 * Null, a text that is no JSON and a parsed `null` all end as an empty object, so a bad price text
 * does not keep the page from opening. `shownPrices` throws on the same text.
 */
function readPricing(pricingJson: string | null | undefined): Record<string, unknown> {
  try {
    return (pricingJson && JSON.parse(pricingJson)) || {}
  } catch {
    return {}
  }
}

export function buildProductDetails(product: ServiceProductDetails | null | undefined): PDPProduct {
  const { variants, bundle } = product ?? {}
  // A bundle is enough to go on without variants; an empty list counts as none.
  if (!product || (!variants?.length && !bundle))
    return product?.error ? { ...noProduct, error: product.error } : noProduct
  // Labels matter where people choose between variants. The count is that of the list as it was
  // sent, nulls included.
  const isChoice = (variants?.length ?? 0) > 1
  // Fields named here come after the `pick` spreads and win where a name is in both. The filters
  // run before `map`, so `position` counts the variants that are left, and it keeps the made-up
  // IDs apart even where two SKUs are equal.
  return {
    ...pick(product, namesOf(productContent)),
    ...pick(product, ['id', 'title', 'productImages']),
    refund: product.refundPolicy,
    shipping: product.shippingText,
    bundle: bundle ?? null,
    variants: (variants ?? [])
      .filter(variant => variant !== null)
      .filter(({ variantLabel }) => variantLabel || !isChoice)
      .map((variant, position) => ({
        ...pick(variant, namesOf(variantContent)),
        ...pick(variant, ['globalId', 'isExclusive', 'variantColor', 'variantLabel']),
        ...pick(variant, ['availableQuantity', 'status', 'purchaseTypes', 'pricingJson']),
        PId: product.id,
        ID: variant.id || `${position}-${variant.sku}`,
        sku: variant.sku ?? '',
        Brand: variant.primaryBrand,
        Title: variant.title,
        Images: (variant.productImages ?? []).map(image => ({ src: image?.url ?? '' })),
        currencyCode: variant.price?.currencyCode,
        retailPrice: variant.price?.retail,
        wholeSalePrice: variant.price?.wholesale,
        retailSubscription: variant.price?.retailSubscription,
        wholesaleSubscription: variant.price?.wholesaleSubscription,
        PV: variant.points?.wholesale?.pv,
        pricingJsonObject: readPricing(variant.pricingJson),
      })),
  }
}
