import { describeError } from '@qv/services/logging/describeError'
import { currentSession } from '@qv/services/signIn/session'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { OrderedCart } from '../cart/orderedCarts'
import type { Order } from '../order/Order'
import type { OrderServiceResult } from '../order/OrderClient'
import { openOrders } from '../order/openOrders'
import { isInProgress, sendOrder } from '../order/sendOrder'
import { keepPlaced, type Placing } from '../order/settleOrder'
import { openSubscriptions, placeOf } from './openSubscriptions'
import type { SubscriptionClient } from './SubscriptionClient'
import { settleSubscription } from './settleSubscription'

/** Sends a monthly order, and looks for it where there is no answer. It asks for no earlier one. */
export async function placeSubscription(
  client: SubscriptionClient,
  order: Order,
  cart: OrderedCart,
  send: () => Promise<OrderServiceResult>,
): Promise<Placing> {
  const { isCurrent, whileSignedIn } = currentSession()
  // Nobody else pays for it.
  const { accountNumber } = await whileSignedIn(signedIn())
  const place = placeOf(accountNumber, client)
  // Without these nobody could tell later whether it has arrived.
  const before = (await client.getSubscriptions()).map(listed => String(listed.order.orderId))
  const lines = order.lineItems ?? []
  const skus = lines
    .filter(({ oneTime, parentId, addedBySystem }) => !oneTime && !parentId && !addedBySystem)
    .map(({ sku }) => sku ?? '')
  await whileSignedIn(openSubscriptions.set(place, { cart, at: Date.now(), before, skus }))

  async function settle(): Promise<Placing> {
    // Without a connection the person's tokens may not be had either.
    const found = isCurrent() && (await settleSubscription(client, order).catch(() => undefined))
    return found || { outcome: 'unknown' }
  }

  const placing = await sendOrder(order, () =>
    send().catch((error: unknown) => {
      console.error('The monthly order was not placed', describeError(error))
      throw error
    }),
  )
  if (isInProgress(placing)) {
    const found = await settle()
    return found.outcome === 'placed' ? found : placing
  }
  if (placing.outcome === 'unknown') return settle()
  if (placing.outcome === 'placed') await keepPlaced(accountNumber, cart)
  if (placing.outcome === 'toPay') {
    const { externalId } = order
    // Without an id, it is looked for as if there had been no answer.
    if (!externalId) return placing
    // From here on it is like any other order: `settleOrder` knows whether it is paid.
    const { redirectUrl } = placing
    await openOrders.set(accountNumber, { externalId, cart, at: Date.now(), redirectUrl })
  }
  await openSubscriptions.set(place)
  return placing
}
