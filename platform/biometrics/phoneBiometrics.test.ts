/*
 * Checks what becomes of a phone's prompt when the app leaves the view before or during the
 * question. The mocked sensor takes its endings from `mockAnswers` in order and counts the
 * questions in `mockAsked`, while `bench.appState` moves the app in and out of view.
 */
import { biometrics } from './index.native'

const question = { promptMessage: 'Who is it?' }
const cancelled = { success: false, error: 'user_cancel' }

/** How the sensor's prompt ends, one after the other; without one it never does. */
let mockAnswers: (object | undefined)[]
/**
 * Jest lifts the mock's factory above these variables and lets it use outside names only if they
 * begin with `mock`.
 */
let mockAsked = 0

jest.mock('expo-local-authentication', () => ({
  async authenticateAsync() {
    mockAsked += 1
    return mockAnswers.shift() ?? new Promise(() => {})
  },
  cancelAuthenticate: async () => {},
}))

beforeEach(() => {
  mockAsked = 0
  bench.phone({ platform: 'android' })
  bench.appState('active')
})

test('nobody has cancelled a prompt that ends because an Android phone locks', async () => {
  // The sensor says the same both times; only the app's state tells the two results apart.
  mockAnswers = [cancelled, cancelled]
  const locked = biometrics.simplePrompt(question)
  await new Promise(process.nextTick)
  bench.appState('background')
  expect((await locked).error).toBe('system_cancel')
  bench.appState('active')
  const { error } = await biometrics.simplePrompt(question)
  expect(error).toBe('User cancellation')
})

test.each(['android', 'ios'] as const)(
  'on %s the question comes once the app is in view',
  async platform => {
    mockAnswers = [{ success: true }]
    bench.phone({ platform })
    bench.appState('background')
    const answer = biometrics.simplePrompt(question)
    await new Promise(process.nextTick)
    // Still zero after the tick, so the question is really held back.
    expect(mockAsked).toBe(0)
    bench.appState('active')
    expect(await answer).toEqual({ success: true })
  },
)

test('a question that Android has swallowed as the app left is asked again', async () => {
  // The first question never settles, so only a second one can bring the answer.
  mockAnswers = [undefined, { success: true }]
  const answer = biometrics.simplePrompt(question)
  await new Promise(process.nextTick)
  bench.appState('background')
  bench.appState('active')
  expect(await answer).toEqual({ success: true })
  expect(mockAsked).toBe(2)
})
