/*
 * Names the texts and pictures that the score history asks the content service for, and derives
 * the type of its texts from that same query.
 */
import { type PartOf, partQuery } from '@qv/device-records/partContent'
import type { Entry } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'

type Fields = PartOf<typeof SCORE_HISTORY_WIDGET>

/**
 * Follows the fields under `history`, so a label added there can be read at once. Labels may be
 * absent, and readers such as the graph have to allow for that.
 */
export type ScoreHistoryContent = Entry<Fields>

export const SCORE_HISTORY_WIDGET = partQuery('fetchAllKexiScoreHistoryWidgetCompponents', {
  history: from('all_kexi_score_history_widget_component', {
    graph_title: text,
    background_imageConnection: picture,
    light_background_imageConnection: picture,
    benefits_label: text,
    last_label: text,
    average_label: text,
    completed_today_label: text,
    completed_yesterday_label: text,
    /** With "$1" for the number of days */
    completed_days_ago_label: text,
  }),
  complete: from('all_treatment_complete_page', {
    /** Behind every score */
    kexi_score_background_imageConnection: picture,
  }),
  assets: from('all_device_management_assets', { kexi_score_logoConnection: picture }),
})
