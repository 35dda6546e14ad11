import { inTime } from '../inTime'

/** Shorter than the splash waits, so that it still learns what is known without an answer. */
const patienceMs = 9000

/**
 * Asks once for all who want to know at the same time. Nobody waits for more than 9 s, and whoever
 * comes later, while the question still hangs, does not wait at all.
 */
export function sharedQuestion<T>(question: () => Promise<T>) {
  let answer: Promise<T> | undefined
  return {
    ask(): Promise<T> {
      if (answer) return answer
      const running = question()
      const own = inTime(running, patienceMs)
      const end = () => {
        if (answer === own) answer = undefined
      }
      running.then(end, end)
      answer = own
      return own
    },
    /** The next one asks anew, whatever is still on its way. */
    forget() {
      answer = undefined
    },
  }
}
