import { merge } from './merge'
import type { OrderRecord } from './orderFields'
import { findLine } from './orderLines'

/**
 * What was answered in the places of what was sent, and then what the service has added. Where
 * something sent has no answer, its place is empty.
 */
function besideSent<Item extends object>(
  sent: Item[] | null | undefined,
  answered: Item[],
  findAnswer: (left: Item[], item: Item) => Item | undefined,
): Item[] {
  const left = [...answered]
  const beside = (sent ?? []).map(item => {
    const found = findAnswer(left, item)
    if (found) left.splice(left.indexOf(found), 1)
    return found ?? ({} as Item)
  })
  return [...beside, ...left]
}

/**
 * A record of an order with what the service has answered about it. The answer can have its lines,
 * addresses and payments in another order. Its prices and messages are the only ones.
 */
export function mergeAnswer(sent: OrderRecord, answer: OrderRecord): OrderRecord {
  const { lineItems, shipping, payments, orderTotals, messages } = answer
  const parties = shipping?.shippingParties
  const paired: OrderRecord = {
    ...answer,
    lineItems:
      lineItems &&
      besideSent(sent.lineItems, lineItems, findLine).map((line, index) => ({
        ...line,
        // People know the product by the title that it had in their cart.
        title: sent.lineItems?.[index]?.title || line.title,
      })),
    shipping: shipping && {
      ...shipping,
      shippingParties:
        parties &&
        besideSent(sent.shipping?.shippingParties, parties, (left, { type }) =>
          left.find(party => (party.type ?? type) === type),
        ),
    },
    payments:
      payments &&
      besideSent(sent.payments, payments, (left, { paymentTypeId: id }) =>
        left.find(payment => (payment.paymentTypeId ?? id) === id),
      ),
  }
  const merged = merge(sent, paired) as OrderRecord
  return { ...merged, orderTotals, messages, pricing: answer.pricing ?? sent.pricing }
}
