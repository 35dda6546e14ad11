import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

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

/** Nothing while they are on their way: the built-in ones would be seen for a moment. */
export const daysTexts = (content: Content<{ result: DaysTexts }>): Entry<DaysTexts> =>
  content.status === 'loading'
    ? {}
    : withDefaults(content.page ?? {}, { usage_per_week_headline: 'How many days a week?' })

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

type MinutesCollections = { result: MinutesTexts; common: { minutes_short_string: string } }

export const FETCH_GOAL_MINUTES = contentQuery<MinutesCollections>(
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

const minutesDefaults = {
  legs_text: 'Legs',
  torso_text: 'Torso',
  arms_text: 'Arms',
  total_minutes_text: 'Total per day',
  reset_all_button_text: 'Back to our suggestion',
  minutes_short_string: 'min',
}

export const minutesTexts = (
  content: Content<MinutesCollections>,
): Entry<MinutesTexts & MinutesCollections['common']> =>
  content.status === 'loading'
    ? {}
    : withDefaults(
        content.status === 'ready' ? { ...content.page, ...content.entries.common } : {},
        minutesDefaults,
      )
