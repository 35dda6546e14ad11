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
