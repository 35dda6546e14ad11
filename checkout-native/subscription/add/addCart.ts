import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { Cart } from '../../services/cart/Cart'
import { useCartStore } from '../../services/cart/cartStore'
import { toOrderedCart } from '../../services/cart/orderedCarts'
import { placeOf } from '../../services/client/keptByAccount'
import { messagesOf } from '../../services/order/OrderClient'
import type { OrderLineItem } from '../../services/order/orderFields'
import { canArriveUntil } from '../../services/sending/arrival'
import { openAdditions } from '../../services/sending/openAdditions'
import { keepAdded, lineOf, settleAddition } from '../../services/sending/settleAddition'
import {
  type OrderClients,
  type Outcome,
  sendAfterEarlier,
} from '../../services/sending/settleEarlier'
import { toUnknown } from '../../services/sending/settleOrder'
import { type Subscription, SubscriptionRequest } from '../../services/subscription/Subscription'
import type { SubscriptionClient } from '../../services/subscription/SubscriptionClient'

/**
 * What brings a cart into a recurring order. A product that it has already comes with its new total,
 * so that the order has to be known with all its lines.
 */
export const toUpdateLines = (cart: Cart, subscription: Subscription): OrderLineItem[] =>
  cart.lineItems.map(item => {
    const { sku, oneTime, quantity } = item
    const line = lineOf(subscription, item)
    return {
      action: line ? 'UPDATE' : 'ADD',
      lineId: line?.lineId,
      parentId: line?.parentId,
      oneTime,
      payWithPoints: false,
      quantity: (line?.quantity ?? 0) + quantity,
      sku,
    }
  })

/**
 * Adds the cart to a recurring order, once, whatever failures and restarts come between. If it may have
 * been sent before, what has come of that is the answer. It never rejects.
 */
export const addCart = (clients: OrderClients, subscription: Subscription): Promise<Outcome> =>
  sendAfterEarlier(
    clients,
    () => sendCart(clients.subscriptionClient, subscription),
    'A cart was not added to a recurring order',
  )

async function sendCart(client: SubscriptionClient, subscription: Subscription): Promise<Outcome> {
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber, client)
  const { orderId, countryCode, soldToMemberId } = subscription.order
  if (!orderId) throw new TypeError('A recurring order without a number cannot be changed')
  const lineItems = toUpdateLines(useCartStore.getState().cart, subscription)
  const products = lineItems.map(({ sku, oneTime, quantity }) => ({ sku, oneTime, quantity }))
  const open = { orderId, products, cart: toOrderedCart(), until: canArriveUntil() }
  const order = { orderId, countryCode, soldToMemberId, lineItems }
  await whileSignedIn(openAdditions.set(place, open))
  try {
    await client.updateSubscription(new SubscriptionRequest({ order }))
    return await keepAdded(accountNumber, place, open)
  } catch (error) {
    // Whoever has left learns it when they come back.
    if (!isCurrent()) return { outcome: 'unknown' }
    // The connection may have repeated the request by itself: a refusal is then about the second,
    // and the first has arrived.
    const messages = messagesOf(error)
    const mayArrive = hadNoAnswer(error) && !messages.length
    const until = mayArrive ? canArriveUntil() : Date.now() - 1
    await openAdditions.set(place, { ...open, until })
    // Without a connection the person's tokens may not be had either.
    const found = await settleAddition(client).catch(toUnknown)
    return found ?? { outcome: 'failed', messages, error }
  }
}
