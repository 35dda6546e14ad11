import { gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'

export const FETCH_ALL_ACHIEVEMENTS_AWARD_SUMMARY_PAGES = contentQuery<{
  result: { title: string; latest_awards_header: string; active_challenges_button_text: string }
}>(
  gql`
    query fetchAllAchievementsAwardSummaryPages($locale: String!) {
      result: all_achievements_award_summary_page(locale: $locale, fallback_locale: true) {
        items {
          title
          latest_awards_header
          active_challenges_button_text
        }
      }
    }
  `,
  { missing: 'is empty' },
)

export const FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_SUMMARY_COMPONENTS = contentQuery<{
  result: { view_all_button_text: string }
}>(
  gql`
    query fetchAllAchievementsAwardGroupSummaryCompponents($locale: String!) {
      result: all_achievements_award_group_summary_component(
        locale: $locale
        fallback_locale: true
      ) {
        items {
          view_all_button_text
        }
      }
    }
  `,
  { missing: 'is empty' },
)

export const FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_PAGES = contentQuery<{ result: { title: string } }>(
  gql`
    query fetchAllAchievementsAwardGroupPages($locale: String!) {
      result: all_achievements_award_group_page(locale: $locale, fallback_locale: true) {
        items {
          title
        }
      }
    }
  `,
  { missing: 'is empty' },
)
