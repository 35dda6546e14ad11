/*
 * Counts the calls of `readAgain` within stretches of fake time: while the cart is missing, with
 * the app in the background, once the cart is there, and after the follower has been stopped.
 */
import { useAuthStore } from '../signIn/authStore'
import { followBuyer } from './followBuyer'

test('reads a cart that cannot be had ever more rarely, and only while somebody looks', async () => {
  jest.useFakeTimers()
  useAuthStore.setState({ getUser: async () => undefined })
  let isMissing = true
  const readAgain = jest.fn(async () => {})
  const stop = followBuyer({
    nameCart: () => 'US',
    forget() {},
    readInputs: () => ['US'],
    synchronise: async () => {},
    isMissing: () => isMissing,
    readAgain,
    inTurn: job => job(),
  })
  const triesWithin = async (seconds: number) => {
    readAgain.mockClear()
    await jest.advanceTimersByTimeAsync(seconds * 1000)
    return readAgain.mock.calls.length
  }
  expect(await triesWithin(60)).toBe(3)
  expect(await triesWithin(3600)).toBeLessThan(18)
  bench.appState('background')
  expect(await triesWithin(3600)).toBe(0)
  bench.appState('active')
  // Coming back tries at once, without waiting for a timer; the last `triesWithin` had cleared the
  // count.
  expect(readAgain).toHaveBeenCalledTimes(1)
  isMissing = false
  expect(await triesWithin(3600)).toBe(0)
  stop()
  // Missing again, so that only `stop` can keep it quiet.
  isMissing = true
  bench.appState('background')
  bench.appState('active')
  expect(await triesWithin(3600)).toBe(0)
  jest.useRealTimers()
})
