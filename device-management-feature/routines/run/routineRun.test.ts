/*
 * Drives createRoutineRun through whole routines with fake timers and a device that exists only as
 * a snapshot and a set of mocked commands. A test changes the snapshot, which makes the run look
 * at it again, lets time pass, and then reads the view, the commands sent and the log given to
 * finish. The first part mostly covers runs in which the phone starts the steps, the describe
 * block those in which the person does, and the last tests the fetching of the result.
 */
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { Routine } from '@qv/device-records/routines/Routine'
import { CorvessaSessionLog } from '@qv/qde-engine/protocol/CorvessaSession'
import { CorvessaSessionState as State, WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import { type ActiveSessionState, isActiveSession } from '@qv/qde-engine/stores/activeSessionsStore'
import { createVanticData } from '@qv/qde-engine/stores/vanticStore'
import { createRoutineRun } from './routineRun'
import type { RoutineSnapshot } from './routineRunPorts'
import { ManualRoutineRunState, RoutineRunState, TimedAlertType } from './runStates'

/**
 * hasArea below says no to this number, which makes a step with it one that the run has to leave
 * out.
 */
const unknownArea = 999
/**
 * The steps are given as pairs of area and seconds. The cast lets a number through that is no
 * known area.
 */
const routineOf = (...steps: [area: number, seconds: number][]): Routine => ({
  id: 'legs',
  source: 0,
  name: 'Legs',
  description: '',
  isActive: true,
  type: CorvessaRoutineType.restore,
  createdAt: 0,
  steps: steps.map(([areaType, duration]) => ({
    areaType: areaType as Routine['steps'][0]['areaType'],
    duration,
  })),
})
/**
 * The default routine. The lists of durations expected below have one entry for each of these
 * steps, in this order.
 */
const threeSteps = routineOf([0, 180], [1, 60], [2, 60])

/**
 * The ports tell these two apart by class alone; any other Error stands for a plain refusal.
 */
class NotConnected extends Error {}
class NoAccount extends Error {}

/** A run on a device whose answers and reports the test gives. */
function aRun({ routine = threeSteps, isManual = false, session = {} as ActiveSessionState } = {}) {
  // All that the run can know of the device. It is replaced as a whole, never changed in place.
  // The live counts stay the same in each session, so the totals in a log are multiples of 2 and
  // 5.
  let snapshot: RoutineSnapshot = {
    device: { id: 'ble', wakeStatus: WakeStatus.Awake },
    isConnected: true,
    session,
    live: { ...createVanticData(), uAAdjustmentCount: 2, polarityChangeCount: 5 },
  }
  // By default each command is answered at once and with success. Tests override single calls to
  // have them refused or left without an answer.
  const commands = {
    isOnCharger: jest.fn(async () => false),
    start: jest.fn(async (..._: unknown[]): Promise<unknown> => undefined),
    stop: jest.fn(async (_: string): Promise<unknown> => undefined),
    describe: jest.fn(),
    changeLiveData: jest.fn(),
  }
  const ports = {
    // Reads the variable at each call, so the run sees what `see` has put there last.
    read: () => snapshot,
    commands,
    hasArea: (step: Routine['steps'][0]) => Number(step.areaType) !== unknownArea,
    knowsAreas: () => true,
    isNotConnected: (error: unknown) => error instanceof NotConnected,
    isAccountError: (error: unknown) => error instanceof NoAccount,
    asksBeforeSkip: jest.fn(async () => true),
    expireResults: jest.fn(),
    counts: () => true,
    asksForScore: () => true,
    fetchResult: jest.fn(async (): Promise<undefined> => undefined),
    tellStepStarted: jest.fn(),
    finish: jest.fn(),
    leave: jest.fn(),
    logError: jest.fn(),
    logWarning: jest.fn(),
  }
  const run = createRoutineRun({ routine, isManual, ports })
  // The async form also lets promises settle between the timers. `wait(0)` therefore moves no
  // time, but lets answers that are already given reach the run.
  const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)
  // The update runs synchronously, as a store listener would, so the view can be checked right
  // after it.
  const see = (changes: Partial<RoutineSnapshot>) => {
    snapshot = { ...snapshot, ...changes }
    run.update()
  }
  // Changes are laid over the last session, so a length or elapsed time reported earlier stays
  // until it is reported anew. After `see({ session: undefined })` nothing is left to build on.
  const report = (changes: ActiveSessionState) => {
    const session = { ...snapshot.session, ...changes }
    const { sessionState = State.Idle } = session
    // sessionActive is always worked out from the state, and one that a test passes along is
    // overwritten.
    see({ session: { ...session, sessionActive: isActiveSession(sessionState) } })
  }
  return {
    run,
    commands,
    ports,
    see,
    report,
    wait,
    view: () => run.view.getState(),
    /** Through the first wait, and the start of the first step */
    async begin() {
      // The phone-led run is given 3 s to get to its first start command; by hand there is only
      // the settling of promises. The device has not yet reported a session afterwards: that takes
      // `running()`.
      run.begin()
      await wait(isManual ? 0 : 3)
    },
    /** The device has run a session, and sends its log. */
    async endSession(completedDuration: number, more: object = {}) {
      // `more` comes last and can override the defaults, as the idle test does with
      // idleTimeoutEnd.
      const sessionLog = new CorvessaSessionLog({
        startTime: Date.now(),
        programmedDuration: completedDuration,
        completedDuration,
        actualDuration: completedDuration,
        scrubAlertCount: 1,
        averageCurrent: 0,
        cccEventCount: 3,
        idleTimeoutEnd: false,
        ...more,
      })
      // The elapsed time goes back to 0 together with the log, so the seconds that a test expects
      // afterwards must come from the log and not from the last report.
      report({ sessionState: State.CompleteWithLog, sessionTimeElapsed: 0, sessionLog })
      await wait(0)
    },
    running: (sessionDuration = 180) => report({ sessionState: State.Running, sessionDuration }),
    // Taken from the first call of finish. If the run has not finished, this is undefined and the
    // comparison fails.
    durations: () =>
      ports.finish.mock.calls[0]?.[0].log.sessions.map((it: { duration: number }) => it.duration),
  }
}

// Must come before the run is made, or its timers would be real ones that `wait` cannot move.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('the phone leads from step to step, and the log tells of all of them', async () => {
  const { begin, running, endSession, wait, view, commands, ports, durations, run } = aRun()
  // The start is answered by now, but the state stays at starting until the device itself reports
  // a running session.
  await begin()
  expect(view().runState).toBe(RoutineRunState.StartingInitialSession)
  running()
  expect(view().runState).toBe(RoutineRunState.RunningSession)
  await endSession(180)
  expect(view()).toMatchObject({ runState: RoutineRunState.CompletingSession, countdownValue: 3 })
  // Of the 3 s, 0.5 s are left: the value is rounded up to 1, and the progress is 0.5 / 3 of 100,
  // which is 100 / 6.
  await wait(2.5)
  expect(view()).toMatchObject({ countdownValue: 1, countdownProgress: 100 / 6 })
  await wait(0.5)
  for (const seconds of [60, 40]) {
    running()
    await endSession(seconds)
    await wait(3)
  }
  // The third argument of start is the index of the step, after the id and the step itself.
  expect(commands.start.mock.calls.map(it => it[2])).toEqual([0, 1, 2])
  expect(durations()).toEqual([180, 60, 40])
  // Three sessions add up: 3 comfort events each make 9, 2 adjustments each make 6, and 5 polarity
  // changes each make 15.
  expect(ports.finish.mock.calls[0]?.[0]).toMatchObject({
    hasFailed: false,
    metrics: {
      totalComfortEvents: 9,
      totalMicrocurrentAdjustments: 6,
      totalPolarityChanges: 15,
      totalSerumWarnings: 0,
    },
  })
  run.dispose()
})

test('a run that is ended in its first step has its other steps in the log, too', async () => {
  const { run, begin, running, endSession, view, commands, durations } = aRun()
  await begin()
  running()
  run.back()
  expect(view().alert?.kind).toBe('endRoutine')
  // In this alert giveUp ends the routine and goOn returns to it. The run finishes only after the
  // log of the stopped session is in, so its 60 s are counted.
  view().alert?.giveUp()
  expect(commands.stop).toHaveBeenCalledTimes(1)
  await endSession(60)
  expect(durations()).toEqual([60, 0, 0])
})

test('the question about skipping a step goes with the step', async () => {
  const { run, begin, running, endSession, view } = aRun()
  await begin()
  running()
  // Awaited because the run first asks the port whether the person wants the question at all.
  await run.skip()
  expect(view().alert?.kind).toBe('skipStep')
  await endSession(180)
  expect(view().alert).toBeUndefined()
  run.dispose()
})

// The stop is sent before the first step. The log of 20 s that follows belongs to the old session,
// so the index must still be 0 when the next session runs.
test('the session that the routine takes the place of is no step', async () => {
  const { run, report, running, endSession, wait, view, commands } = aRun({
    session: { sessionState: State.Running, sessionActive: true },
  })
  run.begin()
  // Not the helper's 3 s: the stop has to be seen before the routine's own start.
  await wait(0)
  expect(commands.stop).toHaveBeenCalledTimes(1)
  report({ sessionState: State.Stopped, sessionActive: false })
  await endSession(20)
  await wait(3)
  running()
  expect(view()).toMatchObject({ activeStepIndex: 0, runState: RoutineRunState.RunningSession })
  run.dispose()
})

test('a start that is answered after the end is taken back', async () => {
  const { run, begin, commands, ports, view, wait } = aRun()
  // Does nothing until start is called; the promise made then puts its resolve function here, so
  // the test decides when the device answers.
  let answer = (_?: unknown) => {}
  commands.start.mockImplementation(() => new Promise(resolve => (answer = resolve)))
  await begin()
  await wait(0.3)
  expect(view().busy).toBe('Starting Session')
  run.back()
  view().alert?.giveUp()
  // No session has run, so the run leaves without a log instead of finishing.
  expect(ports.leave).toHaveBeenCalledTimes(1)
  // While the start is unanswered there is nothing to stop yet. The stop has to follow the answer,
  // or the device would go on with a session that nobody follows.
  expect([commands.stop.mock.calls.length, view().busy]).toEqual([0, undefined])
  answer()
  await wait(0)
  expect(commands.stop).toHaveBeenCalledTimes(1)
})

// The class of the error decides the alert: a lost link is named as such, everything else is a
// failed start. In both, goOn sends the start again, and the alert is gone once the device runs.
test.each([
  ['is not connected', new NotConnected(), 'disconnected'],
  ['refuses', new Error('busy'), 'startFailed'],
])('a start that the device %s offers another try', async (_, error, kind) => {
  const { begin, commands, view, running, wait } = aRun()
  commands.start.mockRejectedValueOnce(error)
  await begin()
  expect(view().alert?.kind).toBe(kind)
  view().alert?.goOn?.()
  await wait(0)
  running()
  expect(view()).toMatchObject({ runState: RoutineRunState.RunningSession, alert: undefined })
})

test('a device that does not answer a start is not waited for, and may still begin late', async () => {
  const { begin, commands, view, running, wait, run } = aRun()
  let answer = (_?: unknown) => {}
  commands.start.mockImplementationOnce(() => new Promise(resolve => (answer = resolve)))
  await begin()
  // Longer than the run waits for an answer, so the pending command is given up and the busy text
  // goes.
  await wait(10)
  expect(view()).toMatchObject({ busy: undefined, alert: { kind: 'startFailed' } })
  // The late answer and the report of a running session are enough to go on. Nobody has to answer
  // the alert, and no second start is needed.
  answer()
  await wait(0)
  running()
  expect(view()).toMatchObject({ runState: RoutineRunState.RunningSession, alert: undefined })
  run.dispose()
})

test('a device that has obeyed a start without an answer is followed', async () => {
  const { begin, commands, view, report, wait, run } = aRun()
  commands.start.mockImplementationOnce(() => new Promise(() => {}))
  await begin()
  // The report comes before the wait for the answer is over. It counts as the answer, so 10 s
  // later there is neither an alert nor another start.
  report({ sessionState: State.Running, sessionActive: true, sessionDuration: 180 })
  await wait(10)
  expect([view().runState, view().alert]).toEqual([RoutineRunState.RunningSession, undefined])
  expect(commands.start).toHaveBeenCalledTimes(1)
  run.dispose()
})

test('a start that was obeyed without an answer is taken back by whoever leaves meanwhile', async () => {
  const { begin, commands, view, report, wait, run } = aRun()
  commands.start.mockImplementationOnce(() => new Promise(() => {}))
  await begin()
  await wait(10)
  // Here the alert is already open, and the report alone does not close it, unlike the late answer
  // two tests above. Giving up must then stop the session that the device has begun.
  report({ sessionState: State.Running, sessionActive: true, sessionDuration: 180 })
  expect(view().alert?.kind).toBe('startFailed')
  view().alert?.giveUp()
  await wait(0)
  expect(commands.stop).toHaveBeenCalledTimes(1)
  run.dispose()
})

test('what the device runs instead of the step is ended before another try', async () => {
  const { begin, commands, view, report, wait, run } = aRun()
  commands.start.mockRejectedValueOnce(new Error('busy'))
  await begin()
  // The start was refused, so what runs now is not taken for the step, and the alert stays.
  report({ sessionState: State.Running, sessionActive: true })
  view().alert?.goOn?.()
  await wait(0)
  // The stop goes out first; the second start is held back until later. The device never reports
  // the end of the other session here, and still the start follows within the next 3 s.
  expect([commands.stop, commands.start].map(it => it.mock.calls.length)).toEqual([1, 1])
  await wait(3)
  expect(commands.start).toHaveBeenCalledTimes(2)
  run.dispose()
})

test('a step that is skipped before it begins ends as soon as it does', async () => {
  const { begin, commands, view, wait, run } = aRun()
  let answer = (_?: unknown) => {}
  commands.start.mockImplementationOnce(() => new Promise(resolve => (answer = resolve)))
  await begin()
  await run.skip()
  // goOn confirms the skip, but the start has no answer yet. The wish is kept and becomes a stop
  // as soon as the answer is there.
  view().alert?.goOn?.()
  expect(commands.stop).not.toHaveBeenCalled()
  answer()
  await wait(0)
  expect(commands.stop).toHaveBeenCalledTimes(1)
  run.dispose()
})

test('an alert stays until it is answered, whatever is pressed beside it', async () => {
  const { begin, commands, view, run } = aRun()
  commands.start.mockRejectedValueOnce(new Error('busy'))
  await begin()
  // A skip may not put its question over an open alert about the start.
  await run.skip()
  expect(view().alert?.kind).toBe('startFailed')
  // Going back may. Its question lies over the earlier alert, which comes back when the person
  // decides to stay, so the failed start is not forgotten.
  run.back()
  expect(view().alert?.kind).toBe('endRoutine')
  view().alert?.goOn?.()
  expect(view().alert?.kind).toBe('startFailed')
  run.dispose()
})

test.each([
  ['refuses', async () => Promise.reject(new Error('busy')), 'stopFailed'],
  ['does not answer', () => new Promise(() => {}), 'stopFailed'],
  ['has lost', async () => Promise.reject(new NotConnected()), 'disconnected'],
])('an end that the device %s can be tried again', async (_, stop, kind) => {
  const { begin, commands, view, running, run, wait, endSession, durations } = aRun()
  await begin()
  running()
  // Only the first stop goes wrong. The second, from goOn, succeeds by default, hence 2 calls in
  // the end.
  commands.stop.mockImplementationOnce(stop)
  run.back()
  view().alert?.giveUp()
  // Long enough for the case without an answer too; the refusals would show at once.
  await wait(10)
  expect(view()).toMatchObject({ busy: undefined, alert: { kind } })
  view().alert?.goOn?.()
  await endSession(60)
  expect([commands.stop.mock.calls.length, durations()]).toEqual([2, [60, 0, 0]])
})

test('steps that nobody describes are left out, and keep their place in the log', async () => {
  // The first and third step have no known area, and the last has no length. Only index 1 is
  // started.
  const routine = routineOf([unknownArea, 60], [1, 60], [unknownArea, 60], [3, 0])
  const { begin, running, endSession, commands, durations } = aRun({ routine })
  await begin()
  running(60)
  await endSession(60)
  expect(commands.start.mock.calls.map(it => it[2])).toEqual([1])
  // The steps without an area keep an entry of 0 s, so the 60 s stay in second place. The last
  // step, of 0 s, gets no entry: four steps, three sessions.
  expect(durations()).toEqual([0, 60, 0])
})

test('a session that lay idle waits for the person, who goes on with the next step', async () => {
  const { run, begin, running, endSession, commands, view, wait } = aRun()
  await begin()
  running()
  await endSession(20, { idleTimeoutEnd: true })
  // Far more than the countdown of 3 s that would otherwise lead to the next step.
  await wait(10)
  expect(view().runState).toBe(RoutineRunState.IdleSessionTermination)
  // The step that lay idle after 20 s is not repeated: the next start is for index 1.
  run.resume()
  await wait(0)
  expect(commands.start.mock.calls.map(it => it[2])).toEqual([0, 1])
})

// One second less than what is left is offered, but at least 1: 10 gives 9, 3 gives 2, and both 1
// and 0 give 1.
test.each([
  [10, 9],
  [3, 2],
  [1, 1],
  [0, 1],
])('a link lost with %s seconds left is waited for', async (left, reconnectSeconds) => {
  const { begin, running, report, see, view, ports, run } = aRun()
  await begin()
  running()
  // The seconds left come from the length of 180 reported by `running()`, so 10 left means 170
  // elapsed.
  report({ sessionTimeElapsed: 180 - left })
  see({ isConnected: false })
  expect(view().reconnectSeconds).toBe(reconnectSeconds)
  see({ isConnected: true })
  expect([view().reconnectSeconds, ports.leave.mock.calls.length]).toEqual([undefined, 0])
  see({ isConnected: false })
  // Not awaited, as leave has to be called within the press itself.
  void run.giveUpWaiting()
  expect(ports.leave).toHaveBeenCalledTimes(1)
})

test('a device that is lost before it has sent its log costs nobody the result', async () => {
  const { begin, report, see, wait, durations } = aRun({ routine: routineOf([0, 60]) })
  await begin()
  report({ sessionState: State.Running, sessionDuration: 60 })
  // Complete without a log: the session is over, but the log is still to come when the link goes.
  // The 60 s last reported are then used instead.
  report({ sessionState: State.Complete, sessionTimeElapsed: 60 })
  see({ isConnected: false, session: undefined })
  await wait(5)
  expect(durations()).toEqual([60])
})

// The unseen rest is credited only if the session was running near its end and the device was away
// at least that long. From 178 of 180, 2 s away give 180, but 1 s leaves 178. From 174 the rest is
// too long, and 174 stays even after 6 s. Paused or in error, the time did not run on, so 178
// stays.
test.each([
  ['its last 2 s', 178, 2, State.Running, 180],
  ['the last of its 2 s alone', 178, 1, State.Running, 178],
  ['more than its last 5 s', 174, 6, State.Running, 174],
  ['its last 2 s, in a pause', 178, 2, State.Paused, 178],
  ['its last 2 s, after an error', 178, 2, State.Error, 178],
])('a session whose device was away for %s', async (_, seconds, away, sessionState, counted) => {
  const { begin, running, report, see, wait, run, durations } = aRun()
  await begin()
  running()
  report({ sessionState, sessionTimeElapsed: seconds })
  see({ isConnected: false, session: undefined })
  await wait(away)
  see({ isConnected: true })
  // The device is back without a session. The run needs a moment before it takes the step for
  // ended.
  await wait(3)
  run.endAtOnce()
  await wait(0)
  expect(durations()).toEqual([counted, 0, 0])
})

test.each([
  [true, false],
  [false, false],
  [true, true],
  [false, true],
])('a session after a short loss (still runs: %s, by hand: %s)', async (goesOn, isManual) => {
  const { run, begin, running, report, see, view, wait, durations } = aRun({ isManual })
  await begin()
  running()
  report({ sessionTimeElapsed: 40 })
  see({ isConnected: false })
  // The session vanishes only after the link, in an update of its own, so the loss of the record
  // must not be read as the end of the step.
  see({ session: undefined })
  see({ isConnected: true })
  // Laid over no session, this report has no elapsed time. The running state alone has to keep the
  // step alive.
  if (goesOn) report({ sessionState: State.Running, sessionActive: true, sessionDuration: 180 })
  // Long enough for a silent device to be given up and for the phone's countdown after it, so that
  // both ways of running have reached the next step.
  await wait(7)
  expect(view().activeStepIndex).toBe(goesOn ? 0 : 1)
  if (!goesOn) {
    run.endAtOnce()
    await wait(0)
    // No log has come, so the 40 s reported before the loss are what counts.
    expect(durations()).toEqual([40, 0, 0])
  }
  run.dispose()
})

// After 3 s away the first session, at 59 of 60, can have run to its end and counts 60. At 40 it
// cannot, and keeps its 40 s.
test.each([
  [59, 60],
  [40, 40],
])(
  'a session begun out of reach, %s s into the one before, is the next step',
  async (at, counted) => {
    const routine = routineOf([0, 60], [1, 60])
    const { begin, running, report, see, endSession, wait, view, durations } = aRun({
      routine,
      isManual: true,
    })
    await begin()
    running(60)
    report({ sessionTimeElapsed: at })
    see({ isConnected: false, session: undefined })
    await wait(3)
    see({ isConnected: true })
    // A pause at 0 s is not yet proof of a new session, so the index stays. Running at 1 s is: the
    // elapsed time has fallen below that of the session before.
    const anew = { sessionState: State.Paused, sessionDuration: 60 }
    report({ ...anew, sessionTimeElapsed: 0 })
    expect(view().activeStepIndex).toBe(0)
    report({ ...anew, sessionState: State.Running, sessionTimeElapsed: 1 })
    await wait(0)
    expect(view()).toMatchObject({
      activeStepIndex: 1,
      manualRunState: ManualRoutineRunState.RunningSession,
    })
    await wait(5)
    await endSession(50)
    expect(durations()).toEqual([counted, 50])
  },
)

test('on its charger the device ends the run, also between two steps', async () => {
  const { begin, running, endSession, see, wait, ports, commands } = aRun()
  await begin()
  running()
  await endSession(180)
  // Set during the countdown, when no session runs. The run must leave without a log and without
  // starting the second step, so the single start is that of the first.
  see({ device: { id: 'ble', wakeStatus: WakeStatus.ChargerConnected } })
  await wait(5)
  expect([ports.leave, ports.finish, commands.start].map(it => it.mock.calls.length)).toEqual([
    1, 0, 1,
  ])
})

test('a device that lies on its charger from the start is asked about, and nothing closes', async () => {
  const { begin, see, ports, commands, view, run } = aRun()
  commands.isOnCharger.mockResolvedValue(true)
  // In place before the run begins. Only a device that is put on its charger later ends the run;
  // here the check at the beginning raises an alert instead.
  see({ device: { id: 'ble', wakeStatus: WakeStatus.ChargerConnected } })
  await begin()
  // An update that changes nothing. It must not be taken for the device having just been put on
  // its charger.
  see({})
  expect(view().alert?.kind).toBe('charging')
  expect(ports.leave).not.toHaveBeenCalled()
  run.dispose()
})

test('a step goes on after an error of the device, and its pauses are shown again', async () => {
  const { begin, running, report, view, ports, run } = aRun()
  await begin()
  // An error before the step has ever run. Neither this one nor the next may end the step, and the
  // start is told once although the device begins to run twice.
  report({ sessionState: State.Error })
  running()
  expect(view().runState).toBe(RoutineRunState.RunningSession)
  report({ sessionState: State.Error })
  running()
  report({ sessionState: State.Paused })
  expect(view().runState).toBe(RoutineRunState.SessionPaused)
  expect(ports.tellStepStarted).toHaveBeenCalledTimes(1)
  run.dispose()
})

test.each([false, true])(
  'a step that ends in an error has no log (by hand: %s)',
  async isManual => {
    const { run, begin, report, running, wait, view, durations } = aRun({ isManual })
    await begin()
    running()
    // Each error report has more seconds than the last, which shows that the session is still
    // alive, so 9 s of errors do not end the step.
    for (const sessionTimeElapsed of [40, 43, 46]) {
      report({ sessionState: State.Error, sessionTimeElapsed })
      await wait(3)
    }
    expect(view().activeStepIndex).toBe(0)
    // Now the reports stay away. The step ends without a log and counts the 46 s last heard of.
    await wait(6)
    expect(view().activeStepIndex).toBe(1)
    run.endAtOnce()
    await wait(0)
    expect(durations()).toEqual([46, 0, 0])
  },
)

test.each([
  ['goes on with the next', false],
  ['ends the run if that was asked for', true],
])('a step whose log never comes counts with the seconds it had, and %s', async (_, isEnding) => {
  const { run, begin, report, wait, view, commands, durations } = aRun()
  await begin()
  const record = { sessionActive: true, sessionDuration: 180, sessionTimeElapsed: 40 }
  report({ sessionState: State.Running, ...record })
  // Stopped, but without a log. The run gives the log some time before it makes do with the 40 s
  // it knows.
  report({ sessionState: State.Stopped, sessionActive: false })
  if (isEnding) {
    run.back()
    view().alert?.giveUp()
  }
  // After 4 s the log is still waited for; after 9 s in all the step has ended. If the end was
  // asked for meanwhile, the index stays at 0, as no next step follows.
  await wait(4)
  expect(view()).toMatchObject({ activeStepIndex: 0, runState: RoutineRunState.RunningSession })
  await wait(5)
  expect(view().activeStepIndex).toBe(isEnding ? 0 : 1)
  // The device had already stopped, so neither the end of the routine nor the missing log may send
  // another stop.
  expect(commands.stop).not.toHaveBeenCalled()
  run.endAtOnce()
  await wait(0)
  expect(durations()).toEqual([40, 0, 0])
})

test('no step begins while the person is asked whether to end the routine', async () => {
  const { run, begin, running, endSession, wait, view, commands } = aRun()
  await begin()
  running()
  run.back()
  await endSession(180)
  // The countdown would be over long ago, but the open question holds the next start back. Once it
  // is answered with goOn, the start follows without a new countdown.
  await wait(10)
  expect([view().alert?.kind, commands.start.mock.calls.length]).toEqual(['endRoutine', 1])
  view().alert?.goOn?.()
  await wait(0)
  expect(commands.start).toHaveBeenCalledTimes(2)
  run.dispose()
})

test('a second start is not asked about once the device has obeyed the first', async () => {
  const { begin, commands, view, running, wait, run } = aRun()
  // One function for each start, in the order of the calls, so that the first can be answered
  // after the second was sent.
  const answers: (() => void)[] = []
  commands.start.mockImplementation(() => new Promise(resolve => answers.push(() => resolve(0))))
  await begin()
  await wait(10)
  view().alert?.goOn?.()
  await wait(1)
  expect(view().busy).toBe('Starting Session')
  // The first start is answered although the run waits for the second. The running session settles
  // both: the second stays unanswered for 10 s and raises no alert, and no stop is sent for it.
  answers[0]?.()
  await wait(0)
  running()
  await wait(10)
  expect(view()).toMatchObject({ runState: RoutineRunState.RunningSession, busy: undefined })
  expect([view().alert, commands.stop.mock.calls.length]).toEqual([undefined, 0])
  run.dispose()
})

// The phone stops what it has started itself, as nobody would lead it further. A session begun by
// hand belongs to the person and goes on.
test.each([
  ['a step that the phone has started', false, 1],
  ['not a session that the person has started', true, 0],
])('a page that closes under a run ends %s', async (_, isManual, stops) => {
  const { run, begin, running, commands } = aRun({ isManual })
  await begin()
  running()
  run.dispose()
  expect(commands.stop).toHaveBeenCalledTimes(stops)
})

test('a skip that failed is not asked about in the next step', async () => {
  const { run, begin, running, endSession, wait, view, ports, commands } = aRun()
  ports.asksBeforeSkip.mockResolvedValue(false)
  await begin()
  running()
  // Takes effect once: the skip fails and its alert opens. The step then ends on its own, and an
  // alert left open would offer to skip the wrong step.
  commands.stop.mockRejectedValueOnce(new Error('Refused'))
  await run.skip()
  await wait(0)
  expect(view().alert?.kind).toBe('skipFailed')
  await endSession(180)
  expect(view().alert).toBeUndefined()
  run.dispose()
})

test('who ends the run at once keeps the seconds of the step that runs', async () => {
  const { run, begin, report, wait, durations } = aRun()
  await begin()
  const record = { sessionActive: true, sessionDuration: 180, sessionTimeElapsed: 40 }
  report({ sessionState: State.Running, ...record })
  // Does not wait for the device's log, so the elapsed time of the last report is used.
  run.endAtOnce()
  await wait(0)
  expect(durations()).toEqual([40, 0, 0])
})

test('a step that was stopped ends by itself if nothing more is heard of it', async () => {
  const { run, begin, running, wait, view, ports, commands } = aRun()
  ports.asksBeforeSkip.mockResolvedValue(false)
  await begin()
  running()
  await run.skip()
  // A second press asks for nothing new.
  await run.skip()
  // The stop was accepted, but neither a new state nor a log is reported. After 6 s the run ends
  // the step itself instead of waiting for ever.
  await wait(6)
  expect(view().runState).toBe(RoutineRunState.CompletingSession)
  expect(commands.stop).toHaveBeenCalledTimes(1)
  run.dispose()
})

test('a skip that the device refuses can be tried again', async () => {
  const { run, begin, running, wait, view, ports, commands } = aRun()
  ports.asksBeforeSkip.mockResolvedValue(false)
  await begin()
  running()
  // Refused once, so the stop sent by goOn succeeds and closes the alert.
  commands.stop.mockRejectedValueOnce(new Error('Refused'))
  await run.skip()
  await wait(0)
  expect(view().alert?.kind).toBe('skipFailed')
  view().alert?.goOn?.()
  await wait(0)
  expect([commands.stop.mock.calls.length, view().alert]).toEqual([2, undefined])
  run.dispose()
})

describe('when the person starts each step on the device', () => {
  const {
    PreExistingSessionRunning,
    WaitingForSessionStart,
    RunningSession,
    SessionDelayedPause,
    SessionPaused,
  } = ManualRoutineRunState

  test('a session of the wrong length does not count if it is ended at once', async () => {
    const { run, begin, running, endSession, view, commands, ports, durations, wait } = aRun({
      isManual: true,
    })
    await begin()
    running(120)
    // The step asks for 180 s and the device is set to 120, which the alert names as 2 minutes.
    expect(view().timedAlert).toMatchObject({ type: TimedAlertType.WrongDuration, minutes: 2 })
    // Ended after 5 s while the alert was open: taken as a correction. The step waits for a new
    // session, and the device is sent no metadata for this one.
    await endSession(5)
    expect(view()).toMatchObject({ manualRunState: WaitingForSessionStart, activeStepIndex: 0 })
    expect(commands.describe).not.toHaveBeenCalled()

    running(120)
    // The person keeps the wrong length. The same 120 s now count as the step.
    view().timedAlert?.dismiss()
    await endSession(120)
    expect(view()).toMatchObject({ manualRunState: WaitingForSessionStart, activeStepIndex: 1 })
    // Nothing runs yet, so the second step is skipped at once and gets 0 s.
    await run.skip()
    await wait(0)
    running(60)
    // With a session running, only the person can end it on the device. The alert asks for that,
    // and the 30 s up to then are kept in the log.
    await run.skip()
    expect(view().timedAlert?.type).toBe(TimedAlertType.Skip)
    await endSession(30)
    expect([ports.finish.mock.calls.length, durations()]).toEqual([1, [120, 0, 30]])
    expect(commands.start).not.toHaveBeenCalled()
  })

  // A step of 150 s fits a device set to 180 s, so the two need not be equal, while 120 s is too
  // short and is asked about. A length that has not been reported cannot be compared and raises
  // nothing.
  test.each([
    [150, 180, false],
    [150, 120, true],
    [150, undefined, false],
  ])('a step of %s s on a device set to %s s is asked about: %s', async (step, set, isAsked) => {
    const { begin, report, view, run } = aRun({ isManual: true, routine: routineOf([0, step]) })
    await begin()
    report({ sessionState: State.Running, sessionDuration: set })
    expect(view().timedAlert !== undefined).toBe(isAsked)
    run.dispose()
  })

  test('whoever starts the device all the same is no longer asked about its charger', async () => {
    const { begin, running, view, commands, run } = aRun({ isManual: true })
    commands.isOnCharger.mockRejectedValue(new Error('busy'))
    await begin()
    expect(view().alert?.kind).toBe('chargerCheckFailed')
    // A running session shows that the device can be used, so the failed check no longer matters.
    running()
    expect(view()).toMatchObject({ manualRunState: RunningSession, alert: undefined })
    run.dispose()
  })

  test('a device out of reach is waited for until the person has started it', async () => {
    const { begin, see, report, running, endSession, view, ports, commands, wait, run } = aRun({
      isManual: true,
    })
    await begin()
    running()
    await endSession(180)
    // Set after the first step, so it meets the check before the second. Between two steps there
    // is no session to catch up with, hence the alert and no seconds to count down.
    commands.isOnCharger.mockRejectedValueOnce(new NotConnected())
    see({ isConnected: false, session: undefined })
    await wait(10)
    expect([view().alert?.kind, view().reconnectSeconds]).toEqual(['disconnected', undefined])
    see({ isConnected: true })
    report({ sessionState: State.Running, sessionActive: true, sessionDuration: 60 })
    expect(view()).toMatchObject({ manualRunState: RunningSession, activeStepIndex: 1 })
    expect([view().alert, ports.leave.mock.calls.length]).toEqual([undefined, 0])
    run.dispose()
  })

  test('a short lift of the device is not shown as a pause', async () => {
    const { begin, running, report, see, wait, view, commands } = aRun({ isManual: true })
    await begin()
    running()
    const pause = () => report({ sessionState: State.Paused })
    // Live data that already tells of low serum, so the test can see when the run touches that
    // flag.
    see({ live: { ...createVanticData(), lowSerumDetected: true } })
    pause()
    // After 2 s the pause is still held back in a state of its own; 4 s are enough for it to be
    // shown.
    await wait(2)
    expect(view().manualRunState).toBe(SessionDelayedPause)
    running()
    expect(view().manualRunState).toBe(RunningSession)
    // Counts the calls whose changes name lowSerumDetected, whatever value they give it. There is
    // none after the short lift and one after the pause that was shown.
    const heeds = () =>
      commands.changeLiveData.mock.calls.filter(it => 'lowSerumDetected' in it[1]).length
    expect(heeds()).toBe(0)
    pause()
    await wait(4)
    expect(view().manualRunState).toBe(SessionPaused)
    running()
    expect(heeds()).toBe(1)
  })

  test('whoever starts the device while its charger is asked about is followed all the same', async () => {
    const { run, running, report, wait, view } = aRun({
      isManual: true,
      routine: { ...threeSteps, type: CorvessaRoutineType.recover },
    })
    run.begin()
    // Before any promise has settled, so the answer about the charger is still open when the
    // session begins. That answer, coming later, must not push the run back to waiting.
    running()
    await wait(0)
    report({ sessionState: State.Paused })
    expect(view().manualRunState).toBe(SessionPaused)
    run.dispose()
  })

  test('who wants to end and then does not end the session goes on', async () => {
    const { run, begin, running, endSession, wait, view, ports } = aRun({ isManual: true })
    await begin()
    running()
    run.back()
    expect(view().timedAlert?.type).toBe(TimedAlertType.EndRoutine)
    // The wish to end has had time to lapse. The session that then runs to its end is an ordinary
    // step, and the run goes on.
    await wait(10)
    await endSession(180)
    expect([view().activeStepIndex, ports.finish.mock.calls.length]).toEqual([1, 0])
  })

  test('who wants to skip after all does not end the run', async () => {
    const { run, begin, running, endSession, view, ports } = aRun({ isManual: true })
    await begin()
    running()
    run.back()
    // The later wish replaces the earlier one: the session that ends at 20 s leads to the next
    // step and not to the end of the run.
    await run.skip()
    await endSession(20)
    expect([view().activeStepIndex, ports.finish.mock.calls.length]).toEqual([1, 0])
  })

  test('a session that ran before and ended out of reach is not waited for', async () => {
    const { run, begin, see, wait, view } = aRun({
      isManual: true,
      session: { sessionState: State.Running, sessionActive: true, sessionDuration: 180 },
    })
    await begin()
    // The link is lost and the old session is gone from the record. After the link is back, the
    // run must notice that nothing is left to wait for.
    see({ isConnected: false, session: {} })
    see({ isConnected: true })
    await wait(3)
    expect(view().manualRunState).toBe(WaitingForSessionStart)
    run.dispose()
  })

  test('a session that ended in an error before is not waited for', async () => {
    const { run, begin, wait, view } = aRun({
      isManual: true,
      session: { sessionState: State.Error, sessionActive: false, sessionDuration: 180 },
    })
    await begin()
    // Long enough for a failed step to be given up. The index of 0 shows that the old error was
    // not counted as one.
    await wait(10)
    expect(view()).toMatchObject({ manualRunState: WaitingForSessionStart, activeStepIndex: 0 })
    run.dispose()
  })

  // After an error at 40 s the elapsed time tells the sessions apart. At 42 the old one goes on,
  // at 0 a new one has begun and is the first step, and without a report the old one is over.
  test.each([
    ['goes on is waited for', { sessionTimeElapsed: 42 }, PreExistingSessionRunning],
    ['is followed by another is over', { sessionTimeElapsed: 0 }, RunningSession],
    ['is silent is over', undefined, WaitingForSessionStart],
  ])('a session that ran before and after an error %s', async (_, next, expected) => {
    const { run, begin, report, wait, view } = aRun({
      isManual: true,
      session: { sessionState: State.Running, sessionActive: true, sessionDuration: 180 },
    })
    await begin()
    report({ sessionState: State.Error, sessionTimeElapsed: 40 })
    // Still within the time that the run gives a session after an error; with the 4 s below, 6 s
    // have passed, and silence means the end.
    await wait(2)
    expect(view().manualRunState).toBe(PreExistingSessionRunning)
    if (next) report({ sessionState: State.Running, ...next })
    await wait(4)
    expect(view().manualRunState).toBe(expected)
    run.dispose()
  })

  test('a session that goes on out of reach, after an error, is waited for', async () => {
    const { run, begin, report, see, wait, view } = aRun({
      isManual: true,
      session: { sessionState: State.Running, sessionActive: true, sessionDuration: 180 },
    })
    await begin()
    report({ sessionState: State.Error, sessionTimeElapsed: 40 })
    await wait(1)
    see({ isConnected: false, session: undefined })
    await wait(10)
    see({ isConnected: true })
    await wait(1)
    // 40 s at the error and 12 s since make 52, so this is the old session. The 10 s out of reach
    // must not count as silence, or the run would have given it up.
    report({ sessionState: State.Running, sessionTimeElapsed: 52 })
    await wait(3)
    expect(view().manualRunState).toBe(PreExistingSessionRunning)
    run.dispose()
  })

  test('a session that ran before is waited for, and is no step', async () => {
    const { begin, endSession, report, view, commands } = aRun({
      isManual: true,
      session: { sessionState: State.Running, sessionActive: true, sessionDuration: 180 },
    })
    await begin()
    report({ sessionTimeElapsed: 10 })
    expect(view().manualRunState).toBe(PreExistingSessionRunning)
    // The log belongs to the old session: the index stays at 0, and no metadata is sent for it.
    await endSession(50)
    expect(view()).toMatchObject({ manualRunState: WaitingForSessionStart, activeStepIndex: 0 })
    expect(commands.describe).not.toHaveBeenCalled()
  })
})

test('a score that needs the account can be asked for again, and else the run ends without', async () => {
  const { begin, running, run, ports, view, wait, endSession } = aRun({
    routine: routineOf([0, 60]),
  })
  // Rejects each time, so the second try fails like the first and the alert is there again to be
  // given up.
  ports.fetchResult.mockRejectedValue(new NoAccount())
  await begin()
  running(60)
  await endSession(60)
  expect(view()).toMatchObject({ isScoring: false, alert: { kind: 'accountError' } })
  view().alert?.goOn?.()
  await wait(0)
  expect(ports.fetchResult).toHaveBeenCalledTimes(2)
  view().alert?.giveUp()
  // The run still finishes, once, and marks the result as failed, so the log of the session is not
  // lost with the score.
  expect(ports.finish.mock.calls).toEqual([[expect.objectContaining({ hasFailed: true })]])
  run.dispose()
})

test.each([
  ['the score goes on without it', true],
  ['an award has lost no score', false],
])('who does not wait for %s', async (_, asksForScore) => {
  const { begin, running, run, ports, view, endSession } = aRun({ routine: routineOf([0, 60]) })
  // Replaced after the run was made, so it takes effect only if the run asks the port when it
  // needs the answer and keeps no copy.
  ports.asksForScore = () => asksForScore
  // Never settles: the run hangs in its scoring state until the person leaves it.
  ports.fetchResult.mockImplementation(() => new Promise(() => {}))
  await begin()
  running(60)
  await endSession(60)
  expect(view().isScoring).toBe(true)
  // Pressed twice to show that finish is still called a single time. hasFailed follows the score
  // alone, as going without an award loses nothing that was asked for.
  run.back()
  run.back()
  expect(ports.finish.mock.calls).toEqual([[expect.objectContaining({ hasFailed: asksForScore })]])
})
