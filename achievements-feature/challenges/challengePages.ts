import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'

/** What both pages say when a person leaves or saves */
type Shared = {
  title: string
  saving_distractor_text: string
  confirm_back_alert_title: string
  confirm_back_alert_message: string
  confirm_back_alert_button_text: string
  save_button_text: string
}
type Failure = { save_failed_alert_title: string; save_failed_alert_message: string }
type Common = { ok_string: string; cancel_string: string }

type Managing = {
  result: Shared & { instructions_text: string }
  /** This page has no words of its own for a failure. */
  failure: Failure
  common: Common
}

export const FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES = contentQuery<Managing>(
  gql`
    query fetchAllActiveChallengeManagementPages($locale: String!) {
      result: all_active_challenge_management_page(locale: $locale, fallback_locale: true) {
        items {
          title
          instructions_text
          saving_distractor_text
          confirm_back_alert_title
          confirm_back_alert_message
          confirm_back_alert_button_text
          save_button_text
        }
      }
      failure: all_active_challenge_edit_page(locale: $locale, fallback_locale: true) {
        items {
          save_failed_alert_title
          save_failed_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          cancel_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

type Editing = {
  result: Shared & Failure & { manage_challenges_button_text: string }
  common: Common
}

export const FETCH_ALL_ACTIVE_CHALLENGE_EDIT_PAGES = contentQuery<Editing>(
  gql`
    query fetchAllActiveChallengeEditPages($locale: String!) {
      result: all_active_challenge_edit_page(locale: $locale, fallback_locale: true) {
        items {
          title
          saving_distractor_text
          save_failed_alert_title
          save_failed_alert_message
          confirm_back_alert_title
          confirm_back_alert_message
          confirm_back_alert_button_text
          save_button_text
          manage_challenges_button_text
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          cancel_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the pages cannot do without, where their editors have written nothing */
const defaults = {
  title: 'Challenges',
  save_failed_alert_title: 'Your challenges were not saved',
  confirm_back_alert_title: 'Leave without saving?',
  confirm_back_alert_button_text: 'Leave',
  save_button_text: 'Save',
  ok_string: 'OK',
  cancel_string: 'Cancel',
}

export type ChallengeTexts = Entry<Omit<Shared, 'title'> & Failure & Common> & typeof defaults

export const managementTexts = ({ result, failure, common }: Entry<Managing>) =>
  withDefaults({ ...result, ...failure, ...common }, defaults)

export const editTexts = ({ result, common }: Entry<Editing>) =>
  withDefaults(
    { ...result, ...common },
    { ...defaults, manage_challenges_button_text: 'Choose challenges' },
  )
