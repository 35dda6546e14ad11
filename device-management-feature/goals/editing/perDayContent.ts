import { gql } from '@apollo/client'
import { contentQuery } from '@pelto/services/content/contentQuery'

type DaysTexts = {
  usage_per_week_headline: string
  usage_per_week_sub_headine: string
  usage_per_week_day_numbers: string[]
}

export const FETCH_GOAL_DAYS = contentQuery<{ result: DaysTexts }>(
  gql`
    query fetchAllCorvessaGoalsDays($locale: String!) {
      result: all_corvessa_set_goals_per_day(locale: $locale, fallback_locale: true) {
        items {
          usage_per_week_headline
          usage_per_week_sub_headine
          usage_per_week_day_numbers
        }
      }
    }
  `,
  { policy: 'cache first' },
)

type MinutesTexts = {
  headline_text_pre_bold: string
  headline_text_bold: string
  headline_text_post_bold: string
  sub_headline_text: string
  legs_text: string
  torso_text: string
  arms_text: string
  total_minutes_text: string
  reset_all_button_text: string
}

export const FETCH_GOAL_MINUTES = contentQuery<{
  result: MinutesTexts
  common: { minutes_short_string: string }
}>(
  gql`
    query fetchAllCorvessaGoalsDays($locale: String!) {
      result: all_corvessa_set_goals_per_day(locale: $locale, fallback_locale: true) {
        items {
          headline_text_pre_bold
          headline_text_bold
          headline_text_post_bold
          sub_headline_text
          legs_text
          torso_text
          arms_text
          total_minutes_text
          reset_all_button_text
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          minutes_short_string
        }
      }
    }
  `,
  { policy: 'cache first' },
)
