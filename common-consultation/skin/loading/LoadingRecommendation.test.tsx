/*
 * Runs the loading page on fake timers and checks that it tells true once at the start, and false
 * at the very millisecond when the last text has been shown long enough.
 */
import { act, render } from '@testing-library/react'
import { LoadingRecommendation } from './LoadingRecommendation'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each<[string, string[], number]>([
  ['three texts are read', ['One', 'Two', 'Three'], 6850],
  ['one text', ['One'], 1950],
  ['no text at all', [], 1950],
])('it ends after %s', async (_, texts, end) => {
  const tell = jest.fn()
  const page = (loadingText?: string[]) => (
    <LoadingRecommendation loadingText={loadingText} setShowingLoading={tell} />
  )
  const { rerender } = render(page())
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  await pass(3000)
  rerender(page(texts))
  await pass(1000)
  // A new array of equal texts must not restart the timer, which depends on `isLast` and `end`
  // alone. For three texts, `end` is 4900 + 1000 + 950 = 6850.
  rerender(page([...texts]))
  await pass(end - 1001)
  expect(tell.mock.calls).toEqual([[true]])
  await pass(1)
  expect(tell.mock.calls).toEqual([[true], [false]])
})
