import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { Cart } from '../../services/cart/Cart'
import { useCartStore } from '../../services/cart/cartStore'
import { toOrderedCart } from '../../services/cart/orderedCarts'
import type { OrderLineItem } from '../../services/order/orderFields'
import { longestArrival } from '../../services/order/settleOrder'
import { placeOf } from '../../services/subscription/openSubscriptions'
import { type Subscription, SubscriptionRequest } from '../../services/subscription/Subscription'
import {
  type Added,
  hasArrived,
  keepAdded,
  lineOf,
  openAdditions,
} from '../../services/subscription/settleAddition'
import {
  type OrderClients,
  type Placed,
  settleEarlier,
} from '../../services/subscription/settleEarlier'

/** A service that has heard of it is done with it by then, though its answer was lost. */
const longestWork = 10_000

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
 * been sent before, what has come of that is the answer, or it rejects as long as nobody can tell.
 */
export async function addCart(
  clients: OrderClients,
  subscription: Subscription,
): Promise<Placed | Added> {
  const { subscriptionClient: client } = clients
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  const earlier = await whileSignedIn(settleEarlier(clients))
  if (earlier?.outcome === 'unknown')
    throw new Error('It is not known whether the cart was sent before')
  if (earlier) return earlier
  const place = placeOf(accountNumber, client)
  const { orderId, countryCode, soldToMemberId } = subscription.order
  if (!orderId) throw new TypeError('A recurring order without a number cannot be changed')
  const lineItems = toUpdateLines(useCartStore.getState().cart, subscription)
  const products = lineItems.map(({ sku, oneTime, quantity }) => ({ sku, oneTime, quantity }))
  const open = { orderId, products, cart: toOrderedCart(), until: Date.now() + longestArrival }
  const order = { orderId, countryCode, soldToMemberId, lineItems }
  await whileSignedIn(openAdditions.set(place, open))
  try {
    await client.updateSubscription(new SubscriptionRequest({ order }))
    return await keepAdded(accountNumber, place, open)
  } catch (error) {
    // Whoever has left learns it when they come back.
    if (!isCurrent()) throw error
    // A connection may have sent it twice by itself, and then even a refusal is no answer.
    const isThere = await hasArrived(client, open).catch(() => undefined)
    if (isThere) return keepAdded(accountNumber, place, open)
    const isOver = isThere === false && !hadNoAnswer(error)
    await openAdditions.set(
      place,
      isOver ? undefined : { ...open, until: Date.now() + longestWork },
    )
    throw error
  }
}
