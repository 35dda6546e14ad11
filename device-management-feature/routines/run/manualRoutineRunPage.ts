import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'
import { type NamedEntry, namedFields, withAddresses } from './namedFields'

const texts = {
  alreadyRunningHeadline: 'already_running_headline',
  alreadyRunningInstructions: 'already_running_instructions',
  alreadyRunningInstructions2: 'already_running_instructions_2',
  alreadyRunningInstructions3: 'already_running_instructions_3',
  alreadyRunningInstructions4: 'already_running_instructions_4',
  alreadyRunningInstructions5: 'already_running_instructions_5',
  waitingForSerumInstructions: 'waiting_for_serum_instructions',
  skipAlertHeadline1: 'skip_alert_headline_1',
  skipAlertHeadline2: 'skip_alert_headline_2',
  skipAlertInstructions1: 'skip_alert_instructions_1',
  skipAlertInstructions2: 'skip_alert_instructions_2',
  skipAlertInstructions3: 'skip_alert_instructions_3',
  skipAlertCancelButtonText: 'skip_alert_cancel_button_text',
  waitingForStartInstructions1: 'waiting_for_start_instructions_1',
  waitingForStartInstructions2: 'waiting_for_start_instructions_2',
  waitingForStartFinalInstructions: 'waiting_for_start_final_instructions',
  wrongDurationAlertHeadline1: 'wrong_duration_alert_headline_1',
  wrongDurationAlertHeadline2: 'wrong_duration_alert_headline_2',
  wrongDurationAlertInstructions1: 'wrong_duration_alert_instructions_1',
  wrongDurationAlertInstructions2: 'wrong_duration_alert_instructions_2',
  wrongDurationAlertInstructions3: 'wrong_duration_alert_instructions_3',
  wrongDurationAlertInstructions4: 'wrong_duration_alert_instructions_4',
  wrongDurationAlertInstructions5: 'wrong_duration_alert_instructions_5',
  wrongDurationAlertButtonText: 'wrong_duration_alert_button_text',
  endRoutineAlertHeadline: 'end_routine_alert_headline',
  endRoutineAlertInstructions: 'end_routine_alert_instructions',
  endRoutineAlertButtonText: 'end_routine_alert_button_text',
} as const

const pictures = {
  alreadyRunningImageUrl: 'already_running_imageConnection',
  skipAlertImageUrl: 'skip_alert_imageConnection',
  waitingForStart1LightImageUrl: 'waiting_for_start_1_light_imageConnection',
  waitingForStart2LightImageUrl: 'waiting_for_start_2_lights_imageConnection',
  waitingForStart3LightImageUrl: 'waiting_for_start_3_lights_imageConnection',
  waitingForStart4LightImageUrl: 'waiting_for_start_4_lights_imageConnection',
  waitingForStart5LightImageUrl: 'waiting_for_start_5_lights_imageConnection',
  wrongDurationAlert1LightImageUrl: 'wrong_duration_alert_1_light_imageConnection',
  wrongDurationAlert2LightImageUrl: 'wrong_duration_alert_2_lights_imageConnection',
  wrongDurationAlert3LightImageUrl: 'wrong_duration_alert_3_lights_imageConnection',
  wrongDurationAlert4LightImageUrl: 'wrong_duration_alert_4_lights_imageConnection',
  wrongDurationAlert5LightImageUrl: 'wrong_duration_alert_5_lights_imageConnection',
  endRoutineAlertImageUrl: 'end_routine_alert_imageConnection',
} as const

type Collections = { result: NamedEntry<typeof texts, typeof pictures> }

export const FETCH_ALL_MANUAL_CORVESSA_ROUTINE_RUN = contentQuery<Collections>(
  gql`
    query fetchAllManualCorvessaRoutineRun($locale: String!) {
      result: all_corvessa_manual_routine_run_page(locale: $locale, fallback_locale: true) {
        items {
          ${namedFields(texts, pictures)}
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the run cannot do without, where its editors have written nothing. */
const defaults = {
  alreadyRunningHeadline: 'End the session on your device first',
  waitingForStartInstructions1: 'Minutes to set on your device:',
  waitingForStartFinalInstructions: 'Start the step on your device.',
  skipAlertHeadline1: 'End the session on your device to skip',
  skipAlertCancelButtonText: 'Cancel',
  wrongDurationAlertHeadline1: 'Your device is set to another duration',
  wrongDurationAlertButtonText: 'Go on',
  endRoutineAlertHeadline: 'End the session on your device',
  endRoutineAlertButtonText: 'Keep going',
}

export const manualRoutineRunContent = (page: Entry<Collections['result']> | undefined) =>
  withDefaults(withAddresses(page, texts, pictures), defaults)

export type ManualRoutineRunContent = ReturnType<typeof manualRoutineRunContent>
