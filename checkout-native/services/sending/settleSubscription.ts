import { signedIn } from '@qv/services/signIn/signedIn'
import { keepOrdered } from '../cart/orderedCarts'
import { placeOf } from '../client/keptByAccount'
import { poll } from '../order/poll'
import type { Subscription } from '../subscription/Subscription'
import type { SubscriptionClient } from '../subscription/SubscriptionClient'
import { isForgotten, lastArrival, sentWith } from './arrival'
import { type OpenSubscription, openSubscriptions } from './openSubscriptions'
import { type Placing, toUnknown } from './settleOrder'

/**
 * The service gives a monthly order its number only with its answer, so that one without an answer is
 * known by two things: it was not in the person's list before, and it has all that was to come every
 * month. Quantities are not compared, since to take a strange one for one's own harms less than to
 * order twice.
 */
const isOwn = ({ before, skus }: OpenSubscription, { order }: Subscription) =>
  Boolean(order.orderId) &&
  !before.includes(String(order.orderId)) &&
  skus.every(sku => order.lineItems?.some(line => line.sku === sku))

async function findCreated(client: SubscriptionClient, open: OpenSubscription): Promise<Placing> {
  const last = lastArrival(open)
  /** Null once it is sure that there is none */
  async function ask() {
    const isLate = Date.now() > last
    const found = (await client.getSubscriptions()).find(listed => isOwn(open, listed))
    return found ?? (isLate ? null : undefined)
  }
  try {
    const found = await poll(ask, answer => answer !== undefined, last)
    if (!found)
      return { outcome: 'failed', messages: [], error: new Error('The service has no such order') }
    const order = sentWith(open).asPlaced(found.order)
    order.orderTotals = open.totals ?? null
    return { outcome: 'placed', order, messages: [] }
  } catch (error) {
    return toUnknown(error)
  }
}

/** The same as `settleOrder`, for the monthly order that this person has sent last */
export async function settleSubscription(client: SubscriptionClient): Promise<Placing | undefined> {
  const { accountNumber, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber, client)
  const open = await whileSignedIn(openSubscriptions.get(place))
  if (!open || isForgotten(open)) return undefined
  const placing = await findCreated(client, open)
  if (placing.outcome === 'placed') await keepOrdered(accountNumber, open.cart)
  if (placing.outcome !== 'unknown') await openSubscriptions.set(place)
  return placing
}
