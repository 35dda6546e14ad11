import { searchOperations } from './searchOperations'

/** The questions of earlier apps, which know nothing of the commerce platform */
export const {
  GetSearchData,
  GetCategorySearchData,
  GetSearchFilter,
  GetCategoryFilter,
  GetProductCategories,
  GetSuggestionAndDidYouMean,
} = searchOperations({ isCurrent: false })
