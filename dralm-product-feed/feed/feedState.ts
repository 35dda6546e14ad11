import type {
  MarketCommerceSettings,
  ProductSearchResult,
} from '@qv/dralm-api/search/searchRecords'
import { firstPage, noPages, type Pages } from './pages'

/** What somebody looks for */
export type Question = {
  /** A term, or the identifier of a category */
  query: string
  isCategory: boolean
  /** As people read it */
  text: string
  /** The filters and the order that were chosen, as the service takes them */
  filterOpt?: string
  sortOpt?: string
}

/** A question with all that has come of it */
export type Search = Question & {
  /** Each time it is asked has its own: an answer to an older one is dropped. */
  number: number
  /** Its number when it began: filters and another order leave it the same search. */
  begun: number
  status: 'asking' | 'answered' | 'nothing found' | 'failed'
  pages: Pages
  /** The last answer, with the products of all pages */
  result?: ProductSearchResult
}

export type FeedState = {
  phase: 'starting' | 'failed' | 'open'
  /** The kind of failure */
  errorType?: string
  /** How the market sells */
  settings?: MarketCommerceSettings
  /** All products of the market */
  feed: Pages
  /** How many there are, once that is known */
  total?: number
  /** While there is one, its results stand in place of the feed. */
  search?: Search
  /** The categories lead to the products, unless they have failed. */
  hasCategories: boolean
  /** A main category is open. */
  isInCategory: boolean
  showsCancel: boolean
  /** The search box shows its recent searches or suggestions, and nothing else shows. */
  isFocus: boolean
}

export const firstState: FeedState = {
  phase: 'starting',
  feed: noPages,
  hasCategories: false,
  isInCategory: false,
  showsCancel: false,
  isFocus: false,
}

/** The button that cancels a search stays until it is pressed. */
export const start = (
  { showsCancel, isInCategory }: FeedState,
  hasCategories: boolean,
): FeedState => ({ ...firstState, hasCategories, showsCancel, isInCategory })

export const beginSearch = (state: FeedState, question: Question, number: number): FeedState => ({
  ...state,
  search: { ...question, number, begun: number, status: 'asking', pages: noPages },
  showsCancel: true,
})

/** The results so far stay until the new ones have come. */
export const narrowSearch = (
  state: FeedState,
  asked: Required<Pick<Search, 'number' | 'filterOpt'>> & Pick<Search, 'sortOpt'>,
): FeedState =>
  state.search ? { ...state, search: { ...state.search, ...asked, status: 'asking' } } : state

/** The first page of a search has come. Filters that match nothing leave the way back to them. */
export function answerSearch(state: FeedState, result: ProductSearchResult, size: number) {
  const { search } = state
  if (!search) return state
  const total = result.pageableInfo?.TotalCount
  const isFound = Boolean(total) || search.filterOpt !== undefined
  return {
    ...state,
    search: {
      ...search,
      result,
      status: isFound ? 'answered' : 'nothing found',
      pages: firstPage(result.productsData, isLastPage(1, size, total)),
    },
  } satisfies FeedState
}

/** Without a total no further page is asked for. */
export const isLastPage = (page: number, size: number, total = 0) => page * size >= total

export const failSearch = (state: FeedState): FeedState =>
  state.search
    ? {
        ...state,
        search: {
          ...state.search,
          result: undefined,
          status: 'failed',
          pages: noPages,
        },
      }
    : state

/** Back to the categories, as they were left. */
export const leaveCategory = (state: FeedState): FeedState => ({ ...state, search: undefined })

/** Back to the feed, where it was left. */
export const leaveSearch = (state: FeedState, hasCategories: boolean): FeedState => ({
  ...state,
  search: undefined,
  hasCategories,
  isInCategory: false,
  showsCancel: false,
})
