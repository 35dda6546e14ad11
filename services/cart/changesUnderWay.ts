import { inTime } from '../inTime'

/** So long people wait who want to leave their cart behind, as by signing out. */
const longestMs = 6000

/** Of both carts; each tells in the end whether it has arrived. */
const underWay = new Set<Promise<boolean>>()

/** Notes a change of a cart, until it has ended. */
export function noteChange<Outcome>(
  change: Promise<Outcome>,
  hasArrived: (outcome: Outcome) => boolean,
): Promise<Outcome> {
  const arrival = change.then(hasArrived, () => false)
  underWay.add(arrival)
  void arrival.then(() => underWay.delete(arrival))
  return change
}

async function allArrived(): Promise<boolean> {
  let areThere = true
  // One can lead to another.
  while (underWay.size > 0) {
    const arrivals = await Promise.all(underWay)
    areThere &&= arrivals.every(Boolean)
  }
  return areThere
}

/**
 * For whoever takes people from their cart: once they have signed out or buy elsewhere, none of their
 * changes is sent any more. False when one was not made, or nobody knows that yet.
 */
export const finishCartChanges = (): Promise<boolean> =>
  inTime(allArrived(), longestMs).catch(() => false)
