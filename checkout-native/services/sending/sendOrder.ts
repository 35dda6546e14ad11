import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { currentSession } from '@qv/services/signIn/session'
import type { Order } from '../order/Order'
import {
  messagesOf,
  type OrderServiceMessage,
  type OrderServiceResult,
  OrderStatusEnum,
} from '../order/OrderClient'
import { noteSent } from '../order/sentChoices'
import { type Placing, toUnknown } from './placing'

/** Sends an order, and says what its answer means. It is "unknown" whenever the order may stand. */
export async function sendOrder(
  order: Order,
  send: () => Promise<OrderServiceResult>,
): Promise<Placing> {
  const { isCurrent } = currentSession()
  // What an earlier try has left behind is no answer to this one.
  Object.assign(order, { orderId: undefined, status: undefined, redirectUrl: undefined })
  const takeBack = noteSent(order)
  function fail(messages: OrderServiceMessage[], error?: unknown): Placing {
    // The service has one like it, which may be this one.
    if (!hasRequestInProgress(messages)) takeBack()
    return { outcome: 'failed', messages, error }
  }
  let result: OrderServiceResult
  try {
    result = await send()
  } catch (error) {
    const messages = messagesOf(error)
    const mayStand = !isCurrent() || (hadNoAnswer(error) && !messages.length)
    return mayStand ? toUnknown(error) : fail(messages, error)
  }
  const { messages = [], order: created = {} } = result
  const { orderId, redirectUrl, status } = created
  const isRefused = !orderId && messages.some(({ level }) => level === 'ERROR')
  if (isRefused || status === OrderStatusEnum.REJECTED) return fail(messages)
  if (redirectUrl) return { outcome: 'toPay', redirectUrl }
  return orderId
    ? { outcome: 'placed', order: order.asPlaced(created), messages }
    : { outcome: 'unknown' }
}

export const hasRequestInProgress = (messages: OrderServiceMessage[]) =>
  messages.some(({ code }) => code === 'requestInProgress')

/** The connection may have sent an order twice by itself, or an earlier try has arrived after all. */
export const isInProgress = (placing: Placing) =>
  placing.outcome === 'failed' && hasRequestInProgress(placing.messages)
