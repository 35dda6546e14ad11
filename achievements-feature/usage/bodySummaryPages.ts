/*
 * Declares which CMS fields the two body summaries ask for, one query for a routine and one for
 * sessions without a routine, each with fallback words beside it. The keys of the fallbacks repeat
 * the field names, so a renamed field has to be renamed in both places.
 */
import { durationDefaults } from '@qv/device-records/treatments/useCardWords'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_ROUTINE_SUMMARY = contentQuery(
  'fetchAllRoutineSummary',
  {
    result: from('all_corvessa_routine_summary', {
      title: text,
      header_background_imageConnection: picture,
      /** "$1" is the day. */
      completed_text: text,
      total_time_label: text,
      areas_label: text,
      scrub_alerts_label: text,
      areas_completed_header: text,
    }),
  },
  { policy: 'cache first', missing: 'is empty' },
)

/**
 * Covers the title and the labels of the three figures. The line with the day and the header over
 * the areas have no fallback here.
 */
export const routineDefaults = {
  title: 'Your routine',
  total_time_label: 'Total time',
  areas_label: 'Areas',
  scrub_alerts_label: 'Movement alerts',
}

export const FETCH_ALL_CORVESSA_OFFLINE_SESSIONS_SUMMARY = contentQuery(
  'fetchAllCorvessaOfflineSessionsSummary',
  {
    result: from('all_corvessa_offline_sessions_summary_page', {
      title: text,
      header_background_imageConnection: picture,
      // In these, "$1" is how many there are.
      header: text,
      single_offline_session_header: text,
      single_alert_text: text,
      alerts_text: text,
      offline_session_label: text,
    }),
    common: from('all_common_strings', {
      minute_string: text,
      minutes_string: text,
      second_string: text,
      seconds_string: text,
    }),
  },
  { policy: 'cache first', missing: 'is empty' },
)

/**
 * The title stands after the spread, so it would win over one among the duration words.
 */
export const offlineSessionsDefaults = { ...durationDefaults, title: 'Sessions without a routine' }
