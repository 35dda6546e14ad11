/*
 * Describes which texts the details page asks for, what stands in for some of them, and the type
 * that results. The query gathers fields from three collections, and the screen merges them into
 * one flat object before the defaults are applied. A field name must therefore be unique across
 * the collections, or the later one wins.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * Derived from the query, so a field that is added there appears in `DetailsTexts` by itself.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_ROUTINE_DETAILS>

/**
 * The texts about work in progress and the messages of the failure alerts have no entry in
 * `detailsDefaults`, so whoever uses them must cope with their absence. A text that the page
 * cannot be used without needs an entry in both places.
 */
export const FETCH_ALL_ROUTINE_DETAILS = contentQuery(
  'fetchAllCorvessaRoutinetDetails',
  {
    result: from('all_corvessa_routine_details_page', {
      title: text,
      customize_routine_button_text: text,
      edit_routine_button_text: text,
      products_title: text,
      routine_preview_title: text,
      considerations_title: text,
      run_routine_button_text: text,
      adding_routine_distractor_text: text,
      add_routine_failed_alert_title: text,
      add_routine_failed_alert_message: text,
      removing_routine_distractor_text: text,
      remove_routine_failed_alert_title: text,
      remove_routine_failed_alert_message: text,
      deleting_routine_distractor_text: text,
      delete_routine_failed_alert_title: text,
      delete_routine_failed_alert_message: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      minute_string: text,
      minutes_string: text,
    }),
    sounds: from('all_corvessa_sound_selection_page', {
      no_sound_text: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const detailsDefaults = {
  title: 'Routine',
  customize_routine_button_text: 'Make it your own',
  edit_routine_button_text: 'Edit routine',
  products_title: 'Products',
  routine_preview_title: 'Steps',
  considerations_title: 'You might like',
  run_routine_button_text: 'Start the routine',
  add_routine_failed_alert_title: 'The routine was not added',
  remove_routine_failed_alert_title: 'The routine was not removed',
  delete_routine_failed_alert_title: 'Your routine was not deleted',
  ok_string: 'OK',
  minute_string: 'minute',
  minutes_string: 'minutes',
  no_sound_text: 'No sound',
}

/** The page's texts, and those that it shares with others */
export type DetailsTexts = Entry<
  Collections['result'] & Collections['common'] & Collections['sounds']
> &
  typeof detailsDefaults
