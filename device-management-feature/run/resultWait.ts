import { inTime } from '@qv/services/inTime'

/** The longest that people wait for what a use of their device was worth */
const wholeMs = 20_000

/**
 * Limits how long the service is waited for, first for an award and then for the score. The award
 * has the shorter limit, so that time is left for the score.
 */
export function beginResultWait() {
  const end = Date.now() + wholeMs
  return {
    award: <T>(answer: Promise<T>) => inTime(answer),
    score: <T>(answer: Promise<T>) => inTime(answer, end - Date.now()),
  }
}
