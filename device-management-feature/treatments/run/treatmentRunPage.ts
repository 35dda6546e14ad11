import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    remaining_label: string
    pressure_good_v2_label: string
    pressure_good_v2_imageConnection: Picture
    pressure_too_hard_v2_label: string
    pressure_too_hard_v2_imageConnection: Picture
    movement_good_v2_label: string
    movement_good_v2_imageConnection: Picture
    movement_too_fast_v2_label: string
    movement_too_fast_v2_imageConnection: Picture
    charging_alert_title: string
    charging_alert_message: string
    command_run_failed_alert_title: string
    command_pause_failed_alert_title: string
    command_resume_failed_alert_title: string
    command_failed_alert_message: string
    error_alert_title: string
    error_alert_message: string
    paused_alert_title: string
    paused_alert_message: string
    stopped_alert_title: string
    stopped_alert_message: string
    resume_treatment_button_text: string
    end_treatment_button_text: string
    kexi_score_distractor_title: string
    kexi_score_distractor_subtitle: string
    kexi_score_distractor_imageConnection: Picture
    wrong_head_alert_title: string
    wrong_head_alert_message: string
  }
  common: { undefined_string: string; try_again_string: string; cancel_string: string }
}

export type TreatmentRunTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_TREATMENT_RUN = contentQuery<Collections>(
  gql`
    query fetchAllTreatmentRun($locale: String!) {
      result: all_treatment_run_page(locale: $locale, fallback_locale: true) {
        items {
          remaining_label
          pressure_good_v2_label
          pressure_good_v2_imageConnection {
            ...pictureUrl
          }
          pressure_too_hard_v2_label
          pressure_too_hard_v2_imageConnection {
            ...pictureUrl
          }
          movement_good_v2_label
          movement_good_v2_imageConnection {
            ...pictureUrl
          }
          movement_too_fast_v2_label
          movement_too_fast_v2_imageConnection {
            ...pictureUrl
          }
          charging_alert_title
          charging_alert_message
          command_run_failed_alert_title
          command_pause_failed_alert_title
          command_resume_failed_alert_title
          command_failed_alert_message
          error_alert_title
          error_alert_message
          paused_alert_title
          paused_alert_message
          stopped_alert_title
          stopped_alert_message
          resume_treatment_button_text
          end_treatment_button_text
          kexi_score_distractor_title
          kexi_score_distractor_subtitle
          kexi_score_distractor_imageConnection {
            ...pictureUrl
          }
          wrong_head_alert_title
          wrong_head_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          undefined_string
          try_again_string
          cancel_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

const commandFailed = 'Your device did not answer'

/** Somebody in the middle of a treatment must know what has happened, and how to go on. */
export const treatmentRunDefaults = {
  kexi_score_distractor_title: 'We are working out your score',
  pressure_too_hard_v2_label: 'Less pressure',
  movement_too_fast_v2_label: 'Slower',
  charging_alert_title: 'Your device is on its charger',
  command_run_failed_alert_title: commandFailed,
  command_pause_failed_alert_title: commandFailed,
  command_resume_failed_alert_title: commandFailed,
  error_alert_title: 'Your device has a problem',
  paused_alert_title: 'Treatment paused',
  stopped_alert_title: 'End this treatment?',
  resume_treatment_button_text: 'Resume treatment',
  end_treatment_button_text: 'End treatment',
  wrong_head_alert_title: 'This head does not fit the treatment',
  try_again_string: 'Try again',
  cancel_string: 'Cancel',
}
