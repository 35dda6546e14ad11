/*
 * Checks the shared time limit of `beginResultWait` with fake timers.
 */
import { beginResultWait } from './resultWait'

/**
 * Never settles, so nothing but a time limit can end the wait.
 */
const silence = () => new Promise<never>(() => {})
afterEach(() => jest.useRealTimers())

// Looks just before and after the limit, at 19.9 s and 20.1 s.
test('a service that is silent about award and score keeps people for 20 s in all', async () => {
  jest.useFakeTimers()
  const wait = beginResultWait()
  const ended = jest.fn()
  void wait
    .award(silence())
    .catch(() => wait.score(silence()))
    .catch(ended)
  await jest.advanceTimersByTimeAsync(19_900)
  expect(ended).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(200)
  expect(ended).toHaveBeenCalled()
})
