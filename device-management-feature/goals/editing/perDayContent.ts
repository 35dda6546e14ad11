/*
 * Declares the content queries for the days panel and the minutes panel, which read different
 * fields of the same collection, and turns the state of each into plain texts. Both helpers return
 * an empty object during loading and afterwards bring in built-in texts, so callers need not tell
 * a failure from a page with gaps.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import type { Content } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'

type DaysTexts = CollectionsOf<typeof FETCH_GOAL_DAYS>['result']

export const FETCH_GOAL_DAYS = contentQuery(
  'fetchAllCorvessaGoalsDays',
  {
    result: from('all_corvessa_set_goals_per_day', {
      usage_per_week_headline: text,
      usage_per_week_sub_headine: text,
      usage_per_week_day_numbers: [text],
    }),
  },
  { policy: 'cache first' },
)

/** Empty while they load: the built-in ones would be seen for a moment. */
export const daysTexts = (content: Content<{ result: DaysTexts }>): Entry<DaysTexts> =>
  content.status === 'loading'
    ? {}
    : withDefaults(content.page ?? {}, { usage_per_week_headline: 'How many days a week?' })

type MinutesTexts = CollectionsOf<typeof FETCH_GOAL_MINUTES>['result']

/**
 * This query reads two collections, so its content is typed by the whole set and not by the result
 * alone.
 */
type MinutesCollections = CollectionsOf<typeof FETCH_GOAL_MINUTES>

export const FETCH_GOAL_MINUTES = contentQuery(
  'fetchAllCorvessaGoalsDays',
  {
    result: from('all_corvessa_set_goals_per_day', {
      headline_text_pre_bold: text,
      headline_text_bold: text,
      headline_text_post_bold: text,
      sub_headline_text: text,
      legs_text: text,
      torso_text: text,
      arms_text: text,
      total_minutes_text: text,
      reset_all_button_text: text,
    }),
    common: from('all_common_strings', {
      minutes_short_string: text,
    }),
  },
  { policy: 'cache first', missing: 'is empty' },
)

const minutesDefaults = {
  legs_text: 'Legs',
  torso_text: 'Torso',
  arms_text: 'Arms',
  total_minutes_text: 'Total per day',
  reset_all_button_text: 'Back to our suggestion',
  minutes_short_string: 'min',
}

/**
 * Joins the panel's own texts and the common strings into one flat object, so the unit is read
 * like the others. Unless the content is ready, only the defaults go in.
 */
export const minutesTexts = (
  content: Content<MinutesCollections>,
): Entry<MinutesTexts & MinutesCollections['common']> =>
  content.status === 'loading'
    ? {}
    : withDefaults(
        content.status === 'ready' ? { ...content.page, ...content.entries.common } : {},
        minutesDefaults,
      )
