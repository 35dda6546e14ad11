import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

type Collections = CollectionsOf<typeof FETCH_ALL_DEVICE_RENAME>

/** The page's texts, and those that it shares with others */
export type RenameTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_DEVICE_RENAME = contentQuery(
  'fetchAllDeviceRename',
  {
    result: from('all_device_rename_page', {
      title: text,
      change_name_title: text,
      naming_guidelines_title: text,
      naming_guideline_1: text,
      naming_guideline_2: text,
      naming_guideline_3: text,
      validation_error_alert_title: text,
      validation_error_alert_message: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
      save_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const renameDefaults = {
  change_name_title: 'Change the name',
  validation_error_alert_title: 'Your device needs a name',
  ok_string: 'OK',
  save_string: 'Save',
}
