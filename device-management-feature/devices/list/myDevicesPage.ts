import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    title: string
    no_devices_imageConnection: Picture
    no_devices_text: string
    pair_device_button_text: string
    need_help_label: string
    learn_more_active: boolean
    learn_more_header: string
    learn_more_title: string
    learn_more_device_url: string
    corvessa_learn_more_title: string
    corvessa_learn_more_device_url: string
  }
  help: { title: string; bluetooth_disclaimer: string }
  signIn: { modal_title: string; modal_body_text: string; sign_in_button_text: string }
  pictures: { glisane_pngConnection: Picture; corvessa_pngConnection: Picture }
}

export type MyDevicesEntries = { [Name in keyof Collections]: Entry<Collections[Name]> }

/** `login_prompt_title` tells the page's own prompt from those of other pages. */
export const FETCH_ALL_MY_DEVICES = contentQuery<Collections, { login_prompt_title: string }>(
  gql`
    query fetchAllMyDevices($locale: String!, $login_prompt_title: String!) {
      result: all_my_devices_page(locale: $locale, fallback_locale: true) {
        items {
          title
          no_devices_imageConnection {
            ...pictureUrl
          }
          no_devices_text
          pair_device_button_text
          need_help_label
          learn_more_active
          learn_more_header
          learn_more_title
          learn_more_device_url
          corvessa_learn_more_title
          corvessa_learn_more_device_url
        }
      }
      help: all_help_center_page(locale: $locale, fallback_locale: true) {
        items {
          title
          bluetooth_disclaimer
        }
      }
      signIn: all_login_prompt(
        locale: $locale
        fallback_locale: true
        where: { title: $login_prompt_title }
      ) {
        items {
          modal_title
          modal_body_text
          sign_in_button_text
        }
      }
      pictures: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          glisane_pngConnection {
            ...pictureUrl
          }
          corvessa_pngConnection {
            ...pictureUrl
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const myDevicesDefaults = {
  title: 'My Devices',
  pair_device_button_text: 'Pair a device',
  need_help_label: 'Need help?',
  learn_more_title: 'Glisane',
  corvessa_learn_more_title: 'Kexi',
}
