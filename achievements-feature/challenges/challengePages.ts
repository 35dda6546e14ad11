/*
 * Names the words that the two challenge pages fetch and flattens what arrives into one object per
 * page. Each query groups its fields by collection, and managementTexts and editTexts merge those
 * groups and fill gaps from the defaults. Both results fit ChallengeTexts, which is what
 * useChallengeWork needs for its alerts and its busy panel.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

/** What both pages say when a person leaves or saves */
type Shared = CollectionsOf<typeof FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES>['result']
/**
 * Taken from the management query, where these words are a collection apart. The edit query has
 * the same fields inside its `result`.
 */
type Failure = CollectionsOf<typeof FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES>['failure']
type Common = CollectionsOf<typeof FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES>['common']

type Managing = CollectionsOf<typeof FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES>

export const FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES = contentQuery(
  'fetchAllActiveChallengeManagementPages',
  {
    result: from('all_active_challenge_management_page', {
      title: text,
      instructions_text: text,
      saving_distractor_text: text,
      confirm_back_alert_title: text,
      confirm_back_alert_message: text,
      confirm_back_alert_button_text: text,
      save_button_text: text,
    }),
    /** This page has no words of its own for a failure. */
    failure: from('all_active_challenge_edit_page', {
      save_failed_alert_title: text,
      save_failed_alert_message: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      cancel_string: text,
    }),
  },
  { missing: 'is empty' },
)

type Editing = CollectionsOf<typeof FETCH_ALL_ACTIVE_CHALLENGE_EDIT_PAGES>

/**
 * The failure words belong to this page's own collection, so no third one is read here.
 */
export const FETCH_ALL_ACTIVE_CHALLENGE_EDIT_PAGES = contentQuery(
  'fetchAllActiveChallengeEditPages',
  {
    result: from('all_active_challenge_edit_page', {
      title: text,
      saving_distractor_text: text,
      save_failed_alert_title: text,
      save_failed_alert_message: text,
      confirm_back_alert_title: text,
      confirm_back_alert_message: text,
      confirm_back_alert_button_text: text,
      save_button_text: text,
      manage_challenges_button_text: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      cancel_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the pages cannot do without, where their editors have written nothing */
const defaults = {
  title: 'Challenges',
  save_failed_alert_title: 'Your challenges were not saved',
  confirm_back_alert_title: 'Leave without saving?',
  confirm_back_alert_button_text: 'Leave',
  save_button_text: 'Save',
  ok_string: 'OK',
  cancel_string: 'Cancel',
}

/**
 * The last part makes the words that have a default plain strings. Others, such as
 * `saving_distractor_text`, may still be missing.
 */
export type ChallengeTexts = Entry<Omit<Shared, 'title'> & Failure & Common> & typeof defaults

/**
 * The three collections share no field name, so none overwrites another. One that is absent
 * spreads to nothing, and an empty entry gives just the defaults.
 */
export const managementTexts = ({ result, failure, common }: Entry<Managing>) =>
  withDefaults({ ...result, ...failure, ...common }, defaults)

/**
 * The button to the other page exists only here, so its default is added here.
 */
export const editTexts = ({ result, common }: Entry<Editing>) =>
  withDefaults(
    { ...result, ...common },
    { ...defaults, manage_challenges_button_text: 'Choose challenges' },
  )
