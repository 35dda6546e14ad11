import { forgetWithPerson } from '@qv/services/signIn/session'
import { Order } from '../order/Order'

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
const longestWork = 60_000
/** After that the person has learnt by other ways whether their order came. */
const longestOpen = 86_400_000

export const canArriveUntil = () => Date.now() + longestWork

/**
 * Before that, a service that does not know it yet tells nothing. After a restart nobody knows when its
 * request ended.
 */
export const lastArrival = ({ at, until = at + longestRequest + longestWork }: Sending) => until

export const isForgotten = ({ at }: Sending) => Date.now() - at > longestOpen

/**
 * The last order that was sent, as long as the app runs. What the service later tells of it has fewer
 * details.
 */
let sent: { at: number; order: Order } | undefined
forgetWithPerson(() => {
  sent = undefined
})

export function keepSent({ at }: Sending, order: Order) {
  sent = { at, order }
}
export const sentWith = ({ at }: Sending): Order => (sent?.at === at ? sent.order : new Order())
