/*
 * Checks that two cookies become one header, parted by a semicolon and a space.
 */
import { cookieHeaders } from './index.native'

test('a phone sends all cookies in one header', () => {
  expect(cookieHeaders({ role: 'buyer', session: '7f' })).toEqual({
    Cookie: 'role=buyer; session=7f',
  })
})
