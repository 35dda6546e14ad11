import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { useCartStore } from '../cart/cartStore'
import { Order } from '../order/Order'
import {
  type OrderServiceMessage,
  type OrderServiceResult,
  OrderSimulateFailure,
} from '../order/OrderClient'
import {
  type SubscriptionOrderOptions,
  SubscriptionServiceError,
} from '../subscription/SubscriptionClient'
import { readSchedule } from '../subscription/schedule'
import { useSubscriptionStore } from '../subscription/subscriptionStore'
import { idToSend } from './nextSent'
import { toOrderedCart } from './orderedCart'
import { placeCart } from './placeCart'
import type { OrderClients, Outcome } from './placing'
import { hasRequestInProgress } from './sendOrder'
import { findSent, follow, readSent } from './sentCarts'
import { sendAfterEarlier, settleEarlier } from './settleEarlier'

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

async function price(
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

/** With what has come of an earlier order, if the service says that there is one for this cart */
type Priced = OrderServiceResult & { earlier?: Outcome }

/**
 * Prices an order on its road, under the id that its cart has kept since it went out first. It rejects
 * as `orderSimulate` does.
 */
export async function priceByRoad(
  clients: OrderClients,
  order: Order,
  road: OrderRoad,
): Promise<Priced> {
  const place = { accountNumber: knownAccountNumber(), country: clients.subscriptionClient.country }
  order.externalId = idToSend(await readSent(place), order.externalId)
  const kept = findSent(place).open?.externalId

  async function settle(messages: OrderServiceMessage[] = [], priced = kept): Promise<Outcome> {
    const isTaken = hasRequestInProgress(messages)
    if (!kept || (priced === kept && !isTaken)) return undefined
    await follow(place, { kind: 'priced', state: isTaken ? 'taken' : 'doubted' })
    return settleEarlier(clients)
  }
  try {
    const result = await price(clients, order, road)
    const { order: priced, messages } = result
    const earlier = await settle(messages, priced?.externalId ?? undefined)
    if (priced) priced.externalId = idToSend(findSent(place), priced.externalId)
    return { ...result, earlier }
  } catch (error) {
    const earlier = error instanceof OrderSimulateFailure && (await settle(error.messages))
    if (!earlier) throw error
    return { earlier }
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
  const { orderClient, subscriptionClient } = clients
  function create(sent: Order): Promise<OrderServiceResult> {
    if (road.name === 'oneTime') return orderClient.orderCreate(sent)
    const { name, ...options } = road
    return name === 'immediate'
      ? subscriptionClient.createImmediateSubscription(sent, options)
      : subscriptionClient.createSubscription(sent, options)
  }
  const steps = {
    schedule: road.name === 'oneTime' ? undefined : readSchedule(),
    price: (sent: Order) => price(clients, new Order({ ...sent, payments: [] }), road),
    create,
  }
  const send = () => placeCart(clients, order, cart, steps)
  return sendAfterEarlier(clients, cart, send, 'An order was not placed')
}
