/*
 * Puts together the wording of the product search from its editors' labels, the shared strings and
 * the English defaults.
 */
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { withDefaults } from '@qv/services/content/withDefaults'

/** What the search says where its editors have written nothing */
const defaults = {
  search_for_products: 'Search for products',
  cancel: 'Cancel',
  your_recent_searches: 'Your Recent Searches',
  clear_all: 'Clear All',
  did_you_mean: 'Did You Mean',
  view_all_search_results: 'View all search results for',
  product_suggestions: 'Product Suggestions',
  no_suggestions_found: 'No suggestions found',
  we_could_not_find_anything: 'We could not find anything for',
  try_search_for_different_term: 'Try searching for a different term or check the spelling.',
  keep_shopping: 'KEEP SHOPPING',
}

/**
 * Derived from the defaults, so a text added there is known to both types at once.
 */
export type SearchTexts = typeof defaults
export type SearchLabels = { [Name in keyof SearchTexts]?: string }

export function searchTexts(labels: SearchLabels = {}): SearchTexts {
  // The products' page has no field for it.
  const { noSuggestionsFound } = getCommonStrings()
  // The shared string goes in as a default, so a label of the search's own still comes first. An
  // empty shared string counts as absent and gives way to the English one.
  return withDefaults(labels, {
    ...defaults,
    no_suggestions_found: noSuggestionsFound || defaults.no_suggestions_found,
  })
}
