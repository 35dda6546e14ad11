import type { OrderLineItem } from './orderFields'

type Product = Pick<OrderLineItem, 'sku' | 'oneTime'>

/** Gifts and the parts of a set come from the service, and can have the SKU of what was chosen. */
export const isChosen = ({ parentId, addedBySystem }: OrderLineItem): boolean =>
  !parentId && !addedBySystem

/**
 * The order's line for each product, bought once or again and again. A line that does not say which is
 * that of the only such product; where there are both, the first is the monthly one's.
 */
export function pairLines<Item extends Product>(
  items: readonly Item[],
  lines: readonly OrderLineItem[],
): Map<Item, OrderLineItem> {
  const left = lines.filter(isChosen)
  const pairs = new Map<Item, OrderLineItem>()
  const pair = (item: Item, fits: (line: OrderLineItem) => boolean) => {
    const index = left.findIndex(line => line.sku === item.sku && fits(line))
    const [line] = index < 0 ? [] : left.splice(index, 1)
    if (line) pairs.set(item, line)
  }
  for (const item of items) pair(item, line => line.oneTime === item.oneTime)
  const monthly = items.filter(({ oneTime }) => oneTime === false)
  for (const item of [...monthly, ...items])
    if (!pairs.has(item)) pair(item, ({ oneTime }) => typeof oneTime !== 'boolean')
  return pairs
}

type Priced = Pick<OrderLineItem, 'price' | 'quantity'>

/**
 * What all pieces of a line cost, as the cart shows it. Services name the price of one piece, but the
 * points of all.
 */
export const linePrice = ({ price, quantity }: Priced): number | undefined =>
  typeof price === 'number' ? price * (quantity ?? 1) : undefined
