import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

/** How far an update is, as its texts are named */
export type UpdatePhase =
  | 'preparing'
  | 'updating'
  /** The device has its new firmware and starts with it. */
  | 'validating'
  | 'update_succeeded'
  | 'update_failed'

type Text =
  | 'title'
  | `${UpdatePhase}_${'headline' | 'sub_headline'}`
  | `${'preparing' | 'updating' | 'validating'}_note`
  | `${'preparing' | 'update_succeeded' | 'update_failed'}_button_text`

const pictureKinds = {
  preparing: 'power',
  updating: 'firmware_updating',
  validating: 'validating',
  update_succeeded: 'name_device',
  update_failed: 'update_failed',
} as const satisfies Record<UpdatePhase, string>

type DeviceLine = 'glisane' | 'corvessa'
type PictureKind = (typeof pictureKinds)[UpdatePhase]

type Collections = {
  result: Record<Text, string>
  pictures: Record<`${DeviceLine}_${PictureKind}_imageConnection`, Picture>
}

export type UpdateTexts = Entry<Collections['result']>

/** With the uid of `devicePicturesEntry` */
export const FETCH_ALL_DEVICE_UPDATE = contentQuery<Collections, { uid: string }>(
  gql`
    query fetchAllDeviceUpdate($locale: String!, $uid: String!) {
      result: all_device_update_page(locale: $locale, fallback_locale: true) {
        items {
          title
          preparing_headline
          preparing_sub_headline
          preparing_note
          preparing_button_text
          updating_headline
          updating_sub_headline
          updating_note
          validating_headline
          validating_sub_headline
          validating_note
          update_succeeded_headline
          update_succeeded_sub_headline
          update_succeeded_button_text
          update_failed_headline
          update_failed_sub_headline
          update_failed_button_text
        }
      }
      pictures: device_management_feature_assets(locale: $locale, uid: $uid, fallback_locale: true) {
        glisane_power_imageConnection {
          ...pictureUrl
        }
        glisane_firmware_updating_imageConnection {
          ...pictureUrl
        }
        glisane_validating_imageConnection {
          ...pictureUrl
        }
        glisane_name_device_imageConnection {
          ...pictureUrl
        }
        glisane_update_failed_imageConnection {
          ...pictureUrl
        }
        corvessa_power_imageConnection {
          ...pictureUrl
        }
        corvessa_firmware_updating_imageConnection {
          ...pictureUrl
        }
        corvessa_validating_imageConnection {
          ...pictureUrl
        }
        corvessa_name_device_imageConnection {
          ...pictureUrl
        }
        corvessa_update_failed_imageConnection {
          ...pictureUrl
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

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
