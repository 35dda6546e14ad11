/*
 * Checks the list functions as pure steps from one Pages value to the next, with no store or
 * network. A list begins with firstPage, goes on through reachEnd or addPage, and is compared by
 * its shown length, next state and page count.
 */
import type { Product } from '@qv/dralm-api/products/Product'
import { addPage, firstPage, isAsked, type Pages, reachEnd } from './pages'

/**
 * Each place holds the same object, which is enough because only lengths are compared.
 */
const some = (count: number) =>
  Array<Product>(count).fill({ id: '', variants: [], isSelected: false })

const reach = (pages: Pages, times: number): Pages =>
  times === 0 ? pages : reach(reachEnd(pages), times - 1)

const summary = ({ shown, next, count }: Pages) => [shown.length, next, count]

test('A list grows by 15, and its next page is asked for once 60 or fewer are left', () => {
  const pages = firstPage(some(100))
  expect(summary(pages)).toEqual([15, 'open', 1])
  expect(summary(reach(pages, 2))).toEqual([45, 'open', 1])
  // The second call still sees 100 - 30 = 70 left; the third sees 55, which is within the reserve
  // of 60.
  expect(summary(reach(pages, 3))).toEqual([60, 'asked', 1])
})

test('A list at its end shows what comes, and goes on waiting after a thin page', () => {
  const waiting = reach(firstPage(some(10)), 1)
  expect(summary(waiting)).toEqual([10, 'awaited', 1])

  const thin = addPage(waiting, some(4), false)
  // Four products are fewer than the 5 that end the waiting.
  expect(summary(thin)).toEqual([14, 'awaited', 2])
  expect(summary(addPage(thin, some(20), false))).toEqual([29, 'open', 3])
})

test('A page that comes ahead of the scrolling shows when the end is reached', () => {
  // With 5 of 20 left the page is 'asked', not 'awaited', so its arrival leaves shown alone.
  const pages = addPage(reach(firstPage(some(20)), 1), some(20), true)
  expect(summary(pages)).toEqual([20, 'none', 2])
  expect(summary(reach(pages, 5))).toEqual([40, 'none', 2])
})

test('After a failure, the end of the list asks for the same page again', () => {
  const failed: Pages = { ...reach(firstPage(some(10)), 1), next: 'failed' }
  expect(isAsked(failed)).toBe(false)
  expect(summary(reachEnd(failed))).toEqual([10, 'awaited', 1])
})
