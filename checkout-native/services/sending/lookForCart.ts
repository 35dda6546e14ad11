import { isFailure } from '@qv/services/http/ServiceError'
import { Order } from '../order/Order'
import {
  type OrderServiceMessage,
  OrderStatusEnum,
  ExternalPaymentStatusEnum as PaymentStatus,
} from '../order/OrderClient'
import type { Subscription } from '../subscription/Subscription'
import type { Finding, MonthlyMarks, OpenCart } from './nextSent'
import type { OrderClients } from './placing'

/** `complete` lays what was found over the order as it was sent, which has more details. */
export type Found = {
  finding: Finding
  complete?: (sent: Order) => Order
  messages?: OrderServiceMessage[]
}

const absent: Found = { finding: { kind: 'absent' } }

const orAbsent = (error: unknown): Found => {
  if (isFailure(error, 'notFound')) return absent
  throw error
}

async function lookForOrder({ orderClient }: OrderClients, externalId: string): Promise<Found> {
  const { order = {} } = await orderClient.getOrderStatus(externalId)
  const { orderId, redirectUrl, status } = order
  if (status === OrderStatusEnum.REJECTED) return { finding: { kind: 'rejected' } }
  const isPending = !orderId || status === OrderStatusEnum.PENDING
  if (redirectUrl && isPending) return { finding: { kind: 'toPay', redirectUrl } }
  if (!orderId) return { finding: { kind: 'atWork' } }
  return { finding: { kind: 'stands', order }, complete: sent => sent.asFound(order) }
}

async function lookForPayment({ orderClient }: OrderClients, externalId: string): Promise<Found> {
  const found = await orderClient.getPaymentStatus(externalId)
  const { paymentStatus, order, messages = [] } = found
  const { code, sapOrderId: orderId } = paymentStatus ?? {}
  if (!code && !messages.length) return absent
  const placed = order ?? { orderId }
  const isPaid = code === PaymentStatus.SUCCESS
  function complete(sent: Order): Order {
    const completed = sent.asFound(placed)
    // Which payment was chosen on that page is only known from the answer.
    if (!isPaid) completed.payments = order?.payments ?? []
    return completed
  }
  if (code === PaymentStatus.PENDING) return { finding: { kind: 'toPay' }, complete, messages }
  // The payment may be under way, as with a transfer.
  return isPaid || code === PaymentStatus.PROCESSING
    ? { finding: { kind: 'stands', order: placed }, complete, messages }
    : { finding: { kind: 'rejected' }, messages }
}

/**
 * The service gives a monthly order its number only with its answer, so that one without an answer is
 * known by two things: it was not in the person's list before, and it has all that was to come every
 * month. Quantities are not compared, since to take a strange one for one's own harms less than to
 * order twice.
 */
const isOwn = ({ before, skus }: MonthlyMarks, { order }: Subscription) =>
  Boolean(order.orderId) &&
  !before.includes(String(order.orderId)) &&
  skus.every(sku => order.lineItems?.some(line => line.sku === sku))

async function lookForMonthly(
  { subscriptionClient }: OrderClients,
  marks: MonthlyMarks,
): Promise<Found> {
  const found = (await subscriptionClient.getSubscriptions()).find(listed => isOwn(marks, listed))
  if (!found) return absent
  const { order } = found
  return {
    // Told without its products it has the whole cart: the list no longer has what comes only once.
    finding: { kind: 'stands', order: { orderId: order.orderId } },
    complete(sent) {
      const completed = sent.asPlaced(order)
      const { lines = completed.lineItems, totals = null } = marks
      return new Order({ ...completed, lineItems: lines, orderTotals: totals })
    },
  }
}

/** Asks the services once what has come of a cart that has gone out. */
export async function lookForCart(clients: OrderClients, open: OpenCart): Promise<Found> {
  const { externalId, last, toPay } = open
  const lookAtPayment = () => lookForPayment(clients, externalId).catch(orAbsent)
  if (last.state === 'over' && toPay) return lookAtPayment()

  // The service itself has it seem that there is an order under this id.
  const isClaimed = last.state !== 'open'
  let found = absent
  if (last.monthly) {
    // The list could not tell it from a former one that was paid after all.
    const former = toPay && (await lookAtPayment().catch(() => absent))
    found = former?.finding.kind === 'stands' ? former : await lookForMonthly(clients, last.monthly)
  }
  // A monthly one that waits for its payment is not in the list. The service for orders need not know it.
  const orNone = last.monthly && !isClaimed ? () => absent : orAbsent
  if (found === absent && externalId) found = await lookForOrder(clients, externalId).catch(orNone)
  // One that awaits a transfer has neither a number nor a page to pay on. A former one may have been
  // paid after all.
  const { kind } = found.finding
  if (externalId && (kind === 'atWork' || (kind === 'absent' && (isClaimed || toPay)))) {
    const payment = await lookAtPayment().catch(() => absent)
    const { finding } = payment
    if (finding.kind === 'stands' || (isClaimed && finding.kind === 'toPay')) return payment
  }
  return found
}
