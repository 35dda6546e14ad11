import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Collections = {
  result: {
    title: string
    kexi_score_info_link_text: string
    kexi_score_no_score_link_text: string
    kexi_score_wide_logoConnection: Picture
    kexi_score_no_score_alert_message: string
    done_button_text: string
  }
  common: { ok_string: string }
}

export type TreatmentCompleteTexts = Entry<Collections['result'] & Collections['common']>

export const FETCH_ALL_TREATMENT_COMPLETE = contentQuery<Collections>(
  gql`
    query fetchAllTreatmentComplete($locale: String!) {
      result: all_treatment_complete_page(locale: $locale, fallback_locale: true) {
        items {
          title
          kexi_score_info_link_text
          kexi_score_no_score_link_text
          kexi_score_wide_logoConnection {
            ...pictureUrl
          }
          kexi_score_no_score_alert_message
          done_button_text
        }
      }
      common: all_common_strings(locale: $locale, fallback_locale: true) {
        items {
          ok_string
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const treatmentCompleteDefaults = { done_button_text: 'Done', ok_string: 'OK' }
