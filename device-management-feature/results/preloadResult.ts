import { SUMMARY_CONTENT } from '@qv/achievements-feature/views/summaryContent'
import { preloadContent } from '@qv/services/content/loadContent'
import {
  FETCH_ALL_ROUTINE_COMPLETE,
  FETCH_ALL_SESSION_COMPLETE,
  FETCH_ALL_VANTIC_METRICS,
} from '../routines/complete/completePages'
import { WEEK_SCORE_WIDGET } from '../scores/week/weekScoreTexts'
import { FETCH_ALL_EARNED_AWARD_PAGES } from './earnedAwardPage'
import { FETCH_ALL_TREATMENT_COMPLETE } from './treatmentCompletePage'

function preloadBodyResult() {
  preloadContent(FETCH_ALL_VANTIC_METRICS)
  preloadContent(WEEK_SCORE_WIDGET)
  preloadContent(FETCH_ALL_EARNED_AWARD_PAGES)
}

/**
 * Has the words about a result ready while the device is at work: who has finished should not wait
 * for them.
 */
export const preloadResult = {
  routine() {
    preloadContent(FETCH_ALL_ROUTINE_COMPLETE)
    preloadBodyResult()
  },
  session() {
    preloadContent(FETCH_ALL_SESSION_COMPLETE)
    preloadBodyResult()
  },
  treatment() {
    preloadContent(FETCH_ALL_TREATMENT_COMPLETE)
    preloadContent(SUMMARY_CONTENT)
    preloadContent(FETCH_ALL_EARNED_AWARD_PAGES)
  },
}
