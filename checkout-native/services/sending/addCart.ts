import { hadNoAnswer, isFailure } from '@qv/services/http/ServiceError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { placeOf } from '../client/keptByAccount'
import { messageTexts } from '../messages/messageTexts'
import { messagesOf } from '../order/OrderClient'
import type { OrderLineItem } from '../order/orderFields'
import { type Subscription, SubscriptionRequest } from '../subscription/Subscription'
import type { SubscriptionClient } from '../subscription/SubscriptionClient'
import { canArriveUntil } from './arrival'
import { openAdditions } from './openAdditions'
import { type OrderedCart, toOrderedCart } from './orderedCart'
import { type OrderClients, type Outcome, refuse, toUnknown } from './placing'
import { keepAdded, lineOf, settleAddition } from './settleAddition'
import { sendAfterEarlier } from './settleEarlier'

/**
 * What brings a cart into a recurring order. A product that it has already comes with its new total,
 * so that the order has to be known with all its lines.
 */
export const toUpdateLines = (
  { lines = [] }: OrderedCart,
  subscription: Subscription,
): OrderLineItem[] =>
  lines.map(item => {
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
export function addCart(clients: OrderClients, orderId: string): Promise<Outcome> {
  const cart = toOrderedCart()
  return sendAfterEarlier(
    clients,
    cart,
    () => sendCart(clients.subscriptionClient, orderId, cart),
    'A cart was not added to a recurring order',
  )
}

async function sendCart(
  client: SubscriptionClient,
  orderId: string,
  cart: OrderedCart,
): Promise<Outcome> {
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  const place = placeOf(accountNumber, client)
  let subscription: Subscription
  try {
    // It may have changed since the person has seen it, and the totals that go out replace its own.
    subscription = await whileSignedIn(client.getSubscription(orderId))
  } catch (error) {
    return refuse(
      isFailure(error, 'notFound')
        ? messageTexts.recurringOrderGone
        : messageTexts.recurringOrderNotRead,
      error,
    )
  }
  const { countryCode, soldToMemberId } = subscription.order
  const lineItems = toUpdateLines(cart, subscription)
  const products = lineItems.map(({ sku, oneTime, quantity }) => ({ sku, oneTime, quantity }))
  const { lastPlacedDate: lastPlaced } = subscription
  const open = { orderId, products, lastPlaced, cart, until: canArriveUntil() }
  const order = { orderId, countryCode, soldToMemberId, lineItems }
  try {
    await openAdditions.setSafely(place, open)
  } catch (error) {
    return refuse(messageTexts.orderNotStored, error)
  }
  if (!isCurrent()) {
    await openAdditions.set(place)
    return { outcome: 'unknown' }
  }
  try {
    await client.updateSubscription(new SubscriptionRequest({ order }))
    return await keepAdded(accountNumber, client.country, open)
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
    return found && found.outcome !== 'failed' ? found : { outcome: 'failed', messages, error }
  }
}
