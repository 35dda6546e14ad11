import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

/** How far a recovery is, as its texts and pictures are named */
export type RecoverPhase = 'recovering' | 'recovery_succeeded' | 'recovery_failed'

type Text =
  | `${RecoverPhase}_${'title' | 'headline'}`
  | `no_device_found_alert_${'title' | 'message_1' | 'message_2' | 'retry_button_text' | 'cancel_button_text'}`
  | 'searching_for_device_distractor_text'
  | 'recovering_instructions'
  | 'retry_button_text'
  | 'done_button_text'

type Collections = {
  result: Record<Text, string>
  pictures: Record<`glisane_${RecoverPhase}_imageConnection`, Picture>
}

export type RecoverTexts = Entry<Collections['result']>

/** With the uid of `devicePicturesEntry` */
export const FETCH_ALL_DEVICE_RECOVER = contentQuery<Collections, { uid: string }>(
  gql`
    query fetchAllDeviceRecover($locale: String!, $uid: String!) {
      result: all_device_recover_page(locale: $locale, fallback_locale: true) {
        items {
          searching_for_device_distractor_text
          no_device_found_alert_title
          no_device_found_alert_message_1
          no_device_found_alert_message_2
          no_device_found_alert_retry_button_text
          no_device_found_alert_cancel_button_text
          recovering_title
          recovering_headline
          recovering_instructions
          recovery_succeeded_title
          recovery_succeeded_headline
          recovery_failed_title
          recovery_failed_headline
          retry_button_text
          done_button_text
        }
      }
      pictures: device_management_feature_assets(locale: $locale, uid: $uid, fallback_locale: true) {
        glisane_recovering_imageConnection {
          ...pictureUrl
        }
        glisane_recovery_succeeded_imageConnection {
          ...pictureUrl
        }
        glisane_recovery_failed_imageConnection {
          ...pictureUrl
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const recoverDefaults = {
  searching_for_device_distractor_text: 'Looking for your device',
  no_device_found_alert_title: 'No device found',
  no_device_found_alert_retry_button_text: 'Search again',
  no_device_found_alert_cancel_button_text: 'Cancel',
  recovering_title: 'Recovery',
  recovering_headline: 'Getting your device back',
  recovery_succeeded_title: 'Recovery',
  recovery_succeeded_headline: 'Your device is back',
  recovery_failed_title: 'Recovery',
  recovery_failed_headline: 'Your device could not be recovered',
  retry_button_text: 'Try again',
  done_button_text: 'Done',
}
