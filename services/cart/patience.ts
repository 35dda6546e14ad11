/** So long somebody waits to learn what has come of a press. */
const patience = 10_000
/** Requests end within that time, and what follows from their end is told first. */
const grace = 300

/** A cart is read no longer for whoever comes back to the app: changes wait for their turn meanwhile. */
export const longestReturnMs = 5000

export type Clock = {
  /** In milliseconds. It throws once nobody waits any more, so that nothing goes out after that. */
  timeLeft: () => number
  /** The person has been told what is known, though the work goes on. */
  isOver: () => boolean
  restart: () => void
}

/** Nobody waits any more. An answer can still come, as after the app was in the background. */
export class GivenUp extends Error {}

const clocks = new Set<Clock>()

/** Gives all that wait their time anew: a change that they have waited for was made. */
export function restartClocks() {
  for (const clock of clocks) clock.restart()
}

/** Rejects with `GivenUp` when the work takes longer than somebody waits. */
export async function withPatience<T>(work: (clock: Clock) => Promise<T>): Promise<T> {
  let end = 0
  let isOver = false
  let timer: ReturnType<typeof setTimeout> | undefined
  let giveUp = (_: Error) => {}
  const late = new Promise<never>((_, reject) => {
    giveUp = reject
  })
  const clock: Clock = {
    timeLeft() {
      const left = end - Date.now()
      if (isOver || left <= 0) throw new GivenUp('Nobody waits for this any more')
      return left
    },
    isOver: () => isOver,
    restart() {
      if (isOver) return
      end = Date.now() + patience
      clearTimeout(timer)
      timer = setTimeout(() => giveUp(new GivenUp('It did not end in time')), patience + grace)
    },
  }
  clock.restart()
  clocks.add(clock)
  try {
    return await Promise.race([work(clock), late])
  } finally {
    isOver = true
    clearTimeout(timer)
    clocks.delete(clock)
  }
}

type Hurried = { timeLeft?: () => number }

/** The same requests with a share of the time, so that some is left for what follows */
const inShareOfTime =
  (share: number) =>
  <Place extends Hurried>(place: Place): Place => {
    const { timeLeft } = place
    return timeLeft ? { ...place, timeLeft: () => timeLeft() * share } : place
  }
export const inHalfTheTime = inShareOfTime(0.5)
export const inMostOfTheTime = inShareOfTime(0.8)
