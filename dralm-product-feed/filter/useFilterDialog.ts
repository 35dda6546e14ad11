import type { ApolloClient } from '@apollo/client'
import { GetCategoryFilterV2, GetSearchFilterV2 } from '@qv/dralm-api/search/searchClient'
import type {
  FacetFilter,
  FacetValue,
  MarketCommerceSettings,
  ProductSearchResult,
  SortOption,
} from '@qv/dralm-api/search/searchRecords'
import { storage } from '@qv/platform/storage'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  choiceIn,
  countChosen,
  increaseThreshold,
  noFilters,
  toggleValue,
  type VisibleLimits,
  withFacets,
  withoutChoice,
} from './filterChoice'
import { constructFilterParams, filterOptOf } from './searchParams'
import { bestMatch, chooseSort, noSort, sortIn } from './sortChoice'

/** The facets of a search before anything was chosen */
const cleanKey = 'cleanSearchFilter'
/** What has been applied to the results that show */
const appliedKey = 'modifiedSearchFilter'

/** What the dialog reads of a result */
type Result = Pick<ProductSearchResult, 'facetFilter' | 'sort' | 'NonMaraltSelected'>

type Applied = {
  productFilters: FacetFilter[]
  sortParams?: SortOption[]
  visibleFilterOptionsLimit: VisibleLimits
}

const appliedTo = ({ facetFilter = [], sort }: Result, limits: VisibleLimits) =>
  facetFilter.some(({ filters }) => filters.some(({ Selected }) => Selected))
    ? { productFilters: facetFilter, sortParams: sort, visibleFilterOptionsLimit: limits }
    : undefined

const ignore = () => {}
const readStored = <T>(key: string) => readJsonItem<T | undefined>(key, undefined).catch(ignore)
const store = (key: string, value: unknown) => writeJsonItem(key, value).catch(ignore)

export type FilteredSearch = {
  graphQlClient: ApolloClient
  maraltConfig: MarketCommerceSettings
  /** The market sells through the commerce platform. */
  isMaraltMarket: boolean
  searchPhrase: string
  /** The results are those of a category. */
  categoryFlag?: boolean
  categoryIdentifier?: string
  responseProductSearch: ProductSearchResult
  isVisible: boolean
  setFilterBtnCount: (count: number) => void
}

/** What is being chosen in the filter dialog. Nothing of it counts before it is applied. */
export function useFilterDialog(search: FilteredSearch) {
  const { isMaraltMarket, responseProductSearch: result, isVisible, setFilterBtnCount } = search
  const [filters, setFilters] = useState(noFilters)
  const [sort, setSort] = useState(noSort)
  const [isLoading, setIsLoading] = useState(false)
  const hasResult = useRef(false)
  /** Counts the questions to the service and the storage: only the answer to the last one is taken. */
  const questions = useRef(0)

  function ask() {
    // Nobody waits for an earlier one any longer.
    setIsLoading(false)
    questions.current += 1
    const own = questions.current
    return () => own === questions.current
  }

  function takeUp(taken: Result, limits: VisibleLimits) {
    setSort(sortIn(taken, isMaraltMarket, sort))
    if (!taken.facetFilter) {
      setFilters({ ...filters, chosen: noFilters.chosen })
      return
    }
    const choice = choiceIn(taken.facetFilter, limits)
    setFilters(choice)
    setFilterBtnCount(countChosen(choice))
    const applied = appliedTo(taken, limits)
    if (applied) void store(appliedKey, applied)
    else {
      void store(cleanKey, taken.facetFilter)
      // What is there belongs to other results.
      storage.removeItem(appliedKey).catch(ignore)
    }
  }

  const { facetFilter, sort: orders, NonMaraltSelected } = result
  const takeUpResult = useEffectEvent((next: Result) => {
    // While the dialog is open, only further pages of the same search come.
    if (isVisible && hasResult.current) return
    hasResult.current = true
    ask()
    takeUp(next, filters.limits)
  })
  useEffect(
    () => takeUpResult({ facetFilter, sort: orders, NonMaraltSelected }),
    [facetFilter, orders, NonMaraltSelected],
  )

  /** Ticks a value, or unticks it, and counts anew what the others would leave. */
  async function handleChange(facetId: string, value: Pick<FacetValue, 'Name' | 'Selected'>) {
    // The keyboard still reaches what the placeholder covers.
    if (isLoading) return
    const choice = toggleValue(filters, facetId, value)
    setFilters(choice)
    const isLast = ask()
    setIsLoading(true)
    const { graphQlClient: client, maraltConfig, searchPhrase, categoryIdentifier = '' } = search
    const filterOpt = filterOptOf(constructFilterParams(choice))
    const market = { client, ...maraltConfig, filterOpt }
    const { filters: counted = [], error } = search.categoryFlag
      ? await GetCategoryFilterV2({ ...market, categoryId: categoryIdentifier })
      : await GetSearchFilterV2({ ...market, searchTerm: searchPhrase })
    if (!isLast()) return
    if (error) console.warn('ProductSearchAPI: ', error.message)
    else setFilters(withFacets(choice, counted))
    setIsLoading(false)
  }

  async function clearAll() {
    const isLast = ask()
    setFilters({ ...filters, facets: withoutChoice(filters.facets), chosen: noFilters.chosen })
    setFilterBtnCount(0)
    const clean = (await readStored<FacetFilter[]>(cleanKey)) ?? facetFilter
    if (isLast() && clean) setFilters(current => withFacets(current, withoutChoice(clean)))
  }

  /** Gives up what was chosen and not applied. */
  async function resetFilterState() {
    const isLast = ask()
    const stored = await readStored<Applied>(appliedKey)
    const clean = await readStored<FacetFilter[]>(cleanKey)
    if (!isLast()) return
    // Who types another search removes it, and may come back to the same results all the same.
    const applied = stored ?? appliedTo(result, filters.limits)
    if (applied) {
      const { productFilters, sortParams, visibleFilterOptionsLimit } = applied
      const taken = { facetFilter: productFilters, sort: sortParams, NonMaraltSelected }
      takeUp(taken, visibleFilterOptionsLimit)
    } else if (clean) {
      setFilters(choiceIn(clean, {}))
      setSort(bestMatch(orders))
    }
  }

  return {
    filters,
    sort,
    isLoading,
    handleChange,
    clearAll,
    resetFilterState,
    showMoreValues: (facetId: string) => setFilters(increaseThreshold(filters, facetId)),
    onRadioBtnClick: (option: SortOption) => setSort(chooseSort(sort, option)),
  }
}
