/*
 * Feeds counts one after another to `afterCount` and checks which additions they prove to have
 * arrived and which stay open.
 */
import { afterCount, type DoubtfulCart } from './lateAdditions'

const serum = { sku: 'serum', quantity: 1, isOffline: true }
const cream = { sku: 'cream', quantity: 2, isOffline: true }

/** What is there and what is open after some counts of a cart that had 5 */
function after(counts: number[], additions = [serum]) {
  const cart = counts.reduce<DoubtfulCart>(afterCount, { itemCount: 5, additions })
  const isThere = (expected: boolean) =>
    cart.additions.filter(it => Boolean(it.isThere) === expected).map(it => it.sku)
  return { there: isThere(true), open: isThere(false) }
}

// With `[6, 5]` the 6 is 5 + 1 and marks the serum as there; the 5 then drops it, so it is in
// neither list. With `[3, 4]` the 3 becomes the new base, and 4 is 3 + 1.
test.each([
  ['nothing has come yet', [5], [serum], [], ['serum']],
  ['it has come late', [5, 6], [serum], ['serum'], []],
  ['it was taken out again', [6, 5], [serum], [], []],
  ['something else has changed', [7], [serum], [], ['serum']],
  ['it comes after another change', [3, 4], [serum], ['serum'], []],
  ['both have come', [8], [serum, cream], ['serum', 'cream'], []],
  ['one of both may have come', [6], [serum, cream], [], ['serum', 'cream']],
])('where %s, the count proves no more than that', (_, counts, additions, there, open) => {
  expect(after(counts, additions)).toEqual({ there, open })
})
