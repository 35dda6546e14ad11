import type { Product, ProductVariant } from './Product'

function forMember(variant: ProductVariant): ProductVariant {
  const { wholeSalePrice: price, wholeSalePriceOriginal: regular } = variant
  // A sale can have a price where the list has none: there is no former one to strike through then.
  if (price) return { ...variant, wholeSalePriceOriginal: regular || price }
  const { retailPrice, retailPriceOriginal } = variant
  return { ...variant, wholeSalePrice: retailPrice, wholeSalePriceOriginal: retailPriceOriginal }
}

/** Members see the retail price of what has no wholesale price, or one of 0. */
export const withMemberPrices = (products: Product[]): Product[] =>
  products.map(product => ({ ...product, variants: product.variants.map(forMember) }))
