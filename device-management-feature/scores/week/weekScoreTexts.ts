/*
 * Names the texts and pictures that the score widget asks of the content service, and picks the
 * instruction that fits a state. The fields of the query pass through withWeekScoreDefaults, and
 * its result type is what the components and both instruction functions take. A new text therefore
 * starts in the query, and its type follows from there.
 */
import { type PartOf, partQuery } from '@qv/device-records/partContent'
import type { Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

/**
 * The widget's own texts and the short word for minutes come from two different content types, but
 * WeekScoreTexts has them side by side.
 */
export const WEEK_SCORE_WIDGET = partQuery('fetchAllCorvessaKexiScoreWidgetComponents', {
  widget: from('all_corvessa_kexi_score_widget_component', {
    no_goal_score_text: text,
    no_kexi_score_score_text: text,
    no_goal_text: text,
    no_kexi_score_text: text,
    complete_text: text,
    in_progress_text: text,
    set_goal_button_text: text,
    no_kexi_score_instructions: text,
    in_progress_not_started_instructions: text,
    in_progress_completable_instructions: text,
    in_progress_not_completable_instructions: text,
    complete_instructions: text,
    routine_no_goal_text: text,
    routine_no_kexi_score_text: text,
    compact_set_goal_button_text: text,
    routine_weekly_goal_progress_text: text,
    routine_daily_goal_progress_text_1: text,
    routine_daily_goal_progress_text_2: text,
    routine_daily_goal_progress_text_3: text,
    routine_daily_goal_completed_text_1: text,
    routine_daily_goal_completed_text_2: text,
    routine_daily_goal_completed_text_3: text,
    routine_demo_mode_instructions: text,
    routine_weekly_breakdown_button_text: text,
    compact_no_goal_text: text,
    compact_complete_text: text,
    compact_no_kexi_score_text_1: text,
    compact_no_kexi_score_text_2: text,
    compact_in_progress_text_1: text,
    compact_in_progress_text_2: text,
    compact_in_progress_text_3: text,
    compact_in_progress_not_started_instructions: text,
    compact_in_progress_completable_instructions: text,
    compact_in_progress_not_completable_instructions: text,
    compact_complete_instructions: text,
    weekly_breakdown_title: text,
    background_imageConnection: picture,
    compact_background_imageConnection: picture,
  }),
  common: from('all_common_strings', { minutes_short_string: text }),
})

/** What can be pressed has a name, whatever its editors have written. */
const defaults = {
  set_goal_button_text: 'Set a weekly goal',
  compact_set_goal_button_text: 'Set a goal',
  routine_weekly_breakdown_button_text: 'See your week',
  no_goal_score_text: '--',
  no_kexi_score_score_text: '--',
}

/**
 * Only button texts and the two ring texts have a default. Titles and instructions have none here,
 * so whoever draws them must cope with an empty one, as WeekGraph does by filtering its label.
 */
export const withWeekScoreDefaults = (fields: Entry<PartOf<typeof WEEK_SCORE_WIDGET>>) =>
  withDefaults(fields, defaults)

/**
 * Derived from the function, so a field added to the query or to the defaults shows up here
 * without a second list to maintain.
 */
export type WeekScoreTexts = ReturnType<typeof withWeekScoreDefaults>

/**
 * States without a goal or a score have no entry, so the type of the parameter keeps callers from
 * passing them. The state non_completable is spelled not_completable in the field names, which is
 * why the keys are written out and not built from the state.
 */
const instructions = {
  not_started: 'in_progress_not_started_instructions',
  completable: 'in_progress_completable_instructions',
  non_completable: 'in_progress_not_completable_instructions',
  complete: 'complete_instructions',
} as const

/** What a person who has a goal and a score can do next. */
export const instructionOf = (texts: WeekScoreTexts, state: keyof typeof instructions) =>
  texts[instructions[state]]

/**
 * The compact fields have the same names with a prefix: completable leads to
 * compact_in_progress_completable_instructions. Each of the four instructions must therefore be in
 * the query both with and without it.
 */
export const compactInstructionOf = (texts: WeekScoreTexts, state: keyof typeof instructions) =>
  texts[`compact_${instructions[state]}`]
