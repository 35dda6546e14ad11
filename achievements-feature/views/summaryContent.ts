import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import type { FacePart } from './treatmentSummary'

type SummaryPage = {
  kexi_score_overlay_background_imageConnection: Picture
  kexi_score_complete_label: string
  kexi_score_partial_label: string
  kexi_score_missed_label: string
  total_duration_v2_label: string
  zone_count_v2_label: string
  alert_count_v2_label: string
  alert_overlay_background_imageConnection: Picture
  pressure_alert_v2_label: string
  movement_alert_v2_label: string
}

type SubAreas = {
  sub_areas: {
    sub_area: {
      type: number
      image_urlConnection: Picture
      kexi_score_image_urlConnection: Picture
    }
  }[]
}

export type SummaryTexts = Entry<SummaryPage>

export const SUMMARY_CONTENT = contentQuery<{
  result: SummaryPage
  assets: { kexi_score_logoConnection: Picture }
  face: SubAreas
}>(
  gql`
    query fetchAllAchievementsTreatmentSummaryPages($locale: String!) {
      result: all_treatment_complete_page(locale: $locale, fallback_locale: true) {
        items {
          kexi_score_overlay_background_imageConnection { ...pictureUrl }
          kexi_score_complete_label
          kexi_score_partial_label
          kexi_score_missed_label
          total_duration_v2_label
          zone_count_v2_label
          alert_count_v2_label
          alert_overlay_background_imageConnection { ...pictureUrl }
          pressure_alert_v2_label
          movement_alert_v2_label
        }
      }
      assets: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          kexi_score_logoConnection { ...pictureUrl }
        }
      }
      face: all_glisane_treatment_zone_sub_area(locale: $locale, fallback_locale: true) {
        items {
          sub_areas {
            ... on GlisaneTreatmentZoneSubAreaSubAreasSubArea {
              sub_area {
                type
                image_urlConnection { ...pictureUrl }
                kexi_score_image_urlConnection { ...pictureUrl }
              }
            }
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export const faceParts = ({ sub_areas = [] }: Entry<SubAreas>): FacePart[] =>
  sub_areas.flatMap(({ sub_area }) =>
    sub_area?.type === undefined
      ? []
      : {
          type: sub_area.type,
          alertPicture: pictureSource(sub_area.image_urlConnection)?.uri,
          statePicture: pictureSource(sub_area.kexi_score_image_urlConnection)?.uri,
        },
  )
