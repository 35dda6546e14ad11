import { gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'

export const FETCH_ALL_DEVICE_TROUBLESHOOTING = contentQuery<{
  result: { title: string; recover_device_button_text: string }
}>(
  gql`
    query fetchAllDeviceTroubleshooting($locale: String!) {
      result: all_device_troubleshooting_page(locale: $locale, fallback_locale: true) {
        items {
          title
          recover_device_button_text
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** A button must say what it does. */
export const troubleshootingDefaults = { recover_device_button_text: 'Recover my device' }
