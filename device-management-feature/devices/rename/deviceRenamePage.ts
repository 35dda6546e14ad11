import { gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

type Collections = {
  result: {
    title: string
    change_name_title: string
    naming_guidelines_title: string
    naming_guideline_1: string
    naming_guideline_2: string
    naming_guideline_3: string
    validation_error_alert_title: string
    validation_error_alert_message: string
  }
  common: { ok_string: string; save_string: string }
}

/** The page's texts, and those that it shares with others */
export type RenameTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_DEVICE_RENAME = contentQuery<Collections>(
  gql`
    query fetchAllDeviceRename($locale: String!) {
      result: all_device_rename_page(locale: $locale, fallback_locale: true) {
        items {
          title
          change_name_title
          naming_guidelines_title
          naming_guideline_1
          naming_guideline_2
          naming_guideline_3
          validation_error_alert_title
          validation_error_alert_message
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
          save_string
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const renameDefaults = {
  change_name_title: 'Change the name',
  validation_error_alert_title: 'Your device needs a name',
  ok_string: 'OK',
  save_string: 'Save',
}
