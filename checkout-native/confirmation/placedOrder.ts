import { type ConfirmationFormat, orderSums, type SumName } from '../review/orderSums'
import type { Cart } from '../services/cart/Cart'
import type { OrderRecord, OrderTotals } from '../services/order/orderFields'
import { isChosen, linePrice, pairLines } from '../services/order/orderLines'
import { endOfNumber } from '../services/order/samePayment'
import type { Payment } from '../services/profiles/PaymentProfileClient'

/** How an order was paid; -1 or no type for nothing */
export type ConfirmationPayment = {
  paymentTypeId?: number
  expMonth: string
  expYear: string
  paymentNumber: string
  /** Of its type: some have no logo */
  name?: string
}

export type ConfirmationLine = {
  thumbNail?: string | null
  sku: string
  oneTime?: boolean
  quantity?: number
  /** Of all pieces, as are the points. Missing while the order has no prices */
  price?: number
  psv?: number
  title: string
}

/** The amounts as they are shown, or a text that something costs nothing */
export type ConfirmationTotals = { [Name in SumName]?: string } & {
  totalQuantity: number
  shippingLabel?: string
  taxInclusive: boolean
}

/**
 * The saved payment with which an order was paid. An order that was found only later names it itself:
 * another one may be chosen by now.
 */
export function findPaidWith({ payments }: OrderRecord, saved: Payment[]): Payment | undefined {
  const { bePaymentTypeId: id, paymentTypeId, paymentNumber: number } = payments?.[0] ?? {}
  const sameId = saved.filter(({ bePaymentTypeId }) => id && String(bePaymentTypeId) === String(id))
  if (sameId.length === 1) return sameId[0]
  // Ids can be missing or equal. The order names the end of what was sent.
  const end = endOfNumber({ paymentNumber: number })
  const sameNumber = (id ? sameId : saved).find(
    ({ ccToken, paymentNumber, ...payment }) =>
      end &&
      end === endOfNumber({ paymentNumber: ccToken || paymentNumber }) &&
      payment.paymentTypeId === paymentTypeId,
  )
  if (id || sameNumber) return sameNumber
  // Without a number there is one of its type, as with PayPal.
  return saved.find(payment => !payment.paymentNumber && payment.paymentTypeId === paymentTypeId)
}

export const toConfirmationPayment = (payment: Payment): ConfirmationPayment => ({
  paymentTypeId: payment.paymentTypeId ?? -1,
  expMonth: payment.expMonth ?? '',
  expYear: payment.expYear ?? '',
  paymentNumber: payment.paymentNumber ?? '',
  // What has no number is saved under the name of its type.
  name:
    payment.paymentTypeDescription || (!payment.paymentNumber && payment.paymentName) || undefined,
})

/**
 * What was in the cart with its prices in the order; the order's own lines if the cart is gone, or is
 * no longer the ordered one.
 */
export function toConfirmationLines(
  order: OrderRecord,
  cart: Cart,
  isCartOrdered = true,
): ConfirmationLine[] {
  const lines = order.lineItems ?? []
  if (cart.lineItems.length === 0 || !isCartOrdered)
    return (
      lines
        // Gifts and the parts of a set were never in a cart.
        .filter(isChosen)
        .map(({ sku, oneTime, quantity, price, psv, title }) => ({
          thumbNail: cart.lineItems.find(item => item.sku === sku)?.thumbnail,
          sku: sku ?? '',
          oneTime: oneTime ?? undefined,
          quantity: quantity ?? undefined,
          price: linePrice({ price, quantity }),
          psv: psv ?? undefined,
          title: title ?? '',
        }))
    )
  const pairs = pairLines(cart.lineItems, lines)
  return cart.lineItems.map(item => {
    const { sku = '', oneTime, title = '', thumbnail } = item
    // What is found of a monthly order lacks the products that came with it once.
    const { quantity, price, psv } = pairs.get(item) ?? { quantity: item.quantity }
    return {
      thumbNail: thumbnail,
      sku,
      oneTime,
      quantity: quantity ?? undefined,
      price: linePrice({ price, quantity }),
      psv: psv ?? undefined,
      title,
    }
  })
}

/** Undefined while the order has no prices: a 0 would be one. */
export function toConfirmationTotals(
  totals: OrderTotals | null | undefined,
  totalQuantity: number,
  { shippingLabel, ...settings }: ConfirmationFormat & { shippingLabel?: string },
): ConfirmationTotals | undefined {
  if (typeof totals?.grandTotal !== 'number') return undefined
  const amounts: { [Name in SumName]?: string } = {}
  for (const [name, { confirmation }] of orderSums)
    if (confirmation !== 'nowhere') amounts[name] = confirmation.write(totals, settings)
  return {
    ...amounts,
    totalQuantity,
    shippingLabel,
    taxInclusive: Boolean(totals.taxInclusive),
  }
}
