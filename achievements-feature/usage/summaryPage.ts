import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    title: string
    syncing_distractor_text: string
    syncing_awards_distractor_text: string
    sync_failed_alert_title: string
    sync_failed_alert_message: string
    awards_sync_failed_alert_message: string
    usage_tracker_tab_title: string
    awards_tab_title: string
    thirty_day_activity_title: string
    monday_abbreviation: string
    tuesday_abbreviation: string
    wednesday_abbreviation: string
    thursday_abbreviation: string
    friday_abbreviation: string
    saturday_abbreviation: string
    sunday_abbreviation: string
    total_header: string
    regular_header: string
    accent_header: string
    /** "$1" is by how much the use has changed. */
    treatment_difference_header: string
    treatment_difference_sub_header: string
    week_streak_header: string
    corvessa_days_label: string
    corvessa_usage_difference_header: string
    corvessa_usage_difference_sub_header: string
    latest_achieved_header: string
    award_summary_header: string
    see_all_awards_button_text: string
  }
  common: { retry_string: string }
}

export const FETCH_ALL_ACHIEVEMENTS_SUMMARY_PAGES = contentQuery<Collections>(
  gql`
    query fetchAllAchievementsSummaryPages($locale: String!) {
      result: all_achievements_summary_page(locale: $locale, fallback_locale: true) {
        items {
          title
          syncing_distractor_text
          syncing_awards_distractor_text
          sync_failed_alert_title
          sync_failed_alert_message
          awards_sync_failed_alert_message
          usage_tracker_tab_title
          awards_tab_title
          thirty_day_activity_title
          monday_abbreviation
          tuesday_abbreviation
          wednesday_abbreviation
          thursday_abbreviation
          friday_abbreviation
          saturday_abbreviation
          sunday_abbreviation
          total_header
          regular_header
          accent_header
          treatment_difference_header
          treatment_difference_sub_header
          week_streak_header
          corvessa_days_label
          corvessa_usage_difference_header
          corvessa_usage_difference_sub_header
          latest_achieved_header
          award_summary_header
          see_all_awards_button_text
        }
      }
      common: all_Common_Strings(locale: $locale, fallback_locale: true) {
        items {
          retry_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing */
const defaults = {
  title: 'Your use and awards',
  usage_tracker_tab_title: 'Use',
  awards_tab_title: 'Awards',
  // Figures without a word say nothing.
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

type Entries = { [Name in keyof Collections]: Entry<Collections[Name]> }

export const summaryTexts = ({ result, common }: Entries) =>
  withDefaults({ ...result, ...common }, defaults)
export type SummaryTexts = ReturnType<typeof summaryTexts>
