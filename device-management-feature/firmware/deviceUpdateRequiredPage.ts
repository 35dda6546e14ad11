import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    headline: string
    glisane_instructions: string
    corvessa_instructions: string
    update_button_text: string
    cloud_imageConnection: Picture
    glisane_imageConnection: Picture
    corvessa_imageConnection: Picture
  }
}

export const FETCH_ALL_DEVICE_UPDATE_REQUIRED = contentQuery<Collections>(
  gql`
    query fetchAllDeviceUpdateRequired($locale: String!) {
      result: all_device_update_required_page(locale: $locale, fallback_locale: true) {
        items {
          headline
          glisane_instructions
          corvessa_instructions
          update_button_text
          cloud_imageConnection {
            ...pictureUrl
          }
          glisane_imageConnection {
            ...pictureUrl
          }
          corvessa_imageConnection {
            ...pictureUrl
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const updateRequiredDefaults = {
  headline: 'Firmware Update Needed',
  glisane_instructions: 'To connect with the app, please update your Glisane Kexi.',
  update_button_text: 'Tap to Update',
}
