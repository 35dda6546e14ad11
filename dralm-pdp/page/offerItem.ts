import type { PurchaseTypes } from '@qv/dralm-api/products/Product'
import type { PDPProduct, PDPVariant } from '@qv/dralm-api/products/productDetails'
import { isAvailable } from '@qv/dralm-product-feed/card/isAvailable'
import type { BundlePart } from '../choice/parts'
import type { BundlePrices } from '../prices/priceRules'

type Common = {
  /** The prices that count now, and for a sale the regular ones beside them */
  retailPrice?: number | null
  wholeSalePrice?: number | null
  retailPriceOriginal?: number | null
  wholeSalePriceOriginal?: number | null
  PV?: number | null
  bundleProducts: BundlePart[]
  type?: string | null
}

type VariantItem = PDPVariant & Common & { type: 'variants' }

type BundleItem = Common & {
  /** The product's id, as `ID` */
  sku: string
  ID: string
  Title?: string | null
  purchaseTypes?: PurchaseTypes | null
  availableChannels?: unknown
  Images: { src: string }[]
}

/** What goes into the cart */
export type OfferItem = VariantItem | BundleItem

export function variantItem(variant: PDPVariant): VariantItem {
  const item: VariantItem = { ...variant, bundleProducts: [], type: 'variants' }
  if (!variant.retailSalesPrice) return item
  return {
    ...item,
    retailPriceOriginal: variant.retailPrice,
    wholeSalePriceOriginal: variant.wholeSalePrice,
    retailPrice: variant.retailSalesPrice,
    wholeSalePrice: variant.wholesaleSalesPrice || variant.wholeSalePrice,
    PV: variant.pvSales || variant.PV,
  }
}

/** Its prices are totals for the quantity on the page. */
export function bundleItem(
  { id = '', title, bundle, productImages }: PDPProduct,
  { price, pv }: BundlePrices,
  parts: BundlePart[],
): BundleItem {
  return {
    sku: id,
    ID: id,
    Title: title,
    retailPrice: price.retailSales || price.retail,
    wholeSalePrice: price.wholesaleSales || price.wholesale,
    retailPriceOriginal: price.retail,
    wholeSalePriceOriginal: price.wholesale,
    PV: pv,
    bundleProducts: parts,
    purchaseTypes: bundle?.purchaseTypes,
    type: bundle?.type,
    availableChannels: bundle?.availableChannels,
    Images: [{ src: productImages?.[0]?.url ?? '' }],
  }
}

/** Whether this market sells it; it may still be out of stock. */
export const isSold = ({ id, bundle }: PDPProduct, variant: PDPVariant | undefined) =>
  variant ? isAvailable(variant) : bundle?.status?.status === 'sellable' && Boolean(id)
