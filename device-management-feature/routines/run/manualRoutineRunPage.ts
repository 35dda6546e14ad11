/*
 * Describes which texts and pictures a run by hand takes from the content service, and turns the
 * fetched page into the object that the views read. The query is the one list of fields: the types
 * are derived from it, and the fallback texts below use its names. The run's screen fetches with
 * the query and passes the page through `manualRoutineRunContent`, for guided runs as well, since
 * its context always carries these texts.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'
import { withAddresses } from './withAddresses'

/**
 * The names on the left are those the code reads, the strings are the fields of the content
 * service; either side can change without the other. `TimedAlertPanel` puts the name of a
 * wrong-duration picture together from a number, so these five must keep the pattern
 * `wrongDurationAlert3LightImageUrl`, with "Light" in the singular even where the field says
 * "lights". A further number in its list of lights needs a further picture here.
 */
export const FETCH_ALL_MANUAL_CORVESSA_ROUTINE_RUN = contentQuery(
  'fetchAllManualCorvessaRoutineRun',
  {
    result: from('all_corvessa_manual_routine_run_page', {
      alreadyRunningHeadline: from('already_running_headline', text),
      alreadyRunningInstructions: from('already_running_instructions', text),
      alreadyRunningInstructions2: from('already_running_instructions_2', text),
      alreadyRunningInstructions3: from('already_running_instructions_3', text),
      alreadyRunningInstructions4: from('already_running_instructions_4', text),
      alreadyRunningInstructions5: from('already_running_instructions_5', text),
      waitingForSerumInstructions: from('waiting_for_serum_instructions', text),
      skipAlertHeadline1: from('skip_alert_headline_1', text),
      skipAlertHeadline2: from('skip_alert_headline_2', text),
      skipAlertInstructions1: from('skip_alert_instructions_1', text),
      skipAlertInstructions2: from('skip_alert_instructions_2', text),
      skipAlertInstructions3: from('skip_alert_instructions_3', text),
      skipAlertCancelButtonText: from('skip_alert_cancel_button_text', text),
      waitingForStartInstructions1: from('waiting_for_start_instructions_1', text),
      waitingForStartInstructions2: from('waiting_for_start_instructions_2', text),
      waitingForStartFinalInstructions: from('waiting_for_start_final_instructions', text),
      wrongDurationAlertHeadline1: from('wrong_duration_alert_headline_1', text),
      wrongDurationAlertHeadline2: from('wrong_duration_alert_headline_2', text),
      wrongDurationAlertInstructions1: from('wrong_duration_alert_instructions_1', text),
      wrongDurationAlertInstructions2: from('wrong_duration_alert_instructions_2', text),
      wrongDurationAlertInstructions3: from('wrong_duration_alert_instructions_3', text),
      wrongDurationAlertInstructions4: from('wrong_duration_alert_instructions_4', text),
      wrongDurationAlertInstructions5: from('wrong_duration_alert_instructions_5', text),
      wrongDurationAlertButtonText: from('wrong_duration_alert_button_text', text),
      endRoutineAlertHeadline: from('end_routine_alert_headline', text),
      endRoutineAlertInstructions: from('end_routine_alert_instructions', text),
      endRoutineAlertButtonText: from('end_routine_alert_button_text', text),
      alreadyRunningImageUrl: from('already_running_imageConnection', picture),
      skipAlertImageUrl: from('skip_alert_imageConnection', picture),
      waitingForStart1LightImageUrl: from('waiting_for_start_1_light_imageConnection', picture),
      waitingForStart2LightImageUrl: from('waiting_for_start_2_lights_imageConnection', picture),
      waitingForStart3LightImageUrl: from('waiting_for_start_3_lights_imageConnection', picture),
      waitingForStart4LightImageUrl: from('waiting_for_start_4_lights_imageConnection', picture),
      waitingForStart5LightImageUrl: from('waiting_for_start_5_lights_imageConnection', picture),
      wrongDurationAlert1LightImageUrl: from(
        'wrong_duration_alert_1_light_imageConnection',
        picture,
      ),
      wrongDurationAlert2LightImageUrl: from(
        'wrong_duration_alert_2_lights_imageConnection',
        picture,
      ),
      wrongDurationAlert3LightImageUrl: from(
        'wrong_duration_alert_3_lights_imageConnection',
        picture,
      ),
      wrongDurationAlert4LightImageUrl: from(
        'wrong_duration_alert_4_lights_imageConnection',
        picture,
      ),
      wrongDurationAlert5LightImageUrl: from(
        'wrong_duration_alert_5_lights_imageConnection',
        picture,
      ),
      endRoutineAlertImageUrl: from('end_routine_alert_imageConnection', picture),
    }),
  },
  { missing: 'is empty' },
)

/**
 * Taken from the query itself, so a field added there is known to the function below without a
 * second list.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_MANUAL_CORVESSA_ROUTINE_RUN>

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

/**
 * The page is undefined until the content has arrived, and the screen calls this even then. The
 * defaults come last, over what `withAddresses` returns. They cover only some fields, so readers
 * must still cope with a missing one: without editors' texts, the alert to end the routine has its
 * headline and button, but no instructions.
 */
export const manualRoutineRunContent = (page: Entry<Collections['result']> | undefined) =>
  withDefaults(withAddresses(page), defaults)

/**
 * Follows the query and the defaults, so a field renamed there shows up as a type error wherever
 * the old name is still read.
 */
export type ManualRoutineRunContent = ReturnType<typeof manualRoutineRunContent>
