/*
 * Declares the texts of the presets page, as a query for the edited ones and as English defaults.
 * The query answers in two groups, `result` and `common`, while the defaults are one flat object,
 * with `retry_string` beside the page's own texts.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * Field names must match the keys of `devicePresetsDefaults`. Five have no default, namely the
 * four alert messages and `updating_presets_distractor_text`, so whoever shows those must cope
 * with their absence.
 */
export const FETCH_ALL_DEVICE_PRESETS_MANAGEMENT = contentQuery(
  'fetchAllDevicePresetsManagement',
  {
    result: from('all_device_presets_management_page', {
      title: text,
      presets_full_alert_title: text,
      presets_full_alert_message: text,
      presets_full_alert_button_text: text,
      updating_presets_distractor_text: text,
      save_failed_alert_title: text,
      save_failed_alert_message: text,
      confirm_back_alert_title: text,
      confirm_back_alert_message: text,
      confirm_back_alert_button_text: text,
      confirm_remove_alert_title: text,
      confirm_remove_alert_message: text,
      confirm_remove_alert_button_text: text,
      update_presets_button_text: text,
    }),
    common: from('all_common_strings', {
      retry_string: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const devicePresetsDefaults = {
  title: 'Presets',
  presets_full_alert_title: 'Your device is full',
  presets_full_alert_button_text: 'OK',
  save_failed_alert_title: 'Your presets were not saved to the device',
  confirm_back_alert_title: 'Leave without saving?',
  confirm_back_alert_button_text: 'Leave',
  confirm_remove_alert_title: 'Remove this preset?',
  confirm_remove_alert_button_text: 'Remove',
  update_presets_button_text: 'Save',
  retry_string: 'Try again',
}
