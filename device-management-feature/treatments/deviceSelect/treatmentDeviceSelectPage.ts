/*
 * Holds the content query for the device selection page and the English defaults for its texts.
 * Defaults are matched by key, so both lists must use the same names.
 * `already_exists_alert_message` has none, so the alert may appear without a message.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

export const FETCH_ALL_TREATMENT_DEVICE_SELECT = contentQuery(
  'fetchAllTreatmentDeviceSelect',
  {
    result: from('all_treatment_device_select_page', {
      title: text,
      no_paired_devices_headline: text,
      pair_new_device_button_text: text,
      already_exists_alert_title: text,
      already_exists_alert_message: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const deviceSelectDefaults = {
  title: 'Choose a device',
  no_paired_devices_headline: 'You have not paired a device yet',
  pair_new_device_button_text: 'Pair a new device',
  already_exists_alert_title: 'Already on this device',
  ok_string: 'OK',
}
