/*
 * Holds what the update page shows in each phase: the content query, the choice of picture and the
 * fallback texts. The names of the phases tie these together, as text fields begin with the phase
 * itself, while picture fields go through `pictureKinds`. A new phase therefore needs its texts, a
 * picture kind and a picture field for both device lines.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { entryOf, from, picture, text } from '@qv/services/content/fields'

/** How far an update is, as its texts are named */
export type UpdatePhase =
  | 'preparing'
  | 'updating'
  /** The device has its new firmware and starts with it. */
  | 'validating'
  | 'update_succeeded'
  | 'update_failed'

/**
 * `satisfies` makes the compiler ask for a kind for every phase, and `as const` keeps the exact
 * strings, from which `updatePicture` builds a checked field name.
 */
const pictureKinds = {
  preparing: 'power',
  updating: 'firmware_updating',
  validating: 'validating',
  update_succeeded: 'name_device',
  update_failed: 'update_failed',
} as const satisfies Record<UpdatePhase, string>

type DeviceLine = 'glisane' | 'corvessa'

type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_UPDATE>

/**
 * Derived from the query, so that renaming a text field there shows up as a type error where the
 * page reads it.
 */
export type UpdateTexts = Entry<Collections['result']>

/** With the uid of `devicePicturesEntry` */
export const FETCH_ALL_DEVICE_UPDATE = contentQuery(
  'fetchAllDeviceUpdate',
  {
    result: from('all_device_update_page', {
      title: text,
      preparing_headline: text,
      preparing_sub_headline: text,
      preparing_note: text,
      preparing_button_text: text,
      updating_headline: text,
      updating_sub_headline: text,
      updating_note: text,
      validating_headline: text,
      validating_sub_headline: text,
      validating_note: text,
      update_succeeded_headline: text,
      update_succeeded_sub_headline: text,
      update_succeeded_button_text: text,
      update_failed_headline: text,
      update_failed_sub_headline: text,
      update_failed_button_text: text,
    }),
    pictures: entryOf('device_management_feature_assets', {
      glisane_power_imageConnection: picture,
      glisane_firmware_updating_imageConnection: picture,
      glisane_validating_imageConnection: picture,
      glisane_name_device_imageConnection: picture,
      glisane_update_failed_imageConnection: picture,
      corvessa_power_imageConnection: picture,
      corvessa_firmware_updating_imageConnection: picture,
      corvessa_validating_imageConnection: picture,
      corvessa_name_device_imageConnection: picture,
      corvessa_update_failed_imageConnection: picture,
    }),
  },
  { missing: 'is empty', variables: ['uid'] },
)

/**
 * 'corvessa' and 'update_succeeded' give `corvessa_name_device_imageConnection`. With the empty
 * object that the page passes before its content is ready, the result is undefined and
 * `FlashLayout` leaves the picture out.
 */
export const updatePicture = (
  pictures: Entry<Collections['pictures']>,
  line: DeviceLine,
  phase: UpdatePhase,
) => pictures[`${line}_${pictureKinds[phase]}_imageConnection`]

/** What the page cannot do without, where its editors have written nothing. */
export const updateDefaults = {
  title: 'Device update',
  preparing_headline: 'New firmware for your device',
  preparing_button_text: 'Update',
  updating_headline: 'Updating your device',
  validating_headline: 'Almost done',
  update_succeeded_headline: 'Your device is up to date',
  update_succeeded_button_text: 'Done',
  update_failed_headline: 'The update did not work',
  update_failed_button_text: 'Try again',
}
