/*
 * Describes the content of the landing page and gives it words to fall back on. The query reads
 * two collections, the page itself and the strings common to several pages, and `landingTexts`
 * takes both merged into one flat object. The resulting type is what the screen, its alerts and
 * the list of device lines work with.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'

/**
 * May stand above the query it is derived from, because types have no order at run time.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_PAIRING_LANDING>

/**
 * A text used by the page or its alerts has to be listed here to be fetched, and in the defaults
 * below if it must not be missing.
 */
export const FETCH_ALL_PAIRING_LANDING = contentQuery(
  'fetchAllPairingLanding',
  {
    result: from('all_pairing_landing_page', {
      title: text,
      base_imageConnection: picture,
      headline: text,
      instructions: text,
      ble_info_text: text,
      location_services_required: text,
      get_started_button_text: text,
      cancel_button_title: text,
      location_settings_alert_title: text,
      location_settings_alert_message: text,
      enable_location_settings_button_title: text,
      unable_to_change_settings_alert_title: text,
      unable_to_change_settings_alert_message: text,
      device_selector_title: text,
      glisane_imageConnection: picture,
      glisane_label: text,
      corvessa_imageConnection: picture,
      corvessa_label: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Pictures, `instructions`, `location_services_required` and the message of the alert about an
 * unknown location have no default, so whoever shows them must cope with undefined. Buttons and
 * alert titles do have one, as a button without words could not be understood.
 */
const defaults = {
  title: 'Pair a device',
  headline: 'Bring your device to Pelto',
  ble_info_text: 'Pelto finds your device over Bluetooth.',
  get_started_button_text: 'Get started',
  cancel_button_title: 'Cancel',
  location_settings_alert_title: 'Your phone’s location is off',
  location_settings_alert_message: 'Without it your device cannot be found.',
  enable_location_settings_button_title: 'Switch on',
  unable_to_change_settings_alert_title: 'We could not check your phone’s location',
  device_selector_title: 'Which device do you have?',
  glisane_label: 'Glisane',
  corvessa_label: 'Corvessa',
  ok_string: 'OK',
}

/**
 * Derived from the function, so a field with a default counts as present and needs no check where
 * it is used.
 */
export type LandingTexts = ReturnType<typeof landingTexts>

/** The page with its words for buttons and alerts, also where the editors have written none. */
export const landingTexts = (page: Entry<Collections['result'] & Collections['common']>) =>
  withDefaults(page, defaults)
