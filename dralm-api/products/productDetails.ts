import type { ProductStatus, PurchaseTypes } from './Product'
import type { ServiceBundle, ServiceVariant } from './ServiceProduct'

/** Content goes to the page as the service sends it. */
const variantContent = [
  'description',
  'disclaimers',
  'ingredients',
  'faqs',
  'productDetails',
  'resources',
  'usage',
  'features',
  'benefits',
  'disclaimerWarnings',
  'salesDisclaimer',
  'nettoWeight',
  'size',
  'activeEventDisclaimer',
] as const

const productContent = [
  'results',
  'usage',
  'faqs',
  'activeEventDisclaimer',
  'productDetails',
  'sustainability',
  'resources',
  'ingredients',
  'features',
  'benefits',
  'disclaimers',
  'disclaimerWarnings',
  'description',
  'salesText',
  'salesLabel',
  'salesDisclaimer',
] as const

type Content<Keys extends readonly string[]> = { [Key in Keys[number]]?: unknown }

type ServiceError = {
  name?: string | null
  message?: string | null
  status?: unknown
  errors?: unknown
  lines?: unknown
}

/** A product with all that its own page shows, as the service sends it */
export type ServiceProductDetails = Content<typeof productContent> & {
  id: string
  title?: string | null
  variants?: ((ServiceVariant & Content<typeof variantContent>) | null)[] | null
  bundle?: ServiceBundle | null
  productImages?: { url: string }[] | null
  refundPolicy?: string | null
  shippingText?: string | null
  error?: ServiceError | null
}

export type PDPVariant = Content<typeof variantContent> & {
  PId: string
  ID: string
  sku: string
  /** The page can also be opened by it. */
  globalId?: string | null
  Brand?: string | null
  Title?: string | null
  Images: { src: string }[]
  currencyCode?: string | null
  /** The list prices. The page writes into these and the sale prices below what is true now. */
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
  salesText?: string | null
  salesLabel?: string | null
  pricingJson?: string | null
  /** Empty where there is none, or none that can be read */
  pricingJsonObject: Record<string, unknown>
}

export type PDPProduct = Content<typeof productContent> & {
  id?: string
  title?: string | null
  /** None in a bundle */
  variants: PDPVariant[]
  bundle?: ServiceBundle | null
  productImages?: { url: string }[] | null
  refund?: string | null
  shipping?: string | null
  /** What the service says of a product that it does not have */
  error?: ServiceError
}

export const noProduct: PDPProduct = { variants: [], bundle: null }

function pick<Source extends object, Key extends keyof Source>(
  source: Source,
  keys: readonly Key[],
) {
  return Object.fromEntries(keys.map(key => [key, source[key]])) as Pick<Source, Key>
}

function readPricing(pricingJson: string | null | undefined): Record<string, unknown> {
  try {
    return (pricingJson && JSON.parse(pricingJson)) || {}
  } catch {
    return {}
  }
}

/** The page writes prices into the bundle, and the answer may not be written to. */
const copyOfBundle = (bundle: ServiceBundle): ServiceBundle => ({
  ...bundle,
  price: bundle.price && { ...bundle.price },
  points: bundle.points && {
    ...bundle.points,
    wholesale: bundle.points.wholesale && { ...bundle.points.wholesale },
  },
})

export function buildProductDetails(product: ServiceProductDetails | null | undefined): PDPProduct {
  const { variants, bundle } = product ?? {}
  if (!product || (!variants?.length && !bundle))
    return product?.error ? { ...noProduct, error: product.error } : noProduct
  const isChoice = (variants?.length ?? 0) > 1
  return {
    ...pick(product, productContent),
    ...pick(product, ['id', 'title', 'productImages']),
    refund: product.refundPolicy,
    shipping: product.shippingText,
    bundle: bundle ? copyOfBundle(bundle) : null,
    variants: (variants ?? [])
      .filter(variant => variant !== null)
      .filter(({ variantLabel }) => variantLabel || !isChoice)
      .map((variant, position) => ({
        ...pick(variant, variantContent),
        ...pick(variant, ['globalId', 'isExclusive', 'variantColor', 'variantLabel']),
        ...pick(variant, ['availableQuantity', 'status', 'purchaseTypes', 'pricingJson']),
        ...pick(variant, ['salesText', 'salesLabel']),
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
