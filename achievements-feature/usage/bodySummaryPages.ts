import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { durationDefaults } from '@qv/device-records/treatments/useCardWords'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

export const FETCH_ALL_ROUTINE_SUMMARY = contentQuery<{
  result: {
    title: string
    header_background_imageConnection: Picture
    /** "$1" is the day. */
    completed_text: string
    total_time_label: string
    areas_label: string
    scrub_alerts_label: string
    areas_completed_header: string
  }
}>(
  gql`
    query fetchAllRoutineSummary($locale: String!) {
      result: all_corvessa_routine_summary(locale: $locale, fallback_locale: true) {
        items {
          title
          header_background_imageConnection {
            ...pictureUrl
          }
          completed_text
          total_time_label
          areas_label
          scrub_alerts_label
          areas_completed_header
        }
      }
    }
    ${pictureUrl}
  `,
  { policy: 'cache first', missing: 'is empty' },
)

export const routineDefaults = {
  title: 'Your routine',
  total_time_label: 'Total time',
  areas_label: 'Areas',
  scrub_alerts_label: 'Movement alerts',
}

export const FETCH_ALL_CORVESSA_OFFLINE_SESSIONS_SUMMARY = contentQuery<{
  result: {
    title: string
    header_background_imageConnection: Picture
    // In these, "$1" is how many there are.
    header: string
    single_offline_session_header: string
    single_alert_text: string
    alerts_text: string
    offline_session_label: string
  }
  common: {
    minute_string: string
    minutes_string: string
    second_string: string
    seconds_string: string
  }
}>(
  gql`
    query fetchAllCorvessaOfflineSessionsSummary($locale: String!) {
      result: all_corvessa_offline_sessions_summary_page(locale: $locale, fallback_locale: true) {
        items {
          title
          header_background_imageConnection {
            ...pictureUrl
          }
          header
          single_offline_session_header
          single_alert_text
          alerts_text
          offline_session_label
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          minute_string
          minutes_string
          second_string
          seconds_string
        }
      }
    }
    ${pictureUrl}
  `,
  { policy: 'cache first', missing: 'is empty' },
)

export const offlineSessionsDefaults = { ...durationDefaults, title: 'Without the app' }
