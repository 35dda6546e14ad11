import type { Product } from '../products/Product'

export type SortOption = {
  id: number
  /** A field and a direction, as in "sort_string_name ASC"; null for "Best Match" */
  value: string | null
  name: string
  selected: boolean
}

export type FacetValue = { Count: number; Name: string; Selected: boolean }

/** One thing to filter by, with its values */
export type FacetFilter = {
  /** Goes back to the service as the `field` of a filter */
  facetId: string
  facetName: string
  count?: number
  filters: FacetValue[]
}

export type PageableInfo = { Page?: number; Size?: number; Count?: number; TotalCount?: number }

/** A page of results, or all pages so far */
export type ProductSearchResult = {
  productsData: Product[]
  facetFilter?: FacetFilter[]
  sort?: SortOption[]
  pageableInfo?: PageableInfo
  /** What counts as chosen in markets that are not on the commerce platform */
  NonMaraltSelected?: string
}

export type SearchFilterResult = {
  filters?: FacetFilter[]
  pageableInfo: PageableInfo
  error: Error | null
}

export type SearchSuggestions = {
  suggestion: string[]
  didYouMean: string[]
  searchTerm: string
  skuProps: { sku: string }[]
  imageURL: string | string[]
}

type CategoryNode = { id: number; name: string; url?: string; identifier: string }

/** A main category with its two levels below */
export type ProductCategoryNode = CategoryNode & {
  description?: string
  subTitle: string
  categories?: (CategoryNode & {
    parentId?: string
    description?: string
    subCategory?: (CategoryNode & { parentId?: string; describe?: string })[]
  })[]
}

/** The market's commerce settings, which go with every question to the search service */
export type MarketCommerceSettings = {
  /** The market sells through the commerce platform. */
  active?: boolean
  apiBaseUrl?: string
  market: string
  language: string
  storeId?: string
  useSuggestionsViewMore?: boolean
}
