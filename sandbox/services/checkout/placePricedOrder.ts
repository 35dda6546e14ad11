import { Refusal } from '../../router.ts'
import { stockToBuy } from '../../world/catalogue/purchase.ts'
import { available } from '../../world/catalogue/stock.ts'
import {
  isIssuedTo,
  isUnderWay,
  type PlacedOrder,
  placeOrder,
} from '../../world/checkout/orders.ts'
import { shipMethods } from '../../world/checkout/shipMethods.ts'
import type { World } from '../../world/world.ts'
import type { OrderNote } from './orderMessages.ts'
import { readOrderPayment } from './orderPayment.ts'
import { wirePlacedOrder } from './orderRecords.ts'
import { entryOf, type OrderRequest } from './orderRequest.ts'
import { paymentPageOf } from './paymentPage.ts'
import type { PricedOrder } from './priceOrder.ts'

/** A way of sending is offered, and with it goes a point to fetch the order, or none. */
function checkSending(request: OrderRequest, pickupIds: unknown[]): OrderNote | undefined {
  const { country, methodCode, parties } = request
  const method = shipMethods[country]?.find(({ code }) => code === methodCode)
  if (!method) return { code: 'shipMethodGone' }
  const point = parties.find(({ type }) => type === 'PICK_UP')?.wire
  const isRight = method.isPickup
    ? pickupIds.includes(entryOf(point?.Custom, 'TYPE', 'PICKUPID') ?? null)
    : point === undefined
  return isRight ? undefined : { code: 'pickupPoint' }
}

type Options = {
  /** What the person has seen; a first order that goes out later has no price yet. */
  total: unknown
  /** Nothing is taken out of stock before it is sent. */
  isSentNow?: boolean
  subscription?: PlacedOrder['subscription']
}

/** Places an order that was priced, or refuses it with the reason. */
export function placePricedOrder(world: World, priced: PricedOrder, options: Options): PlacedOrder {
  const { person, view, request, bill, types, choices, detail, notes, refuse } = priced
  const { total, isSentNow = true, subscription } = options
  const externalId = String(request.externalId)
  if (!isIssuedTo(world, person.accountNumber, externalId))
    throw new Refusal(400, { error: 'The order was never priced under this ExternalID' })
  if (isUnderWay(world, externalId)) refuse({ code: 'requestInProgress' }, { status: 409 })
  if (typeof total === 'number' && total !== bill.total)
    refuse({ code: 'priceChanged' }, { status: 409 })
  const pickupIds = choices.pickupEntries
    .filter(({ Key }) => Key === 'PICKUPID')
    .map(({ Value }) => Value)
  const problem = notes[0] ?? checkSending(request, pickupIds)
  if (problem) refuse(problem)
  const { country, language } = view
  const payment = readOrderPayment(world, person, {
    ...bill,
    country,
    types,
    payments: request.payments,
  })
  if ('code' in payment) return refuse(payment)

  const money = new Intl.NumberFormat(`${language.slice(0, 2)}-${country}`, {
    style: 'currency',
    currency: bill.currency,
  })
  const isThere = ({ sku, quantity }: { sku: string; quantity: number }) =>
    quantity <= available(stockToBuy(world, sku))
  return placeOrder(world, {
    externalId,
    owner: person.accountNumber,
    country,
    language,
    lines: isSentNow
      ? request.lines.filter(isThere).map(({ sku, quantity }) => ({ sku, quantity }))
      : [],
    total: money.format(bill.total),
    detail: detail(externalId),
    ...(subscription && { subscription }),
    ...(payment.isOutside && { payment: 'PENDING' as const }),
    ...(payment.isSlow && { pendingUntil: Date.now() + 6000 }),
  })
}

/** What comes back for an order that was placed, perhaps with the page on which it is paid */
export const wirePlacing = (placed: PlacedOrder, origin: string) => ({
  SalesOrderDetail: wirePlacedOrder(placed),
  Messages: [],
  TimeStamp: placed.placedAt,
  orderProcessingState: null,
  redirectUrl: paymentPageOf(placed, origin),
})
