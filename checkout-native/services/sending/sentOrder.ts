import { forgetWithPerson } from '@qv/services/signIn/session'
import { Order } from '../order/Order'
import type { Sending } from './arrival'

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
