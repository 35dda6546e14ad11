/** The longest that any one question may hold up a person, such as on the splash. */
const longest = 10_000

/** Fails when an answer takes too long. One that comes late still does its work. */
export function inTime<T>(answer: Promise<T>, patienceMs = longest): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`No answer within ${patienceMs} ms`)), patienceMs)
  })
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}
