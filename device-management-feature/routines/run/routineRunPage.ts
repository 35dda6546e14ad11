import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'
import { type NamedEntry, namedFields, withAddresses } from './namedFields'

const texts = {
  restoreSerumInstructions: 'restore_serum_instructions',
  revitalizeSerumInstructions: 'revitalize_serum_instructions',
  recoverSerumInstructions: 'recover_serum_instructions',
  preppingDeviceLabel: 'prepping_device_label',
  chargingAlertTitle: 'charging_alert_title',
  chargingAlertMessage: 'charging_alert_message',
  startSessionFailedAlertTitle: 'start_session_failed_alert_title',
  startSessionFailedAlertMessage: 'start_session_failed_alert_message',
  lowSerumWarningBannerRestoreText: 'low_serum_warning_banner_restore_text',
  lowSerumWarningBannerRevitalizeText: 'low_serum_warning_banner_revitalize_text',
  lowSerumWarningBannerRecoverText: 'low_serum_warning_banner_recover_text',
  pausedLabel: 'paused_label',
  pausedDescription1: 'paused_description_1',
  pausedDescription2: 'paused_description_2',
  pausedDescription3: 'paused_description_3',
  pausedInstructions: 'paused_instructions',
  stepCompleteHeadline: 'step_complete_headline_v2',
  stepCompleteInstructions: 'step_complete_instructions',
  nextLabel: 'next_label',
  nextStepLabel: 'next_step_label',
  nextStepInstructions: 'next_step_instructions',
  idleLabel: 'idle_label',
  idleInstructions: 'idle_instructions',
  stopRoutineAlertTitle: 'stop_routine_alert_title',
  stopRoutineAlertMessage: 'stop_routine_alert_message',
  skipStepAlertTitle: 'skip_step_alert_title',
  skipStepAlertSubtitle: 'skip_step_alert_subtitle',
  skipStepAlertMessage: 'skip_step_alert_message',
  skipStepAlertContinueButtonText: 'skip_step_alert_continue_button_text',
  skipStepAlertDontAskAgainText: 'skip_step_alert_don_t_ask_again_text',
  kexiScoreDistractorTitle: 'kexi_score_distractor_title',
  kexiScoreDistractorSubtitle: 'kexi_score_distractor_subtitle',
  awardDistractorTitle: 'award_distractor_title',
  resumeButtonText: 'resume_button_text',
  endRoutineButtonText: 'end_routine_button_text',
  tooltipProgressText: 'tooltip_progress_text',
  tooltipNextButtonText: 'tooltip_next_button_text',
  tooltipDoneButtonText: 'tooltip_done_button_text',
  demoModeLabel: 'demo_mode_label',
  abandonRoutineButtonText: 'abandon_routine_button_text',
} as const

const pictures = {
  preppingDeviceImageUrl: 'prepping_device_imageConnection',
  lowSerumWarningBannerIconUrl: 'low_serum_warning_banner_iconConnection',
  pausedImageUrl: 'paused_imageConnection',
  stepCompleteImageUrl: 'step_complete_imageConnection',
  idleImageUrl: 'idle_imageConnection',
  animationBackgroundImageUrl: 'animation_background_imageConnection',
  positivePolarityImageConnection: 'positive_polarity_imageConnection',
  negativePolarityImageConnection: 'negative_polarity_imageConnection',
  ccActiveImageConnection: 'cc_active_imageConnection',
  logoImageConnection: 'logo_imageConnection',
  kexiScoreDistractorImageUrl: 'kexi_score_distractor_imageConnection',
  awardDistractorImageUrl: 'award_distractor_imageConnection',
} as const

type Collections = {
  result: NamedEntry<typeof texts, typeof pictures> & {
    tooltips: { title: string; message: string }[]
  }
  insights: { vanticInsightsTitle: string }
  common: { undefinedLabel: string; tryAgainButtonText: string; cancelButtonText: string }
}

export const FETCH_ALL_CORVESSA_ROUTINE_RUN = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaRoutineRun($locale: String!) {
      result: all_corvessa_routine_run_page(locale: $locale, fallback_locale: true) {
        items {
          ${namedFields(texts, pictures)}
          tooltips {
            title
            message
          }
        }
      }
      insights: all_corvessa_vantic_insights_page(locale: $locale, fallback_locale: true) {
        items {
          vanticInsightsTitle: title
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          undefinedLabel: undefined_string
          tryAgainButtonText: try_again_string
          cancelButtonText: cancel_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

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

export const routineRunContent = (entries: Partial<Entry<Collections>> = {}) => ({
  ...withDefaults(
    {
      ...withAddresses(entries.result, texts, pictures),
      ...entries.insights,
      ...entries.common,
    },
    defaults,
  ),
  tooltips: entries.result?.tooltips ?? [],
})

export type RoutineRunContent = ReturnType<typeof routineRunContent>
