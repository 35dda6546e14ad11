/** Something that was sent and has to be looked for */
export type Sending = {
  /** When it was sent, in milliseconds since 1970 */
  at: number
  /** Until then it can still arrive, once its request has ended. */
  until?: number
}

/** By then a request has ended, in milliseconds. */
const longestRequest = 33_000
/** A service may still be at work on what it was sent when the connection has long been cut. */
export const longestWork = 60_000
/** After that the person has learnt by other ways whether their order came. */
const day = 86_400_000

export const canArriveUntil = (now = Date.now()) => now + longestWork

/**
 * The end of a wait that was noted before. None is that far ahead, unless the phone's clock was wrong
 * then: whoever has put it right since would wait for days.
 */
export const endOfWait = (until: number, now = Date.now()) =>
  until - now > longestRequest + longestWork ? 0 : until

/**
 * Before that, a service that does not know it yet tells nothing. After a restart nobody knows when its
 * request ended.
 */
export const lastArrival = (
  { at, until = at + longestRequest + longestWork }: Sending,
  now = Date.now(),
) => endOfWait(until, now)

/** A day ahead is as long ago: the clock was wrong then. */
export const isDayAgo = (at: number, now = Date.now()) => Math.abs(now - at) > day
