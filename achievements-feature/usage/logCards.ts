import { gql } from '@apollo/client'
import { durationDefaults } from '@qv/device-records/treatments/useCardWords'
import { contentQuery } from '@qv/services/content/contentQuery'

type CountWords = {
  area_string: string
  areas_string: string
  minute_string: string
  minutes_string: string
  second_string: string
  seconds_string: string
}

const countDefaults = {
  area_string: 'area',
  areas_string: 'areas',
  ...durationDefaults,
}

export const TREATMENT_LOG_CARD = contentQuery<{
  result: {
    accent_treatment_label: string
    regular_treatment_label: string
    alert_string: string
    alerts_string: string
  }
  common: CountWords
}>(
  gql`
    query fetchAllAchievementsTreatmentLogCardComponents($locale: String!) {
      result: all_achievements_treatment_log_card_component(
        locale: $locale
        fallback_locale: true
      ) {
        items {
          accent_treatment_label
          regular_treatment_label
          alert_string
          alerts_string
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          area_string
          areas_string
          minute_string
          minutes_string
          second_string
          seconds_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

export const treatmentLogDefaults = {
  ...countDefaults,
  alert_string: 'alert',
  alerts_string: 'alerts',
}

export const CORVESSA_USAGE_LOG_CARD = contentQuery<{
  result: {
    offline_sessions_title: string
    restore_routine_name: string
    revitalize_routine_name: string
    recover_routine_name: string
    session_string: string
    sessions_string: string
  }
  common: CountWords
}>(
  gql`
    query fetchAllCorvessaUsageLogCardComponents($locale: String!) {
      result: all_corvessa_usage_log_card_component(locale: $locale, fallback_locale: true) {
        items {
          offline_sessions_title
          restore_routine_name
          revitalize_routine_name
          recover_routine_name
          session_string
          sessions_string
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          area_string
          areas_string
          minute_string
          minutes_string
          second_string
          seconds_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

export const usageLogDefaults = {
  ...countDefaults,
  offline_sessions_title: 'Without the app',
  session_string: 'session',
  sessions_string: 'sessions',
}
