/*
 * Declares which content fields the run's screens need and turns the fetched entries into one flat
 * object of texts and pictures. The query takes three entries, `result`, `insights` and `common`,
 * and the types below are derived from it, so the field names are written down once.
 * `routineRunContent` spreads the entries together, hands them to `withDefaults` along with the
 * fallback texts, and adds the tooltips last. Because the result is flat, a field name has to be
 * unique across all three entries, not just within its own.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'
import { withAddresses } from './withAddresses'

/**
 * The key on the left is the name that the app uses, the string in `from` the one in the content.
 * The two may differ beyond their spelling: `stepCompleteHeadline` reads
 * `step_complete_headline_v2`, and `vanticInsightsTitle` reads a plain `title`, renamed because
 * the entries are merged later. A key renamed here must be renamed in `defaults` too, or its
 * fallback no longer belongs to it. `tooltips` is the one list, of title and message pairs.
 * Pictures are declared with `picture` instead of `text`, whether their key ends in `Url` or in
 * `Connection`; those of `result` go through `withAddresses` before they are merged.
 */
export const FETCH_ALL_CORVESSA_ROUTINE_RUN = contentQuery(
  'fetchAllCorvessaRoutineRun',
  {
    result: from('all_corvessa_routine_run_page', {
      restoreSerumInstructions: from('restore_serum_instructions', text),
      revitalizeSerumInstructions: from('revitalize_serum_instructions', text),
      recoverSerumInstructions: from('recover_serum_instructions', text),
      preppingDeviceLabel: from('prepping_device_label', text),
      chargingAlertTitle: from('charging_alert_title', text),
      chargingAlertMessage: from('charging_alert_message', text),
      startSessionFailedAlertTitle: from('start_session_failed_alert_title', text),
      startSessionFailedAlertMessage: from('start_session_failed_alert_message', text),
      lowSerumWarningBannerRestoreText: from('low_serum_warning_banner_restore_text', text),
      lowSerumWarningBannerRevitalizeText: from('low_serum_warning_banner_revitalize_text', text),
      lowSerumWarningBannerRecoverText: from('low_serum_warning_banner_recover_text', text),
      pausedLabel: from('paused_label', text),
      pausedDescription1: from('paused_description_1', text),
      pausedDescription2: from('paused_description_2', text),
      pausedDescription3: from('paused_description_3', text),
      pausedInstructions: from('paused_instructions', text),
      stepCompleteHeadline: from('step_complete_headline_v2', text),
      stepCompleteInstructions: from('step_complete_instructions', text),
      nextLabel: from('next_label', text),
      nextStepLabel: from('next_step_label', text),
      nextStepInstructions: from('next_step_instructions', text),
      idleLabel: from('idle_label', text),
      idleInstructions: from('idle_instructions', text),
      stopRoutineAlertTitle: from('stop_routine_alert_title', text),
      stopRoutineAlertMessage: from('stop_routine_alert_message', text),
      skipStepAlertTitle: from('skip_step_alert_title', text),
      skipStepAlertSubtitle: from('skip_step_alert_subtitle', text),
      skipStepAlertMessage: from('skip_step_alert_message', text),
      skipStepAlertContinueButtonText: from('skip_step_alert_continue_button_text', text),
      skipStepAlertDontAskAgainText: from('skip_step_alert_don_t_ask_again_text', text),
      kexiScoreDistractorTitle: from('kexi_score_distractor_title', text),
      kexiScoreDistractorSubtitle: from('kexi_score_distractor_subtitle', text),
      awardDistractorTitle: from('award_distractor_title', text),
      resumeButtonText: from('resume_button_text', text),
      endRoutineButtonText: from('end_routine_button_text', text),
      tooltipProgressText: from('tooltip_progress_text', text),
      tooltipNextButtonText: from('tooltip_next_button_text', text),
      tooltipDoneButtonText: from('tooltip_done_button_text', text),
      demoModeLabel: from('demo_mode_label', text),
      abandonRoutineButtonText: from('abandon_routine_button_text', text),
      preppingDeviceImageUrl: from('prepping_device_imageConnection', picture),
      lowSerumWarningBannerIconUrl: from('low_serum_warning_banner_iconConnection', picture),
      pausedImageUrl: from('paused_imageConnection', picture),
      stepCompleteImageUrl: from('step_complete_imageConnection', picture),
      idleImageUrl: from('idle_imageConnection', picture),
      animationBackgroundImageUrl: from('animation_background_imageConnection', picture),
      positivePolarityImageConnection: from('positive_polarity_imageConnection', picture),
      negativePolarityImageConnection: from('negative_polarity_imageConnection', picture),
      ccActiveImageConnection: from('cc_active_imageConnection', picture),
      logoImageConnection: from('logo_imageConnection', picture),
      kexiScoreDistractorImageUrl: from('kexi_score_distractor_imageConnection', picture),
      awardDistractorImageUrl: from('award_distractor_imageConnection', picture),
      tooltips: [{ title: text, message: text }],
    }),
    insights: from('all_corvessa_vantic_insights_page', {
      vanticInsightsTitle: from('title', text),
    }),
    common: from('all_common_strings', {
      undefinedLabel: from('undefined_string', text),
      tryAgainButtonText: from('try_again_string', text),
      cancelButtonText: from('cancel_string', text),
    }),
  },
  { missing: 'is empty' },
)

/**
 * Taken from the query's own value, so a field added above reaches the parameter of
 * `routineRunContent` without a second declaration.
 */
type Collections = CollectionsOf<typeof FETCH_ALL_CORVESSA_ROUTINE_RUN>

/** What the run cannot do without, where its editors have written nothing. */
const defaults = {
  preppingDeviceLabel: 'Getting your device ready',
  chargingAlertTitle: 'Take your device off its charger',
  startSessionFailedAlertTitle: 'The step did not start',
  pausedLabel: 'Paused',
  lowSerumWarningBannerRestoreText: 'Apply more serum',
  lowSerumWarningBannerRevitalizeText: 'Apply more serum',
  lowSerumWarningBannerRecoverText: 'Apply more serum',
  vanticInsightsTitle: 'Live insights',
  idleLabel: 'Are you still there?',
  nextLabel: 'Next',
  stepCompleteHeadline: 'Well done!',
  stopRoutineAlertTitle: 'End this routine?',
  skipStepAlertTitle: 'Skip this step?',
  skipStepAlertContinueButtonText: 'Skip',
  skipStepAlertDontAskAgainText: 'Don’t ask again',
  resumeButtonText: 'Go on',
  endRoutineButtonText: 'End routine',
  tooltipNextButtonText: 'Next',
  tooltipDoneButtonText: 'Done',
  abandonRoutineButtonText: 'Leave the routine',
  undefinedLabel: 'Not named',
  tryAgainButtonText: 'Try again',
  cancelButtonText: 'Cancel',
}

/**
 * Can be called before anything is fetched: `entries` defaults to an empty object, and spreading
 * an undefined `insights` or `common` adds nothing. In the merge a later spread wins over an
 * earlier one with the same key. `tooltips` stands after the spread of `withDefaults`, so it
 * replaces whatever came through under that key. With no `result` it is an empty list, which
 * readers can loop over without a check; a list that was fetched empty stays as it is.
 */
export const routineRunContent = (entries: Partial<Entry<Collections>> = {}) => ({
  ...withDefaults(
    {
      ...withAddresses(entries.result),
      ...entries.insights,
      ...entries.common,
    },
    defaults,
  ),
  tooltips: entries.result?.tooltips ?? [],
})

/**
 * Inferred from what the function returns, so a change to the query, to `defaults` or to the merge
 * shows up as a type error wherever a field is used that no longer exists.
 */
export type RoutineRunContent = ReturnType<typeof routineRunContent>
