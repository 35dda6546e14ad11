import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession, type Session } from '@qv/services/signIn/session'
import { useCartStore } from '../cart/cartStore'
import { toOrderedCart } from '../cart/orderedCarts'
import type { Order } from '../order/Order'
import {
  messagesOf,
  type OrderClient,
  type OrderServiceResult,
  OrderSimulateFailure,
} from '../order/OrderClient'
import { openOrders } from '../order/openOrders'
import { placeOrder } from '../order/placeOrder'
import { type Placing, settleOrder } from '../order/settleOrder'
import { openSubscriptions, placeOf } from './openSubscriptions'
import { placeSubscription } from './placeSubscription'
import {
  type SubscriptionClient,
  type SubscriptionOrderOptions,
  SubscriptionServiceError,
} from './SubscriptionClient'
import { settleSubscription } from './settleSubscription'
import { useSubscriptionStore } from './subscriptionStore'

/**
 * - oneTime: all of it comes once
 * - future: what comes every month begins on a later day
 * - immediate: it begins at once
 */
export type OrderRoad =
  { name: 'oneTime' } | ({ name: 'future' | 'immediate' } & SubscriptionOrderOptions)

export type OrderClients = { orderClient: OrderClient; subscriptionClient: SubscriptionClient }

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

/** `isEarlier`: it is the answer to a former try, with choices of its own. */
type PlacingByRoad = Placing & { isEarlier?: boolean }

/** Undefined where another order may go out */
function asAnswer(earlier?: Placing): PlacingByRoad | undefined {
  if (earlier?.outcome === 'placed') return { ...earlier, isEarlier: true }
  return earlier?.outcome === 'unknown' ? earlier : undefined
}

/** In whose time an order is being placed */
let underWay: Session | undefined

/** Whether this person has sent something of which nobody knows yet what has come of it */
async function hasOpenOrder(): Promise<boolean> {
  const accountNumber = String(useAuthStore.getState().user?.user_profile?.sapId)
  const open = [openOrders.get(accountNumber), openSubscriptions.get(placeOf(accountNumber))]
  return (await Promise.all(open)).some(Boolean)
}

/**
 * Places an order once on its road, as `placeOrder` does, whatever presses, failures and restarts come
 * between. It never rejects. Undefined while another order is under way.
 */
export async function placeByRoad(
  { orderClient, subscriptionClient }: OrderClients,
  order: Order,
  road: OrderRoad,
): Promise<PlacingByRoad | undefined> {
  if (underWay?.isCurrent()) return undefined
  const session = currentSession()
  underWay = session
  const cart = toOrderedCart()
  try {
    const earlier =
      asAnswer(await settleSubscription(subscriptionClient)) ??
      asAnswer(await settleOrder(orderClient))
    if (earlier) return earlier
    if (road.name === 'oneTime') return await placeOrder(orderClient, order, cart)
    const { name, ...options } = road
    return await placeSubscription(subscriptionClient, order, cart, () =>
      name === 'immediate'
        ? subscriptionClient.createImmediateSubscription(order, options)
        : subscriptionClient.createSubscription(order, options),
    )
  } catch (error) {
    console.error('The order was not placed', describeError(error))
    if (await hasOpenOrder()) return { outcome: 'unknown' }
    return { outcome: 'failed', messages: messagesOf(error), error }
  } finally {
    if (underWay === session) underWay = undefined
  }
}

/** `settleOrder` for the order that this person has sent last, on whatever road */
export const settleLastOrder = async ({ orderClient, subscriptionClient }: OrderClients) =>
  (await settleOrder(orderClient)) ?? settleSubscription(subscriptionClient)
