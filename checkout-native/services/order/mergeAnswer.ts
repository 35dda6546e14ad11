import { merge } from './merge'
import type { OrderRecord } from './orderFields'
import { isChosen, pairLines } from './orderLines'

/**
 * What was answered in the places of what was sent, and then what the service has added. Where
 * something sent has no answer, its place is empty.
 */
function besideSent<Item extends object>(
  sent: Item[],
  answered: Item[],
  findAnswer: (item: Item, left: Item[]) => Item | undefined,
): Item[] {
  const left = [...answered]
  const beside = sent.map(item => {
    const found = findAnswer(item, left)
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
  // What the service had added before, it adds anew.
  const chosen = lineItems ? sent.lineItems?.filter(isChosen) : sent.lineItems
  const pairs = pairLines(chosen ?? [], lineItems ?? [])
  const parties = shipping?.shippingParties
  const paired: OrderRecord = {
    ...answer,
    lineItems:
      lineItems &&
      besideSent(chosen ?? [], lineItems, line => pairs.get(line)).map((line, index) => ({
        ...line,
        // People know the product by the title that it had in their cart.
        title: chosen?.[index]?.title || line.title,
      })),
    shipping: shipping && {
      ...shipping,
      shippingParties:
        parties &&
        besideSent(sent.shipping?.shippingParties ?? [], parties, ({ type }, left) =>
          left.find(party => (party.type ?? type) === type),
        ),
    },
    payments:
      payments &&
      besideSent(sent.payments ?? [], payments, ({ paymentTypeId: id }, left) =>
        left.find(payment => (payment.paymentTypeId ?? id) === id),
      ),
  }
  const merged = merge({ ...sent, lineItems: chosen }, paired) as OrderRecord
  return { ...merged, orderTotals, messages, pricing: answer.pricing ?? sent.pricing }
}
