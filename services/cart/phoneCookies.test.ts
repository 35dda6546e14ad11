/*
 * Sends a visitor's cart request through React Native's own XMLHttpRequest, with the native side
 * beneath it replaced. The replacement notes the address and the cookie that would go out, then
 * answers at once with a count of 2. The test stores a session, asks the backend for the cart and
 * compares what was noted.
 */
import { saveSessionId } from '../signIn/sessionId'
import type { CartPlace } from './cartPlace'
import { MaraltCartBackend } from './MaraltCartBackend'

type Listener = (args: unknown[]) => void
type Headers = Record<string, string>

const sent: { url: string; cookie?: string }[] = []

/** Android's half of a request. A web page has left a cookie there, which takes the place of the app's own. */
function mockAndroid() {
  const listeners: Record<string, Listener> = {}
  return {
    addListener(event: string, listener: Listener) {
      listeners[event] = listener
      return { remove() {} }
    },
    sendRequest(...request: unknown[]) {
      // The arguments come by position; the tenth says whether the system's cookies go along.
      const [, , url, headers, , , , , hearId, withCookies] = request as [
        ...[string, string, string, Headers, unknown, string, boolean, number],
        (id: number) => void,
        boolean,
      ]
      sent.push({ url, cookie: withCookies ? 'x-sk-session-id=former' : headers.cookie })
      // The request must know its id first, since it passes over events that carry another.
      hearId(1)
      listeners.didReceiveNetworkResponse?.([1, 200, {}, url])
      listeners.didReceiveNetworkData?.([1, '{"value":{"count":2}}'])
      listeners.didCompleteNetworkResponse?.([1, null, false])
    },
  }
}
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({ default: mockAndroid() }))
jest.mock('react-native/Libraries/TurboModule/TurboModuleRegistry', () => ({ get() {} }))
jest.mock('@qv/platform/cookieHeaders', () =>
  jest.requireActual('@qv/platform/cookieHeaders/index.native'),
)

test('a phone asks for a visitor’s cart by their session alone, whatever web pages have left', async () => {
  globalThis.XMLHttpRequest = require('react-native/Libraries/Network/XMLHttpRequest').default
  await saveSessionId('visitor', { isPersonal: false })
  const configurations = { MARALT_API_BASE_URL: 'https://shop.example', MARALT_STORE_ID: 'us' }
  const place = { configurations, country: 'US', language: 'en', anonymousCartId: 'isitor' }
  const { itemCount } = await MaraltCartBackend.getCart(place as CartPlace)
  expect(itemCount).toBe(2)
  // Had the request asked for the system's cookies, the former session would be noted here.
  expect(sent).toEqual([
    {
      url: 'https://shop.example/carts/USER?locale=en_US&storeId=us',
      cookie: 'x-role-user=ROLE_ACCOUNT_BUYER_ADMIN; x-sk-session-id=visitor',
    },
  ])
})
