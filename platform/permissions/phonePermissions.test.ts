/*
 * Runs the native permissions against a mocked system, whose state and answer each test sets
 * before it asks.
 */
import { permissions } from './index.native'

/** What the phone's system says, and what the person answers when it asks. */
const mockSystem = { state: 'denied', answer: 'granted' }

jest.mock('react-native-permissions', () => {
  // Takes a function, so that the state is read at each call: the tests change `mockSystem` long
  // after the mock is made.
  const answerAll = (state: () => string) => async (names: string[]) =>
    Object.fromEntries(names.map(name => [name, state()]))
  // Gives back the name of whatever property is read, so no list of permissions is needed.
  const names = new Proxy({}, { get: (_, name) => name })
  return {
    PERMISSIONS: { IOS: names, ANDROID: names },
    checkMultiple: answerAll(() => mockSystem.state),
    requestMultiple: answerAll(() => mockSystem.answer),
  }
})

test('an iPhone on which Bluetooth was refused says so', async () => {
  mockSystem.state = 'blocked'
  expect(await permissions.check(['bluetooth'])).toEqual({ bluetooth: 'blocked' })
})

test('a refusal for good, which Android tells but once, is remembered until it is taken back', async () => {
  const names = ['bluetoothScan', 'bluetoothConnect'] as const
  Object.assign(mockSystem, { state: 'denied', answer: 'blocked' })
  expect(await permissions.request('bluetoothScan')).toBe('blocked')
  const refused = { bluetoothScan: 'blocked', bluetoothConnect: 'denied' }
  expect(await permissions.check(names)).toEqual(refused)
  // One check has to see "granted" to clear the memory. Without it, the "denied" that follows
  // would still come out as "blocked".
  mockSystem.state = 'granted'
  await permissions.check(names)
  mockSystem.state = 'denied'
  expect((await permissions.check(names)).bluetoothScan).toBe('denied')
})
