import type { ApolloClient } from '@apollo/client'
import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import type {
  MarketCommerceSettings,
  ProductSearchResult,
} from '@qv/dralm-api/search/searchRecords'
import type { ComponentProps } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import type { ProductCardProps } from '../card/ProductCard'
import type { ProductCategory } from '../categories/ProductCategory'
import type { SearchResultInfo } from '../categories/SearchResultInfo'
import type { ProductSearch } from '../search/ProductSearch'
import type { CardOptions } from './cardOptions'
import type { ProductFeedContentStackProps } from './feedTexts'

type SearchProps = ComponentProps<typeof ProductSearch>
type ResultProps = ComponentProps<typeof SearchResultInfo>
type CategoryProps = ComponentProps<typeof ProductCategory>

/** How the list looks, and what can be done with it */
export type ListOptions = CardOptions & {
  contentStackData?: ProductFeedContentStackProps
  searchContentStackData?: SearchProps['contentStackData'] & ResultProps['contentStackData']
  isLighttheme?: boolean
  emptyMessage?: string

  showSearchField?: boolean
  /** The products are reached through their categories. */
  showProductCategory?: boolean
  showProductCountView?: boolean
  showProductList?: boolean
  showFilterButton?: boolean
  showFilterChips?: boolean
  /** One row that scrolls sideways */
  horizontal?: boolean
  showsHorizontalScroll?: boolean

  onProductCardClick?: (sku: string) => void
  /** The cards have a box to select them with. */
  showSelectIcon?: boolean
  allowMultiselection?: boolean
  addSelectedProducts?: (variants: ProductVariant[]) => void

  pageViewStyle?: StyleProp<ViewStyle>
  numberOfProductsStyle?: StyleProp<TextStyle>
  addToOfferButtonStyle?: StyleProp<ViewStyle>
  addToOfferButtonTextStyle?: StyleProp<TextStyle>
  productCardStyle?: StyleProp<ViewStyle>
  ProductPVstyle?: StyleProp<TextStyle>
  multiSelectIconStyle?: ProductCardProps['iconStyle']
}

/** What there is to show now, and whom to tell what somebody does */
type ListState = Pick<ProductCardProps, 'showDiscountedPrices' | 'showWholeSalePrice'> & {
  productListData?: Product[]
  /** Another list begins at its top. */
  listKey?: string
  /** A search keeps its own while it is narrowed down or put into another order. */
  searchKey?: string
  loadMore?: () => void
  /** More products are on their way to the end of the list. */
  isLoadingMore?: boolean
  /** They have not come. */
  hasLoadMoreFailed?: boolean
  /** How many products there are */
  validProductCount?: number
  /** Markets whose cards show no brand */
  brandBlacklist?: string[]

  graphqlClient?: ApolloClient
  /** How the market sells */
  mrlConfig?: MarketCommerceSettings
  isMaraltMarket?: boolean

  /** What is looked for, as people read it */
  searchText?: string
  isSearchApiCalling?: boolean
  responseProductSearch?: ProductSearchResult
  showZeroResult?: boolean
  /** Given when the search has failed, not when there is nothing */
  onSearchAgain?: () => void
  /** They stay as they were left while products show. */
  hasCategories?: boolean
  /** The products may show; otherwise the categories lead to them. */
  showSearchProducts?: boolean
  showSearchCancelButton?: boolean
  /** Something is open below the search field, which has the page to itself meanwhile. */
  isFocus?: boolean
  setSearchIsFocus?: (isFocus: boolean) => void
  categoryFlag?: boolean
  categoryIdentifier?: string
  updateProductCategoryUI?: boolean

  onSearchCompleted?: (text: string) => void
  onSearchCancelBtnClick?: () => void
  onSearchSuggestionClick?: (sku: string) => void
  onFilterOptionChange?: ResultProps['onFilterOptionChange']
  onSubCategorySelected?: CategoryProps['onSubCategorySelected']
  /** Given while the products of a category show. Without a search field only this leads back. */
  onCategoryLeave?: () => void
  onProductCategorySelected?: CategoryProps['onProductCategorySelected']
  onCategoryError?: (hasFailed: boolean) => void
}

export type ProductFeedUIProps = ListOptions &
  ListState & {
    /** For the words after the number of products */
    filterLabelStyle?: StyleProp<TextStyle>
  }
