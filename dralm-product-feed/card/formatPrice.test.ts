/*
 * Checks how prices and points are written for different markets, including missing amounts,
 * amounts given as text, and rounding.
 */
import { formatPoints, formatPrice } from './formatPrice'

// 1.005 becomes 100.5 cents and rounds to 101. Markets without decimals drop the cents after that,
// so 12990.9 stays at 12.990.
test.each([
  ['US', 12.5, '$12.50'],
  ['US', 0, '$0.00'],
  ['US', undefined, '$0.00'],
  ['US', '31.20', '$31.20'],
  ['US', 49.999, '$50.00'],
  ['US', 1.005, '$1.01'],
  ['US', 1234567.5, '$1,234,567.50'],
  ['US', 1005, '$1,005.00'],
  ['AR', 1234567.5, '$1.234.567,50'],
  ['CO', 12.5, '$12,50'],
  ['CL', 12990.9, '$12.990'],
  ['JP', 12500.5, '$12,500'],
  ['VN', 1250000, '$ 1,250,000.00'],
  [undefined, 12.5, '$12.50'],
])('A price in %s: %s', (market, amount, text) => {
  expect(formatPrice(amount, { market })).toBe(text)
})

test.each([
  ['US', 1091.86, '1,091.86'],
  ['DE', 73, '73'],
  ['CO', 1091.86, '1.091,86'],
  ['CO', '0.00', '0,00'],
])('writes points in %s as its prices', (market, points, text) =>
  expect(formatPoints(points, market)).toBe(text),
)
