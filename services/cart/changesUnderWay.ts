import { inTime } from '../inTime'

/** So long people wait who want to leave their cart behind, as by signing out. */
const longestMs = 6000

/** Of both carts; each tells in the end whether it has arrived. */
let underWay = new Set<Promise<boolean>>()

/** The next person is not asked about them. A visitor's go on while that visitor signs in. */
export function forgetChanges() {
  underWay = new Set()
}

let isFailureUnread = () => false

/** Some failures stand in the cart alone, where people who have left it have not read of them. */
export function noteFailure(isUnread: () => boolean) {
  isFailureUnread = isUnread
}

/** Notes a change of a cart, until it has ended. */
export function noteChange<Outcome>(
  change: Promise<Outcome>,
  hasArrived: (outcome: Outcome) => boolean,
): Promise<Outcome> {
  const arrival = change.then(hasArrived, () => false)
  const changes = underWay
  changes.add(arrival)
  void arrival.then(() => changes.delete(arrival))
  return change
}

async function allArrived(changes: Set<Promise<boolean>>): Promise<boolean> {
  let areThere = true
  // One can lead to another.
  while (changes.size > 0) {
    const arrivals = await Promise.all(changes)
    areThere &&= arrivals.every(Boolean)
  }
  return areThere && !isFailureUnread()
}

/**
 * For whoever takes people from their cart: once they have signed out or buy elsewhere, none of their
 * changes is sent any more. False when one was not made, or nobody knows that yet. Those of which they have
 * read that before do not count, and none does once their session has ended.
 */
export async function finishCartChanges(): Promise<boolean> {
  const changes = underWay
  const areThere = await inTime(allArrived(changes), longestMs).catch(() => false)
  return areThere || changes !== underWay
}
