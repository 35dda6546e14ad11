import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

export const FETCH_ALL_DEVICE_TREATMENT_COLOR_SELECT = contentQuery(
  'fetchAllDeviceTreatmentColorSelect',
  {
    result: from('all_device_treatment_color_select_page', {
      title: text,
      instructions: text,
      already_in_use_label: text,
      next_button_text: text,
    }),
  },
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const colorSelectDefaults = {
  title: 'Choose a color',
  already_in_use_label: 'In use',
  next_button_text: 'Next',
}
