/*
 * Pins how ticks are worded and how the scale is derived from the bars, including data that offers
 * no positive length.
 */
import { getXAxisValues, numberAbbreviationFormatter } from './barAxis'

// Rounding comes after the unit is chosen, so 999,999 becomes 1000.0k rather than 1m. Only
// positive 1 is kept bare as an odd number, hence -1.0k.
test.each([
  [0.5, '0.5'],
  [1 / 3, '0.333'],
  [1, '1'],
  [25, '25.0'],
  [999, '999.0'],
  [1000, '1k'],
  [1500, '1.5k'],
  [2000, '2k'],
  [3000, '3.0k'],
  [999_999, '1000.0k'],
  [1_000_000, '1m'],
  [1_500_000, '1.50m'],
  [3_000_000, '3.00m'],
  [-2000, '-2k'],
  [-1000, '-1.0k'],
])('%d on the axis is "%s"', (value, text) => {
  expect(numberAbbreviationFormatter(value)).toBe(text)
})

// Room beyond the bar: 40 times 1.25 is 50, parted by 4 into steps of 12.5.
test.each([
  ['parts the longest bar', [10, 40, 25], [], 40, [10, 20, 30, 40]],
  ['leaves room beyond it', [40], [undefined, 4, 1.25], 50, [12.5, 25, 37.5, 50]],
  ['has steps of its own', [40], [25], 40, [25, 50, 75, 100]],
  ['has one tick for bars without a length', [0, -3], [], 1, [1]],
  ['has one tick without any bar', [], [], 1, [1]],
] as const)('an axis %s', (_, bars, options, maxValue, values) => {
  const items = bars.map(value => ({ value }))
  expect(getXAxisValues(items, ...options)).toEqual({ maxValue, values })
})
