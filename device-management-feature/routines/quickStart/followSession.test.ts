import { CorvessaSessionState } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { followSession } from './followSession'

const running: ActiveSessionState = {
  sessionState: CorvessaSessionState.Running,
  sessionActive: true,
  sessionTimeElapsed: 10,
}
const sessionLog = { completedDuration: 60 } as NonNullable<ActiveSessionState['sessionLog']>

function aSession(first = running) {
  let known = { session: first, isConnected: true }
  const ends = { finish: jest.fn(), leave: jest.fn() }
  const session = followSession({ read: () => known, ...ends })
  const report = (change: Partial<typeof known>) => {
    known = { ...known, ...change }
    session.update()
  }
  return { ...session, ...ends, report }
}

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('ends once with the log of its own session', async () => {
  const former = { ...sessionLog }
  const { report, finish, leave } = aSession({ ...running, sessionLog: former })
  report({ session: { ...running, sessionLog: former, sessionTimeElapsed: 11 } })
  expect(finish).not.toHaveBeenCalled()
  report({ session: { sessionActive: false } })
  await pass(1000)
  report({ session: { sessionActive: false, sessionLog } })
  report({ session: { sessionActive: false, sessionLog: { ...sessionLog } } })
  await pass(10_000)
  expect(finish.mock.calls).toEqual([[sessionLog]])
  expect(leave).not.toHaveBeenCalled()
})

test('leaves when the charger has ended it, which gives no log', async () => {
  const { report, finish, leave } = aSession()
  report({ session: { sessionState: CorvessaSessionState.Idle, sessionActive: false } })
  await pass(5000)
  expect(leave).toHaveBeenCalledTimes(1)
  expect(finish).not.toHaveBeenCalled()
})

test('waits for a lost device, and leaves when it says nothing once it is back', async () => {
  const { report, view, leave } = aSession()
  report({ isConnected: false })
  expect(view.getState().isReconnecting).toBe(true)
  report({ isConnected: true })
  expect(view.getState().isReconnecting).toBe(false)
  await pass(4000)
  report({ session: { ...running, sessionTimeElapsed: 15 } })
  await pass(6000)
  expect(leave).not.toHaveBeenCalled()
  report({ isConnected: false })
  report({ isConnected: true })
  await pass(5000)
  expect(leave).toHaveBeenCalledTimes(1)
})
