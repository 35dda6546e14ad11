import { isInStock, type ProductVariant } from '@qv/dralm-api/products/Product'

export type LabelOptions = {
  showBackorders?: boolean
  showOos?: boolean
  showSale?: boolean
  showBundle?: boolean
  /** All sales have one text; otherwise a variant's own one comes first. */
  useSaleOverwrite?: boolean
  /** A sale is one of wholesale prices. */
  showWholeSalePrice?: boolean
  backorderText?: string
  oosText?: string
  saleLabelOverwrite?: string
  bundleLabelText?: string
}

export type LabelKind = 'backorder' | 'oos' | 'sale' | 'bundle'
export type Label = { kind: LabelKind; text: string }

/** The prices of which a card shows one or two */
export const pricesOf = (variant: ProductVariant | undefined, isWholesale = false) =>
  isWholesale
    ? { price: variant?.wholeSalePrice, regular: variant?.wholeSalePriceOriginal }
    : { price: variant?.retailPrice, regular: variant?.retailPriceOriginal }

/** What stands over a product's picture: one label, and for a bundle that is to be had another. */
export function labelsOf(
  variant: ProductVariant,
  {
    showBackorders = false,
    showOos = true,
    showSale = true,
    showBundle = true,
    useSaleOverwrite = true,
    showWholeSalePrice,
    backorderText = 'Backordered',
    oosText = 'Out of Stock',
    saleLabelOverwrite = 'Sale',
    bundleLabelText = 'Bundle',
  }: LabelOptions,
): Label[] {
  if (showBackorders && variant.backorderStatus?.isBackordered)
    return [{ kind: 'backorder', text: backorderText }]
  // A service that does not count its stock leaves the number out.
  if (showOos && variant.availableQuantity !== undefined && !isInStock(variant))
    return [{ kind: 'oos', text: oosText }]

  const labels: Label[] = []
  const { price, regular } = pricesOf(variant, showWholeSalePrice)
  const saleText = (!useSaleOverwrite && variant.salesLabel) || saleLabelOverwrite
  if (showSale && price !== regular && saleText) labels.push({ kind: 'sale', text: saleText })
  if (showBundle && variant.type !== 'variants')
    labels.push({ kind: 'bundle', text: bundleLabelText })
  return labels
}
