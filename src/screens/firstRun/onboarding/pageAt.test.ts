/*
 * Checks that pageAt turns the page at half its width: 195 of 390 already counts as page 2.
 */
import { pageAt } from './pageAt'

test.each([
  [0, 1],
  [194, 1],
  [195, 2],
  [780, 3],
  // Pulled beyond either end.
  [-80, 1],
  [1000, 3],
])('%i into three pages of 390 is page %i', (offset, page) => {
  expect(pageAt(offset, 1170, 3)).toBe(page)
})

test('before the pages are laid out, the first one shows', () => {
  expect(pageAt(0, 0, 3)).toBe(1)
})
