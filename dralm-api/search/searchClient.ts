/*
 * Builds one set of search questions for the service version whose fields end in V2. No price
 * functions are passed in, so rows keep the prices that buildProducts gave them. The category
 * search waits for its page, logs the rows and returns the same result.
 */
import { searchOperations } from './searchOperations'

export { createProductClient as createSearchClient } from '@qv/services/cms/createProductClient'
export { getImage } from '../products/buildProducts'
export { GetFormatedData, mapFacetFilter } from './searchAnswers'

const current = searchOperations({ isCurrent: true })

export const GetSearchDataV2 = current.GetSearchData
export const GetSearchFilterV2 = current.GetSearchFilter
export const GetCategoryFilterV2 = current.GetCategoryFilter
export const GetProductCategoriesV2 = current.GetProductCategories
export const GetSuggestionAndDidYouMeanV2 = current.GetSuggestionAndDidYouMean

export const GetCategorySearchDataV2: typeof current.GetCategorySearchData = async listing => {
  const result = await current.GetCategorySearchData(listing)
  console.log('Parsed product list:', result.productsData)
  return result
}
