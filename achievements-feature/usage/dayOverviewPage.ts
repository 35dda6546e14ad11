import { gql } from '@apollo/client'
import { contentQuery } from '@pelto/services/content/contentQuery'

export const FETCH_ALL_ACHIEVEMENTS_DAY_OVERVIEW_PAGES = contentQuery<{
  result: {
    title: string
    date_selector_header: string
    treatments_header: string
    corvessa_usage_header: string
  }
}>(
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
