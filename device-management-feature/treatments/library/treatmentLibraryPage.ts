/*
 * Describes which texts the treatment library asks of the content service and what stands in for
 * those left empty. The query gathers four collections under short keys, and libraryTexts folds
 * their entries into one object that screens and hooks read by field name. The texts about writing
 * to the device stay in a nested object of their own. Both types are derived from the query, so a
 * field added there reaches LibraryTexts without further work.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

/**
 * Naming the query before its declaration is fine here, since typeof in a type leaves nothing to
 * run.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_TREATMENT_MANAGEMENT>

/**
 * The keys result, details, presets and common are the ones libraryTexts takes apart, so renaming
 * one means changing both places.
 */
export const FETCH_ALL_TREATMENT_MANAGEMENT = contentQuery(
  'fetchAllTreatmentManagement',
  {
    result: from('all_treatment_management_page', {
      title: text,
      this_device_tab_label: text,
      my_treatments_tab_label: text,
      discover_tab_label: text,
      sort_list_title: text,
      sort_order_none_label: text,
      sort_order_name_ascending_label: text,
      sort_order_name_descending_label: text,
      sort_order_date_created_newest_label: text,
      sort_order_date_created_oldest_label: text,
      synced_treatments_title: text,
      create_treatment_button_text: text,
      remove_arrange_button_text: text,
      syncing_distractor_text: text,
      sync_failed_alert_title: text,
      sync_failed_alert_message: text,
      adding_treatment_distractor_text: text,
      add_treatment_failed_alert_title: text,
      add_treatment_failed_alert_message: text,
    }),
    details: from('all_treatment_details_page', {
      removing_distractor_text: text,
      remove_failed_alert_title: text,
      remove_failed_alert_message: text,
    }),
    /** Of writing to the device. "$1" is its name, "$2" what went wrong. */
    presets: from('all_device_presets_page', {
      sync_header: text,
      sync_header_button_text: text,
      sync_distractor_text: text,
      sync_failed_alert_title: text,
      sync_failed_alert_message: text,
    }),
    common: from('all_Common_Strings', {
      ok_string: text,
      retry_string: text,
    }),
  },
  { missing: 'is empty' },
)

// What the page cannot do without, where its editors have written nothing

export const libraryDefaults = {
  title: 'Treatments',
  this_device_tab_label: 'On this device',
  my_treatments_tab_label: 'My treatments',
  discover_tab_label: 'Discover',
  sort_list_title: 'Sort by',
  sort_order_none_label: 'None',
  sort_order_name_ascending_label: 'Name, A to Z',
  sort_order_name_descending_label: 'Name, Z to A',
  sort_order_date_created_newest_label: 'Newest first',
  sort_order_date_created_oldest_label: 'Oldest first',
  create_treatment_button_text: 'Create a treatment',
  remove_arrange_button_text: 'Remove or arrange',
  sync_failed_alert_title: 'We could not get your treatments',
  add_treatment_failed_alert_title: 'The treatment was not added',
  remove_failed_alert_title: 'The treatment was not removed',
  ok_string: 'OK',
  retry_string: 'Try again',
}

/**
 * Kept apart from libraryDefaults because sync_failed_alert_title exists in both the result and
 * the presets collection, with a different meaning: getting treatments there, updating the device
 * here.
 */
const presetDefaults = {
  sync_header_button_text: 'Sync now',
  sync_failed_alert_title: 'Your device was not updated',
}

type Entries = { [Name in keyof Collections]: Entry<Collections[Name]> }

/**
 * In the spread a later collection would overwrite an earlier one. Result, details and common
 * share no field name, so nothing is lost; presets shares two with result, sync_failed_alert_title
 * and sync_failed_alert_message, and is therefore nested.
 */
export const libraryTexts = ({ result, details, presets, common }: Entries) => ({
  ...withDefaults({ ...result, ...details, ...common }, libraryDefaults),
  presets: withDefaults(presets, presetDefaults),
})
export type LibraryTexts = ReturnType<typeof libraryTexts>
