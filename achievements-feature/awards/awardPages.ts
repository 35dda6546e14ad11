import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

export const FETCH_ALL_ACHIEVEMENTS_AWARD_SUMMARY_PAGES = contentQuery(
  'fetchAllAchievementsAwardSummaryPages',
  {
    result: from('all_achievements_award_summary_page', {
      title: text,
      latest_awards_header: text,
      active_challenges_button_text: text,
    }),
  },
  { missing: 'is empty' },
)

export const FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_SUMMARY_COMPONENTS = contentQuery(
  'fetchAllAchievementsAwardGroupSummaryCompponents',
  {
    result: from('all_achievements_award_group_summary_component', {
      view_all_button_text: text,
    }),
  },
  { missing: 'is empty' },
)

export const FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_PAGES = contentQuery(
  'fetchAllAchievementsAwardGroupPages',
  {
    result: from('all_achievements_award_group_page', {
      title: text,
    }),
  },
  { missing: 'is empty' },
)
