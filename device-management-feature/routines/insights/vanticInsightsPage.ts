/*
 * Fetches the texts of the insights page and turns those about the serum meter into what it says
 * in each state. The query names the fields, InsightTexts is the type of one entry that comes
 * back, and serumTexts picks from such an entry a label, title and description for each
 * SerumMeterState. insightDefaults holds English headers beside it, under the same keys as the
 * query.
 */
import { SerumMeterState } from '@qv/qde-engine/stores/vanticStore'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/**
 * A key here is also the key under which serumTexts reads the text, so renaming one there breaks
 * the build. insightDefaults repeats six of the keys in a plain object, with nothing in its
 * declaration to tie them to this list.
 */
export const FETCH_VANTIC_INSIGHTS = contentQuery(
  'fetchAllCorvessaVanticInsightsPage',
  {
    result: from('all_corvessa_vantic_insights_page', {
      micro_current_header: text,
      micro_current_description: text,
      voltage_header: text,
      voltage_description: text,
      serum_meter_header: text,
      serum_meter_description: text,
      comfort_events_header: text,
      comfort_events_description: text,
      micro_current_adjustments_header: text,
      micro_current_adjustments_description: text,
      acceleration_header: text,
      acceleration_description: text,
      serum_meter_unavailable_header: text,
      serum_meter_restore_description: text,
      serum_meter_baseline_failed_description: text,
      serum_meter_unavailable_label: text,
      serum_meter_calculating_label: text,
      serum_meter_baseline_failed_label: text,
      acceleration_legend_title: text,
      acceleration_x_axis_label: text,
      acceleration_y_axis_label: text,
      acceleration_z_axis_label: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Derived from the query, so a field added above shows up here without a second edit.
 */
export type InsightTexts = Entry<CollectionsOf<typeof FETCH_VANTIC_INSIGHTS>['result']>

/** A number needs its label. */
export const insightDefaults = {
  micro_current_header: 'Microcurrent',
  voltage_header: 'Voltage',
  serum_meter_header: 'Gel',
  comfort_events_header: 'Comfort moments',
  micro_current_adjustments_header: 'Adjustments',
  acceleration_header: 'Movement',
}

/**
 * They serve as computed keys in serumTexts. Its `satisfies` asks for an entry for each state, so
 * a state added to the enum stops the build until it has texts.
 */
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
