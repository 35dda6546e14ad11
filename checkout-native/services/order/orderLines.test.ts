import type { OrderLineItem } from './orderFields'
import { pairLines } from './orderLines'

const once = { sku: 'A', oneTime: true }
const monthly = { sku: 'A', oneTime: false }
const open = { sku: 'A' }

/** The place of each product's line, or -1 */
test.each<[string, (typeof once)[], OrderLineItem[], number[]]>([
  ['each kind has its own', [once, monthly], [monthly, once], [1, 0]],
  ['one without a kind is that of the only product', [once], [open], [0]],
  ['one without a kind is the monthly one', [once, monthly], [open], [-1, 0]],
  ['two without a kind are those of both', [once, monthly], [open, open], [1, 0]],
  ['the other kind is another product', [once], [monthly], [-1]],
  ['another product is none', [once], [{ sku: 'B' }], [-1]],
  ['a gift is none', [once], [{ ...once, addedBySystem: true }, once], [1]],
  ['a part of a set is none', [once], [{ ...once, parentId: 10 }, once], [1]],
])('of the lines of an order, %s', (_, items, lines, expected) => {
  // Two that look the same are not the same.
  const own = lines.map(line => ({ ...line }))
  const pairs = pairLines(items, own)
  // A product without a line falls back to a new {}, which is not in the list, so indexOf gives
  // -1.
  expect(items.map(item => own.indexOf(pairs.get(item) ?? {}))).toEqual(expected)
})
