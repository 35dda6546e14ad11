/*
 * Checks with fake timers that a waiting callback runs once, after the last hold is released, and
 * not at all when its wait is cancelled.
 */
import { takeInHand, whenNothingInHand } from './inHand'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('what would take people from their pages waits until all that they have in hand is done', () => {
  const goOn = jest.fn()
  const address = takeInHand()
  whenNothingInHand(goOn)
  jest.runAllTimers()

  address()
  // Taken before the timers run, so the short gap between the two holds does not let the callback
  // through.
  const selfie = takeInHand()
  jest.runAllTimers()
  expect(goOn).not.toHaveBeenCalled()

  selfie()
  jest.runAllTimers()
  takeInHand()()
  jest.runAllTimers()
  expect(goOn).toHaveBeenCalledTimes(1)
})

test('who no longer waits is left alone', () => {
  const goOn = jest.fn()
  whenNothingInHand(goOn)()
  jest.runAllTimers()
  expect(goOn).not.toHaveBeenCalled()
})
