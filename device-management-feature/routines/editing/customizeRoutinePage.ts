import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

type Collections = {
  result: {
    title: string
    routine_name_text: string
    routine_name_placeholder: string
    areas_text: string
    minutes_text: string
    sound_text: string
    choose_sound_text: string
    no_sound_text: string
    save_routine_button_text: string
    update_routine_button_text: string
    unsaved_changes_title: string
    unsaved_changes_subtitle: string
    unsaved_changes_body: string
    continue_button_text: string
    cancel_button_text: string
    creating_routine_distractor_text: string
    create_routine_failed_alert_title: string
    create_routine_failed_alert_message: string
    updating_routine_distractor_text: string
    update_routine_failed_alert_title: string
    update_routine_failed_alert_message: string
  }
  common: { ok_string: string; retry_string: string }
}

export const FETCH_ALL_ROUTINE_CUSTOMIZATION = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaLanding($locale: String!) {
      result: all_corvessa_routine_customization_page(locale: $locale, fallback_locale: true) {
        items {
          title
          routine_name_text
          routine_name_placeholder
          areas_text
          minutes_text
          sound_text
          choose_sound_text
          no_sound_text
          save_routine_button_text
          update_routine_button_text
          unsaved_changes_title
          unsaved_changes_subtitle
          unsaved_changes_body
          continue_button_text
          cancel_button_text
          creating_routine_distractor_text
          create_routine_failed_alert_title
          create_routine_failed_alert_message
          updating_routine_distractor_text
          update_routine_failed_alert_title
          update_routine_failed_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          retry_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const customizeDefaults = {
  title: 'Your routine',
  routine_name_text: 'Name',
  areas_text: 'Steps',
  minutes_text: 'Minutes',
  sound_text: 'Sound',
  choose_sound_text: 'Choose a sound',
  no_sound_text: 'No sound',
  save_routine_button_text: 'Save as my routine',
  update_routine_button_text: 'Save changes',
  unsaved_changes_title: 'Leave without saving?',
  continue_button_text: 'Leave',
  cancel_button_text: 'Stay here',
  create_routine_failed_alert_title: 'Your routine was not saved',
  update_routine_failed_alert_title: 'Your changes were not saved',
  ok_string: 'OK',
  retry_string: 'Try again',
}

/** The page's texts, and those that it shares with others */
export type CustomizeTexts = Entry<Collections['result'] & Collections['common']> &
  typeof customizeDefaults
