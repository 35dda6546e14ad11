import { gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'

type Collections = {
  result: {
    title: string
    presets_full_alert_title: string
    presets_full_alert_message: string
    presets_full_alert_button_text: string
    updating_presets_distractor_text: string
    save_failed_alert_title: string
    save_failed_alert_message: string
    confirm_back_alert_title: string
    confirm_back_alert_message: string
    confirm_back_alert_button_text: string
    confirm_remove_alert_title: string
    confirm_remove_alert_message: string
    confirm_remove_alert_button_text: string
    update_presets_button_text: string
  }
  common: { retry_string: string }
}

export const FETCH_ALL_DEVICE_PRESETS_MANAGEMENT = contentQuery<Collections>(
  gql`
    query fetchAllDevicePresetsManagement($locale: String!) {
      result: all_device_presets_management_page(locale: $locale, fallback_locale: true) {
        items {
          title
          presets_full_alert_title
          presets_full_alert_message
          presets_full_alert_button_text
          updating_presets_distractor_text
          save_failed_alert_title
          save_failed_alert_message
          confirm_back_alert_title
          confirm_back_alert_message
          confirm_back_alert_button_text
          confirm_remove_alert_title
          confirm_remove_alert_message
          confirm_remove_alert_button_text
          update_presets_button_text
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          retry_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const devicePresetsDefaults = {
  title: 'Presets',
  presets_full_alert_title: 'Your device is full',
  presets_full_alert_button_text: 'OK',
  save_failed_alert_title: 'Your presets were not saved to the device',
  confirm_back_alert_title: 'Leave without saving?',
  confirm_back_alert_button_text: 'Leave',
  confirm_remove_alert_title: 'Remove this preset?',
  confirm_remove_alert_button_text: 'Remove',
  update_presets_button_text: 'Save',
  retry_string: 'Try again',
}
