import { gql } from '@apollo/client'
import { SerumMeterState } from '@qv/qde-engine/stores/vanticStore'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'

/** Each has a heading and an explanation. */
const elements = [
  'micro_current',
  'voltage',
  'serum_meter',
  'comfort_events',
  'micro_current_adjustments',
  'acceleration',
] as const
const others = [
  'serum_meter_unavailable_header',
  'serum_meter_restore_description',
  'serum_meter_baseline_failed_description',
  'serum_meter_unavailable_label',
  'serum_meter_calculating_label',
  'serum_meter_baseline_failed_label',
  'acceleration_legend_title',
  'acceleration_x_axis_label',
  'acceleration_y_axis_label',
  'acceleration_z_axis_label',
] as const

export type InsightElement = (typeof elements)[number]

type Texts = Record<
  `${InsightElement}_header` | `${InsightElement}_description` | (typeof others)[number],
  string
>
export type InsightTexts = Entry<Texts>

export const FETCH_VANTIC_INSIGHTS = contentQuery<{ result: Texts }>(
  gql`
    query fetchAllCorvessaVanticInsightsPage($locale: String!) {
      result: all_corvessa_vantic_insights_page(locale: $locale, fallback_locale: true) {
        items {
          ${elements.flatMap(it => [`${it}_header`, `${it}_description`]).join('\n')}
          ${others.join('\n')}
        }
      }
    }
  `,
  { missing: 'is empty' },
)

/** Figures without a word say nothing. */
export const insightDefaults = {
  micro_current_header: 'Microcurrent',
  voltage_header: 'Voltage',
  serum_meter_header: 'Gel',
  comfort_events_header: 'Comfort moments',
  micro_current_adjustments_header: 'Adjustments',
  acceleration_header: 'Movement',
}

const { Disabled, Calculating, BaselineFailed, Active } = SerumMeterState

/** What the serum meter says below its title, and on a press */
export const serumTexts = (texts: InsightTexts) =>
  ({
    [Disabled]: {
      label: texts.serum_meter_unavailable_label,
      title: texts.serum_meter_unavailable_header,
      description: texts.serum_meter_restore_description,
    },
    [Calculating]: {
      label: texts.serum_meter_calculating_label,
      title: texts.serum_meter_header,
      description: texts.serum_meter_description,
    },
    [BaselineFailed]: {
      label: texts.serum_meter_baseline_failed_label,
      title: texts.serum_meter_unavailable_header,
      description: texts.serum_meter_baseline_failed_description,
    },
    [Active]: {
      label: undefined,
      title: texts.serum_meter_header,
      description: texts.serum_meter_description,
    },
  }) satisfies Record<SerumMeterState, object>
