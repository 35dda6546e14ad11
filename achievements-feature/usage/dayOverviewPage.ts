/*
 * Declares the query for the words of the day overview and fills in a title where none has come.
 * The entry's type is derived from the query, so a field added there reaches dayTexts without a
 * second declaration.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

type DayPage = CollectionsOf<typeof FETCH_ALL_ACHIEVEMENTS_DAY_OVERVIEW_PAGES>['result']

export const FETCH_ALL_ACHIEVEMENTS_DAY_OVERVIEW_PAGES = contentQuery(
  'fetchAllAchievementsDayOverviewPages',
  {
    result: from('all_achievements_day_overview_page', {
      title: text,
      date_selector_header: text,
      treatments_header: text,
      corvessa_usage_header: text,
    }),
  },
  { missing: 'is empty' },
)

/** Also where the CMS has failed: the day itself is known. */
export const dayTexts = (page: Entry<DayPage> = {}) => withDefaults(page, { title: 'Your day' })
