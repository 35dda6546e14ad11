/*
 * Puts together the GraphQL question behind a product's own page from pieces that are plain
 * strings, not GraphQL fragments. The content fields come from `selectionOf` over the same lists
 * by which `buildProductDetails` copies, so a field added there is both asked for and passed on.
 */
import { gql, type TypedDocumentNode } from '@apollo/client'
import {
  partContent,
  partVariantContent,
  productContent,
  selectionOf,
  variantContent,
} from './productContent'
import type { ServiceProductDetails } from './productDetails'

/**
 * A bare string and not `gql`, which would fail to parse a selection without an operation around
 * it.
 */
const status = 'status { isBackordered status backorderedAvailableDate }'
const purchaseTypes = 'purchaseTypes { buyOnce subscription }'
/**
 * Shared by variants, the parts' variants and the bundle itself: a field added here is asked for
 * in all three.
 */
const prices = `
  currencyCode retail wholesale retailSales wholesaleSales retailSubscription wholesaleSubscription
`

/** The service has results for variants too, but pages show those of the product. */
const variant = `
  id sku globalId title variantColor variantLabel primaryBrand availableQuantity isExclusive
  pricingJson
  price { ${prices} }
  points { wholesale { pv } }
  productImages { url }
  ${status}
  ${purchaseTypes}
  ${selectionOf({ ...variantContent, results: productContent.results })}
`

const partVariant = `
  id sku title variantColor variantLabel brandFamily primaryBrand availableQuantity
  price { ${prices} }
  points { wholesale { pv } }
  productImages { url }
  ${status}
  ${selectionOf(partVariantContent)}
`

/**
 * Takes in `partVariant`, which has to be declared above, since the text is put together as the
 * module loads.
 */
const bundle = `
  availableQuantity availableChannels chargeShipping customerTypes grpDiscount isExclusive
  kitProducts {
    isMandatory
    product {
      id title secondaryTitle variantSelectLabel refundPolicy shippingText
      categories { displayName id }
      productImages { url }
      variants { ${partVariant} }
      ${selectionOf(partContent)}
    }
    quantity
  }
  cvDiscount
  points { wholesale { pv cv sb } }
  price { ${prices} }
  ${purchaseTypes}
  ${status}
  type wholesaleDiscount
`

/**
 * `market` and `language` may be missing, as the query declares them nullable; the id is
 * `String!`.
 */
export type ProductDetailsQuestion = { productById: string; market?: string; language?: string }

/** All that a product's own page shows */
export const GET_PRODUCT_BY_ID: TypedDocumentNode<
  { productById?: ServiceProductDetails | null },
  ProductDetailsQuestion
> = gql`
  query ProductById($productById: String!, $market: String, $language: String) {
    productById(id: $productById, market: $market, language: $language) {
      id title secondaryTitle refundPolicy shippingText
      productImages { url }
      variants { ${variant} }
      bundle { ${bundle} }
      error { name message status errors lines }
      ${selectionOf(productContent)}
    }
  }
`
