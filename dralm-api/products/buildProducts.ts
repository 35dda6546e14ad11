import type { KitProduct, Product, ProductVariant } from './Product'
import type { ServiceBundle, ServiceImages, ServiceProduct, ServiceVariant } from './ServiceProduct'
import { shownPrices } from './shownPrices'

type Rules = {
  /** Everything that the cart wants to know of a row */
  forCart?: boolean
  /** Only sales change the list prices. */
  salesOnly?: boolean
  /** The product has its sale label, too. */
  labelled?: boolean
  salesText?: boolean
  exclusive?: boolean
}

/** What the rows of a product differ in, by the question that they answer */
const rulesOf = {
  feed: {},
  sku: { forCart: true },
  search: { labelled: true, salesText: true, exclusive: true },
  category: { labelled: true, salesText: true },
  cartSearch: { salesOnly: true, salesText: true, exclusive: true },
} satisfies Record<string, Rules>

export type ProductQuestion = keyof typeof rulesOf

const addressIn = (images: ServiceImages) => images?.[0]?.thumbnail || images?.[0]?.url

/** The small picture of the variant, or else of its product; "" where there is none */
export const getImage = (ofVariant: ServiceImages, ofProduct: ServiceImages): string =>
  addressIn(ofVariant) || addressIn(ofProduct) || ''

/** The fields that a variant and a bundle fill in the same way */
const commonFields = (
  { price, status, purchaseTypes, availableQuantity }: ServiceVariant | ServiceBundle,
  { forCart }: Rules,
) => ({
  currencyCode: price?.currencyCode ?? undefined,
  retailPriceOriginal: price?.retail ?? undefined,
  wholeSalePriceOriginal: price?.wholesale ?? undefined,
  availableQuantity,
  status: (forCart ? status : status?.status) ?? undefined,
  backorderStatus: status ?? undefined,
  purchaseTypes: purchaseTypes ?? undefined,
})

const hasListPrices = ({ price }: ServiceVariant | ServiceBundle) =>
  [price?.retail, price?.wholesale].every(it => it !== null && it !== undefined)

function variantRow(
  product: ServiceProduct,
  variant: ServiceVariant,
  [productAt, variantAt]: [number, number],
  activeSales: string[],
  rules: Rules,
): ProductVariant {
  const sku = variant.sku ?? ''
  const key = `${productAt}-${variantAt}-${sku}`
  return {
    PId: product.id,
    key,
    ID: variant.id || (rules.forCart ? `${variantAt}-${sku}` : key),
    sku,
    ...commonFields(variant, rules),
    ...shownPrices(variant, activeSales, { salesOnly: !!rules.salesOnly }),
    Brand: variant.primaryBrand,
    Title: variant.title,
    salesLabel: variant.salesLabel ?? undefined,
    ...(rules.salesText && { salesText: variant.salesText ?? undefined }),
    ...(rules.exclusive && { isExclusive: variant.isExclusive ?? undefined }),
    Image: getImage(variant.productImages, product.productImages),
    variantColor: variant.variantColor,
    variantLabel: variant.variantLabel,
    type: 'variants',
    bundleProducts: [],
  }
}

/** A whole kit goes into the cart with the first variant of each part; else people choose first. */
function cartFields({ availableChannels, kitProducts, type }: ServiceBundle) {
  const parts = kitProducts ?? []
  const isWhole = type === 'skuKit'
  return {
    availableChannels,
    bundleProducts: isWhole
      ? parts.map((part): KitProduct => ({ ...part, selectedVariant: 0 }))
      : parts,
    forcePDPOnQuickAddCart: parts.length > 0 && !isWhole,
  }
}

function bundleRow(
  product: ServiceProduct,
  bundle: ServiceBundle,
  productAt: number,
  activeSales: string[],
  rules: Rules,
): ProductVariant {
  const key = `${productAt}-${product.id}`
  return {
    PId: product.id,
    key,
    ID: product.id || key,
    sku: product.id,
    ...commonFields(bundle, rules),
    ...shownPrices(bundle, activeSales, { salesOnly: !!rules.salesOnly }),
    Brand: null,
    Title: product.title ?? null,
    salesLabel: (!rules.salesOnly && product.salesLabel) || '',
    ...(rules.salesText && { salesText: '' }),
    Image: getImage([], product.productImages),
    variantColor: null,
    variantLabel: null,
    type: bundle.type ?? undefined,
    bundleProducts: [],
    ...(rules.forCart && cartFields(bundle)),
  }
}

/**
 * The products of an answer, each with a row for whatever of it can be bought. What has no price is
 * left out, and with it a product that has nothing else. `activeSales` are the names of the sales
 * that run in the market, in order, and `pricedIn` those that ran when the products were asked for.
 */
export function buildProducts(
  products: (ServiceProduct | null)[] | null | undefined,
  activeSales: string[],
  question: ProductQuestion,
  pricedIn?: string,
): Product[] {
  const rules: Rules = rulesOf[question]
  // Positions are those of the answer, whatever is left out of it.
  return (products ?? []).flatMap((product, productAt) => {
    if (!product) return []
    const { id, variants, bundle, variantSelectLabel, salesLabel } = product
    const isChoice = (variants?.length ?? 0) > 1
    const rows = (variants ?? []).flatMap((variant, variantAt) =>
      variant && hasListPrices(variant) && (variant.variantLabel || !isChoice)
        ? [variantRow(product, variant, [productAt, variantAt], activeSales, rules)]
        : [],
    )
    // Without a list of variants nobody knows whether the bundle is all there is.
    if (variants?.length === 0 && bundle && hasListPrices(bundle))
      rows.push(bundleRow(product, bundle, productAt, activeSales, rules))
    if (rows.length === 0) return []
    const unlisted = (variants ?? []).flatMap(variant =>
      variant?.sku && !rows.some(({ sku }) => sku === variant.sku) ? [variant.sku] : [],
    )
    return [
      {
        id,
        variantSelectLabel: variantSelectLabel ?? undefined,
        variants: rows,
        isSelected: false,
        pricedIn,
        ...(unlisted.length > 0 && { unlisted }),
        ...(rules.labelled && { salesLabel: salesLabel ?? '' }),
      },
    ]
  })
}
