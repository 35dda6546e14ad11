import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

export type PrivacyOption = Entry<{
  label: string
  description: string
  accessibility_label: string
  /** A web page */
  reference: string
  /** A route of the account or of the app, which is opened in place of the web page */
  in_app_reference: string
  required: boolean
  enabled: boolean
}>

export type PrivacySettingsPage = Entry<{
  title: string
  sub_title: string
  options_list: PrivacyOption[]
  button_label: string
}>

export const FETCH_ALL_PRIVACY_SETTINGS = contentQuery<{ result: PrivacySettingsPage }>(gql`
  query fetchAllPrivacySettings($locale: String!) {
    result: all_privacy_settings(locale: $locale, fallback_locale: true) {
      items {
        title
        sub_title
        options_list {
          label
          description
          accessibility_label
          reference
          in_app_reference
          required
          enabled
        }
        button_label
      }
    }
  }
`)
