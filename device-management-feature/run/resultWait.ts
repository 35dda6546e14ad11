import { inTime } from '@qv/services/inTime'

/** The longest that people wait for what a use of their device was worth */
const wholeMs = 20_000

/**
 * The service is asked for an award and then for the score, and may take as long as it likes for
 * each. An award is but an addition, so that it leaves time for the score.
 */
export function beginResultWait() {
  const end = Date.now() + wholeMs
  return {
    award: <T>(answer: Promise<T>) => inTime(answer),
    score: <T>(answer: Promise<T>) => inTime(answer, end - Date.now()),
  }
}
