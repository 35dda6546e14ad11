import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    current_goal_header: string
    goal_target_iconConnection: Picture
    days_per_week_text: string
    minutes_per_day_text: string
    minutes_per_day_explanation_text_1: string
    minutes_per_day_explanation_text_2: string
    single_recommendation_text_1: string
    single_recommendation_text_2: string
    restore_text: string
    revitalize_text: string
    recover_text: string
    update_goal_button_text: string
  }
  concerns: { title: string }
}

/** The goal is told only where it can also be set, so that page's texts must be there too. */
export const FETCH_GOAL_SUMMARY = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaCurrentGoal($locale: String!) {
      result: all_corvessa_current_goal_widget(locale: $locale, fallback_locale: true) {
        items {
          current_goal_header
          goal_target_iconConnection {
            ...pictureUrl
          }
          days_per_week_text
          minutes_per_day_text
          minutes_per_day_explanation_text_1
          minutes_per_day_explanation_text_2
          single_recommendation_text_1
          single_recommendation_text_2
          restore_text
          revitalize_text
          recover_text
          update_goal_button_text
        }
      }
      concerns: all_corvessa_set_goals_concerns_page(locale: $locale, fallback_locale: true) {
        items {
          title
        }
      }
    }
    ${pictureUrl}
  `,
  { policy: 'cache first' },
)
