import type { Order } from '../order/Order'
import type { OrderClient, OrderServiceMessage } from '../order/OrderClient'
import type { SubscriptionClient } from '../subscription/SubscriptionClient'
import type { Schedule } from '../subscription/schedule'
import type { Place } from './sentCarts'

export type OrderClients = { orderClient: OrderClient; subscriptionClient: SubscriptionClient }

/** Nobody could tell, for this reason. It is asked again before the next order. */
export type Unknown = { outcome: 'unknown'; error?: unknown }

export const toUnknown = (error: unknown): Unknown => ({ outcome: 'unknown', error })

/** For an end that is kept until its person has read of it: its place, and its id there */
export type Kept = Place & { id: number }

/** `schedule`: when it comes, if that is every month and known. Other days may be chosen since. */
export type Placed = {
  outcome: 'placed'
  order: Order
  messages: OrderServiceMessage[]
  kept?: Kept
  schedule?: Schedule
}

/** What has come of an order. `country`: of one that was looked for */
export type Placing =
  | Placed
  // It stands as soon as it is paid on an outside page.
  | { outcome: 'toPay'; redirectUrl: string; country?: string }
  // There is no order. The service may have said why.
  | { outcome: 'failed'; messages: OrderServiceMessage[]; error?: unknown; country?: string }
  | Unknown

/** A cart that has come into the recurring order of this number */
export type Added = { outcome: 'added'; orderId: string; kept?: Kept }

/** What has come of a cart that was sent, on whatever way; undefined if there is none to ask for */
export type Outcome = Placing | Added | undefined

/** Whether the same products may have been ordered already, so that no cart is sent. */
export const isInTheWay = (outcome: Outcome): outcome is Placed | Added | Unknown =>
  ['placed', 'added', 'unknown'].includes(outcome?.outcome ?? '')

/** Why nothing went out, in words for the person. `type` says where it can be mended. */
export const refuse = (message: string, error?: unknown, type?: string): Placing => ({
  outcome: 'failed',
  messages: [{ level: 'ERROR', message, type }],
  error,
})

/** What was found of an order whose sending gave no clear answer. The log names the reason for that too. */
export function foundAfter(sent: Placing, found: Placing = { outcome: 'unknown' }): Placing {
  if ('error' in found && found.error instanceof Error && 'error' in sent)
    found.error.cause ??= sent.error
  return found
}
