/*
 * Declares the content of the pages that follow a routine or a session, and of the insights card,
 * together with default texts. The field names are the contract: screens read them by name, and
 * defaults apply to the field of the same name.
 */
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

export const FETCH_ALL_ROUTINE_COMPLETE = contentQuery(
  'fetchAllCorvessaRoutineComplete',
  {
    result: from('all_corvessa_routine_complete_page', {
      title: text,
      in_progress_headlines: [text],
      complete_headlines: [text],
      total_time_label: text,
      areas_label: text,
      scrub_alerts_label: text,
      areas_completed_title: text,
      you_might_consider_title: text,
      sample_routine_imageConnection: picture,
      sample_routine_complete_text: text,
    }),
    common: from('all_common_strings', {
      done_string: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * The headlines are read from the routine page's collection, so an edit made there changes both
 * pages.
 */
export const FETCH_ALL_SESSION_COMPLETE = contentQuery(
  'fetchAllCorvessaLumbraSessionComplete',
  {
    result: from('all_corvessa_lumbra_session_complete_page', {
      title: text,
      total_time_label: text,
      scrub_alerts_label: text,
      you_might_consider_title: text,
      /** SKUs */
      upsell_skus: [text],
    }),
    headlines: from('all_corvessa_routine_complete_page', {
      in_progress_headlines: [text],
      complete_headlines: [text],
    }),
    common: from('all_common_strings', {
      done_string: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Queried apart from the pages, so a failure here costs the card its labels and not the page.
 */
export const FETCH_ALL_VANTIC_METRICS = contentQuery(
  'fetchAllCorvessaVanticMetricsWidget',
  {
    result: from('all_corvessa_vantic_metrics_widget', {
      title: text,
      total_comfort_events_label: text,
      total_microcurrent_adjustments_label: text,
      total_polarity_changes_label: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Labels and titles only. Headlines, SKUs and the sample's text and picture have no default, so
 * their readers must cope with `undefined`.
 */
export const completeDefaults = {
  title: 'Your result',
  total_time_label: 'Total time',
  areas_label: 'Areas',
  scrub_alerts_label: 'Movement alerts',
  areas_completed_title: 'Areas completed',
  you_might_consider_title: 'You might like',
  done_string: 'Done',
}
