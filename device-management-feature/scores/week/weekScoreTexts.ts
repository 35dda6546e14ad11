import { gql } from '@apollo/client'
import { partQuery, pictureUrl } from '@qv/device-records/partContent'
import type { Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'

const texts = [
  'no_goal_score_text',
  'no_kexi_score_score_text',
  'no_goal_text',
  'no_kexi_score_text',
  'complete_text',
  'in_progress_text',
  'set_goal_button_text',
  'no_kexi_score_instructions',
  'in_progress_not_started_instructions',
  'in_progress_completable_instructions',
  'in_progress_not_completable_instructions',
  'complete_instructions',
  'routine_no_goal_text',
  'routine_no_kexi_score_text',
  'compact_set_goal_button_text',
  'routine_weekly_goal_progress_text',
  'routine_daily_goal_progress_text_1',
  'routine_daily_goal_progress_text_2',
  'routine_daily_goal_progress_text_3',
  'routine_daily_goal_completed_text_1',
  'routine_daily_goal_completed_text_2',
  'routine_daily_goal_completed_text_3',
  'routine_demo_mode_instructions',
  'routine_weekly_breakdown_button_text',
  'compact_no_goal_text',
  'compact_complete_text',
  'compact_no_kexi_score_text_1',
  'compact_no_kexi_score_text_2',
  'compact_in_progress_text_1',
  'compact_in_progress_text_2',
  'compact_in_progress_text_3',
  'compact_in_progress_not_started_instructions',
  'compact_in_progress_completable_instructions',
  'compact_in_progress_not_completable_instructions',
  'compact_complete_instructions',
  'weekly_breakdown_title',
] as const

type Fields = Record<(typeof texts)[number] | 'minutes_short_string', string> & {
  background_imageConnection: Picture
  compact_background_imageConnection: Picture
}

export const WEEK_SCORE_WIDGET = partQuery<Fields>(gql`
  query fetchAllCorvessaKexiScoreWidgetComponents($locale: String!) {
    widget: all_corvessa_kexi_score_widget_component(locale: $locale, fallback_locale: true) {
      items {
        ${texts.join('\n')}
        background_imageConnection { ...pictureUrl }
        compact_background_imageConnection { ...pictureUrl }
      }
    }
    common: all_common_strings(locale: $locale, fallback_locale: true) {
      items {
        minutes_short_string
      }
    }
  }
  ${pictureUrl}
`)

/** What can be pressed has a name, whatever its editors have written. */
const defaults = {
  set_goal_button_text: 'Set a weekly goal',
  compact_set_goal_button_text: 'Set a goal',
  routine_weekly_breakdown_button_text: 'See your week',
  no_goal_score_text: '--',
  no_kexi_score_score_text: '--',
}

export const withWeekScoreDefaults = (fields: Entry<Fields>) => withDefaults(fields, defaults)

export type WeekScoreTexts = ReturnType<typeof withWeekScoreDefaults>

const instructions = {
  not_started: 'in_progress_not_started_instructions',
  completable: 'in_progress_completable_instructions',
  non_completable: 'in_progress_not_completable_instructions',
  complete: 'complete_instructions',
} as const

/** What a person who has a goal and a score can do next. */
export const instructionOf = (texts: WeekScoreTexts, state: keyof typeof instructions) =>
  texts[instructions[state]]

export const compactInstructionOf = (texts: WeekScoreTexts, state: keyof typeof instructions) =>
  texts[`compact_${instructions[state]}`]
