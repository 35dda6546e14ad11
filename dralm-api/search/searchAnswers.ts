import type {
  FacetFilter,
  FacetValue,
  ProductCategoryNode,
  ProductSearchResult,
  SearchSuggestions,
  SortOption,
} from './searchRecords'

export type ServiceList<Item> = (Item | null)[] | null | undefined

export type ServiceFacet = { Key: string; Name?: string | null; values?: ServiceList<FacetValue> }
export type ServiceSort = { Key: string; Name: string; Selected: boolean }
export type ServiceCategory = {
  identifier: string
  parentId?: string
  properties: { name: string; imageURL?: string; description?: string }
  subCategories?: ServiceList<ServiceCategory>
}

/** Missing entries are left out, and keep their place in the count. A missing list stays so. */
const mapPresent = <Item, Mapped>(
  list: ServiceList<Item>,
  map: (item: Item, position: number) => Mapped,
): Mapped[] | undefined =>
  list?.flatMap((item, position) => (item ? [map(item, position)] : [])) ?? undefined

/** How many values of a facet are offered at a time */
const valuesAtATime = 6

export const readFacets = (facets: ServiceList<ServiceFacet>): FacetFilter[] | undefined =>
  mapPresent(facets, ({ Key, Name, values }) => ({
    facetId: Key,
    facetName: Name ?? '',
    count: valuesAtATime,
    filters: mapPresent(values, value => value) ?? [],
  }))

/** It throws where there are no values: such counts are none. */
export function mapFacetFilter({ Key, Name, values }: ServiceFacet): FacetFilter {
  const filters = mapPresent(values, ({ Count, Name, Selected }) => ({ Count, Name, Selected }))
  if (!filters) throw new TypeError(`The search service has no values for "${Key}"`)
  return { facetId: Key, facetName: Name ?? '', filters }
}

/** The service does not name its own order, the best match; that is chosen where nothing else is. */
export function readSort(sort: ServiceList<ServiceSort>): SortOption[] | undefined {
  const options = mapPresent(sort, ({ Key, Name, Selected }, position) => ({
    id: position + 1,
    value: Key,
    name: Name,
    selected: Selected,
  }))
  const isOtherChosen = options?.some(({ selected }) => selected === true)
  return (
    options && [{ id: 0, value: null, name: 'Best Match', selected: !isOtherChosen }, ...options]
  )
}

export const readCategories = (categories: ServiceList<ServiceCategory>) =>
  mapPresent(
    categories,
    ({ identifier, properties, subCategories }, id): ProductCategoryNode => ({
      id,
      name: properties.name,
      url: properties.imageURL,
      description: properties.description,
      subTitle: 'Products',
      identifier,
      categories: mapPresent(subCategories, (child, id) => ({
        id,
        identifier: child.identifier,
        parentId: child.parentId,
        name: child.properties.name,
        description: child.properties.description,
        url: child.properties.imageURL,
        subCategory: mapPresent(child.subCategories, (grandchild, id) => ({
          id,
          identifier: grandchild.identifier,
          parentId: grandchild.parentId,
          name: grandchild.properties.name,
          describe: grandchild.properties.description,
          url: grandchild.properties.imageURL,
        })),
      })),
    }),
  )

/** Nothing that could be suggested counts as no suggestions. */
export const readSuggestions = (answer?: Partial<SearchSuggestions> | null): SearchSuggestions => ({
  suggestion: answer?.suggestion ?? [],
  didYouMean: answer?.didYouMean ?? [],
  searchTerm: answer?.searchTerm ?? '',
  skuProps: answer?.skuProps ?? [],
  imageURL: answer?.imageURL ?? [],
})

/** Joins a page of results to those before it; their facets, sort and counts are the new ones. */
export const GetFormatedData = (
  result: ProductSearchResult,
  page: number,
  previous?: Partial<ProductSearchResult>,
): ProductSearchResult => ({
  ...result,
  productsData: [...(page === 1 ? [] : (previous?.productsData ?? [])), ...result.productsData],
  NonMaraltSelected: 'sort_best_match ASC',
})
