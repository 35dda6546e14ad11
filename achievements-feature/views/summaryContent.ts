/*
 * Describes what the treatment summary needs from the CMS, and turns the entries about the face
 * into plain parts. One query fetches three collections: the page's texts and pictures, the logo,
 * and the areas of the face. The types are derived from that query, so a field added there is
 * known to the views without a second declaration.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, number, on, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import type { FacePart } from './treatmentSummary'

type SummaryPage = CollectionsOf<typeof SUMMARY_CONTENT>['result']

type SubAreas = CollectionsOf<typeof SUMMARY_CONTENT>['face']

export type SummaryTexts = Entry<SummaryPage>

/**
 * The names of the fields are also the keys that the views and their default labels use, so a
 * renamed field has to be renamed there too.
 */
export const SUMMARY_CONTENT = contentQuery(
  'fetchAllAchievementsTreatmentSummaryPages',
  {
    result: from('all_treatment_complete_page', {
      kexi_score_overlay_background_imageConnection: picture,
      kexi_score_complete_label: text,
      kexi_score_partial_label: text,
      kexi_score_missed_label: text,
      total_duration_v2_label: text,
      zone_count_v2_label: text,
      alert_count_v2_label: text,
      alert_overlay_background_imageConnection: picture,
      pressure_alert_v2_label: text,
      movement_alert_v2_label: text,
    }),
    assets: from('all_device_management_assets', {
      kexi_score_logoConnection: picture,
    }),
    face: from('all_glisane_treatment_zone_sub_area', {
      sub_areas: [
        on('GlisaneTreatmentZoneSubAreaSubAreasSubArea', {
          sub_area: {
            type: number,
            image_urlConnection: picture,
            kexi_score_image_urlConnection: picture,
          },
        }),
      ],
    }),
  },
  { missing: 'is empty' },
)

/**
 * An entry without a type cannot be matched to a zone and is dropped. The test is for undefined
 * because 0 is a valid type: it stands for the lowest bit of a zone's field. A part with a missing
 * picture is kept, and faceMaps leaves out just the layer that needs it.
 */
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
