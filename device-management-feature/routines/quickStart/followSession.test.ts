/*
 * Plays the reports of a device to followSession and checks the status that follows and what is
 * handed to finish. Each test builds its own follower through aSession, changes what is known with
 * report, and moves fake time on where a timer has to fire. The last log taken is kept by the
 * module and not by the follower, so it outlives a test; fresh log objects keep the tests apart.
 */
import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { createVanticData } from '@qv/qde-engine/stores/vanticStore'
import { followSession } from './followSession'

const { Paused } = CorvessaSessionState
const running: ActiveSessionState = {
  sessionState: CorvessaSessionState.Running,
  sessionActive: true,
  sessionTimeElapsed: 10,
}
/**
 * This has neither a log nor an elapsed time, so on its own it never replaces the session last
 * heard.
 */
const ended: ActiveSessionState = { sessionActive: false }
/**
 * Each call makes a new object, which matters because logs are told apart by identity and not by
 * their content.
 */
const aLog = (completedDuration = 60) =>
  ({ completedDuration }) as NonNullable<ActiveSessionState['sessionLog']>

/**
 * Nothing is read when the follower is made: it starts as 'running' and learns of the given
 * session at the first report.
 */
function aSession(session = running) {
  const live = createVanticData()
  // The type of what is read is not exported, so it is taken from the parameter of followSession.
  let known: Parameters<typeof followSession>[0]['read'] extends () => infer Known ? Known : never
  known = { session, live, isConnected: true, isOnCharger: false, isInFront: true }
  const finish = jest.fn()
  const { view, update, giveUpWaiting } = followSession({ read: () => known, finish })
  // Puts a new object in place of the old one, then updates at once, so the status returned
  // already reflects the change.
  const report = (change: Partial<typeof known>) => {
    known = { ...known, ...change }
    update()
    return view.getState().status
  }
  return { report, giveUpWaiting, finish, live, status: () => view.getState().status }
}

// The waits of 3 and 5 seconds run on timers, and the time away is measured by the clock; both
// have to move together with the test.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('ends once with the log of its session', () => {
  const { report, finish, live } = aSession()
  const sessionLog = aLog()
  expect(report({ session: ended })).toBe('ending')
  expect(report({ session: { ...ended, sessionLog } })).toBe('complete')
  // Once complete, a further update returns before it reads anything, so neither the second log
  // nor the new live data reaches finish.
  expect(report({ live: createVanticData(), session: { ...ended, sessionLog: aLog() } })).toBe(
    'complete',
  )
  expect(finish.mock.calls).toEqual([[expect.objectContaining({ duration: 60 }), live]])
})

test('knows the result of a session that has ended while the page was loading, but only once', () => {
  const session = { ...ended, sessionLog: aLog() }
  const late = aSession(session)
  expect(late.report({})).toBe('complete')
  expect(late.finish).toHaveBeenCalledTimes(1)
  // A second follower meets the very same log object, which the first has already taken, so it
  // waits for another one.
  const again = aSession(session)
  expect(again.report({})).toBe('ending')
  expect(again.finish).not.toHaveBeenCalled()
})

test('a session that reports an error has ended only if it does not go on', () => {
  const { report, finish, status } = aSession()
  // The session is inactive but keeps its 10 elapsed seconds, which become the duration when the 5
  // seconds run out without a log.
  const session = { ...running, ...ended, sessionState: CorvessaSessionState.Error }
  expect(report({ session })).toBe('interrupted')
  expect(report({ session: running })).toBe('running')
  report({ session })
  jest.advanceTimersByTime(5000)
  expect(status()).toBe('complete')
  expect(finish.mock.calls[0]?.[0]).toMatchObject({ duration: 10 })
})

test('says so when nothing came of a session', () => {
  const { report, finish, status } = aSession()
  expect(report({ session: ended, isOnCharger: true })).toBe('onCharger')
  // An elapsed time of 0 is not remembered as heard, so there is nothing to build a result from
  // when no log comes.
  const begun = { ...running, sessionTimeElapsed: 0 }
  expect(report({ session: begun, isOnCharger: false })).toBe('running')
  report({ session: ended })
  jest.advanceTimersByTime(5000)
  expect(status()).toBe('withoutResult')
  report({ session: running })
  // A log has come here, but its duration of 0 counts as no result.
  expect(report({ session: { ...ended, sessionLog: aLog(0) } })).toBe('withoutResult')
  expect(finish).not.toHaveBeenCalled()
})

test('waits for a lost device, and goes on whenever it tells of its session again', () => {
  const { report, giveUpWaiting, status } = aSession()
  expect(report({ isConnected: false, session: undefined })).toBe('reconnecting')
  // Being connected is not enough: the status stays until the device tells of its session.
  expect(report({ isConnected: true })).toBe('reconnecting')
  expect(report({ session: running })).toBe('running')
  report({ isConnected: false, session: undefined })
  giveUpWaiting()
  expect(report({})).toBe('outOfReach')
  report({ isConnected: true })
  expect(report({ session: running })).toBe('running')
  report({ session: undefined })
  // The device has been linked all along, so no return is pending and giving up takes effect at
  // once.
  giveUpWaiting()
  expect(status()).toBe('withoutResult')
})

// The columns are the last report, the time away and the expected duration. With 58 of 60 seconds
// run, 2.5 seconds away cover the missing 2, so the result is the whole 60; with 56 run they do
// not cover 4, and it stays 56. A paused or stopped session does not go on, so it keeps its 58.
test.each([
  ['2 s before its end', { sessionTimeElapsed: 58 }, 2500, 60],
  ['sooner than it can have run out', { sessionTimeElapsed: 56 }, 2500, 56],
  ['long before its end', { sessionTimeElapsed: 40 }, 25_000, 40],
  ['while it is paused', { sessionTimeElapsed: 58, sessionState: Paused }, 2500, 58],
  ['after it was stopped', { sessionTimeElapsed: 58, sessionActive: false }, 2500, 58],
  ['before it has run at all', { sessionTimeElapsed: 0 }, 2500, undefined],
])('a session that is lost %s has its result once the device is back', (_, last, ms, duration) => {
  const { report, giveUpWaiting, finish, live, status } = aSession({
    ...running,
    sessionDuration: 60,
    ...last,
  })
  // Without this report the follower would have heard nothing of the session before the link is
  // lost.
  report({})
  report({ isConnected: false, session: undefined })
  jest.advanceTimersByTime(ms)
  // Giving up while the device is away shows 'outOfReach' but keeps what was heard, so a result is
  // still possible later.
  if (ms > 5000) giveUpWaiting()
  report({ isConnected: true })
  // This has no effect, because the device is back and has 3 seconds to tell of its session.
  giveUpWaiting()
  expect(finish).not.toHaveBeenCalled()
  jest.advanceTimersByTime(3000)
  expect(status()).toBe(duration ? 'complete' : 'withoutResult')
  expect(finish.mock.calls).toEqual(duration ? [[expect.objectContaining({ duration }), live]] : [])
})

test('a session begun while the device is away is another one', () => {
  const { report, finish } = aSession({ ...running, sessionDuration: 60, sessionTimeElapsed: 40 })
  report({})
  report({ isConnected: false, session: undefined })
  report({ isConnected: true, session: { ...running, sessionTimeElapsed: 0 } })
  // 1 second is less than the 40 heard before, which can only be a new session, so the old one is
  // completed with its 40.
  expect(report({ session: { ...running, sessionTimeElapsed: 1 } })).toBe('complete')
  expect(finish.mock.calls[0]?.[0]).toMatchObject({ duration: 40 })
})

test('a session whose last second still runs when the device is back goes on', () => {
  const last = { ...running, sessionDuration: 60 }
  const { report } = aSession({ ...last, sessionTimeElapsed: 57 })
  report({})
  report({ isConnected: false, session: undefined })
  jest.advanceTimersByTime(3100)
  report({ isConnected: true })
  // By the clock the session has run out, 57 plus 3.1 seconds being over 60. The device's own word
  // counts for more: 59 is not below 57, so it is the same session.
  expect(report({ session: { ...last, sessionTimeElapsed: 59 } })).toBe('running')
})

test('a device that went on its charger out of reach has no result', () => {
  const { report, finish, status } = aSession()
  report({})
  report({ isConnected: false, session: undefined })
  report({ isConnected: true })
  // The charger cancels the pending return and drops what was heard; otherwise the timer would
  // complete the session with its 10 seconds.
  report({ isOnCharger: true })
  jest.advanceTimersByTime(5000)
  expect(status()).toBe('onCharger')
  expect(finish).not.toHaveBeenCalled()
})

test('a link that is lost for a moment under the library costs nobody the result', () => {
  const { report, finish } = aSession()
  // A session that still runs is not put aside when another page covers it, so its log is taken
  // later on.
  report({ isInFront: false })
  report({ isConnected: false, session: undefined })
  report({ isConnected: true })
  report({ session: { ...running, sessionTimeElapsed: 14 } })
  report({ session: { ...ended, sessionLog: aLog() } })
  expect(finish).toHaveBeenCalledTimes(1)
})

test('takes no routine for its session that runs over its page', () => {
  const { report, finish } = aSession()
  report({ isInFront: false, session: ended })
  // Only when the wait for the log is over is the follower put aside; from then on it ignores
  // reports until the page is in front.
  jest.advanceTimersByTime(5000)
  report({ session: running })
  report({ session: { ...ended, sessionLog: aLog() } })
  // Coming back to the front marks the log known by then as taken, so the routine's log is not
  // mistaken for the result of this session.
  expect(report({ isInFront: true })).toBe('withoutResult')
  expect(report({ session: running })).toBe('running')
  expect(finish).not.toHaveBeenCalled()
})
