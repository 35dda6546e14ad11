import { signedIn } from '@qv/services/signIn/signedIn'
import { messageTexts } from '../messages/messageTexts'
import type { Order } from '../order/Order'
import { type OrderServiceResult, OrderSimulateFailure } from '../order/OrderClient'
import { isChosen } from '../order/orderLines'
import type { Schedule } from '../subscription/schedule'
import { type Answer, idToSend, type MonthlyMarks } from './nextSent'
import type { OrderedCart } from './orderedCart'
import { foundAfter, type OrderClients, type Placing, refuse, toUnknown } from './placing'
import { isInProgress, sendOrder } from './sendOrder'
import { follow, followSafely, readSent } from './sentCarts'
import { keepSent } from './sentOrder'
import { settleCart } from './settleCart'

export type Road = {
  /** When it comes, if that is every month */
  schedule?: Schedule
  price: (order: Order) => Promise<OrderServiceResult>
  create: (order: Order) => Promise<OrderServiceResult>
}

/** Without these nobody could tell later whether a monthly order has arrived. */
async function readMarks(
  { subscriptionClient }: OrderClients,
  order: Order,
  schedule: Schedule,
): Promise<MonthlyMarks> {
  const before = (await subscriptionClient.getSubscriptions()).map(({ order }) =>
    String(order.orderId),
  )
  const lines = order.lineItems?.filter(isChosen) ?? []
  const skus = lines.filter(({ oneTime }) => !oneTime).map(({ sku }) => sku ?? '')
  return { before, skus, lines, totals: order.orderTotals, schedule }
}

function answerOf(placing: Placing): Answer {
  if (isInProgress(placing)) return { kind: 'taken' }
  if (placing.outcome === 'placed') return { kind: 'placed', order: placing.order }
  if (placing.outcome === 'toPay') return { kind: 'toPay', redirectUrl: placing.redirectUrl }
  return { kind: placing.outcome }
}

/** Sends an order, and looks for it where there is no answer. It asks for no earlier one. */
export async function placeCart(
  clients: OrderClients,
  order: Order,
  cart: OrderedCart,
  { schedule, price, create }: Road,
): Promise<Placing> {
  // Each step rejects once this person has left, so that nobody else pays for the order.
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  const { country } = cart
  const place = { accountNumber, country }
  const sent = await whileSignedIn(readSent(place))
  order.externalId = idToSend(sent, order.externalId)
  try {
    // By this id a service that has lost its answer can be asked. It comes with the price.
    if (!order.externalId) order.externalId = (await whileSignedIn(price(order))).order?.externalId
  } catch (error) {
    if (!(error instanceof OrderSimulateFailure)) throw error
    return { outcome: 'failed', messages: error.messages, error }
  }
  const { externalId = '' } = order
  if (!externalId && !schedule) throw new Error('An order without an id could not be asked for')
  const monthly = schedule && (await whileSignedIn(readMarks(clients, order, schedule)))
  const at = Date.now()
  try {
    await followSafely(place, { kind: 'sent', externalId: externalId ?? '', cart, monthly }, at)
  } catch (error) {
    return refuse(messageTexts.orderNotStored, error)
  }
  if (!isCurrent()) {
    await follow(place, { kind: 'answered', at, answer: { kind: 'failed' } })
    return { outcome: 'unknown' }
  }
  keepSent({ at }, order)

  const placing = await sendOrder(order, () => create(order))
  const answer = answerOf(placing)
  await follow(place, { kind: 'answered', at, answer })
  if (answer.kind === 'unknown' || answer.kind === 'taken') {
    if (!isCurrent()) return { outcome: 'unknown' }
    // Without a connection the person's tokens may not be had either.
    const found = await settleCart(clients, country).catch(toUnknown)
    return foundAfter(placing, found)
  }
  return placing.outcome === 'placed'
    ? { ...placing, kept: { accountNumber, country, id: at }, schedule }
    : placing
}
