import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    title: string
    scanning_headline: string
    headline_v3: string
    no_devices_headline_v3: string
    glisane_image_v3Connection: Picture
    corvessa_imageConnection: Picture
    no_devices_imageConnection: Picture
    no_devices_title: string
    no_devices_message: string
    refresh_button_text_v3: string
    scan_again_button_text: string
  }
}

export const FETCH_ALL_DEVICE_SELECT = contentQuery<Collections>(
  gql`
    query fetchAllDeviceSelect($locale: String!) {
      result: all_device_select_page(locale: $locale, fallback_locale: true) {
        items {
          title
          scanning_headline
          headline_v3
          no_devices_headline_v3
          glisane_image_v3Connection {
            ...pictureUrl
          }
          corvessa_imageConnection {
            ...pictureUrl
          }
          no_devices_imageConnection {
            ...pictureUrl
          }
          no_devices_title
          no_devices_message
          refresh_button_text_v3
          scan_again_button_text
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

const defaults = {
  title: 'Find your device',
  scanning_headline: 'Looking for your device …',
  headline_v3: 'Choose your device',
  no_devices_headline_v3: 'We found no device',
  refresh_button_text_v3: 'Search again',
  scan_again_button_text: 'Search again',
}

export type DeviceSelectTexts = ReturnType<typeof deviceSelectTexts>

export const deviceSelectTexts = (page: Entry<Collections['result']>) =>
  withDefaults(page, defaults)
