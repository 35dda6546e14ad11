import { gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'

type Collections = {
  result: {
    title: string
    no_paired_devices_headline: string
    pair_new_device_button_text: string
    already_exists_alert_title: string
    already_exists_alert_message: string
  }
  common: { ok_string: string }
}

export const FETCH_ALL_TREATMENT_DEVICE_SELECT = contentQuery<Collections>(
  gql`
    query fetchAllTreatmentDeviceSelect($locale: String!) {
      result: all_treatment_device_select_page(locale: $locale, fallback_locale: true) {
        items {
          title
          no_paired_devices_headline
          pair_new_device_button_text
          already_exists_alert_title
          already_exists_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
        }
      }
    }
  `,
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
