/*
 * Declares which texts and pictures the treatment run reads from the content service, and which
 * English words stand ready for some of them. The query names two collections, one for the run
 * page and one for strings shared with other pages. The entry type is derived from that query, so
 * a field added there reaches the type without a second edit. The defaults repeat field names of
 * both collections in one flat object.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

type Collections = CollectionsOf<typeof FETCH_ALL_TREATMENT_RUN>

/**
 * Merges both collections into one flat shape, so a panel reads `texts.cancel_string` just like
 * `texts.paused_alert_title`. A field name used in both collections would collide here.
 */
export type TreatmentRunTexts = Entry<Collections['result'] & Collections['common']>

/**
 * The keys `result` and `common` are what the type above looks up, so renaming one means changing
 * both places.
 */
export const FETCH_ALL_TREATMENT_RUN = contentQuery(
  'fetchAllTreatmentRun',
  {
    result: from('all_treatment_run_page', {
      remaining_label: text,
      pressure_good_v2_label: text,
      pressure_good_v2_imageConnection: picture,
      pressure_too_hard_v2_label: text,
      pressure_too_hard_v2_imageConnection: picture,
      movement_good_v2_label: text,
      movement_good_v2_imageConnection: picture,
      movement_too_fast_v2_label: text,
      movement_too_fast_v2_imageConnection: picture,
      charging_alert_title: text,
      charging_alert_message: text,
      command_run_failed_alert_title: text,
      command_pause_failed_alert_title: text,
      command_resume_failed_alert_title: text,
      command_failed_alert_message: text,
      error_alert_title: text,
      error_alert_message: text,
      paused_alert_title: text,
      paused_alert_message: text,
      stopped_alert_title: text,
      stopped_alert_message: text,
      resume_treatment_button_text: text,
      end_treatment_button_text: text,
      kexi_score_distractor_title: text,
      kexi_score_distractor_subtitle: text,
      kexi_score_distractor_imageConnection: picture,
      wrong_head_alert_title: text,
      wrong_head_alert_message: text,
    }),
    common: from('all_common_strings', {
      undefined_string: text,
      try_again_string: text,
      cancel_string: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * One title serves the failed start, pause and resume alike. The message below it,
 * `command_failed_alert_message`, has no default, nor have the other alert messages.
 */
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
