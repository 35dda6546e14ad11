import { signedIn } from '@qv/services/signIn/signedIn'
import { keepOrdered, type OrderedCart } from '../cart/orderedCarts'
import { placeOf } from '../client/keptByAccount'
import type { Order } from '../order/Order'
import type { OrderServiceResult } from '../order/OrderClient'
import { isChosen } from '../order/orderLines'
import type { SubscriptionClient } from '../subscription/SubscriptionClient'
import { canArriveUntil, keepSent } from './arrival'
import { openOrders } from './openOrders'
import { type OpenSubscription, openSubscriptions } from './openSubscriptions'
import { isInProgress, sendOrder } from './sendOrder'
import { foundAfter, type Placing, toUnknown } from './settleOrder'
import { settleSubscription } from './settleSubscription'

/** Sends a monthly order, and looks for it where there is no answer. It asks for no earlier one. */
export async function placeSubscription(
  client: SubscriptionClient,
  order: Order,
  cart: OrderedCart,
  send: () => Promise<OrderServiceResult>,
): Promise<Placing> {
  // Each step rejects once this person has left, so that nobody else pays for the order.
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber, client)
  // Without these nobody could tell later whether it has arrived.
  const before = (await client.getSubscriptions()).map(listed => String(listed.order.orderId))
  const monthly = order.lineItems?.filter(line => !line.oneTime && isChosen(line)) ?? []
  const skus = monthly.map(({ sku }) => sku ?? '')
  const totals = order.orderTotals
  const open: OpenSubscription = { cart, at: Date.now(), before, skus, totals }
  await whileSignedIn(openSubscriptions.set(place, open))
  keepSent(open, order)

  async function settle(sent: Placing): Promise<Placing> {
    await openSubscriptions.set(place, { ...open, until: canArriveUntil() })
    if (!isCurrent()) return { outcome: 'unknown' }
    // Without a connection the person's tokens may not be had either.
    return foundAfter(sent, await settleSubscription(client).catch(toUnknown))
  }

  const placing = await sendOrder(order, send)
  if (isInProgress(placing)) {
    const found = await settle(placing)
    if (found.outcome !== 'failed') return found
    // The service says that it has this order, so nothing else may go out until it is found.
    await openSubscriptions.set(place, open)
    return toUnknown(found.error)
  }
  if (placing.outcome === 'unknown') return settle(placing)
  if (placing.outcome === 'placed') await keepOrdered(accountNumber, cart)
  if (placing.outcome === 'toPay') {
    const { externalId } = order
    // Without an id, it is looked for as if there had been no answer.
    if (!externalId) return placing
    // From here on it is like any other order: `settleOrder` knows whether it is paid.
    const { redirectUrl } = placing
    await openOrders.set(accountNumber, { externalId, cart, at: open.at, redirectUrl })
  }
  await openSubscriptions.set(place)
  return placing
}
