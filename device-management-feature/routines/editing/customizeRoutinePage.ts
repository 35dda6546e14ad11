/*
 * Describes which texts the page for customizing a routine asks of the content service, and what
 * stands in for those left empty. The query reads two content types, the page's own and the
 * strings it shares, and `CustomizeTexts` joins both with the defaults into one flat type.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * Derived from the query below, so a field added there appears in `CustomizeTexts` without a
 * second edit.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_ROUTINE_CUSTOMIZATION>

/**
 * It asks for more texts than `customizeDefaults` covers: `routine_name_placeholder` and
 * `unsaved_changes_body`, for instance, have no fallback there. Since both entries end up in one
 * flat type, a field name should not occur in both with different meanings.
 */
export const FETCH_ALL_ROUTINE_CUSTOMIZATION = contentQuery(
  'fetchAllCorvessaLanding',
  {
    result: from('all_corvessa_routine_customization_page', {
      title: text,
      routine_name_text: text,
      routine_name_placeholder: text,
      areas_text: text,
      minutes_text: text,
      sound_text: text,
      choose_sound_text: text,
      no_sound_text: text,
      save_routine_button_text: text,
      update_routine_button_text: text,
      unsaved_changes_title: text,
      unsaved_changes_subtitle: text,
      unsaved_changes_body: text,
      continue_button_text: text,
      cancel_button_text: text,
      creating_routine_distractor_text: text,
      create_routine_failed_alert_title: text,
      create_routine_failed_alert_message: text,
      updating_routine_distractor_text: text,
      update_routine_failed_alert_title: text,
      update_routine_failed_alert_message: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      retry_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const customizeDefaults = {
  title: 'Your routine',
  routine_name_text: 'Name',
  areas_text: 'Steps',
  minutes_text: 'Minutes',
  sound_text: 'Sound',
  choose_sound_text: 'Choose a sound',
  no_sound_text: 'No sound',
  save_routine_button_text: 'Save as my routine',
  update_routine_button_text: 'Save changes',
  unsaved_changes_title: 'Leave without saving?',
  continue_button_text: 'Leave',
  cancel_button_text: 'Stay here',
  create_routine_failed_alert_title: 'Your routine was not saved',
  update_routine_failed_alert_title: 'Your changes were not saved',
  ok_string: 'OK',
  retry_string: 'Try again',
}

/** The page's texts, and those that it shares with others */
export type CustomizeTexts = Entry<Collections['result'] & Collections['common']> &
  typeof customizeDefaults
