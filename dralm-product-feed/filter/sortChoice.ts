import type { ProductSearchResult, SortOption } from '@qv/dralm-api/search/searchRecords'
import { constructSortParams, type SearchSortParam } from './searchParams'

/** The orders to choose from, and what is sent of the chosen one */
export type SortChoice = { options: SortOption[]; parameter: SearchSortParam[] | null }

export const noSort: SortChoice = { options: [], parameter: [] }

type Row = [value: string | null, name: string]

const listOf = (rows: Row[], chosen?: string | null): SortOption[] =>
  rows.map(([value, name], id) => ({ id, value, name, selected: value === chosen }))

/** Where a market sells without the commerce platform, the search service names no orders. */
const otherMarketRows: Row[] = [
  ['sort_best_match ASC', 'Best Match'],
  ['sort_string_name ASC', 'name A TO Z'],
  ['sort_string_name DESC', 'name Z TO A'],
  ['sort_number_price ASC', 'price Low To High'],
  ['sort_number_price DESC', 'price High  To  Low'],
]

const commerceRows: Row[] = [
  [null, 'Best Match'],
  ['sort_string_name ASC', 'A-Z'],
  ['sort_string_name DESC', 'Z-A'],
  ['sort_number_price ASC', 'Price Low to High'],
  ['sort_number_price DESC', 'Price High to Low'],
]

const hasOrders = (sort?: SortOption[]): sort is SortOption[] => Boolean(sort && sort.length > 1)

/** The orders that come with a result. Without any, a market of the commerce platform keeps its own. */
export function sortIn(
  { sort, NonMaraltSelected }: Pick<ProductSearchResult, 'sort' | 'NonMaraltSelected'>,
  isMaraltMarket: boolean,
  before: SortChoice,
): SortChoice {
  if (hasOrders(sort)) {
    const chosen = sort.find(({ selected }) => selected)
    return { options: sort, parameter: constructSortParams(chosen?.value ?? null) }
  }
  if (isMaraltMarket) return before
  return {
    options: listOf(otherMarketRows, NonMaraltSelected),
    parameter: NonMaraltSelected ? constructSortParams(NonMaraltSelected) : before.parameter,
  }
}

export const chooseSort = ({ options }: SortChoice, { id, value }: SortOption): SortChoice => ({
  options: options.map(option => ({ ...option, selected: option.id === id })),
  parameter: constructSortParams(value),
})

/** The best match, among the orders that came with the result: they are named in its language. */
export const bestMatch = (sort?: SortOption[]): SortChoice => ({
  options: hasOrders(sort)
    ? sort.map(option => ({ ...option, selected: option.value === null }))
    : listOf(commerceRows, null),
  parameter: null,
})
