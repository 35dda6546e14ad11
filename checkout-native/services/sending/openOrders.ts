import type { OrderedCart } from '../cart/orderedCarts'
import { keptByAccount } from '../client/keptByAccount'
import type { Sending } from './arrival'

/** An order that was sent, and nobody knows yet what has come of it */
export type OpenOrder = Sending & {
  externalId: string
  cart: OrderedCart
  /** The outside page on which it is to be paid, if it is */
  redirectUrl?: string
  /** The person is through with that page, so that the payment may be under way. */
  hasPaid?: boolean
}

export const openOrders = keptByAccount<OpenOrder>('openOrders')
