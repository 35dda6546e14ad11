import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { withDefaults } from '@qv/services/content/withDefaults'

type Collections = {
  result: {
    title: string
    this_device_tab_label: string
    my_treatments_tab_label: string
    discover_tab_label: string
    sort_list_title: string
    sort_order_none_label: string
    sort_order_name_ascending_label: string
    sort_order_name_descending_label: string
    sort_order_date_created_newest_label: string
    sort_order_date_created_oldest_label: string
    synced_treatments_title: string
    create_treatment_button_text: string
    remove_arrange_button_text: string
    syncing_distractor_text: string
    sync_failed_alert_title: string
    sync_failed_alert_message: string
    adding_treatment_distractor_text: string
    add_treatment_failed_alert_title: string
    add_treatment_failed_alert_message: string
  }
  details: {
    removing_distractor_text: string
    remove_failed_alert_title: string
    remove_failed_alert_message: string
  }
  /** Of writing to the device. "$1" is its name, "$2" what went wrong. */
  presets: {
    sync_header: string
    sync_header_button_text: string
    sync_distractor_text: string
    sync_failed_alert_title: string
    sync_failed_alert_message: string
  }
  common: { ok_string: string; retry_string: string }
}

export const FETCH_ALL_TREATMENT_MANAGEMENT = contentQuery<Collections>(
  gql`
    query fetchAllTreatmentManagement($locale: String!) {
      result: all_treatment_management_page(locale: $locale, fallback_locale: true) {
        items {
          title
          this_device_tab_label
          my_treatments_tab_label
          discover_tab_label
          sort_list_title
          sort_order_none_label
          sort_order_name_ascending_label
          sort_order_name_descending_label
          sort_order_date_created_newest_label
          sort_order_date_created_oldest_label
          synced_treatments_title
          create_treatment_button_text
          remove_arrange_button_text
          syncing_distractor_text
          sync_failed_alert_title
          sync_failed_alert_message
          adding_treatment_distractor_text
          add_treatment_failed_alert_title
          add_treatment_failed_alert_message
        }
      }
      details: all_treatment_details_page(locale: $locale, fallback_locale: true) {
        items {
          removing_distractor_text
          remove_failed_alert_title
          remove_failed_alert_message
        }
      }
      presets: all_device_presets_page(locale: $locale, fallback_locale: true) {
        items {
          sync_header
          sync_header_button_text
          sync_distractor_text
          sync_failed_alert_title
          sync_failed_alert_message
        }
      }
      common: all_Common_Strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          retry_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

// What the page cannot do without, where its editors have written nothing

export const libraryDefaults = {
  title: 'Treatments',
  this_device_tab_label: 'On this device',
  my_treatments_tab_label: 'My treatments',
  discover_tab_label: 'Discover',
  sort_list_title: 'Sort by',
  sort_order_none_label: 'None',
  sort_order_name_ascending_label: 'Name, A to Z',
  sort_order_name_descending_label: 'Name, Z to A',
  sort_order_date_created_newest_label: 'Newest first',
  sort_order_date_created_oldest_label: 'Oldest first',
  create_treatment_button_text: 'Create a treatment',
  remove_arrange_button_text: 'Remove or arrange',
  sync_failed_alert_title: 'We could not get your treatments',
  add_treatment_failed_alert_title: 'The treatment was not added',
  remove_failed_alert_title: 'The treatment was not removed',
  ok_string: 'OK',
  retry_string: 'Try again',
}

const presetDefaults = {
  sync_header_button_text: 'Sync now',
  sync_failed_alert_title: 'Your device was not updated',
}

type Entries = { [Name in keyof Collections]: Entry<Collections[Name]> }

export const libraryTexts = ({ result, details, presets, common }: Entries) => ({
  ...withDefaults({ ...result, ...details, ...common }, libraryDefaults),
  presets: withDefaults(presets, presetDefaults),
})
export type LibraryTexts = ReturnType<typeof libraryTexts>
