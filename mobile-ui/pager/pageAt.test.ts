/*
 * Checks rounding to the nearest page, the limits at both ends, and a width of zero.
 */
import { pageAt } from './pageAt'

test.each([
  [0, 0],
  [194, 0],
  [195, 1],
  [780, 2],
  // Pulled beyond either end.
  [-80, 0],
  [1000, 2],
])('%i into three pages of 390 is page %i', (offset, page) => {
  expect(pageAt(offset, 390, 3)).toBe(page)
})

test('before the pages are laid out, the first one shows', () => {
  expect(pageAt(0, 0, 3)).toBe(0)
})
