import { isFailure } from '@qv/services/http/ServiceError'
import { describeError } from '@qv/services/logging/describeError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { type OrderedCart, orderedCarts } from '../cart/orderedCarts'
import { Order } from './Order'
import {
  type OrderClient,
  type OrderServiceMessage,
  OrderStatusEnum,
  ExternalPaymentStatusEnum as PaymentStatus,
} from './OrderClient'
import { type OpenOrder, openOrders } from './openOrders'
import type { OrderRecord } from './orderFields'
import { poll } from './poll'

/** What has come of an order */
export type Placing =
  | { outcome: 'placed'; order: Order; messages: OrderServiceMessage[] }
  // It stands as soon as it is paid on an outside page.
  | { outcome: 'toPay'; redirectUrl: string }
  // There is no order. The service may have said why.
  | { outcome: 'failed'; messages: OrderServiceMessage[]; error?: unknown }
  // Nobody could tell. It is asked again before the next order.
  | { outcome: 'unknown' }

/** By then an order that has arrived is known to the service. */
export const longestArrival = 60_000
/** After that the person has learnt by other ways whether their order came. */
export const longestOpen = 86_400_000

const isRejected = ({ status }: OrderRecord) => status === OrderStatusEnum.REJECTED

const hasHadTimeToArrive = ({ at }: OpenOrder) => Date.now() - at > longestArrival

async function findCreated(client: OrderClient, open: OpenOrder, sent: Order): Promise<Placing> {
  const hasHadTime = hasHadTimeToArrive(open)
  let isMissing = true
  const ask = async () => {
    try {
      const { order } = await client.getOrderStatus(open.externalId)
      isMissing = false
      return order
    } catch (error) {
      isMissing &&= isFailure(error, 'notFound')
      if (isMissing && hasHadTime) return undefined
      throw error
    }
  }
  try {
    const order = await poll(ask, found => !found || Boolean(found.orderId) || isRejected(found))
    if (!order || isRejected(order)) return { outcome: 'failed', messages: [] }
    return { outcome: 'placed', order: sent.asPlaced(order), messages: [] }
  } catch (error) {
    console.error('What has come of an order is not known', describeError(error))
    // The person may have left before there was an answer, and a service may still be at work.
    const isLost = isMissing && isFailure(error, 'notFound') && open.hasEnded
    return isLost ? { outcome: 'failed', messages: [] } : { outcome: 'unknown' }
  }
}

/** Of a payment whose order stands, once its page is through */
const goodStates: unknown[] = [
  PaymentStatus.SUCCESS,
  PaymentStatus.PROCESSING,
  PaymentStatus.PENDING,
]

async function findPaid(
  client: OrderClient,
  open: OpenOrder,
  redirectUrl: string,
  sent: Order,
  hasPaid: boolean,
): Promise<Placing> {
  try {
    const { paymentStatus, order, messages = [] } = await client.getPaymentStatus(open.externalId)
    const { code, sapOrderId: orderId } = paymentStatus ?? {}
    if (code === PaymentStatus.PENDING && !hasPaid) return { outcome: 'toPay', redirectUrl }
    if (!goodStates.includes(code)) return { outcome: 'failed', messages }
    return { outcome: 'placed', order: sent.asPlaced(order ?? { orderId }), messages }
  } catch (error) {
    console.error('The state of a payment did not come', describeError(error))
    const isMissing = isFailure(error, 'notFound') && hasHadTimeToArrive(open)
    return isMissing ? { outcome: 'failed', messages: [] } : { outcome: 'unknown' }
  }
}

/** The cart of an order that stands is not to be ordered again. */
export async function keepPlaced(accountNumber: string, cart: OrderedCart) {
  await orderedCarts.set(accountNumber, cart)
  await openOrders.set(accountNumber)
}

/**
 * What has come of the order that this person has sent last, also before a restart; undefined if that
 * was known already. `sent` is the order as long as it is at hand. `hasPaid` says that the payment
 * page is through, so that a payment may still be under way.
 */
export async function settleOrder(
  client: OrderClient,
  { sent = new Order(), hasPaid = false } = {},
): Promise<Placing | undefined> {
  const { accountNumber } = await signedIn()
  const open = await openOrders.get(accountNumber)
  if (!open || Date.now() - open.at > longestOpen) return undefined
  const placing = await (open.redirectUrl
    ? findPaid(client, open, open.redirectUrl, sent, hasPaid)
    : findCreated(client, open, sent))
  if (placing.outcome === 'placed') await keepPlaced(accountNumber, open.cart)
  if (placing.outcome === 'failed') await openOrders.set(accountNumber)
  return placing
}
