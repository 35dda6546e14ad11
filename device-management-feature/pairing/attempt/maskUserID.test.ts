/*
 * Checks texts that go beyond, just reach or miss position 5.
 */
import { maskUserID } from './maskUserID'

test.each([
  ['abcdefgh', 'abXXXXgh'],
  ['abcdef', 'abXXXX'],
  ['abcde', 'abcde'],
])('%s shows as %s', (id, shown) => expect(maskUserID(id, 2, 5, 'X')).toBe(shown))
