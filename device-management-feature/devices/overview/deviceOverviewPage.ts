import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import type { StatusTexts } from '../state/deviceStatus'

type Collections = {
  result: {
    title: string
    attached_head_label: string
    not_detected_head: string
    unknown_head: string
    accent_head: string
    good_head: string
    replace_head_soon: string
    replace_head_now: string
    combined_treatment_library_background_imageConnection: Picture
    combined_treatment_library_title: string
    routine_library_background_imageConnection: Picture
    routine_library_standard_title: string
    routine_library_get_started_title: string
    my_routines_header: string
    lumbra_button_text: string
    glisane_lumbra_button_text: string
  }
  goal: {
    goal_based_routine_name: string
    goal_based_routine_description: string
    goal_based_routine_imageConnection: Picture
    goal_based_routine_sound_id: string
  }
  states: Required<Omit<StatusTexts, 'unknown_string'>>
  pictures: {
    glisane_pngConnection: Picture
    glisane_active_gifConnection: Picture
    corvessa_pngConnection: Picture
    corvessa_active_gifConnection: Picture
  }
  common: { unknown_string: string }
}

export const FETCH_ALL_DEVICE_OVERVIEW = contentQuery<Collections>(
  gql`
    query fetchAllDeviceOverview($locale: String!) {
      result: all_device_overview_page(locale: $locale, fallback_locale: true) {
        items {
          title
          attached_head_label
          not_detected_head
          unknown_head
          accent_head
          good_head
          replace_head_soon
          replace_head_now
          combined_treatment_library_background_imageConnection {
            ...pictureUrl
          }
          combined_treatment_library_title
          routine_library_background_imageConnection {
            ...pictureUrl
          }
          routine_library_standard_title
          routine_library_get_started_title
          my_routines_header
          lumbra_button_text
          glisane_lumbra_button_text
        }
      }
      goal: all_corvessa_routine_management_page(locale: $locale, fallback_locale: true) {
        items {
          goal_based_routine_name
          goal_based_routine_description
          goal_based_routine_imageConnection {
            ...pictureUrl
          }
          goal_based_routine_sound_id
        }
      }
      states: all_device_management_strings(locale: $locale, fallback_locale: true) {
        items {
          bluetooth_off_string
          last_connected_string
          session_in_progress_string
          treatment_in_progress_string
          asleep_string
          charger_connected_string
          connected_string
        }
      }
      pictures: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          glisane_pngConnection {
            ...pictureUrl
          }
          glisane_active_gifConnection {
            ...pictureUrl
          }
          corvessa_pngConnection {
            ...pictureUrl
          }
          corvessa_active_gifConnection {
            ...pictureUrl
          }
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          unknown_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What leads on from the page, where its editors have written nothing */
export const overviewDefaults = {
  title: 'My device',
  combined_treatment_library_title: 'All treatments',
  routine_library_standard_title: 'All routines',
  routine_library_get_started_title: 'Find your first routine',
  lumbra_button_text: 'Follow the running session',
  glisane_lumbra_button_text: 'Follow the running treatment',
}

type All = Collections['result'] &
  Collections['goal'] &
  Collections['states'] &
  Collections['pictures'] &
  Collections['common']
export type OverviewTexts = Entry<All> & typeof overviewDefaults
