import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { currentSession, type Session } from '@qv/services/signIn/session'
import { signedIn } from '@qv/services/signIn/signedIn'
import { type OrderedCart, toOrderedCart } from '../cart/orderedCarts'
import { Order } from './Order'
import {
  messagesOf,
  type OrderClient,
  type OrderServiceMessage,
  type OrderServiceResult,
  OrderSimulateFailure,
  OrderStatusEnum,
} from './OrderClient'
import { type OpenOrder, openOrders } from './openOrders'
import { keepPlaced, type Placing, settleOrder } from './settleOrder'

/** In whose time an order is being placed */
let underWay: Session | undefined

/** By this id a service that has lost its answer can be asked. It comes with the price. */
async function getExternalId(client: OrderClient, order: Order): Promise<string> {
  if (order.externalId) return order.externalId
  const { order: priced } = await client.orderSimulate(new Order({ ...order, payments: [] }))
  if (!priced?.externalId) throw new Error('An order without an id could not be asked for')
  return priced.externalId
}

async function create(
  client: OrderClient,
  order: Order,
  cart: OrderedCart,
  session: Session,
): Promise<Placing> {
  const { isCurrent, whileSignedIn } = session
  // Nobody else pays for it.
  const { accountNumber } = await whileSignedIn(signedIn())
  try {
    order.externalId = await whileSignedIn(getExternalId(client, order))
  } catch (error) {
    if (!(error instanceof OrderSimulateFailure)) throw error
    return { outcome: 'failed', messages: error.messages, error }
  }
  const open: OpenOrder = { externalId: order.externalId, cart, at: Date.now() }
  await whileSignedIn(openOrders.set(accountNumber, open))
  const settle = async (): Promise<Placing> => {
    // Whoever has asked while it was on its way may have taken it for lost.
    await openOrders.set(accountNumber, { ...open, hasEnded: true })
    // Without a connection the person's tokens may not be had either.
    const found = isCurrent() && (await settleOrder(client, { sent: order }).catch(() => undefined))
    return found || { outcome: 'unknown' }
  }
  async function fail(messages: OrderServiceMessage[], error?: unknown): Promise<Placing> {
    if (messages.some(({ code }) => code === 'requestInProgress')) {
      // The connection may have sent it twice by itself, or an earlier try has arrived after all.
      const found = await settle()
      if (found.outcome === 'placed') return found
      await openOrders.set(accountNumber, open)
    } else await openOrders.set(accountNumber)
    return { outcome: 'failed', messages, error }
  }

  // What an earlier try has left behind is no answer to this one.
  Object.assign(order, { orderId: undefined, status: undefined, redirectUrl: undefined })
  let result: OrderServiceResult
  try {
    result = await client.orderCreate(order)
  } catch (error) {
    const messages = messagesOf(error)
    return !isCurrent() || (hadNoAnswer(error) && !messages.length)
      ? settle()
      : fail(messages, error)
  }

  const { messages = [], order: created = {} } = result
  const { orderId, redirectUrl, status } = created
  const isRefused = !orderId && messages.some(({ level }) => level === 'ERROR')
  if (isRefused || status === OrderStatusEnum.REJECTED) return fail(messages)
  if (redirectUrl) {
    await openOrders.set(accountNumber, { ...open, redirectUrl })
    return { outcome: 'toPay', redirectUrl }
  }
  if (!orderId) return settle()
  await keepPlaced(accountNumber, cart)
  return { outcome: 'placed', order: new Order(created), messages }
}

/**
 * Places an order once, whatever presses, failures and restarts come between. An earlier one of which
 * nothing is known yet is asked for first, and if it stands, it is the answer. Undefined while
 * another order is under way.
 */
export async function placeOrder(
  client: OrderClient,
  order: Order,
  cart = toOrderedCart(),
): Promise<Placing | undefined> {
  if (underWay?.isCurrent()) return undefined
  const session = currentSession()
  underWay = session
  try {
    const earlier = await settleOrder(client)
    const isAnswer = earlier?.outcome === 'placed' || earlier?.outcome === 'unknown'
    return isAnswer ? earlier : await create(client, order, cart, session)
  } finally {
    if (underWay === session) underWay = undefined
  }
}
