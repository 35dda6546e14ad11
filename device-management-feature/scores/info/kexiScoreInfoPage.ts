/*
 * Defines the one query behind the score info pages and turns its flat fields into a list of score
 * parts. The types of texts and pictures are derived from the query, so the field names that
 * `scoreParts` builds are checked against what is really asked for.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { logoFields } from '../KexiScoreLogo'

type Collections = CollectionsOf<typeof FETCH_ALL_KEXI_SCORE_INFO>

/**
 * The logo's fields are spread into the assets, so that the same pictures object can be handed to
 * the logo as well as to `scoreParts`. A new part needs a title and a description for its head
 * here, and an icon.
 */
export const FETCH_ALL_KEXI_SCORE_INFO = contentQuery(
  'fetchAllKexiScoreInfo',
  {
    result: from('all_kexi_score_info_page', {
      title: text,
      regular_headline: text,
      regular_subheadline: text,
      regular_duration_title: text,
      regular_duration_description: text,
      regular_coverage_title: text,
      regular_coverage_description: text,
      regular_alerts_title: text,
      regular_alerts_description: text,
      accent_headline: text,
      accent_subheadline: text,
      accent_duration_title: text,
      accent_duration_description: text,
      accent_alerts_title: text,
      accent_alerts_description: text,
      note_title: text,
      note_description: text,
      corvessa_headline: text,
      corvessa_subheadline: text,
      corvessa_instructions: text,
      corvessa_no_goal_headline: text,
      corvessa_no_goal_instructions: text,
      set_goal_button_text: text,
    }),
    assets: from('all_device_management_assets', {
      ...logoFields,
      glisane_treatment_duration_iconConnection: picture,
      glisane_treatment_coverage_iconConnection: picture,
      glisane_treatment_alerts_iconConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

export type InfoTexts = Entry<Collections['result']>
export type InfoPictures = Entry<Collections['assets']>

/** What the score of a treatment is made of; with the small accent head there is no coverage. */
export function scoreParts(head: 'regular' | 'accent', texts: InfoTexts, pictures: InfoPictures) {
  // `as const` keeps the part names as literals; as plain strings they could not form known field
  // names. The order of each list is the order on the page. The heads are mapped apart because
  // there are no accent fields for coverage.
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
  // Icons do not depend on the head: duration takes `glisane_treatment_duration_iconConnection`
  // for both. An icon may be missing, so whoever draws it has to check.
  return parts.map(it => ({
    ...it,
    icon: pictureSource(pictures[`glisane_treatment_${it.part}_iconConnection`]),
  }))
}
