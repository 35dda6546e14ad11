import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

export type DataOption = Entry<{
  label: string
  description: string
  accessibility_label: string
  /** The condition of an agreement that the option stands for */
  key: string
  /** It carries a choice: consent given or withdrawn */
  editable: boolean
  /** A web page */
  reference: string
  /** The first gives the consent, the second withdraws it */
  radio_options: { label: string }[]
}>

export type ManageMyDataPage = Entry<{
  title: string
  options_list: DataOption[]
  button_label: string
  successful_message: string
  error_message: string
  error_extra_message: string
  retry_label: string
  cancel_button: string
}>

/** Without these, nobody could save or learn what became of it. */
export const defaults = {
  button_label: 'Save',
  successful_message: 'Saved',
  error_message: 'Your choices could not be saved.',
  retry_label: 'Try again',
  cancel_button: 'Cancel',
}

export const FETCH_ALL_MANAGE_MY_DATA = contentQuery<{ result: ManageMyDataPage }>(gql`
  query fetchAllManageMyData($locale: String!) {
    result: all_manage_my_data(locale: $locale, fallback_locale: true) {
      items {
        title
        options_list {
          label
          description
          accessibility_label
          key
          editable
          reference
          radio_options { label }
        }
        button_label
        successful_message
        error_message
        error_extra_message
        retry_label
        cancel_button
      }
    }
  }
`)
