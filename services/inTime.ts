/** The longest that any one question may hold up a person, such as on the splash. */
const longest = 10_000

/** A timer that comes so late was held up with the whole app, as phones do out of view. */
const heldUpMs = 1000

/**
 * Fails when an answer takes too long. One that comes late still does its work. Where the phone has held
 * the app up, the answer was as well, and gets its time once more.
 */
export function inTime<T>(answer: Promise<T>, patienceMs = longest): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    function wait() {
      const end = Date.now() + patienceMs
      timer = setTimeout(() => {
        if (Date.now() - end > heldUpMs) wait()
        else reject(new Error(`No answer within ${patienceMs} ms`))
      }, patienceMs)
    }
    wait()
  })
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}
