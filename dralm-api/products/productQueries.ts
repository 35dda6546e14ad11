/*
 * Holds the GraphQL questions for lists of products: the ids on a page, the number that can be
 * shown, and the products themselves by id, by SKU or for a whole locale. A feed takes two steps,
 * first `getProductIDs` with `skip` and `limit`, then `getProducts` with the ids of that answer.
 * The shared pieces are plain strings that go into the `gql` templates as the module loads, so
 * they have to be declared above their use.
 */
import { gql, type TypedDocumentNode } from '@apollo/client'
import type { ServiceProduct } from './ServiceProduct'

/**
 * Both are required here though the queries declare them nullable, so callers fill in their
 * defaults first.
 */
type Market = { market: string; language: string }
type Page = Market & { skip: number; limit: number }
/**
 * Each level can be null, and so can a single product in the list; readers need a fallback at
 * every step.
 */
type ProductList = { productsById?: { products?: (ServiceProduct | null)[] | null } | null }

const image = '{ url alt thumbnail }'
const status = 'status { isBackordered status backorderedAvailableDate }'
const purchaseTypes = 'purchaseTypes { buyOnce subscription }'

/**
 * The two belong together: GraphQL refuses an operation that uses a variable it does not declare,
 * or declares one it does not use.
 */
const page = {
  declared: '$market: String, $language: String, $skip: Int, $limit: Int',
  given: 'market: $market, language: $language, skip: $skip, limit: $limit',
}

/** Which products lie on a page; they are then asked for by their ids. */
export const getProductIDs: TypedDocumentNode<
  { publishedProducts?: { totalCount?: number | null; productIds?: unknown[] | null } | null },
  Page
> = gql`
  query PublishedProducts(${page.declared}) {
    publishedProducts(${page.given}) {
      totalCount
      productDataSource { apiBaseUrl source storeId webBaseUrl }
      productIds
      error { message name }
    }
  }
`

/** How many of a market's products can be shown */
export const getProductsCount: TypedDocumentNode<
  { publishedProducts?: { validCount?: number | null } | null },
  Page
> = gql`
  query PublishedProducts(${page.declared}) {
    publishedProducts(${page.given}) {
      validCount
      error { message name }
    }
  }
`

/**
 * `salePrices` holds the names of further fields to ask for inside `price`, such as `retailSales
 * wholesaleSales`.
 */
const listVariant = (salePrices: string) => `
  id sku title
  productImages ${image}
  price { currencyCode retail wholesale ${salePrices} }
  points { wholesale { cv pv } }
  pricingJson availableQuantity primaryBrand variantColor variantLabel
  ${status}
  ${purchaseTypes}
`

/**
 * No `pricingJson` is asked for here, so the sale prices of a bundle can come only from the fields
 * in `salePrices`.
 */
const listBundle = (salePrices: string) => `
  availableQuantity
  points { wholesale { pv } }
  price { retail wholesale ${salePrices} currencyCode }
  ${purchaseTypes}
  ${status}
  type
`

/**
 * `ids` carries product ids for a feed page, and SKUs when `priceAgain` asks. `[String!]!` allows
 * no null among them, which is why `idsIn` filters the list first.
 */
export const getProducts: TypedDocumentNode<ProductList, Market & { ids: string[] }> = gql`
  query getProducts($ids: [String!]!, $market: String, $language: String) {
    productsById(ids: $ids, market: $market, language: $language) {
      products {
        id salesLabel
        variants { salesLabel ${listVariant('')} }
        variantSelectLabel
        bundle { ${listBundle('retailSales wholesaleSales')} }
        productImages { thumbnail url }
        title
      }
    }
  }
`

/** Products of which a variant has one of the SKUs, with what the cart wants to know of them */
export const GET_PRODUCTS_BY_SKU: TypedDocumentNode<ProductList, Market & { ids: string[] }> = gql`
  query ProductsById($ids: [String!]!, $market: String, $language: String) {
    productsById(ids: $ids, market: $market, language: $language) {
      products {
        id
        variants { ${listVariant('retailSales wholesaleSales')} }
        variantSelectLabel
        bundle {
          ${listBundle('retailSales wholesaleSales')}
          availableChannels
          kitProducts { isMandatory product { variants { ${status} sku } id } quantity }
        }
        productImages { thumbnail url }
        title
      }
    }
  }
`

/** All products of a locale such as "en_US", in short */
export const GET_PRODUCTS: TypedDocumentNode<
  { publishedProducts?: { products?: (ServiceProduct | null)[] | null } | null },
  { locale: string }
> = gql`
  query PublishedProducts($locale: String!) {
    publishedProducts(locale: $locale) {
      products {
        id
        variants {
          sku title
          productImages ${image}
          price { currencyCode retail wholesale }
          points { wholesale { cv pv } }
          availableQuantity primaryBrand
        }
      }
    }
  }
`
