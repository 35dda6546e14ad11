import type { FilterChoice } from './filterChoice'

/** What the products of a search have to fulfil, as the search service takes it */
export type SearchFilterParam = {
  field: string
  operation: 'BETWEEN' | 'IN'
  /** Names of values with commas between them; a name can hold commas itself. */
  value: string
}

export type SearchSortParam = { field: string; direction: string }

export const constructFilterParams = ({
  chosen,
}: Pick<FilterChoice, 'chosen'>): SearchFilterParam[] =>
  [...chosen].map(([field, names]) => ({
    field,
    operation: field === 'range_facet_price' ? 'BETWEEN' : 'IN',
    value: names.join(','),
  }))

/** From a field and a direction, as in "sort_string_name ASC"; null leaves the order to the service. */
export function constructSortParams(value: string | null): SearchSortParam[] | null {
  if (value === null) return null
  const [field = '', direction = ''] = value.split(' ')
  return [{ field, direction }]
}

/** The filters as a question to the search service takes them */
export const filterOptOf = (filters: SearchFilterParam[]) => JSON.stringify({ filters })

/** The order as a question takes it. An empty list is sent, too. */
export const sortOptOf = (sort: SearchSortParam[] | null) => sort && JSON.stringify({ sort })
