/*
 * Checks where a held row lands among rows of unequal height, and that the new order stays put
 * while the row does.
 */
import { orderAround, topOf } from './rowPlaces'

const heights = { low: 50, high: 200, last: 100 }
const order = ['low', 'high', 'last']

// At 99 "low" is still short of the middle of "high", 200 / 2 = 100, and stays before it; at 101
// it moves behind.
test.each([
  ['low', 0, 'low high last'],
  ['low', 99, 'low high last'],
  ['low', 101, 'high low last'],
  ['low', 260, 'high last low'],
  ['high', 24, 'high low last'],
  ['high', 26, 'low high last'],
  ['high', 101, 'low last high'],
  ['last', 151, 'low high last'],
  ['last', 149, 'low last high'],
  ['last', 0, 'last low high'],
])('a row "%s" that is held at %d makes the order "%s"', (key, top, expected) => {
  const changed = orderAround(key, top, order, heights)
  expect(changed.join(' ')).toBe(expected)
  // It stays there, whatever the order was before.
  expect(orderAround(key, top, changed, heights)).toEqual(changed)
})

test('a row begins below those before it', () => {
  expect(order.map(key => topOf(key, order, heights))).toEqual([0, 50, 250])
})
