/*
 * Sends a request through React Native's own XMLHttpRequest, with the native side mocked to report
 * a timeout, and checks the error code that axios gives it.
 */
import { httpClient } from './httpClient'

/** Android's half of a request that takes too long as a whole */
function mockSlowAndroid() {
  const listeners: Record<string, (answer: unknown[]) => void> = {}
  return {
    addListener(event: string, listener: (answer: unknown[]) => void) {
      listeners[event] = listener
      return { remove() {} }
    },
    sendRequest(...request: unknown[]) {
      // The ninth argument is the callback that receives the request's id; it must have the id
      // before an event can be matched to this request.
      const hearId = request[8] as (id: number) => void
      hearId(1)
      listeners.didCompleteNetworkResponse?.([1, 'timeout'])
    },
  }
}
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({ default: mockSlowAndroid() }))
jest.mock('react-native/Libraries/TurboModule/TurboModuleRegistry', () => ({ get() {} }))

test('what took too long on Android is no lost connection, after which it would be sent again', async () => {
  globalThis.XMLHttpRequest = require('react-native/Libraries/Network/XMLHttpRequest').default
  const sent = httpClient.post('https://identity.example/token')
  // axios-retry's `isRetryableError` turns this code down.
  await expect(sent).rejects.toMatchObject({ code: 'ECONNABORTED' })
})
