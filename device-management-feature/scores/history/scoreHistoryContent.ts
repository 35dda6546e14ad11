import { gql } from '@apollo/client'
import { partQuery, pictureUrl } from '@qv/device-records/partContent'
import type { Entry } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type Fields = {
  graph_title: string
  background_imageConnection: Picture
  light_background_imageConnection: Picture
  benefits_label: string
  last_label: string
  average_label: string
  completed_today_label: string
  completed_yesterday_label: string
  /** With "$1" for the number of days */
  completed_days_ago_label: string
  /** Behind every score */
  kexi_score_background_imageConnection: Picture
  kexi_score_logoConnection: Picture
}

export type ScoreHistoryContent = Entry<Fields>

export const SCORE_HISTORY_WIDGET = partQuery<Fields>(gql`
  query fetchAllKexiScoreHistoryWidgetCompponents($locale: String!) {
    history: all_kexi_score_history_widget_component(locale: $locale, fallback_locale: true) {
      items {
        graph_title
        background_imageConnection { ...pictureUrl }
        light_background_imageConnection { ...pictureUrl }
        benefits_label
        last_label
        average_label
        completed_today_label
        completed_yesterday_label
        completed_days_ago_label
      }
    }
    complete: all_treatment_complete_page(locale: $locale, fallback_locale: true) {
      items {
        kexi_score_background_imageConnection { ...pictureUrl }
      }
    }
    assets: all_device_management_assets(locale: $locale, fallback_locale: true) {
      items {
        kexi_score_logoConnection { ...pictureUrl }
      }
    }
  }
  ${pictureUrl}
`)
