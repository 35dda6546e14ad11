/*
 * Holds the content request of the recovery page, the types drawn from it and the wording for
 * blank fields. A phase's name begins the names of its title and headline and sits within that of
 * its picture, so the screen can build each key from the phase. Three texts have no default, the
 * two messages of the alert for no device found and the instructions shown while recovering, so
 * whoever uses them must cope without.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { entryOf, from, picture, text } from '@qv/services/content/fields'

/** How far a recovery is, as its texts and pictures are named */
export type RecoverPhase = 'recovering' | 'recovery_succeeded' | 'recovery_failed'

/**
 * Taken from the query itself, so a field added there shows up in the type without a second list
 * to maintain. The query may stand further down, as types are gone at run time.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_RECOVER>

/**
 * The shape that the screen hands to `useRecovery` once the defaults are filled in.
 */
export type RecoverTexts = Entry<Collections['result']>

/** With the uid of `devicePicturesEntry` */
export const FETCH_ALL_DEVICE_RECOVER = contentQuery(
  'fetchAllDeviceRecover',
  {
    result: from('all_device_recover_page', {
      searching_for_device_distractor_text: text,
      no_device_found_alert_title: text,
      no_device_found_alert_message_1: text,
      no_device_found_alert_message_2: text,
      no_device_found_alert_retry_button_text: text,
      no_device_found_alert_cancel_button_text: text,
      recovering_title: text,
      recovering_headline: text,
      recovering_instructions: text,
      recovery_succeeded_title: text,
      recovery_succeeded_headline: text,
      recovery_failed_title: text,
      recovery_failed_headline: text,
      retry_button_text: text,
      done_button_text: text,
    }),
    pictures: entryOf('device_management_feature_assets', {
      glisane_recovering_imageConnection: picture,
      glisane_recovery_succeeded_imageConnection: picture,
      glisane_recovery_failed_imageConnection: picture,
    }),
  },
  { missing: 'is empty', variables: ['uid'] },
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
