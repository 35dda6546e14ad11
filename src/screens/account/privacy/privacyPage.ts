import { gql } from '@apollo/client'
import type { PageQuery } from '@pelto/services/content/usePageContent'

export type PrivacySettingsOption = {
  label: string
  description: string
  accessibility_label: string
  /** A web page */
  reference: string | null
  /** A route of the account or of the app, which is opened in place of the web page */
  in_app_reference: string | null
  required: boolean | null
  enabled: boolean
}

export type PrivacySettingsContent = {
  title: string | null
  sub_title: string
  options_list: PrivacySettingsOption[] | null
  button_label: string | null
}

export const FETCH_ALL_PRIVACY_SETTINGS: PageQuery<PrivacySettingsContent> = gql`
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
`
