import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Headlines = { in_progress_headlines: string[]; complete_headlines: string[] }
type Common = { done_string: string }

type RoutineCollections = {
  result: Headlines & {
    title: string
    total_time_label: string
    areas_label: string
    scrub_alerts_label: string
    areas_completed_title: string
    sample_routine_imageConnection: Picture
    sample_routine_complete_text: string
  }
  common: Common
}

export const FETCH_ALL_ROUTINE_COMPLETE = contentQuery<RoutineCollections>(
  gql`
    query fetchAllCorvessaRoutineComplete($locale: String!) {
      result: all_corvessa_routine_complete_page(locale: $locale, fallback_locale: true) {
        items {
          title
          in_progress_headlines
          complete_headlines
          total_time_label
          areas_label
          scrub_alerts_label
          areas_completed_title
          sample_routine_imageConnection {
            ...pictureUrl
          }
          sample_routine_complete_text
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          done_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

type SessionCollections = {
  result: { title: string; total_time_label: string; scrub_alerts_label: string }
  headlines: Headlines
  common: Common
}

export const FETCH_ALL_SESSION_COMPLETE = contentQuery<SessionCollections>(
  gql`
    query fetchAllCorvessaLumbraSessionComplete($locale: String!) {
      result: all_corvessa_lumbra_session_complete_page(locale: $locale, fallback_locale: true) {
        items {
          title
          total_time_label
          scrub_alerts_label
        }
      }
      headlines: all_corvessa_routine_complete_page(locale: $locale, fallback_locale: true) {
        items {
          in_progress_headlines
          complete_headlines
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          done_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

export const completeDefaults = {
  title: 'Your result',
  total_time_label: 'Total time',
  areas_label: 'Areas',
  scrub_alerts_label: 'Movement alerts',
  areas_completed_title: 'Areas completed',
  done_string: 'Done',
}
