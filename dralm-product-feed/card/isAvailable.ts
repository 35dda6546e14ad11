import { type ProductVariant, statusOf } from '@qv/dralm-api/products/Product'

const isThere = (value: unknown) => value !== undefined && value !== null

/** Whether a variant is sold here. It may still be out of stock. */
export const isAvailable = (variant: ProductVariant) =>
  [variant.retailPrice, variant.wholeSalePrice, variant.sku].every(isThere) &&
  statusOf(variant) === 'sellable'
