/*
 * Declares what the page after a treatment reads from the content service. One query gathers the
 * page's texts, a shared OK string and the SKUs to suggest; a second one serves the card about
 * selfies. The types are derived from the first query, so a field added there reaches them by
 * itself.
 */
import { partQuery } from '@qv/device-records/partContent'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

type Collections = CollectionsOf<typeof FETCH_ALL_TREATMENT_COMPLETE>

/**
 * Joins two collections into one flat entry. The SKUs stay out, being a list to split and no text
 * to show.
 */
export type TreatmentCompleteTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_TREATMENT_COMPLETE = contentQuery(
  'fetchAllTreatmentComplete',
  {
    result: from('all_treatment_complete_page', {
      title: text,
      kexi_score_info_link_text: text,
      kexi_score_no_score_link_text: text,
      kexi_score_wide_logoConnection: picture,
      kexi_score_no_score_alert_message: text,
      done_button_text: text,
    }),
    common: from('all_common_strings', {
      ok_string: text,
    }),
    suggestions: from('all_product_upsell_skus', {
      /** Separated by commas */
      product_upsell_skus: text,
    }),
  },
  { missing: 'is empty' },
)

export const SELFIE_CARD = partQuery('fetchSelfieTimelineNavigationWidgetComponent', {
  card: from('all_selfie_timeline_navigation_widget_component', {
    header_text: text,
    body_text: text,
    display_imageConnection: picture,
  }),
})

export const treatmentCompleteDefaults = { done_button_text: 'Done', ok_string: 'OK' }
