import type { OrderedCart } from '../cart/orderedCarts'
import { keptByAccount } from '../client/keptByAccount'
import type { OrderTotals } from '../order/orderFields'
import type { Sending } from './arrival'

/** A monthly order that was sent, and nobody knows yet what has come of it */
export type OpenSubscription = Sending & {
  cart: OrderedCart
  /** The numbers of those that the person had before */
  before: string[]
  /** What is to come every month */
  skus: string[]
  /** What it costs now; the list has the sums of the next order. */
  totals?: OrderTotals | null
}

export const openSubscriptions = keptByAccount<OpenSubscription>('openSubscriptions')
