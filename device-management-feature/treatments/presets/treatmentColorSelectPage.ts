import { gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'

type Collections = {
  result: {
    title: string
    instructions: string
    already_in_use_label: string
    next_button_text: string
  }
}

export const FETCH_ALL_DEVICE_TREATMENT_COLOR_SELECT = contentQuery<Collections>(
  gql`
    query fetchAllDeviceTreatmentColorSelect($locale: String!) {
      result: all_device_treatment_color_select_page(locale: $locale, fallback_locale: true) {
        items {
          title
          instructions
          already_in_use_label
          next_button_text
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** What the page cannot do without, where its editors have written nothing. */
export const colorSelectDefaults = {
  title: 'Choose a color',
  already_in_use_label: 'In use',
  next_button_text: 'Next',
}
