import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'

type View = { background_imageConnection: Picture; next_button_text: string }

type Collections = {
  result: {
    landing_headline: string
    landing_sub_headline: string
    landing_body_text_1: string
    landing_body_text_2: string
    landing_reset_goals_text: string
    landing_kexi_score_iconConnection: Picture
    summary_headline: string
    summary_sub_headline: string
    set_goal_summary_disclaimer_text: string
    setting_goal_distractor_text: string
    set_goal_failed_alert_title: string
    set_goal_failed_alert_message: string
    goal_setting_views: { goal_setting_view: View }[]
  }
  concerns: { title: string; headline_text: string }
  perDay: { title: string }
  common: { ok_string: string }
}

export const FETCH_SET_GOALS = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaSetGoals($locale: String!) {
      result: all_corvessa_onboarding_set_goals(locale: $locale, fallback_locale: true) {
        items {
          landing_headline
          landing_sub_headline
          landing_body_text_1
          landing_body_text_2
          landing_reset_goals_text
          landing_kexi_score_iconConnection {
            ...pictureUrl
          }
          summary_headline
          summary_sub_headline
          set_goal_summary_disclaimer_text
          setting_goal_distractor_text
          set_goal_failed_alert_title
          set_goal_failed_alert_message
          goal_setting_views {
            ... on CorvessaOnboardingSetGoalsGoalSettingViewsGoalSettingView {
              goal_setting_view {
                background_imageConnection {
                  ...pictureUrl
                }
                next_button_text
              }
            }
          }
        }
      }
      concerns: all_corvessa_set_goals_concerns_page(locale: $locale, fallback_locale: true) {
        items {
          title
          headline_text
        }
      }
      perDay: all_corvessa_set_goals_per_day(locale: $locale, fallback_locale: true) {
        items {
          title
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
        }
      }
    }
    ${pictureUrl}
  `,
)

const title = 'Your weekly goal'
const defaults = {
  landing_headline: title,
  landing_reset_goals_text: 'Remove my goal',
  summary_headline: 'Your goal',
  setting_goal_distractor_text: 'Saving your goal …',
  set_goal_failed_alert_title: 'Your goal was not saved',
}
const buttons = ['Set my goal', 'Next', 'Next', 'Next', 'Save my goal']

/** None at all, or one for each step, since the last one saves the goal. */
const viewsOf = (written: { goal_setting_view?: Entry<View> }[]) =>
  written.length === 0
    ? []
    : Array.from({ length: Math.max(written.length, buttons.length) }, (_, step) =>
        withDefaults(written[step]?.goal_setting_view ?? {}, { next_button_text: buttons[step] }),
      )

/** What the flow cannot do without has a text of its own where its editors have written none. */
export const setGoalsTexts = (
  page: Entry<Collections['result']>,
  { concerns, common }: { [Name in keyof Collections]: Entry<Collections[Name]> },
) => ({
  ...withDefaults(page, defaults),
  title: concerns.title || title,
  ok_string: common.ok_string || 'OK',
  views: viewsOf(page.goal_setting_views ?? []),
})

export type SetGoalsTexts = ReturnType<typeof setGoalsTexts>
