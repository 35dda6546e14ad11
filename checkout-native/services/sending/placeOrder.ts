import { signedIn } from '@qv/services/signIn/signedIn'
import type { OrderedCart } from '../cart/orderedCarts'
import { Order } from '../order/Order'
import { type OrderClient, OrderSimulateFailure } from '../order/OrderClient'
import { canArriveUntil, keepSent } from './arrival'
import { type OpenOrder, openOrders } from './openOrders'
import { isInProgress, sendOrder } from './sendOrder'
import { foundAfter, keepPlaced, type Placing, settleOrder, toUnknown } from './settleOrder'

/** By this id a service that has lost its answer can be asked. It comes with the price. */
async function getExternalId(client: OrderClient, order: Order): Promise<string> {
  if (order.externalId) return order.externalId
  const { order: priced } = await client.orderSimulate(new Order({ ...order, payments: [] }))
  if (!priced?.externalId) throw new Error('An order without an id could not be asked for')
  return priced.externalId
}

/** Sends an order, and looks for it where there is no answer. It asks for no earlier one. */
export async function placeOrder(
  client: OrderClient,
  order: Order,
  cart: OrderedCart,
): Promise<Placing> {
  // Each step rejects once this person has left, so that nobody else pays for the order.
  const { accountNumber, isCurrent, whileSignedIn } = await signedIn()
  try {
    order.externalId = await whileSignedIn(getExternalId(client, order))
  } catch (error) {
    if (!(error instanceof OrderSimulateFailure)) throw error
    return { outcome: 'failed', messages: error.messages, error }
  }
  const open: OpenOrder = { externalId: order.externalId, cart, at: Date.now() }
  await whileSignedIn(openOrders.set(accountNumber, open))
  keepSent(open, order)
  const settle = async (sent: Placing): Promise<Placing> => {
    // Written again: a question while the order was on its way may have taken it for lost and
    // deleted this.
    await openOrders.set(accountNumber, { ...open, until: canArriveUntil() })
    if (!isCurrent()) return { outcome: 'unknown' }
    // Without a connection the person's tokens may not be had either.
    return foundAfter(sent, await settleOrder(client).catch(toUnknown))
  }

  const placing = await sendOrder(order, () => client.orderCreate(order))
  if (isInProgress(placing)) {
    const found = await settle(placing)
    if (found.outcome !== 'failed') return found
    // The service says that it has this order, so nothing else may go out until it is found.
    await openOrders.set(accountNumber, open)
    return toUnknown(found.error)
  }
  switch (placing.outcome) {
    case 'unknown':
      return settle(placing)
    case 'failed':
      await openOrders.set(accountNumber)
      return placing
    case 'toPay':
      await openOrders.set(accountNumber, { ...open, redirectUrl: placing.redirectUrl })
      return placing
    case 'placed':
      await keepPlaced(accountNumber, open, placing.order)
      return placing
  }
}
