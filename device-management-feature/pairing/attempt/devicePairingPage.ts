/*
 * Asks for the texts and pictures of the pairing page and fills gaps in the texts with English
 * defaults. Each phase of an attempt has a prefix that begins its field names, as in
 * `pairing_failed_headline`; pictures have the type of device in front, as in
 * `glisane_pairing_failed_imageConnection`. A new phase is a type error until it has a prefix, but
 * nothing here checks that the query has fields for it.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { entryOf, from, picture, text } from '@qv/services/content/fields'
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

/**
 * Derived from the query below, so a field added there reaches the types without a second list.
 * Only the type checker reads `typeof` here, so the query may stand later in the file.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_PAIRING>

/**
 * Instructions are asked for only in the three phases in which the device is being worked on.
 * `result` and `common` are later read as one entry, so their field names must not clash.
 */
export const FETCH_ALL_DEVICE_PAIRING = contentQuery(
  'fetchAllDevicePairing',
  {
    result: from('all_device_pairing_page', {
      pairing_title: text,
      pairing_headline: text,
      pairing_sub_headline: text,
      pairing_instructions: text,
      firmware_updating_title: text,
      firmware_updating_headline: text,
      firmware_updating_sub_headline: text,
      firmware_updating_instructions: text,
      validating_title: text,
      validating_headline: text,
      validating_sub_headline: text,
      validating_instructions: text,
      pairing_failed_title: text,
      pairing_failed_headline: text,
      pairing_failed_sub_headline: text,
      update_failed_title: text,
      update_failed_headline: text,
      update_failed_sub_headline: text,
      name_device_title: text,
      name_device_headline: text,
      name_device_sub_headline: text,
      retry_button_text: text,
      done_button_text: text,
      cancel_pairing_button_text: text,
      different_user_alert_title: text,
      different_user_alert_message_one: text,
      different_user_alert_message_two: text,
      corvessa_different_user_alert_message_two: text,
      device_already_claimed_alert_title: text,
      device_already_claimed_alert_message_one: text,
      device_already_claimed_alert_message_two: text,
    }),
    pictures: entryOf('device_management_feature_assets', {
      glisane_pairing_imageConnection: picture,
      glisane_firmware_updating_imageConnection: picture,
      glisane_validating_imageConnection: picture,
      glisane_pairing_failed_imageConnection: picture,
      glisane_update_failed_imageConnection: picture,
      glisane_name_device_imageConnection: picture,
      corvessa_pairing_imageConnection: picture,
      corvessa_firmware_updating_imageConnection: picture,
      corvessa_validating_imageConnection: picture,
      corvessa_pairing_failed_imageConnection: picture,
      corvessa_update_failed_imageConnection: picture,
      corvessa_name_device_imageConnection: picture,
    }),
    common: from('all_common_strings', {
      unknown_string: text,
      ok_string: text,
    }),
  },
  { missing: 'is empty', variables: ['uid'] },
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

/**
 * Follows from the function, so a text with a default can go where a string is required, such as
 * the titles and buttons of `PairingAlert`.
 */
export type PairingTexts = ReturnType<typeof pairingTexts>

/**
 * Expects the page's own texts and the common ones merged into one entry. Texts without a default,
 * such as the alert messages, may still be missing, so whoever shows them has to allow for
 * undefined.
 */
export const pairingTexts = (page: Entry<Collections['result'] & Collections['common']>) =>
  withDefaults(page, defaults)
