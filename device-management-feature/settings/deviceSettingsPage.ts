import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { StatusTexts } from '../devices/state/deviceStatus'

type Collections = {
  result: {
    title: string
    name_title: string
    serial_number_title: string
    status_title: string
    audio_title: string
    device_volume_title: string
    firmware_title: string
    version_label: string
    troubleshooting_title: string
    corvessa_onboarding_text: string
    demo_mode_title: string
    demo_mode_snackbar_text: string
    forget_device_button_text: string
    forget_device_alert_title: string
    forget_device_alert_message: string
    forget_device_alert_message_v2: string
    forget_device_alert_button_text: string
  }
  states: Required<StatusTexts> & { update_available_string: string }
  common: { cancel_string: string }
}

/** The page's texts, and those that it shares with others */
export type SettingsTexts = Entry<
  Collections['result'] & Collections['states'] & Collections['common']
>

export const FETCH_ALL_DEVICE_SETTINGS = contentQuery<Collections>(
  gql`
    query fetchAllDeviceSettings($locale: String!) {
      result: all_device_settings_page(locale: $locale, fallback_locale: true) {
        items {
          title
          name_title
          serial_number_title
          status_title
          audio_title
          device_volume_title
          firmware_title
          version_label
          troubleshooting_title
          corvessa_onboarding_text
          demo_mode_title
          demo_mode_snackbar_text
          forget_device_button_text
          forget_device_alert_title
          forget_device_alert_message
          forget_device_alert_message_v2
          forget_device_alert_button_text
        }
      }
      states: all_device_management_strings(locale: $locale, fallback_locale: true) {
        items {
          connected_string
          asleep_string
          charger_connected_string
          last_connected_string
          bluetooth_off_string
          update_available_string
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          unknown_string
          cancel_string
        }
      }
    }
  `,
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
