/*
 * Declares which texts the settings page asks for and what stands in where the editors left one
 * empty. The query gathers them from three collections, and the type of the merged texts is
 * derived from it, so a field added to the query appears in SettingsTexts by itself. In the
 * defaults, $1 marks the place where a value is put in.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * It may refer to the query before its declaration, since types are gone when the code runs.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_SETTINGS>

/** The page's texts, and those that it shares with others */
export type SettingsTexts = Entry<
  Collections['result'] & Collections['states'] & Collections['common']
>

/**
 * The screen spreads the three groups into one object, so a field name must not occur in two of
 * them, or the later group would replace the earlier one. Each field has a default below except
 * forget_device_alert_message and forget_device_alert_message_v2, so the code that shows these
 * must cope with a missing text.
 */
export const FETCH_ALL_DEVICE_SETTINGS = contentQuery(
  'fetchAllDeviceSettings',
  {
    result: from('all_device_settings_page', {
      title: text,
      name_title: text,
      serial_number_title: text,
      status_title: text,
      audio_title: text,
      device_volume_title: text,
      firmware_title: text,
      version_label: text,
      troubleshooting_title: text,
      corvessa_onboarding_text: text,
      demo_mode_title: text,
      demo_mode_snackbar_text: text,
      forget_device_button_text: text,
      forget_device_alert_title: text,
      forget_device_alert_message: text,
      forget_device_alert_message_v2: text,
      forget_device_alert_button_text: text,
    }),
    states: from('all_device_management_strings', {
      connected_string: text,
      asleep_string: text,
      charger_connected_string: text,
      last_connected_string: text,
      bluetooth_off_string: text,
      update_available_string: text,
    }),
    common: from('all_common_strings', {
      unknown_string: text,
      cancel_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const settingsDefaults = {
  title: 'Device settings',
  name_title: 'Name',
  serial_number_title: 'Serial number',
  status_title: 'Status',
  connected_string: 'Connected',
  asleep_string: 'Connected, asleep',
  charger_connected_string: 'Charging',
  last_connected_string: 'Last connected: $1',
  unknown_string: 'Unknown',
  bluetooth_off_string: 'Bluetooth is off',
  audio_title: 'Mute the sounds of routines',
  device_volume_title: 'Device volume',
  firmware_title: 'Firmware',
  version_label: '$1',
  update_available_string: 'Update available',
  troubleshooting_title: 'Troubleshooting',
  corvessa_onboarding_text: 'How to use your device',
  demo_mode_title: 'Demo mode',
  demo_mode_snackbar_text: 'Demo mode is on',
  forget_device_button_text: 'Forget this device',
  forget_device_alert_title: 'Forget this device?',
  forget_device_alert_button_text: 'Forget device',
  cancel_string: 'Cancel',
}
