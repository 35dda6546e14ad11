/*
 * Runs inTime on fake timers: an unanswered promise rejects at its limit, while a clock that ran
 * ahead of the timer earns a second wait.
 */
import { inTime } from './inTime'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const never = new Promise(() => {})

test('an answer has so much time and no more', async () => {
  const answer = expect(inTime(never, 3000)).rejects.toThrow('3000')
  await jest.advanceTimersByTimeAsync(3000)
  await answer
})

test('time in which the phone has held the app up does not count', async () => {
  let tell = (_: string) => {}
  const answer = inTime(new Promise<string>(resolve => (tell = resolve)))
  // Moves the clock but fires no timer, so the timer comes 60 seconds past its end and starts
  // over.
  jest.setSystemTime(Date.now() + 60_000)
  await jest.advanceTimersByTimeAsync(10_000)
  tell('somebody is here')
  expect(await answer).toBe('somebody is here')
})
