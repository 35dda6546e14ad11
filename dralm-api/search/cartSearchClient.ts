/*
 * Builds the search operations of the cart, which ask `productLib` for the price of single rows
 * and lay the answer over what the search gave. There are two sets: the current one, exported with
 * `V2` names, and an older one. The older one also prices category listings this way, unless the
 * service's answer already holds sale prices.
 */
import type { ProductPricing } from '../pricing/ProductPricing'
import { productLib } from '../pricing/productLib'
import type { Product, ProductVariant } from '../products/Product'
import { type Pricing, type ServiceProducts, searchOperations } from './searchOperations'

export { createProductClient as createSearchClient } from '@qv/services/cms/createProductClient'
export { getImage } from '../products/buildProducts'
export { GetFormatedData, mapFacetFilter } from './searchAnswers'

/** What has no price, or 0, keeps its own; points can be 0. */
function withPrices(row: ProductVariant, { price = {}, points }: ProductPricing): ProductVariant {
  // Points of 0 are a value, so `??` is used here and `||` for prices. With retail 0 and wholesale
  // 38, a row of 50 and 40 keeps 50 and gets 38 as both wholesale prices.
  const pv = points?.wholesale?.pv ?? row.PV
  const retail = Number(price.retail)
  const wholesale = Number(price.wholesale)
  return {
    ...row,
    retailPrice: Number(price.retailSales) || retail || row.retailPrice,
    wholeSalePrice: Number(price.wholesaleSales) || wholesale || row.wholeSalePrice,
    retailPriceOriginal: retail || row.retailPriceOriginal,
    wholeSalePriceOriginal: wholesale || row.wholeSalePriceOriginal,
    PV: pv === undefined ? undefined : Number(pv),
  }
}

/** Asks for the price of each row by itself. Where one cannot be had, all keep theirs. */
const priceRows: Pricing = async (products, { market, language, environment = 'test', okta }) => {
  // A row without an answer stays as it is; a rejection goes on to the `catch` below.
  const priceRow = async (row: ProductVariant) => {
    const { getPricingForId } = productLib
    const pricing = await getPricingForId(row.sku, market, language, 1, environment, okta)
    return pricing ? withPrices(row, pricing) : row
  }
  const price = async (product: Product): Promise<Product> => ({
    ...product,
    variants: await Promise.all(product.variants.map(priceRow)),
  })
  // One failed row gives back the products as they came, so a list never mixes new prices with old
  // ones because of a failure.
  return Promise.all(products.map(price)).catch(() => products)
}

const hasSalePrices = (products: ServiceProducts) =>
  products?.some(product =>
    product?.variants?.some(variant => {
      // The inner fallback is for an empty or missing text, the outer one for the text `null`. An
      // empty object counts as present.
      const { retail, wholesale } = JSON.parse(variant?.pricingJson || '{}') ?? {}
      return retail && wholesale
    }),
  )

const current = searchOperations({ isCurrent: true, forCart: true, priceSearch: priceRows })

export const GetSearchDataV2 = current.GetSearchData
export const GetCategorySearchDataV2 = current.GetCategorySearchData
export const GetSearchFilterV2 = current.GetSearchFilter
export const GetCategoryFilterV2 = current.GetCategoryFilter
export const GetProductCategoriesV2 = current.GetProductCategories
export const GetSuggestionAndDidYouMeanV2 = current.GetSuggestionAndDidYouMean

export const {
  GetSearchData,
  GetCategorySearchData,
  GetSearchFilter,
  GetCategoryFilter,
  GetProductCategories,
  GetSuggestionAndDidYouMean,
} = searchOperations({
  isCurrent: false,
  forCart: true,
  priceSearch: priceRows,
  // One variant with sale prices is enough to leave the whole listing as it is.
  priceCategory: async (products, listing, answered) =>
    hasSalePrices(answered) ? products : priceRows(products, listing, answered),
})
