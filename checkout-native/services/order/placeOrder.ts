import { signedIn } from '@qv/services/signIn/signedIn'
import type { OrderedCart } from '../cart/orderedCarts'
import { canArriveUntil, keepSent } from './arrival'
import { Order } from './Order'
import { type OrderClient, OrderSimulateFailure } from './OrderClient'
import { type OpenOrder, openOrders } from './openOrders'
import { isInProgress, sendOrder } from './sendOrder'
import { keepPlaced, type Placing, settleOrder } from './settleOrder'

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
  // Nobody else pays for it.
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
  const settle = async (): Promise<Placing> => {
    // Whoever has asked while it was on its way may have taken it for lost.
    await openOrders.set(accountNumber, { ...open, until: canArriveUntil() })
    // Without a connection the person's tokens may not be had either.
    const found = isCurrent() && (await settleOrder(client).catch(() => undefined))
    return found || { outcome: 'unknown' }
  }

  const placing = await sendOrder(order, () => client.orderCreate(order))
  if (isInProgress(placing)) {
    const found = await settle()
    if (found.outcome !== 'failed') return found
    // The service has it all the same, so that the cart is neither free nor ordered.
    await openOrders.set(accountNumber, open)
    return { outcome: 'unknown' }
  }
  switch (placing.outcome) {
    case 'unknown':
      return settle()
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
