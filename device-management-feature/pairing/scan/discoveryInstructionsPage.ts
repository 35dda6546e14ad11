import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    title: string
    headline: string
    corvessa_headline: string
    instructions: string
    corvessa_instructions: string
    connect_button_text: string
  }
  pictures: { glisane_power_imageConnection: Picture; corvessa_power_imageConnection: Picture }
}

export const FETCH_ALL_DISCOVERY_INSTRUCTIONS = contentQuery<Collections, { uid: string }>(
  gql`
    query fetchAllDiscoveryInstructions($locale: String!, $uid: String!) {
      result: all_discovery_instructions_page(locale: $locale, fallback_locale: true) {
        items {
          title
          headline
          corvessa_headline
          instructions
          corvessa_instructions
          connect_button_text
        }
      }
      pictures: device_management_feature_assets(locale: $locale, uid: $uid, fallback_locale: true) {
        glisane_power_imageConnection {
          ...pictureUrl
        }
        corvessa_power_imageConnection {
          ...pictureUrl
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const instructionsDefaults = {
  title: 'Find your device',
  headline: 'Switch on your device',
  corvessa_headline: 'Switch on your device',
  connect_button_text: 'Continue',
}
