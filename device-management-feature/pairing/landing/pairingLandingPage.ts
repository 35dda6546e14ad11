import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    title: string
    base_imageConnection: Picture
    headline: string
    instructions: string
    ble_info_text: string
    location_services_required: string
    get_started_button_text: string
    ble_permission_alert_title: string
    ble_permission_alert_message: string
    ble_permission_settings_button_title: string
    cancel_button_title: string
    location_settings_alert_title: string
    location_settings_alert_message: string
    enable_location_settings_button_title: string
    unable_to_change_settings_alert_title: string
    unable_to_change_settings_alert_message: string
    device_selector_title: string
    glisane_imageConnection: Picture
    glisane_label: string
    corvessa_imageConnection: Picture
    corvessa_label: string
  }
  common: { ok_string: string }
}

export const FETCH_ALL_PAIRING_LANDING = contentQuery<Collections>(
  gql`
    query fetchAllPairingLanding($locale: String!) {
      result: all_pairing_landing_page(locale: $locale, fallback_locale: true) {
        items {
          title
          base_imageConnection {
            ...pictureUrl
          }
          headline
          instructions
          ble_info_text
          location_services_required
          get_started_button_text
          ble_permission_alert_title
          ble_permission_alert_message
          ble_permission_settings_button_title
          cancel_button_title
          location_settings_alert_title
          location_settings_alert_message
          enable_location_settings_button_title
          unable_to_change_settings_alert_title
          unable_to_change_settings_alert_message
          device_selector_title
          glisane_imageConnection {
            ...pictureUrl
          }
          glisane_label
          corvessa_imageConnection {
            ...pictureUrl
          }
          corvessa_label
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

const defaults = {
  title: 'Pair a device',
  headline: 'Bring your device to Pelto',
  ble_info_text: 'Pelto finds your device over Bluetooth.',
  get_started_button_text: 'Get started',
  ble_permission_alert_title: 'Pelto may not use Bluetooth',
  ble_permission_alert_message: 'You can allow it in your phone’s settings.',
  ble_permission_settings_button_title: 'Settings',
  cancel_button_title: 'Cancel',
  location_settings_alert_title: 'Your phone’s location is off',
  location_settings_alert_message: 'Without it your device cannot be found.',
  enable_location_settings_button_title: 'Switch on',
  unable_to_change_settings_alert_title: 'We could not check your phone’s location',
  device_selector_title: 'Which device do you have?',
  glisane_label: 'Glisane',
  corvessa_label: 'Kexi',
  ok_string: 'OK',
}

export type LandingTexts = ReturnType<typeof landingTexts>

/** The page with its words for buttons and alerts, also where the editors have written none. */
export const landingTexts = (page: Entry<Collections['result'] & Collections['common']>) =>
  withDefaults(page, defaults)
