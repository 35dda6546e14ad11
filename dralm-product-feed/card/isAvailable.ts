import { type ProductStatus, statusOf } from '@qv/dralm-api/products/Product'

type Variant = {
  sku?: string | null
  retailPrice?: number | null
  wholeSalePrice?: number | null
  status?: string | ProductStatus | null
}

const isThere = (value: unknown) => value !== undefined && value !== null

/** Whether a variant is sold here. It may still be out of stock. */
export const isAvailable = (variant: Variant) =>
  Boolean(variant.sku) &&
  [variant.retailPrice, variant.wholeSalePrice].every(isThere) &&
  statusOf(variant) === 'sellable'
