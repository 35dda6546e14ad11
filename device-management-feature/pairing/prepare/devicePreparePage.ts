import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    preparing_title: string
    preparing_headline: string
    preparing_instructions: string
    prepare_failed_alert_title: string
    prepare_failed_alert_message: string
    retry_button_text: string
    cancel_pairing_button_text: string
  }
  pictures: { glisane_recovering_imageConnection: Picture }
}

export const FETCH_ALL_DEVICE_PREPARE = contentQuery<Collections, { uid: string }>(
  gql`
    query fetchAllDevicePrepare($locale: String!, $uid: String!) {
      result: all_device_prepare_page(locale: $locale, fallback_locale: true) {
        items {
          preparing_title
          preparing_headline
          preparing_instructions
          prepare_failed_alert_title
          prepare_failed_alert_message
          retry_button_text
          cancel_pairing_button_text
        }
      }
      pictures: device_management_feature_assets(
        uid: $uid
        locale: $locale
        fallback_locale: true
      ) {
        glisane_recovering_imageConnection {
          ...pictureUrl
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

const defaults = {
  preparing_title: 'Getting ready',
  preparing_headline: 'Your device needs its software first',
  prepare_failed_alert_title: 'Your device is not ready yet',
  retry_button_text: 'Try again',
  cancel_pairing_button_text: 'Cancel pairing',
}

export const prepareTexts = (page: Entry<Collections['result']>) => withDefaults(page, defaults)
