/*
 * Checks on fake timers how long `finishCartChanges` holds people back and what it then answers.
 * The changes lie in the module and not in a test, so what one test leaves under way would reach
 * the next.
 */
import { useAuthStore } from '../signIn/authStore'
import { endSession } from '../signIn/session'
import { finishCartChanges, noteChange, noteFailure } from './changesUnderWay'
import './waitingCarts'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** A change that ends after so many seconds */
const change = (seconds: number, outcome = 'made') =>
  noteChange(
    new Promise(resolve => setTimeout(() => resolve(outcome), seconds * 1000)),
    it => it === 'made',
  )

// The number is the seconds until the answer: two changes of 1 second in a row take 2, while one
// of 30 is given up after 6.
test.each<[string, () => unknown, number, boolean]>([
  ['nothing is on its way', () => {}, 0, true],
  ['all arrives', () => [change(1), change(3)], 3, true],
  ['one leads to another', () => change(1).then(() => change(1)), 2, true],
  ['one is refused', () => [change(1, 'refused'), change(3)], 3, false],
  ['one does not end', () => [change(1), change(30)], 6, false],
])(
  'when %s, who leaves the cart waits no longer than needed',
  async (_, begin, seconds, areThere) => {
    const told = jest.fn()
    begin()
    void finishCartChanges().then(told)
    await jest.advanceTimersByTimeAsync(Math.max(0, seconds * 1000 - 1))
    expect(told).toHaveBeenCalledTimes(seconds ? 0 : 1)
    await jest.advanceTimersByTimeAsync(1)
    expect(told.mock.calls).toEqual([[areThere]])
    // Lets the change of 30 seconds end, or it would still be under way in the next test.
    await jest.advanceTimersByTimeAsync(30_000)
  },
)

test('who has not read yet that a change has failed is held back', async () => {
  let isUnread = true
  noteFailure(() => isUnread)
  expect(await finishCartChanges()).toBe(false)
  isUnread = false
  expect(await finishCartChanges()).toBe(true)
})

test("a visitor's changes hold them back also once they have signed in, and nobody after them", async () => {
  void change(30)
  // A sign-in begins so.
  await endSession()
  useAuthStore.setState({ isAuthenticated: true })
  const areThere = finishCartChanges()
  await jest.advanceTimersByTimeAsync(6000)
  expect(await areThere).toBe(false)

  // Asked before the session ends: the 6 seconds pass with the change still open, yet the answer
  // is true, since by then another set of changes has replaced the one that was asked about.
  const areTheirs = finishCartChanges()
  await endSession()
  expect(await finishCartChanges()).toBe(true)
  await jest.advanceTimersByTimeAsync(6000)
  expect(await areTheirs).toBe(true)
})
