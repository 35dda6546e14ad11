import type { OrderLineItem } from './orderFields'

type Line = Pick<OrderLineItem, 'sku' | 'oneTime' | 'parentId' | 'addedBySystem'>

/**
 * The order's line for a product, bought once or again and again. Gifts and the parts of a set can
 * have the same SKU, so they come last.
 */
export function findLine(
  lines: OrderLineItem[],
  { sku, oneTime }: Line,
): OrderLineItem | undefined {
  const same = lines.filter(line => line.sku === sku && line.oneTime === oneTime)
  return same.find(line => !line.parentId && !line.addedBySystem) ?? same[0]
}

/**
 * The lines of an answer in the places of those that were sent, and then what the service has added.
 * Where a sent line has no answer, its place is empty.
 */
export function besideSentLines(sent: OrderLineItem[], answered: OrderLineItem[]): OrderLineItem[] {
  const left = [...answered]
  const beside = sent.map(line => {
    const found = findLine(left, line)
    if (!found) return {}
    left.splice(left.indexOf(found), 1)
    // People know the product by the title that it had in their cart.
    return { ...found, title: line.title || found.title }
  })
  return [...beside, ...left]
}
