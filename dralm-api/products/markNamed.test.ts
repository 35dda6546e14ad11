/*
 * Checks which variants `markTyped` marks for texts as people type them, with spaces, words or
 * wide digits.
 */
import { markTyped } from './markNamed'
import type { Product } from './Product'

const product = (id: string, ...skus: string[]) =>
  ({ id, variants: skus.map(sku => ({ sku })) }) as Product

test.each([
  ['01110602', ['01110602']],
  [' Serum, 0111 0602', []],
  ['0111 0602 ', ['01110602']],
  ['Nr. 01110602', ['01110602']],
  ['０１１１０６０２', ['01110602']],
  ['01110602 01110601 01120801', ['01110602', '01120801']],
  ['0111060', []],
  ['serum', []],
])('"%s" names %j', (text, named) => {
  // Two serum variants show that a product gets one mark: of 01110602 and 01110601, the one typed
  // first.
  const found = [product('serum', '01110601', '01110602'), product('cream', '01120801')]
  const rows = markTyped(found, text).flatMap(({ variants }) => variants)
  expect(rows.filter(({ matchingVariant }) => matchingVariant).map(({ sku }) => sku)).toEqual(named)
})
