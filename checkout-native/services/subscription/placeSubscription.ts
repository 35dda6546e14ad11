import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { currentSession } from '@qv/services/signIn/session'
import { signedIn } from '@qv/services/signIn/signedIn'
import type { OrderedCart } from '../cart/orderedCarts'
import type { Order } from '../order/Order'
import { messagesOf, type OrderServiceMessage, type OrderServiceResult } from '../order/OrderClient'
import { openOrders } from '../order/openOrders'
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
  const place = placeOf(accountNumber)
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
  async function fail(messages: OrderServiceMessage[], error?: unknown): Promise<Placing> {
    // The connection may have sent it twice by itself.
    const isTwice = messages.some(({ code }) => code === 'requestInProgress')
    const found = isTwice && (await settle())
    if (found && found.outcome === 'placed') return found
    if (!found) await openSubscriptions.set(place)
    return { outcome: 'failed', messages, error }
  }

  // What an earlier try has left behind is no answer to this one.
  Object.assign(order, { orderId: undefined, status: undefined, redirectUrl: undefined })
  let result: OrderServiceResult
  try {
    result = await send()
  } catch (error) {
    const messages = messagesOf(error)
    const isUnknown = !isCurrent() || (hadNoAnswer(error) && !messages.length)
    return isUnknown ? settle() : fail(messages, error)
  }

  const { messages = [], order: created = {} } = result
  const { orderId, redirectUrl, status } = created
  const isRefused = !orderId && messages.some(({ level }) => level === 'ERROR')
  if (isRefused || status === 'REJECTED') return fail(messages)
  if (redirectUrl) {
    const externalId = created.externalId || order.externalId
    if (externalId) {
      // From here on it is like any other order: `settleOrder` knows whether it is paid.
      await openOrders.set(accountNumber, { externalId, cart, at: Date.now(), redirectUrl })
      await openSubscriptions.set(place)
    }
    return { outcome: 'toPay', redirectUrl }
  }
  if (!orderId) return settle()
  await keepPlaced(accountNumber, cart)
  await openSubscriptions.set(place)
  return { outcome: 'placed', order: order.asPlaced(created), messages }
}
