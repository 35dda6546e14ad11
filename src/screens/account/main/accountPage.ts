import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

export type AccountPageOption = Entry<{
  option_label: string
  /** A route; for a web page its address, or its path on the maker's site */
  navigation_reference: string
  accessibility_label: string
  login_required: boolean
  enabled: boolean
  is_external_link: boolean
}>

export type AccountPage = Entry<{
  title: string
  sign_in_message: string
  sign_up_label: string
  sign_in_label: string
  account_default_imageConnection: Picture
  account_id_label: string
  option_list: AccountPageOption[]
  sign_out_label: string
  /** The route that is open after a sign-out */
  sign_out_reference: string
  app_label: string
  app_version: string
  /** "{version}" stands for the device engine's version */
  app_powered_by: string
}>

export const FETCH_ALL_ACCOUNT_PAGE = contentQuery<{ result: AccountPage }>(gql`
  query fetchAllAccountPage($locale: String!) {
    result: all_account_page(locale: $locale, fallback_locale: true) {
      items {
        title
        sign_in_message
        sign_up_label
        sign_in_label
        account_default_imageConnection { edges { node { url } } }
        account_id_label
        option_list {
          option_label
          navigation_reference
          accessibility_label
          login_required
          enabled
          is_external_link
        }
        sign_out_label
        sign_out_reference
        app_label
        app_version
        app_powered_by
      }
    }
  }
`)
