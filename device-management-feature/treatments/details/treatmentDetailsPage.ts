import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { durationDefaults } from '@qv/device-records/treatments/useCardWords'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    title: string
    default_imageConnection: Picture
    saved_to_device_label: string
    treatment_head_label: string
    treatment_areas_label: string
    add_to_device_button_text: string
    start_treatment_button_text: string
    adding_treatment_distractor_text: string
    removing_distractor_text: string
    deleting_distractor_text: string
    delete_alert_title: string
    delete_alert_message: string
    delete_alert_button_text: string
    delete_failed_alert_title: string
    delete_failed_alert_message: string
    remove_failed_alert_title: string
    remove_failed_alert_message: string
    add_treatment_failed_alert_title: string
    add_treatment_failed_alert_message: string
  }
  common: {
    ok_string: string
    minute_string: string
    minutes_string: string
    second_string: string
    seconds_string: string
  }
}

export const FETCH_ALL_TREATMENT_DETAILS = contentQuery<Collections>(
  gql`
    query fetchAllTreatmentDetails($locale: String!) {
      result: all_treatment_details_page(locale: $locale, fallback_locale: true) {
        items {
          title
          default_imageConnection {
            ...pictureUrl
          }
          saved_to_device_label
          treatment_head_label
          treatment_areas_label
          add_to_device_button_text
          start_treatment_button_text
          adding_treatment_distractor_text
          removing_distractor_text
          deleting_distractor_text
          delete_alert_title
          delete_alert_message
          delete_alert_button_text
          delete_failed_alert_title
          delete_failed_alert_message
          remove_failed_alert_title
          remove_failed_alert_message
          add_treatment_failed_alert_title
          add_treatment_failed_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          minute_string
          minutes_string
          second_string
          seconds_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const detailsDefaults = {
  ...durationDefaults,
  title: 'Treatment',
  treatment_head_label: 'Treatment head',
  treatment_areas_label: 'Areas',
  add_to_device_button_text: 'Add to device',
  start_treatment_button_text: 'Start',
  delete_alert_title: 'Delete this treatment?',
  delete_alert_button_text: 'Delete',
  delete_failed_alert_title: 'The treatment was not deleted',
  remove_failed_alert_title: 'The treatment was not removed',
  add_treatment_failed_alert_title: 'The treatment was not added',
  ok_string: 'OK',
}

/** The page's texts, and those that it shares with others */
export type DetailsTexts = Entry<Collections['result'] & Collections['common']> &
  typeof detailsDefaults
