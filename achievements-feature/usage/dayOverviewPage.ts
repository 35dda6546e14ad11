import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'

type DayPage = {
  title: string
  date_selector_header: string
  treatments_header: string
  corvessa_usage_header: string
}

export const FETCH_ALL_ACHIEVEMENTS_DAY_OVERVIEW_PAGES = contentQuery<{ result: DayPage }>(
  gql`
    query fetchAllAchievementsDayOverviewPages($locale: String!) {
      result: all_achievements_day_overview_page(locale: $locale, fallback_locale: true) {
        items {
          title
          date_selector_header
          treatments_header
          corvessa_usage_header
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** Also where the CMS has failed: the day itself is known. */
export const dayTexts = (page: Entry<DayPage> = {}) => withDefaults(page, { title: 'Your day' })
