import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@pelto/services/content/contentQuery'
import type { Picture } from '@pelto/services/content/picture'

type Collections = {
  result: {
    title: string
    no_devices_imageConnection: Picture
    no_devices_text: string
    pair_device_button_text: string
  }
  states: { connected_string: string; last_connected_string: string }
  pictures: { glisane_pngConnection: Picture; corvessa_pngConnection: Picture }
}

export type MyDevicesPage = Entry<Collections['result']>

/** What a device's row shows beside its own record */
export type RowContent = Entry<Collections['states'] & Collections['pictures']>

export const FETCH_ALL_MY_DEVICES = contentQuery<Collections>(
  gql`
    query fetchAllMyDevices($locale: String!) {
      result: all_my_devices_page(locale: $locale, fallback_locale: true) {
        items {
          title
          no_devices_imageConnection {
            edges {
              node {
                url
              }
            }
          }
          no_devices_text
          pair_device_button_text
        }
      }
      states: all_device_management_strings(locale: $locale, fallback_locale: true) {
        items {
          connected_string
          last_connected_string
        }
      }
      pictures: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          glisane_pngConnection {
            edges {
              node {
                url
              }
            }
          }
          corvessa_pngConnection {
            edges {
              node {
                url
              }
            }
          }
        }
      }
    }
  `,
  { missing: 'is empty' },
)
