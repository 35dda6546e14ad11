/*
 * Holds the content query for the treatment details page and the English wording that stands in
 * for missing texts. The query reads two entries, `result` for the page itself and `common` for
 * words such as the units of time. `DetailsTexts` merges both into one flat set of keys and adds
 * the defaults, which is the form the page's hooks receive.
 */
import { durationDefaults } from '@qv/device-records/treatments/useCardWords'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

/**
 * Derived from the query, so a field added there reaches `DetailsTexts` without a second edit.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_TREATMENT_DETAILS>

/**
 * A default takes the place of a text by having the same key, so a field renamed here must be
 * renamed below too. Fields such as `delete_alert_message` have no default, and an alert has to do
 * without them.
 */
export const FETCH_ALL_TREATMENT_DETAILS = contentQuery(
  'fetchAllTreatmentDetails',
  {
    result: from('all_treatment_details_page', {
      title: text,
      default_imageConnection: picture,
      saved_to_device_label: text,
      treatment_head_label: text,
      treatment_areas_label: text,
      add_to_device_button_text: text,
      start_treatment_button_text: text,
      adding_treatment_distractor_text: text,
      removing_distractor_text: text,
      deleting_distractor_text: text,
      delete_alert_title: text,
      delete_alert_message: text,
      delete_alert_button_text: text,
      delete_failed_alert_title: text,
      delete_failed_alert_message: text,
      remove_failed_alert_title: text,
      remove_failed_alert_message: text,
      add_treatment_failed_alert_title: text,
      add_treatment_failed_alert_message: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      minute_string: text,
      minutes_string: text,
      second_string: text,
      seconds_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const detailsDefaults = {
  ...durationDefaults,
  title: 'Treatment',
  treatment_head_label: 'Treatment head',
  treatment_areas_label: 'Areas',
  add_to_device_button_text: 'Add to device',
  start_treatment_button_text: 'Start',
  delete_alert_title: 'Delete this treatment?',
  delete_alert_button_text: 'Delete',
  delete_failed_alert_title: 'The treatment was not deleted',
  remove_failed_alert_title: 'The treatment was not removed',
  add_treatment_failed_alert_title: 'The treatment was not added',
  ok_string: 'OK',
}

/** The page's texts, and those that it shares with others */
export type DetailsTexts = Entry<Collections['result'] & Collections['common']> &
  typeof detailsDefaults
