/*
 * Checks fillIn with places in another order, repeated, without a value, and with no text.
 */
import { fillIn } from './fillIn'

test.each([
  ['$1 did not answer: $2', 'Ava did not answer: no link'],
  ['$2 ($1)', 'no link (Ava)'],
  ['$1 and $1, $3', 'Ava and $1, $3'],
  [undefined, ''],
])('fills "%s" in', (text, filled) => {
  expect(fillIn(text, 'Ava', 'no link')).toBe(filled)
})

test('what is filled in is not filled in itself', () => {
  // As a plain replacement string, "$&" would insert the match itself.
  expect(fillIn('$1: $2', '$2 $&', '$1')).toBe('$2 $&: $1')
})
