import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

type Collections = {
  result: {
    title: string
    customize_routine_button_text: string
    edit_routine_button_text: string
    routine_preview_title: string
    run_routine_button_text: string
    adding_routine_distractor_text: string
    add_routine_failed_alert_title: string
    add_routine_failed_alert_message: string
    removing_routine_distractor_text: string
    remove_routine_failed_alert_title: string
    remove_routine_failed_alert_message: string
    deleting_routine_distractor_text: string
    delete_routine_failed_alert_title: string
    delete_routine_failed_alert_message: string
  }
  common: { ok_string: string; minute_string: string; minutes_string: string }
  sounds: { no_sound_text: string }
}

export const FETCH_ALL_ROUTINE_DETAILS = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaRoutinetDetails($locale: String!) {
      result: all_corvessa_routine_details_page(locale: $locale, fallback_locale: true) {
        items {
          title
          customize_routine_button_text
          edit_routine_button_text
          routine_preview_title
          run_routine_button_text
          adding_routine_distractor_text
          add_routine_failed_alert_title
          add_routine_failed_alert_message
          removing_routine_distractor_text
          remove_routine_failed_alert_title
          remove_routine_failed_alert_message
          deleting_routine_distractor_text
          delete_routine_failed_alert_title
          delete_routine_failed_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          minute_string
          minutes_string
        }
      }
      sounds: all_corvessa_sound_selection_page(locale: $locale, fallback_locale: true) {
        items {
          no_sound_text
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const detailsDefaults = {
  title: 'Routine',
  customize_routine_button_text: 'Make it your own',
  edit_routine_button_text: 'Edit routine',
  routine_preview_title: 'Steps',
  run_routine_button_text: 'Start the routine',
  add_routine_failed_alert_title: 'The routine was not added',
  remove_routine_failed_alert_title: 'The routine was not removed',
  delete_routine_failed_alert_title: 'Your routine was not deleted',
  ok_string: 'OK',
  minute_string: 'minute',
  minutes_string: 'minutes',
  no_sound_text: 'No sound',
}

/** The page's texts, and those that it shares with others */
export type DetailsTexts = Entry<
  Collections['result'] & Collections['common'] & Collections['sounds']
> &
  typeof detailsDefaults
