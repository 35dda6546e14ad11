import { describeError } from '@qv/services/logging/describeError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { orderedCarts } from '../cart/orderedCarts'
import { Order } from '../order/Order'
import { poll } from '../order/poll'
import { longestArrival, longestOpen, type Placing } from '../order/settleOrder'
import { type OpenSubscription, openSubscriptions, placeOf } from './openSubscriptions'
import type { Subscription } from './Subscription'
import type { SubscriptionClient } from './SubscriptionClient'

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

async function findCreated(
  client: SubscriptionClient,
  open: OpenSubscription,
  sent: Order,
): Promise<Placing> {
  async function ask() {
    const found = (await client.getSubscriptions()).find(listed => isOwn(open, listed))
    if (!found && Date.now() - open.at < longestArrival) throw new Error('It may still arrive')
    return found
  }
  try {
    const found = await poll(ask, () => true)
    if (!found) return { outcome: 'failed', messages: [] }
    const order = sent.asPlaced(found.order)
    // The list has the sums of the next order, without what came with this one alone.
    if (typeof sent.orderTotals?.grandTotal === 'number') order.orderTotals = sent.orderTotals
    return { outcome: 'placed', order, messages: [] }
  } catch (error) {
    console.error('What has come of a monthly order is not known', describeError(error))
    return { outcome: 'unknown' }
  }
}

/** The same as `settleOrder`, for the monthly order that this person has sent last */
export async function settleSubscription(
  client: SubscriptionClient,
  sent = new Order(),
): Promise<Placing | undefined> {
  const { accountNumber } = await signedIn()
  const place = placeOf(accountNumber, client)
  const open = await openSubscriptions.get(place)
  if (!open || Date.now() - open.at > longestOpen) return undefined
  const placing = await findCreated(client, open, sent)
  if (placing.outcome === 'placed') await orderedCarts.set(accountNumber, open.cart)
  if (placing.outcome !== 'unknown') await openSubscriptions.set(place)
  return placing
}
