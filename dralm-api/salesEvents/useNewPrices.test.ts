/*
 * Mounts `useNewPrices` on a fake clock and counts the calls of `ask` while sales begin and the
 * app goes to the background and returns. Sales reach the hook through the shared store, which
 * `run` fills and, without names, empties again.
 */
import { act, renderHook } from '@testing-library/react'
import { salesEvents } from './salesEvents'
import { useNewPrices } from './useNewPrices'

const run = (...names: string[]) =>
  act(() =>
    salesEvents.setActiveEvents(
      names.map(eventName => ({ eventName, startTime: 0, endTime: 1, markets: ['US'] })),
    ),
  )
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

const ask = jest.fn()
const follow = (pricedIn: string) =>
  renderHook(({ pricedIn }) => useNewPrices('US', [{ pricedIn }], ask), {
    initialProps: { pricedIn },
  })

beforeEach(() => {
  jest.useFakeTimers()
  // With 0.5 the wait after a change is 2000 + 5000 × 0.5 = 4500 ms, and the pause between tries
  // 30,000 × 1.5 = 45,000 ms.
  jest.spyOn(Math, 'random').mockReturnValue(0.5)
  ask.mockReset()
})
afterEach(() => {
  run()
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('each phone waits for a moment of its own after a change, and asks until it has the prices', async () => {
  const { rerender } = follow('')
  await pass(60_000)
  expect(ask).not.toHaveBeenCalled()
  run('Glow')
  await pass(4499)
  expect(ask).not.toHaveBeenCalled()
  await pass(1)
  expect(ask).toHaveBeenCalledTimes(1)
  await pass(45_000)
  expect(ask).toHaveBeenCalledTimes(2)
  // Prices of the running sale end the tries.
  rerender({ pricedIn: 'Glow' })
  await pass(600_000)
  expect(ask).toHaveBeenCalledTimes(2)
})

test('an answer that was overtaken by a sale is followed by a new question at once', async () => {
  // The sale runs before the hook is mounted, so it sees no change and does not wait.
  run('Glow')
  follow('')
  await pass(0)
  expect(ask).toHaveBeenCalledTimes(1)
})

test('in the background nothing is asked, and on the return at once', async () => {
  follow('')
  act(() => bench.appState('background'))
  run('Glow')
  // The timer goes on in the background, but its tries skip `ask`.
  await pass(300_000)
  expect(ask).not.toHaveBeenCalled()
  act(() => bench.appState('active'))
  await pass(0)
  expect(ask).toHaveBeenCalledTimes(1)
})
