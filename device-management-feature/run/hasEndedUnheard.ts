/** So many seconds at the end of a run may pass out of reach, and count as run. */
const mostSeconds = 5

/**
 * Whether a device that is silent after a short absence has run to its end. It had `secondsLeft` to
 * go when it was last heard, `msAway` before it was back.
 */
export const hasEndedUnheard = (secondsLeft: number, msAway: number) =>
  secondsLeft <= mostSeconds && msAway >= secondsLeft * 1000
