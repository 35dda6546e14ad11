import { gql } from '@apollo/client'
import { pictureUrl } from '@qv/device-records/partContent'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { type LogoPictures, logoFields } from '../KexiScoreLogo'

type Collections = {
  result: {
    title: string
    regular_headline: string
    regular_subheadline: string
    regular_duration_title: string
    regular_duration_description: string
    regular_coverage_title: string
    regular_coverage_description: string
    regular_alerts_title: string
    regular_alerts_description: string
    accent_headline: string
    accent_subheadline: string
    accent_duration_title: string
    accent_duration_description: string
    accent_alerts_title: string
    accent_alerts_description: string
    note_title: string
    note_description: string
    corvessa_headline: string
    corvessa_subheadline: string
    corvessa_instructions: string
    corvessa_no_goal_headline: string
    corvessa_no_goal_instructions: string
    set_goal_button_text: string
  }
  assets: LogoPictures & {
    glisane_treatment_duration_iconConnection: Picture
    glisane_treatment_coverage_iconConnection: Picture
    glisane_treatment_alerts_iconConnection: Picture
  }
}

export const FETCH_ALL_KEXI_SCORE_INFO = contentQuery<Collections>(
  gql`
    query fetchAllKexiScoreInfo($locale: String!) {
      result: all_kexi_score_info_page(locale: $locale, fallback_locale: true) {
        items {
          title
          regular_headline
          regular_subheadline
          regular_duration_title
          regular_duration_description
          regular_coverage_title
          regular_coverage_description
          regular_alerts_title
          regular_alerts_description
          accent_headline
          accent_subheadline
          accent_duration_title
          accent_duration_description
          accent_alerts_title
          accent_alerts_description
          note_title
          note_description
          corvessa_headline
          corvessa_subheadline
          corvessa_instructions
          corvessa_no_goal_headline
          corvessa_no_goal_instructions
          set_goal_button_text
        }
      }
      assets: all_device_management_assets(locale: $locale, fallback_locale: true) {
        items {
          ${logoFields}
          glisane_treatment_duration_iconConnection {
            ...pictureUrl
          }
          glisane_treatment_coverage_iconConnection {
            ...pictureUrl
          }
          glisane_treatment_alerts_iconConnection {
            ...pictureUrl
          }
        }
      }
    }
    ${pictureUrl}
  `,
  { missing: 'is empty' },
)

export type InfoTexts = Entry<Collections['result']>
export type InfoPictures = Entry<Collections['assets']>

/** What the score of a treatment is made of; with the small accent head there is no coverage. */
export function scoreParts(head: 'regular' | 'accent', texts: InfoTexts, pictures: InfoPictures) {
  const parts =
    head === 'regular'
      ? (['duration', 'coverage', 'alerts'] as const).map(part => ({
          part,
          title: texts[`regular_${part}_title`],
          description: texts[`regular_${part}_description`],
        }))
      : (['duration', 'alerts'] as const).map(part => ({
          part,
          title: texts[`accent_${part}_title`],
          description: texts[`accent_${part}_description`],
        }))
  return parts.map(it => ({
    ...it,
    icon: pictureSource(pictures[`glisane_treatment_${it.part}_iconConnection`]),
  }))
}
