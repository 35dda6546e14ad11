import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

export type AccountSettingsPage = Entry<{
  title: string
  your_account_title: string
  username_label: string
  password_label: string
  edit_password_label: string
  personal_information_title: string
  name_label: string
  preferred_name_label: string
  edit_preferred_name_label: string
  address_label: string
  address_description: string
  edit_address_label: string
  gender_label: string
  edit_gender_label: string
  date_birth_label: string
  add_date_birth_label: string
  account_type_label: string
  account_deletion_button: string
}>

export const FETCH_ALL_ACCOUNT_SETTINGS = contentQuery<{ result: AccountSettingsPage }>(gql`
  query fetchAllAccountSettings($locale: String!) {
    result: all_account_settings(locale: $locale, fallback_locale: true) {
      items {
        title
        your_account_title
        username_label
        password_label
        edit_password_label
        personal_information_title
        name_label
        preferred_name_label
        edit_preferred_name_label
        address_label
        address_description
        edit_address_label
        gender_label
        edit_gender_label
        date_birth_label
        add_date_birth_label
        account_type_label
        account_deletion_button
      }
    }
  }
`)
