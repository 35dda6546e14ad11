import type { FacetFilter, FacetValue } from '@qv/dralm-api/search/searchRecords'

/** How many values each facet shows */
export type VisibleLimits = Record<string, number>

/** What there is to choose from, and what of it is chosen */
export type FilterChoice = {
  facets: FacetFilter[]
  /** The names of chosen values by their facet, each in the order in which they were chosen */
  chosen: ReadonlyMap<string, string[]>
  limits: VisibleLimits
}

export type FilterChip = Pick<FacetValue, 'Name' | 'Selected'> & { facetId: string }

/** So many values show at first, and so many more with each press. */
export const seeMoreIncrement = 6

export const noFilters: FilterChoice = { facets: [], chosen: new Map(), limits: {} }

/** Whole steps, so that the last chosen value shows */
function getFilterThreshold({ filters }: FacetFilter) {
  const needed = filters.findLastIndex(({ Selected }) => Selected) + 1
  return Math.max(1, Math.ceil(needed / seeMoreIncrement)) * seeMoreIncrement
}

/** The same choice with other counts. What shows stays in view, also once it is given up. */
export const withFacets = (choice: FilterChoice, facets: FacetFilter[]): FilterChoice => ({
  ...choice,
  facets,
  limits: Object.fromEntries(
    facets.map(facet => {
      const shown = choice.limits[facet.facetId] ?? 0
      return [facet.facetId, Math.max(shown, getFilterThreshold(facet))]
    }),
  ),
})

/** The choice that the search service tells with its facets */
export function choiceIn(facets: FacetFilter[], limits: VisibleLimits): FilterChoice {
  const chosen = facets.map(({ facetId, filters }) => {
    const names = filters.filter(({ Selected }) => Selected).map(({ Name }) => Name)
    return [facetId, names] as const
  })
  const filled = chosen.filter(([, names]) => names.length > 0)
  return withFacets({ ...noFilters, chosen: new Map(filled), limits }, facets)
}

export const withoutChoice = (facets: FacetFilter[]): FacetFilter[] =>
  facets.map(facet => ({
    ...facet,
    filters: facet.filters.map(value => ({ ...value, Selected: false })),
  }))

/** Chooses a value, or gives it up. */
export function toggleValue(
  choice: FilterChoice,
  facetId: string,
  { Name, Selected }: Pick<FacetValue, 'Name' | 'Selected'>,
): FilterChoice {
  const toggle = (value: FacetValue) =>
    value.Name === Name ? { ...value, Selected: !Selected } : value
  const facets = choice.facets.map(facet =>
    facet.facetId === facetId ? { ...facet, filters: facet.filters.map(toggle) } : facet,
  )
  const others = (choice.chosen.get(facetId) ?? []).filter(name => name !== Name)
  const names = Selected ? others : [...others, Name]
  const chosen = new Map(choice.chosen).set(facetId, names)
  if (names.length === 0) chosen.delete(facetId)
  return withFacets({ ...choice, chosen }, facets)
}

/** Shows more values of a facet. */
export const increaseThreshold = (choice: FilterChoice, facetId: string): FilterChoice => ({
  ...choice,
  limits: { ...choice.limits, [facetId]: (choice.limits[facetId] ?? 0) + seeMoreIncrement },
})

export const countChosen = ({ chosen }: FilterChoice) => [...chosen.values()].flat().length

/** The chosen values in the order in which they stand in the dialog */
export const chipsOf = ({ facets }: FilterChoice): FilterChip[] =>
  facets.flatMap(({ facetId, filters }) =>
    filters.flatMap(({ Name, Selected }) => (Selected ? [{ Name, Selected, facetId }] : [])),
  )
