import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    title: string
    discover_tab_label: string
    my_routines_tab_label: string
    recommended_title: string
    recommended_description: string
    trending_title: string
    trending_description: string
    restore_title: string
    restore_description: string
    revitalize_title: string
    revitalize_description: string
    recover_title: string
    recover_description: string
    empty_section_imageConnection: Picture
    empty_section_text: string
    empty_section_instructions: string
    edit_goals_button_text: string
    full_library_button_text: string
    /** Ids of the maker's routines, in their order */
    trending_routines: string[]
    goal_based_routine_name: string
    goal_based_routine_description: string
    goal_based_routine_imageConnection: Picture
    goal_based_routine_sound_id: string
    syncing_distractor_text: string
    sync_failed_alert_title: string
    sync_failed_alert_message: string
    adding_routine_distractor_text: string
    add_routine_failed_alert_title: string
    add_routine_failed_alert_message: string
    removing_routine_distractor_text: string
    remove_routine_failed_alert_title: string
    remove_routine_failed_alert_message: string
  }
  common: { ok_string: string; retry_string: string }
}

/** For both pages of the library, so that the second one opens with its texts. */
export const FETCH_ALL_CORVESSA_ROUTINE_MANAGEMENT = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaRoutineManagement($locale: String!) {
      result: all_corvessa_routine_management_page(locale: $locale, fallback_locale: true) {
        items {
          title
          discover_tab_label
          my_routines_tab_label
          recommended_title
          recommended_description
          trending_title
          trending_description
          restore_title
          restore_description
          revitalize_title
          revitalize_description
          recover_title
          recover_description
          empty_section_imageConnection {
            ...pictureUrl
          }
          empty_section_text
          empty_section_instructions
          edit_goals_button_text
          full_library_button_text
          trending_routines
          goal_based_routine_name
          goal_based_routine_description
          goal_based_routine_imageConnection {
            ...pictureUrl
          }
          goal_based_routine_sound_id
          syncing_distractor_text
          sync_failed_alert_title
          sync_failed_alert_message
          adding_routine_distractor_text
          add_routine_failed_alert_title
          add_routine_failed_alert_message
          removing_routine_distractor_text
          remove_routine_failed_alert_title
          remove_routine_failed_alert_message
        }
      }
      common: all_Common_Strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          retry_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

/** What the pages cannot do without, where their editors have written nothing. */
export const libraryDefaults = {
  title: 'Routines',
  discover_tab_label: 'Discover',
  my_routines_tab_label: 'My routines',
  recommended_title: 'Recommended',
  trending_title: 'Popular',
  restore_title: 'Restore',
  revitalize_title: 'Revitalize',
  recover_title: 'Recover',
  empty_section_text: 'No routines',
  edit_goals_button_text: 'Set your weekly goal',
  full_library_button_text: 'All routines',
  sync_failed_alert_title: 'We could not get your routines',
  add_routine_failed_alert_title: 'The routine was not added',
  remove_routine_failed_alert_title: 'The routine was not removed',
  ok_string: 'OK',
  retry_string: 'Try again',
}

type Entries = { [Name in keyof Collections]: Entry<Collections[Name]> }

export const libraryTexts = ({ result, common }: Entries) =>
  withDefaults({ ...result, ...common }, libraryDefaults)
export type LibraryTexts = ReturnType<typeof libraryTexts>
