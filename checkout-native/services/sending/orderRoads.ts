import { useCartStore } from '../cart/cartStore'
import { toOrderedCart } from '../cart/orderedCarts'
import type { Order } from '../order/Order'
import { type OrderServiceResult, OrderSimulateFailure } from '../order/OrderClient'
import {
  type SubscriptionOrderOptions,
  SubscriptionServiceError,
} from '../subscription/SubscriptionClient'
import { useSubscriptionStore } from '../subscription/subscriptionStore'
import { placeOrder } from './placeOrder'
import { placeSubscription } from './placeSubscription'
import { type OrderClients, type Outcome, sendAfterEarlier } from './settleEarlier'

/**
 * - oneTime: all of it comes once
 * - future: what comes every month begins on a later day
 * - immediate: it begins at once
 */
export type OrderRoad =
  { name: 'oneTime' } | ({ name: 'future' | 'immediate' } & SubscriptionOrderOptions)

/** The road of the cart, as it is chosen now. Another one can have another price. */
export function getOrderRoad(): OrderRoad {
  if (!useCartStore.getState().cart.hasSubscriptionItems()) return { name: 'oneTime' }
  const store = useSubscriptionStore.getState()
  return {
    name: store.selectedSubscriptionType?.isImmediate ? 'immediate' : 'future',
    deliveryDate: store.zrmDeliveryDate?.formatted.split('T')[0] ?? '',
    orderFrequency: store.zrmOrderFrequency ?? 1,
  }
}

/** Prices an order on its road; it rejects as `orderSimulate` does. */
export async function priceByRoad(
  { orderClient, subscriptionClient }: OrderClients,
  order: Order,
  road: OrderRoad,
): Promise<OrderServiceResult> {
  if (road.name === 'oneTime') return orderClient.orderSimulate(order)
  const { name, ...options } = road
  try {
    const result = await (name === 'immediate'
      ? subscriptionClient.simulateImmediateSubscription(order, options)
      : subscriptionClient.simulateSubscription(order, options))
    // An answer without an order gives back the one that was sent, which has no price.
    return { ...result, order: result.order?.orderTotals ? result.order : undefined }
  } catch (error) {
    if (!(error instanceof SubscriptionServiceError)) throw error
    throw new OrderSimulateFailure(error, undefined)
  }
}

/**
 * Places an order once on its road, whatever presses, failures and restarts come between. If its cart
 * may have been sent before, what has come of that is the answer. It never rejects. Undefined while
 * another order is under way.
 */
export function placeByRoad(
  clients: OrderClients,
  order: Order,
  road: OrderRoad,
): Promise<Outcome> {
  const cart = toOrderedCart()
  const send = () => {
    if (road.name === 'oneTime') return placeOrder(clients.orderClient, order, cart)
    const { subscriptionClient } = clients
    const { name, ...options } = road
    return placeSubscription(subscriptionClient, order, cart, () =>
      name === 'immediate'
        ? subscriptionClient.createImmediateSubscription(order, options)
        : subscriptionClient.createSubscription(order, options),
    )
  }
  return sendAfterEarlier(clients, send, 'An order was not placed')
}
