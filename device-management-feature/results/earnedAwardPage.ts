/*
 * Defines the content query for the award page, the type of its texts and the fallbacks for some
 * of them.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

type Collections = CollectionsOf<typeof FETCH_ALL_EARNED_AWARD_PAGES>

/**
 * One flat type for both collections, matching the way the screen merges them before use.
 */
export type EarnedAwardTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_EARNED_AWARD_PAGES = contentQuery(
  'fetchAllEarnedAwardPages',
  {
    result: from('all_earned_award_page', {
      headline: text,
      message_part_1: text,
      message_part_2: text,
      single_awarded_label: text,
      multiple_awarded_label: text,
      got_it_button_text: text,
      disclaimer_alert_title: text,
      glisane_logoConnection: picture,
      corvessa_logoConnection: picture,
    }),
    common: from('all_common_strings', {
      ok_string: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Covers what the page cannot do without; other texts may be missing, and their users have to
 * allow for that.
 */
export const earnedAwardDefaults = {
  headline: 'You have earned an award',
  got_it_button_text: 'Got it',
  ok_string: 'OK',
}
