import type { OrderedCart } from '../cart/orderedCarts'
import { keptByAccount } from '../client/keptByAccount'

/** An order that was sent, and nobody knows yet what has come of it */
export type OpenOrder = {
  externalId: string
  cart: OrderedCart
  /** When it was sent, in milliseconds since 1970 */
  at: number
  /** Whether its request is over; after a restart nobody knows. */
  hasEnded?: boolean
  /** The outside page on which it is to be paid, if it is */
  redirectUrl?: string
}

export const openOrders = keptByAccount<OpenOrder>('openOrders')
