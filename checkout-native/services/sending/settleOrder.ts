import { isFailure } from '@qv/services/http/ServiceError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { signedIn } from '@qv/services/signIn/signedIn'
import { keepOrdered, onlyOrdered } from '../cart/orderedCarts'
import type { Order } from '../order/Order'
import {
  type OrderClient,
  type OrderServiceMessage,
  type OrderServiceResult,
  OrderStatusEnum,
  ExternalPaymentStatusEnum as PaymentStatus,
} from '../order/OrderClient'
import type { OrderRecord } from '../order/orderFields'
import { poll } from '../order/poll'
import { canArriveUntil, isForgotten, lastArrival, sentWith } from './arrival'
import { type OpenOrder, openOrders } from './openOrders'

/** Nobody could tell, for this reason. It is asked again before the next order. */
export type Unknown = { outcome: 'unknown'; error?: unknown }

export const toUnknown = (error: unknown): Unknown => ({ outcome: 'unknown', error })

/** What has come of an order */
export type Placing =
  | { outcome: 'placed'; order: Order; messages: OrderServiceMessage[] }
  // It stands as soon as it is paid on an outside page.
  | { outcome: 'toPay'; redirectUrl: string }
  // There is no order. The service may have said why.
  | { outcome: 'failed'; messages: OrderServiceMessage[]; error?: unknown }
  | Unknown

/** What was found of an order whose sending gave no clear answer. The log names the reason for that too. */
export function foundAfter(sent: Placing, found: Placing = { outcome: 'unknown' }): Placing {
  if ('error' in found && found.error instanceof Error && 'error' in sent)
    found.error.cause ??= sent.error
  return found
}

const isRejected = ({ status }: OrderRecord) => status === OrderStatusEnum.REJECTED

async function findCreated(client: OrderClient, open: OpenOrder): Promise<Placing> {
  const last = lastArrival(open)
  let isThere = false
  /** Null once it is sure that there is none */
  async function ask() {
    const isLate = Date.now() > last
    try {
      const { order } = await client.getOrderStatus(open.externalId)
      isThere = true
      return order
    } catch (error) {
      if (isThere || !isFailure(error, 'notFound')) throw error
      return isLate ? null : undefined
    }
  }
  // Without a number, a page to pay on or a refusal, the service is still at work on it.
  const isSettled = (order: OrderRecord | null | undefined) =>
    order === null || Boolean(order?.orderId || order?.redirectUrl || (order && isRejected(order)))
  try {
    const order = await poll(ask, isSettled, last)
    if (!order)
      return { outcome: 'failed', messages: [], error: new Error('The service has no such order') }
    if (isRejected(order)) return { outcome: 'failed', messages: [] }
    const { orderId, redirectUrl, status } = order
    const isPending = !orderId || status === OrderStatusEnum.PENDING
    if (redirectUrl && isPending) return { outcome: 'toPay', redirectUrl }
    return { outcome: 'placed', order: sentWith(open).asFound(order), messages: [] }
  } catch (error) {
    return toUnknown(error)
  }
}

async function findPaid(
  client: OrderClient,
  open: OpenOrder,
  redirectUrl: string,
): Promise<Placing> {
  let found: OrderServiceResult = {}
  try {
    found = await client.getPaymentStatus(open.externalId)
  } catch (error) {
    if (!isFailure(error, 'notFound')) return toUnknown(error)
  }
  const { paymentStatus, order, messages = [] } = found
  const { code, sapOrderId: orderId } = paymentStatus ?? {}
  // The order may still be on its way, so that its payment is not known yet.
  if (!code && !messages.length && Date.now() <= lastArrival(open))
    return toUnknown(new Error('The service does not know the payment yet'))
  if (code === PaymentStatus.PENDING && !open.hasPaid) return { outcome: 'toPay', redirectUrl }
  const isPaid = code === PaymentStatus.SUCCESS
  // The payment may be under way, as with a transfer.
  if (!isPaid && code !== PaymentStatus.PROCESSING && code !== PaymentStatus.PENDING)
    return { outcome: 'failed', messages }
  const placed = sentWith(open).asFound(order ?? { orderId })
  // Which payment was chosen on that page is only known from the answer.
  if (!isPaid) placed.payments = order?.payments ?? []
  return { outcome: 'placed', order: placed, messages }
}

/** An order that stands is not looked for any more, and what it has is not to be ordered again. */
export async function keepPlaced(accountNumber: string, { cart }: OpenOrder, order: Order) {
  await keepOrdered(accountNumber, onlyOrdered(cart, order))
  await openOrders.set(accountNumber)
}

/**
 * What has come of the order that this person has sent last, also before a restart; undefined if that
 * was known already.
 */
export async function settleOrder(client: OrderClient): Promise<Placing | undefined> {
  const { accountNumber, whileSignedIn } = await signedIn()
  const open = await whileSignedIn(openOrders.get(accountNumber))
  if (!open || isForgotten(open)) return undefined
  const placing = await (open.redirectUrl
    ? findPaid(client, open, open.redirectUrl)
    : findCreated(client, open))
  if (placing.outcome === 'placed') await keepPlaced(accountNumber, open, placing.order)
  if (placing.outcome === 'failed') await openOrders.set(accountNumber)
  // From here on it is asked how the payment stands.
  if (placing.outcome === 'toPay' && !open.redirectUrl)
    await openOrders.set(accountNumber, { ...open, redirectUrl: placing.redirectUrl })
  return placing
}

/** The person is through with the page on which their last order is paid. */
export async function keepPaid(): Promise<void> {
  // Without a connection the person's tokens may not be had.
  const accountNumber = String(useAuthStore.getState().user?.user_profile?.sapId)
  const open = await openOrders.get(accountNumber)
  if (open?.redirectUrl)
    await openOrders.set(accountNumber, { ...open, hasPaid: true, until: canArriveUntil() })
}
