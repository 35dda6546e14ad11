import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { PairingPhase } from './createPairing'

/** How the texts and pictures of each phase begin. */
export const prefixes = {
  pairing: 'pairing',
  firmwareUpdating: 'firmware_updating',
  validatingUpdate: 'validating',
  pairingFailed: 'pairing_failed',
  updateFailed: 'update_failed',
  nameDevice: 'name_device',
} as const satisfies Record<PairingPhase, string>

type Prefix = (typeof prefixes)[PairingPhase]

type Collections = {
  result: Record<`${Prefix}_${'title' | 'headline' | 'sub_headline'}`, string> & {
    pairing_instructions: string
    firmware_updating_instructions: string
    validating_instructions: string
    retry_button_text: string
    done_button_text: string
    cancel_pairing_button_text: string
    different_user_alert_title: string
    different_user_alert_message_one: string
    different_user_alert_message_two: string
    corvessa_different_user_alert_message_two: string
    device_already_claimed_alert_title: string
    device_already_claimed_alert_message_one: string
    device_already_claimed_alert_message_two: string
  }
  pictures: Record<`${'glisane' | 'corvessa'}_${Prefix}_imageConnection`, Picture>
  common: { unknown_string: string; ok_string: string }
}

export const FETCH_ALL_DEVICE_PAIRING = contentQuery<Collections, { uid: string }>(
  gql`
    query fetchAllDevicePairing($locale: String!, $uid: String!) {
      result: all_device_pairing_page(locale: $locale, fallback_locale: true) {
        items {
          pairing_title
          pairing_headline
          pairing_sub_headline
          pairing_instructions
          firmware_updating_title
          firmware_updating_headline
          firmware_updating_sub_headline
          firmware_updating_instructions
          validating_title
          validating_headline
          validating_sub_headline
          validating_instructions
          pairing_failed_title
          pairing_failed_headline
          pairing_failed_sub_headline
          update_failed_title
          update_failed_headline
          update_failed_sub_headline
          name_device_title
          name_device_headline
          name_device_sub_headline
          retry_button_text
          done_button_text
          cancel_pairing_button_text
          different_user_alert_title
          different_user_alert_message_one
          different_user_alert_message_two
          corvessa_different_user_alert_message_two
          device_already_claimed_alert_title
          device_already_claimed_alert_message_one
          device_already_claimed_alert_message_two
        }
      }
      pictures: device_management_feature_assets(
        uid: $uid
        locale: $locale
        fallback_locale: true
      ) {
        glisane_pairing_imageConnection {
          ...pictureUrl
        }
        glisane_firmware_updating_imageConnection {
          ...pictureUrl
        }
        glisane_validating_imageConnection {
          ...pictureUrl
        }
        glisane_pairing_failed_imageConnection {
          ...pictureUrl
        }
        glisane_update_failed_imageConnection {
          ...pictureUrl
        }
        glisane_name_device_imageConnection {
          ...pictureUrl
        }
        corvessa_pairing_imageConnection {
          ...pictureUrl
        }
        corvessa_firmware_updating_imageConnection {
          ...pictureUrl
        }
        corvessa_validating_imageConnection {
          ...pictureUrl
        }
        corvessa_pairing_failed_imageConnection {
          ...pictureUrl
        }
        corvessa_update_failed_imageConnection {
          ...pictureUrl
        }
        corvessa_name_device_imageConnection {
          ...pictureUrl
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          unknown_string
          ok_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What happened, and the way on, where the editors have written nothing. */
const defaults = {
  pairing_title: 'Pairing',
  firmware_updating_title: 'New software',
  validating_title: 'New software',
  pairing_failed_title: 'Not paired',
  update_failed_title: 'New software',
  name_device_title: 'Paired',
  pairing_headline: 'Connecting to your device',
  firmware_updating_headline: 'Updating your device',
  validating_headline: 'Almost done',
  pairing_failed_headline: 'Your device is not paired yet',
  update_failed_headline: 'Your device has not been updated',
  name_device_headline: 'Your device is ready',
  retry_button_text: 'Try again',
  done_button_text: 'Done',
  cancel_pairing_button_text: 'Cancel pairing',
  different_user_alert_title: 'This device belongs to somebody else',
  device_already_claimed_alert_title: 'Already paired on this phone',
  unknown_string: 'Unknown',
  ok_string: 'OK',
}

export type PairingTexts = ReturnType<typeof pairingTexts>

export const pairingTexts = (page: Entry<Collections['result'] & Collections['common']>) =>
  withDefaults(page, defaults)
