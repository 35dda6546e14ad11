import type { OrderedCart } from '../cart/orderedCarts'
import { keptByAccount } from '../client/keptByAccount'
import type { SubscriptionClient } from './SubscriptionClient'

/** A monthly order that was sent, and nobody knows yet what has come of it */
export type OpenSubscription = {
  cart: OrderedCart
  /** When it was sent, in milliseconds since 1970 */
  at: number
  /** The numbers of those that the person had before */
  before: string[]
  /** What is to come every month */
  skus: string[]
}

export const openSubscriptions = keptByAccount<OpenSubscription>('openSubscriptions')

/** The service lists those of one market, so that nothing is known of one in another. */
export const placeOf = (accountNumber: string, { country }: SubscriptionClient) =>
  `${accountNumber} ${country}`
