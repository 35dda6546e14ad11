/*
 * Declares the content of the achievements summary page and turns the answer into one flat set of
 * texts. The query reads two collections, the page's own words and the common ones; summaryTexts
 * merges them and lays them over the defaults. The resulting type is what the figures and the sync
 * hook take as their texts, so a field has to be added to the query before they can use it.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

/**
 * Taken from the query itself, so the types follow when a field is added or removed.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_ACHIEVEMENTS_SUMMARY_PAGES>

export const FETCH_ALL_ACHIEVEMENTS_SUMMARY_PAGES = contentQuery(
  'fetchAllAchievementsSummaryPages',
  {
    result: from('all_achievements_summary_page', {
      title: text,
      syncing_distractor_text: text,
      syncing_awards_distractor_text: text,
      sync_failed_alert_title: text,
      sync_failed_alert_message: text,
      awards_sync_failed_alert_message: text,
      usage_tracker_tab_title: text,
      awards_tab_title: text,
      thirty_day_activity_title: text,
      monday_abbreviation: text,
      tuesday_abbreviation: text,
      wednesday_abbreviation: text,
      thursday_abbreviation: text,
      friday_abbreviation: text,
      saturday_abbreviation: text,
      sunday_abbreviation: text,
      total_header: text,
      regular_header: text,
      accent_header: text,
      /** "$1" is by how much the use has changed. */
      treatment_difference_header: text,
      treatment_difference_sub_header: text,
      week_streak_header: text,
      corvessa_days_label: text,
      corvessa_usage_difference_header: text,
      corvessa_usage_difference_sub_header: text,
      latest_achieved_header: text,
      award_summary_header: text,
      see_all_awards_button_text: text,
    }),
    common: from('all_Common_Strings', {
      retry_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing */
const defaults = {
  title: 'Your use and awards',
  usage_tracker_tab_title: 'Use',
  awards_tab_title: 'Awards',
  // A number needs its label.
  total_header: 'Treatments',
  regular_header: 'Face',
  accent_header: 'Eyes',
  treatment_difference_header: 'Change: $1',
  week_streak_header: 'Week streak',
  corvessa_days_label: 'Active days',
  corvessa_usage_difference_header: 'Change: $1',
  sync_failed_alert_title: 'That did not work',
  awards_sync_failed_alert_message: 'Your awards have not come yet.',
  see_all_awards_button_text: 'See all awards',
  retry_string: 'Try again',
}

/**
 * One entry for each collection in the query, under the same name.
 */
type Entries = { [Name in keyof Collections]: Entry<Collections[Name]> }

/**
 * Both collections end up in one object, so their field names must stay distinct: on a clash the
 * common one would win. At present retry_string is the only common field.
 */
export const summaryTexts = ({ result, common }: Entries) =>
  withDefaults({ ...result, ...common }, defaults)
export type SummaryTexts = ReturnType<typeof summaryTexts>
