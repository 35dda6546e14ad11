import { withDefaults } from '@qv/services/content/withDefaults'

/** What the filter dialog says where its editors have written nothing */
const defaults = {
  filter: 'FILTER',
  sort_by: 'Sort by',
  view_results: 'VIEW RESULTS',
  clear_all: 'Clear All',
  show: 'Show',
  more: 'more',
}

export type FilterTexts = typeof defaults
export type FilterLabels = Partial<FilterTexts>

export const filterTexts = (labels: FilterLabels = {}): FilterTexts =>
  withDefaults(labels, defaults)
