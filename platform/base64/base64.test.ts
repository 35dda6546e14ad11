/*
 * Compares the phone's base64 functions with btoa, for lengths with each remainder by 3 and for
 * all 256 byte values.
 */
import { decodeBase64, encodeBase64 } from './index.native'

const everyByte = Array.from({ length: 256 }, (_, byte) => String.fromCharCode(byte)).join('')

test.each(['', 'a', 'ab', 'abc', everyByte])(
  'phones write and read base64 as browsers do',
  text => {
    expect(encodeBase64(text)).toBe(btoa(text))
    expect(decodeBase64(btoa(text))).toBe(text)
    // Padding may be missing, as it is in tokens.
    expect(decodeBase64(btoa(text).replace(/=/g, ''))).toBe(text)
  },
)

test('what is no base64 is refused', () => {
  expect(() => decodeBase64('a-b_')).toThrow(TypeError)
})
