import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/** Also asks for the entry of the page that sets goals: without one, no goal is shown. */
export const FETCH_GOAL_SUMMARY = contentQuery(
  'fetchAllCorvessaCurrentGoal',
  {
    result: from('all_corvessa_current_goal_widget', {
      current_goal_header: text,
      goal_target_iconConnection: picture,
      days_per_week_text: text,
      minutes_per_day_text: text,
      minutes_per_day_explanation_text_1: text,
      minutes_per_day_explanation_text_2: text,
      single_recommendation_text_1: text,
      single_recommendation_text_2: text,
      restore_text: text,
      revitalize_text: text,
      recover_text: text,
      update_goal_button_text: text,
    }),
    concerns: from('all_corvessa_set_goals_concerns_page', {
      title: text,
    }),
  },
  { policy: 'cache first' },
)

/** A number needs its label. */
export const goalSummaryDefaults = {
  current_goal_header: 'Your goal',
  days_per_week_text: 'of 7 days',
  minutes_per_day_text: 'min a day',
  update_goal_button_text: 'Change your goal',
}
