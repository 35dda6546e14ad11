/*
 * Describes the content that the goal flow reads and turns it into texts that the screens can use.
 * The query fetches four collections, of which only `result` is required. `setGoalsTexts` then
 * fills gaps with English defaults and evens out the list of views, so that the screens can find a
 * step's view by its place.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, on, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

type View = CollectionsOf<
  typeof FETCH_SET_GOALS
>['result']['goal_setting_views'][number]['goal_setting_view']

type Collections = CollectionsOf<typeof FETCH_SET_GOALS>

/**
 * The types above are derived from this query, so a field added here shows up in them by itself.
 */
export const FETCH_SET_GOALS = contentQuery(
  'fetchAllCorvessaSetGoals',
  {
    result: from('all_corvessa_onboarding_set_goals', {
      landing_headline: text,
      landing_sub_headline: text,
      landing_body_text_1: text,
      landing_body_text_2: text,
      landing_reset_goals_text: text,
      landing_kexi_score_iconConnection: picture,
      summary_headline: text,
      summary_sub_headline: text,
      set_goal_summary_disclaimer_text: text,
      setting_goal_distractor_text: text,
      set_goal_failed_alert_title: text,
      set_goal_failed_alert_message: text,
      goal_setting_views: [
        on('CorvessaOnboardingSetGoalsGoalSettingViewsGoalSettingView', {
          goal_setting_view: {
            background_imageConnection: picture,
            next_button_text: text,
          },
        }),
      ],
    }),
    concerns: from('all_corvessa_set_goals_concerns_page', {
      title: text,
      headline_text: text,
    }),
    perDay: from('all_corvessa_set_goals_per_day', {
      title: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
    }),
  },
  { needs: ['result'] },
)

/**
 * Serves twice: as headline of the landing slide and as title where the page of wishes has none.
 */
const title = 'Your weekly goal'
/**
 * Fields that are missing here, such as `landing_sub_headline`, have no substitute and may stay
 * without text.
 */
const defaults = {
  landing_headline: title,
  landing_reset_goals_text: 'Remove my goal',
  summary_headline: 'Your goal',
  setting_goal_distractor_text: 'Saving your goal …',
  set_goal_failed_alert_title: 'Your goal was not saved',
}
/**
 * One for each slide, in the order of `SetGoalsSlide`. If editors have written two views,
 * `viewsOf` still gives five, and the last three get their button text from here.
 */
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
