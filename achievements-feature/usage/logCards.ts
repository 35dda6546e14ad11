/*
 * Holds the queries and fallback words for the two kinds of log card, treatments and body usage.
 * Both need the words for areas and durations, so those are declared once and shared by the two
 * queries and the two sets of fallbacks.
 */
import { durationDefaults } from '@qv/device-records/treatments/useCardWords'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * The keys have to match those of countWords, or a fallback would stand under a name that the
 * query does not fill.
 */
const countDefaults = {
  area_string: 'area',
  areas_string: 'areas',
  ...durationDefaults,
}

const countWords = {
  area_string: text,
  areas_string: text,
  minute_string: text,
  minutes_string: text,
  second_string: text,
  seconds_string: text,
}

export const TREATMENT_LOG_CARD = contentQuery(
  'fetchAllAchievementsTreatmentLogCardComponents',
  {
    result: from('all_achievements_treatment_log_card_component', {
      accent_treatment_label: text,
      regular_treatment_label: text,
      alert_string: text,
      alerts_string: text,
    }),
    common: from('all_common_strings', countWords),
  },
  { missing: 'is empty' },
)

/**
 * The labels for accent and regular treatments have no fallback here.
 */
export const treatmentLogDefaults = {
  ...countDefaults,
  alert_string: 'alert',
  alerts_string: 'alerts',
}

export const CORVESSA_USAGE_LOG_CARD = contentQuery(
  'fetchAllCorvessaUsageLogCardComponents',
  {
    result: from('all_corvessa_usage_log_card_component', {
      offline_sessions_title: text,
      restore_routine_name: text,
      revitalize_routine_name: text,
      recover_routine_name: text,
      session_string: text,
      sessions_string: text,
    }),
    common: from('all_common_strings', countWords),
  },
  { missing: 'is empty' },
)

/**
 * Routine names have none either; the title for sessions and the words that count them do.
 */
export const usageLogDefaults = {
  ...countDefaults,
  offline_sessions_title: 'Sessions without a routine',
  session_string: 'session',
  sessions_string: 'sessions',
}
