import { SUMMARY_CONTENT } from '@qv/achievements-feature/views/summaryContent'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import type { ContentQuery } from '@qv/services/content/contentQuery'
import { loadContent } from '@qv/services/content/loadContent'
import {
  FETCH_ALL_ROUTINE_COMPLETE,
  FETCH_ALL_SESSION_COMPLETE,
  FETCH_ALL_VANTIC_METRICS,
} from '../routines/complete/completePages'
import { SCORE_HISTORY_WIDGET } from '../scores/history/scoreHistoryContent'
import { WEEK_SCORE_WIDGET } from '../scores/week/weekScoreTexts'
import { SUGGESTION_TEXTS } from '../suggestions/suggestionTexts'
import { FETCH_ALL_EARNED_AWARD_PAGES } from './earnedAwardPage'
import { FETCH_ALL_TREATMENT_COMPLETE, SELFIE_CARD } from './treatmentCompletePage'

/** Brings texts into the cache, also newer ones. A page asks by itself for those that fail here. */
const preload = <Collections>(query: ContentQuery<Collections>) =>
  void loadContent(query).catch(() => {})

function preloadBodyResult() {
  preload(FETCH_ALL_VANTIC_METRICS)
  preload(WEEK_SCORE_WIDGET)
  preload(FETCH_ALL_EARNED_AWARD_PAGES)
}

/**
 * Has the words about a result ready while the device is at work: who has finished should not wait
 * for them.
 */
export const preloadResult = {
  routine() {
    preload(FETCH_ALL_ROUTINE_COMPLETE)
    preloadBodyResult()
  },
  session() {
    preload(FETCH_ALL_SESSION_COMPLETE)
    preloadBodyResult()
  },
  treatment() {
    preload(FETCH_ALL_TREATMENT_COMPLETE)
    preload(SUMMARY_CONTENT)
    preload(FETCH_ALL_EARNED_AWARD_PAGES)
    // The page also fails when one of these parts does.
    preload(SCORE_HISTORY_WIDGET)
    preload(SELFIE_CARD)
    const { enableProductUpsellWidgetMarkets } = useMarketFlagsStore.getState().flags
    if (enableProductUpsellWidgetMarkets) preload(SUGGESTION_TEXTS)
  },
}
