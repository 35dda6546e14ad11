import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { createVanticData } from '@qv/qde-engine/stores/vanticStore'
import { followSession } from './followSession'

const running: ActiveSessionState = {
  sessionState: CorvessaSessionState.Running,
  sessionActive: true,
  sessionTimeElapsed: 10,
}
const ended: ActiveSessionState = { sessionActive: false }
const aLog = (completedDuration = 60) =>
  ({ completedDuration }) as NonNullable<ActiveSessionState['sessionLog']>

function aSession(session = running) {
  const live = createVanticData()
  let known: Parameters<typeof followSession>[0]['read'] extends () => infer Known ? Known : never
  known = { session, live, isConnected: true, isOnCharger: false, isInFront: true }
  const finish = jest.fn()
  const { view, update, giveUpWaiting } = followSession({ read: () => known, finish })
  const report = (change: Partial<typeof known>) => {
    known = { ...known, ...change }
    update()
    return view.getState().status
  }
  return { report, giveUpWaiting, finish, live, status: () => view.getState().status }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('ends once with the log of its session', () => {
  const { report, finish, live } = aSession()
  const sessionLog = aLog()
  expect(report({ session: ended })).toBe('ending')
  expect(report({ session: { ...ended, sessionLog } })).toBe('complete')
  expect(report({ live: createVanticData(), session: { ...ended, sessionLog: aLog() } })).toBe(
    'complete',
  )
  expect(finish.mock.calls).toEqual([[sessionLog, live]])
})

test('knows the result of a session that has ended while the page was loading, but only once', () => {
  const session = { ...ended, sessionLog: aLog() }
  const late = aSession(session)
  expect(late.report({})).toBe('complete')
  expect(late.finish).toHaveBeenCalledTimes(1)
  const again = aSession(session)
  expect(again.report({})).toBe('ending')
  expect(again.finish).not.toHaveBeenCalled()
})

test('a session that reports an error has ended only if it does not go on', () => {
  const { report, status } = aSession()
  const session = { ...ended, sessionState: CorvessaSessionState.Error }
  expect(report({ session })).toBe('interrupted')
  expect(report({ session: running })).toBe('running')
  report({ session })
  jest.advanceTimersByTime(5000)
  expect(status()).toBe('withoutResult')
})

test('says so when nothing came of a session', () => {
  const { report, finish, status } = aSession()
  expect(report({ session: ended, isOnCharger: true })).toBe('onCharger')
  expect(report({ session: running, isOnCharger: false })).toBe('running')
  report({ session: ended })
  jest.advanceTimersByTime(5000)
  expect(status()).toBe('withoutResult')
  report({ session: running })
  expect(report({ session: { ...ended, sessionLog: aLog(0) } })).toBe('withoutResult')
  expect(finish).not.toHaveBeenCalled()
})

test('waits for a lost device, and goes on whenever it tells of its session again', () => {
  const { report, giveUpWaiting, status } = aSession()
  expect(report({ isConnected: false, session: undefined })).toBe('reconnecting')
  expect(report({ isConnected: true })).toBe('reconnecting')
  expect(report({ session: running })).toBe('running')
  report({ isConnected: false, session: undefined })
  giveUpWaiting()
  expect(report({})).toBe('outOfReach')
  report({ isConnected: true })
  expect(report({ session: running })).toBe('running')
  report({ session: undefined })
  giveUpWaiting()
  expect(status()).toBe('withoutResult')
})

test('takes no routine for its session that runs over its page', () => {
  const { report, finish } = aSession()
  report({ isInFront: false, session: ended })
  jest.advanceTimersByTime(5000)
  report({ session: running })
  report({ session: { ...ended, sessionLog: aLog() } })
  expect(report({ isInFront: true })).toBe('withoutResult')
  expect(report({ session: running })).toBe('running')
  expect(finish).not.toHaveBeenCalled()
})
