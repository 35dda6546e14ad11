/*
 * Plays a treatment run against a device that is one snapshot and a set of mocked commands. A test
 * lets the run begin, changes the snapshot through report, which calls update as the engine would,
 * and moves a fake clock for slow answers and silences. It then reads the view for what the person
 * sees, the command mocks for what the device was told, and finish, leave and follow for the way
 * out.
 */
import { TreatmentState, WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState } from '@qv/qde-engine/stores/connectionsStore'
import { createTreatmentRun } from './treatmentRun'
import { type CommandFailure, type RunSnapshot, TreatmentRunState } from './treatmentRunPorts'

/**
 * 100 s in all, with the area bits 1, 2, 4 and 8.
 */
const zones = [30, 30, 20, 20].map((duration, place) => ({ duration, areaBitField: 2 ** place }))
/**
 * It has no treatmentId, so it never looks like another treatment. report replaces the snapshot
 * instead of writing into it, which lets the tests share this object.
 */
const idle: RunSnapshot = {
  device: { id: 'ble', serialNumber: 'GA1', headId: '1001', wakeStatus: WakeStatus.Awake },
  connectionState: ConnectionState.ConnectedAsRwmGattClient,
  isAtWork: false,
  treatmentState: TreatmentState.Idle,
  activeZoneIndex: 0,
  zoneTimeElapsed: 0,
}

class Refused extends Error {
  failure: CommandFailure
  constructor(failure: CommandFailure) {
    super(failure)
    this.failure = failure
  }
}

/** The device runs something that was started by its button. */
const runsOther = { isAtWork: true, treatmentId: 't2', treatmentState: TreatmentState.Active }

/** It has begun the same treatment once more. */
const anew = { isAtWork: true, treatmentState: TreatmentState.Active, zoneTimeElapsed: 1 }

/** A run on a device whose answers and reports the test gives. */
function aRun({ isLumbra = false } = {}) {
  let snapshot = idle
  const command = () => jest.fn((..._: unknown[]) => Promise.resolve())
  const commands = {
    forgetRun: jest.fn(() => {
      const { device, connectionState } = snapshot
      // The device and its link stay, and the rest goes back to idle, so nothing of an earlier
      // treatment is left when the new one starts.
      snapshot = { ...idle, device, connectionState }
    }),
    isOnCharger: jest.fn(async () => false),
    start: command(),
    pause: command(),
    resume: command(),
    stop: command(),
  }
  const ports = {
    read: () => snapshot,
    commands,
    isAccentHead: () => false,
    failureOf: (error: unknown) => (error instanceof Refused ? error.failure : 'other'),
    expireResults: jest.fn(),
    fetchResult: jest.fn(async (_: string, log: object) => ({ log: { ...log, kexiScore: 90 } })),
    finish: jest.fn(),
    leave: jest.fn(),
    follow: jest.fn(),
    logError: jest.fn(),
    logInfo: jest.fn(),
    logWarning: jest.fn(),
  }
  const run = createTreatmentRun({
    treatment: { id: 't1', name: 'Daily' },
    zones,
    isLumbra,
    tickMs: 100,
    // biome-ignore lint/suspicious/noExplicitAny: the played service gives back the log that it was given
    ports: ports as any,
  })
  return {
    run,
    commands,
    ports,
    view: run.view.getState,
    // Merges the change into the snapshot, so a field that is not named keeps its last value:
    // after a PressureAlert, a report of the time alone is still a PressureAlert and is counted
    // again in the log.
    report(change: Partial<RunSnapshot>) {
      snapshot = { ...snapshot, ...change }
      run.update()
    },
    // begin makes the run due, which starts it or, with isLumbra, makes it wait for the device's
    // report. pass(0) then lets the promises of the charger check and the start settle without
    // time going by.
    async started() {
      run.begin()
      await pass(0)
    },
    result: () => ports.finish.mock.calls[0]?.[0],
  }
}

/**
 * Runs due timers and lets promises settle in between. Awaiting a delayed command directly would
 * hang, as the fake clock stands still.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms)
const { Active, Paused, PressureAlert, MovementAlert, ZoneTransition, Complete, Stopped } =
  TreatmentState
const { Disconnected, ConnectedAsRwmGattClient } = ConnectionState

// Date.now follows the fake clock too, and the alert signs and the time out of reach are measured
// with it.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a whole run ends in a log of its zones and their alerts, and in its score', async () => {
  const { report, started, result, ports, view } = aRun()
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: 5 })
  report({ treatmentState: PressureAlert, zoneTimeElapsed: 10 })
  report({ zoneTimeElapsed: 11 })
  expect(view().hasPressureAlert).toBe(true)
  // The sign lasts 2000 ms but is taken down by a later report, not by a timer, so the next report
  // is needed before it is gone.
  await pass(2100)
  report({ treatmentState: Active, zoneTimeElapsed: 12 })
  expect(view().hasPressureAlert).toBe(false)
  report({ treatmentState: ZoneTransition, activeZoneIndex: 1, zoneTimeElapsed: 0 })
  expect(view().progress).toBe(0)
  report({ treatmentState: MovementAlert, zoneTimeElapsed: 3 })
  // Zone 2 was never reported: updateLog writes it with its full 20 s before it enters zone 3.
  report({ treatmentState: Active, activeZoneIndex: 3, zoneTimeElapsed: 1 })
  // completeZone sets zone 3 to 20 s, and the time of 0 in the same report does not overwrite
  // that. The result is asked for in a queued microtask, hence the pass below.
  report({ treatmentState: Complete, zoneTimeElapsed: 0 })
  await pass(0)
  expect(result()).toMatchObject({
    hasFailed: false,
    log: {
      kexiScore: 90,
      programmedDuration: 100,
      zones: [
        { duration: 30, pressureAlertCount: 2, movementAlertCount: 0 },
        { duration: 3, pressureAlertCount: 0, movementAlertCount: 1 },
        { duration: 20 },
        { duration: 20 },
      ],
    },
  })
  expect(ports.expireResults).toHaveBeenCalledWith('1001')
  expect(ports.finish).toHaveBeenCalledTimes(1)
})

// Either side of the 15 s that a score needs. Zones never reached are padded with 0 s, so the sum
// is the time reported for zone 0, and the shorter run finishes without a request.
test.each([
  [14, 0],
  [15, 1],
])('a run of %s seconds asks %s times for a score', async (seconds, asked) => {
  const { report, started, ports, run } = aRun()
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: seconds })
  run.end()
  await pass(0)
  expect(ports.fetchResult).toHaveBeenCalledTimes(asked)
  expect(ports.finish).toHaveBeenCalledTimes(1)
})

test('a slow pause shows that it is at work, and a device that has paused already answers at once', async () => {
  const { report, started, commands, view, run } = aRun()
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: 2 })
  commands.pause.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 1000)))
  void run.pauseOrResume()
  await pass(300)
  expect(view().busy).toBe('Pausing Treatment')
  report({ treatmentState: Paused })
  expect(view()).toMatchObject({ busy: undefined, isPaused: true, alert: { kind: 'paused' } })
  // The first pause is answered in here. The run state is Paused by then instead of Pausing, so
  // the answer is ignored.
  await pass(1000)

  // Whoever then wants to leave is asked, though the device reports nothing new.
  commands.pause.mockImplementation(() => Promise.resolve())
  // back asks for a pause with the run state Stopping. The snapshot already says Paused, so the
  // run acts on that once the command is answered, and the alert is 'stopped' instead of 'paused'.
  void run.back()
  await pass(300)
  expect(view()).toMatchObject({ busy: undefined, alert: { kind: 'stopped' } })
  view().alert?.goOn?.()
  await pass(0)
  expect(view()).toMatchObject({ isPaused: false, runState: TreatmentRunState.Resuming })
  report({ treatmentState: Active })
  expect(view().runState).toBe(TreatmentRunState.Running)
})

test('a command that is answered after the person has paused by hand changes nothing', async () => {
  const { report, started, commands, view, run } = aRun()
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: 2 })
  report({ treatmentState: Paused })
  commands.resume.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 1000)))
  void run.pauseOrResume()
  await pass(300)
  // The device goes on before resume is answered, which settles the request. The Paused after it
  // must survive the late answer, which would otherwise set isPaused to false.
  report({ treatmentState: Active })
  expect(view().busy).toBeUndefined()
  report({ treatmentState: Paused })
  await pass(1000)
  expect(view()).toMatchObject({ isPaused: true, alert: { kind: 'paused' } })
})

test('a lost link is waited for, and the run is left once if it stays away', async () => {
  const { report, started, ports, view, run } = aRun()
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: 2 })
  report({ connectionState: Disconnected })
  expect(view().isReconnecting).toBe(true)
  report({ connectionState: ConnectedAsRwmGattClient })
  expect(view().isReconnecting).toBe(false)
  report({ connectionState: Disconnected })
  run.giveUpWaiting()
  run.giveUpWaiting()
  expect(ports.leave).toHaveBeenCalledTimes(1)
  expect(ports.finish).not.toHaveBeenCalled()
})

test('the ring goes on where it was after a lost link, also when the next zone has begun meanwhile', async () => {
  const { report, started, view } = aRun()
  await started()
  const place = { treatmentState: Active, isAtWork: true, activeZoneIndex: 1 }
  const loseLink = async () => {
    report({ connectionState: Disconnected })
    // The engine has forgotten the run and reports zone 0 at 0 s. The run keeps its own zone and
    // time through that, so zone 1 is not entered again on return.
    report({ ...idle, connectionState: Disconnected })
    await pass(2000)
    report({ connectionState: ConnectedAsRwmGattClient })
    // The device begins its report anew.
    report({ isAtWork: true, treatmentId: 't1' })
  }
  report({ ...place, zoneTimeElapsed: 0 })
  await pass(15_000)
  report({ ...place, zoneTimeElapsed: 15 })
  for (const zoneTimeElapsed of [17, 19]) {
    await loseLink()
    report({ ...place, zoneTimeElapsed })
    expect(view().progress).toBeCloseTo((100 * zoneTimeElapsed) / 30)
  }
  await loseLink()
  // Zone 2 has begun out of sight, so the ring enters it at 5 of 20 s, which is 25 percent, and
  // takes the other 15 s to fill.
  report({ ...place, activeZoneIndex: 2, zoneTimeElapsed: 5 })
  expect(view().progress).toBeCloseTo(25)
  await pass(15_000)
  expect(view().progress).toBeCloseTo(100)
})

test('a device that has ended meanwhile says nothing when it is back, and the run ends', async () => {
  const { report, started, ports, view } = aRun()
  await started()
  const lose = () => report({ ...idle, connectionState: Disconnected })
  report({ treatmentState: Active, activeZoneIndex: 1, zoneTimeElapsed: 2 })
  lose()
  // Its silence counts from when it can speak.
  report({ connectionState: ConnectionState.Connecting })
  await pass(7000)
  // The 5000 ms of silence begin here, not at Connecting. The report 1000 ms later cancels them,
  // so the 5000 ms after it pass without an end.
  report({ connectionState: ConnectedAsRwmGattClient })
  await pass(1000)
  report({ treatmentState: Active, activeZoneIndex: 1, zoneTimeElapsed: 6 })
  await pass(5000)
  expect(ports.finish).not.toHaveBeenCalled()
  lose()
  report({ connectionState: ConnectedAsRwmGattClient })
  expect(view().place).toMatchObject({ activeZoneIndex: 1, zoneTimeElapsed: 6 })
  await pass(5000)
  expect(ports.finish).toHaveBeenCalledTimes(1)
})

// Columns: the time last reported in the 20 s zone, the ms out of reach, what happens on return,
// and the seconds logged. At 16 s, 4 s are left: 4000 ms away completes the zone to 20, 3000 ms
// leaves it at 16. With 6 s left, 6000 ms away does not count. An end by the person adds nothing,
// while another treatment or a new beginning goes by the same reckoning as silence.
test.each<[string, number, number, (it: ReturnType<typeof aRun>) => unknown, number]>([
  ['its last 4 s', 16, 4000, () => {}, 20],
  ['the last of its 4 s alone', 16, 3000, () => {}, 16],
  ['more than its last 5 s', 14, 6000, () => {}, 14],
  ['its last 4 s, and the person ends it', 16, 4000, ({ run }) => run.end(), 16],
  ['its last 4 s, and it runs another treatment', 16, 4000, it => it.report(runsOther), 20],
  ['its last 4 s, and it begins anew', 16, 4000, it => it.report(anew), 20],
  ['the last of its 4 s alone, and it begins anew', 16, 3000, it => it.report(anew), 16],
  [
    'its last 4 s, and the person wants to leave',
    16,
    4000,
    it => {
      // A pause that fails while the returned device is silent, for another reason than a missing
      // link, is taken to mean that the treatment has ended. 'not connected' would make the run
      // leave without a result.
      it.commands.pause.mockRejectedValueOnce(new Refused('other'))
      return it.run.back()
    },
    20,
  ],
])('a device that was away for %s', async (_, zoneTimeElapsed, away, then, counted) => {
  const it = aRun()
  await it.started()
  for (const activeZoneIndex of [1, 2, 3])
    it.report({ treatmentState: Active, activeZoneIndex, zoneTimeElapsed })
  it.report({ ...idle, connectionState: Disconnected })
  await pass(away)
  it.report({ connectionState: ConnectedAsRwmGattClient })
  then(it)
  await pass(5000)
  const { zones: run } = it.result().log
  expect(run.map((zone: { duration: number }) => zone.duration)).toEqual([30, 30, 20, counted])
})

test('a treatment that an error has broken off out of reach counts up to there', async () => {
  const { report, started, result } = aRun()
  await started()
  // With 4 s left and 4000 ms away the zone would count in full, but the last known state is
  // UnknownError, so it stays at 16.
  const place = { activeZoneIndex: 3, zoneTimeElapsed: 16 }
  report({ ...place, treatmentState: TreatmentState.UnknownError })
  report({ ...idle, connectionState: Disconnected })
  await pass(4000)
  report({ connectionState: ConnectedAsRwmGattClient })
  await pass(5000)
  expect(result().log.zones.at(-1).duration).toBe(16)
})

test('what comes after the end does not count: a late start, and a device that switches itself off', async () => {
  const { report, ports, commands, view, run } = aRun()
  commands.start.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 1000)))
  run.begin()
  await pass(300)
  expect(view().busy).toBe('Starting Treatment')
  run.end()
  await pass(2000)
  report({ connectionState: Disconnected })
  expect(view()).toMatchObject({ runState: TreatmentRunState.Complete, isReconnecting: false })
  expect(commands.stop).toHaveBeenCalledWith('ble')
  expect(ports.finish).toHaveBeenCalledTimes(1)
  expect(ports.leave).not.toHaveBeenCalled()
})

// Each refusal is played once, so goOn, which starts again, succeeds. A plain Error has no known
// cause and, with nothing at work on the device, becomes 'startFailed'.
test.each<[string, (run: ReturnType<typeof aRun>) => void, string]>([
  ['on its charger', it => it.commands.isOnCharger.mockResolvedValueOnce(true), 'charging'],
  [
    'with another head',
    it => it.commands.start.mockRejectedValueOnce(new Refused('wrong head')),
    'wrongHead',
  ],
  [
    'out of reach',
    it => it.commands.isOnCharger.mockRejectedValueOnce(new Refused('not connected')),
    'disconnected',
  ],
  ['that refuses', it => it.commands.start.mockRejectedValueOnce(new Error()), 'startFailed'],
])('a device %s says so, and can be tried again', async (_, prepare, kind) => {
  const it = aRun()
  prepare(it)
  await it.started()
  expect(it.view().alert?.kind).toBe(kind)
  it.view().alert?.goOn?.()
  await pass(0)
  expect(it.view()).toMatchObject({ alert: undefined, runState: TreatmentRunState.Running })
})

test('a treatment that was started on the device is followed, and leaving lets it go on', async () => {
  const { report, started, commands, ports, view, run } = aRun({ isLumbra: true })
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: 7 })
  expect(view().runState).toBe(TreatmentRunState.Running)
  await run.back()
  expect(commands.start).not.toHaveBeenCalled()
  expect(commands.pause).not.toHaveBeenCalled()
  expect(ports.leave).toHaveBeenCalledTimes(1)
})

test('a run whose score needs the account offers to ask again, and else ends without it', async () => {
  const { report, started, ports, view, result } = aRun()
  ports.fetchResult.mockRejectedValueOnce(new Refused('no account'))
  await started()
  report({ treatmentState: Active, zoneTimeElapsed: 20 })
  report({ treatmentState: Stopped })
  await pass(0)
  expect(view()).toMatchObject({ isScoring: false, alert: { kind: 'accountError' } })
  view().alert?.giveUp()
  expect(result()).toMatchObject({ hasFailed: true, log: { hasKexiScore: false } })
})

test('what the device runs by itself is not this run, and can be followed instead', async () => {
  const { report, started, commands, ports, view, run } = aRun()
  // Before begin the run takes nothing from reports. After the charger check, start finds the
  // device at work and asks the person before it forgets or sends anything.
  report({ ...runsOther, activeZoneIndex: 2, zoneTimeElapsed: 5 })
  await started()
  expect(view().alert?.kind).toBe('atWork')
  report({ activeZoneIndex: 3, zoneTimeElapsed: 19 })
  expect(view()).toMatchObject({ runState: TreatmentRunState.Idle, place: { activeZoneIndex: 0 } })
  // It ends while the person is still asked.
  report({ treatmentState: Complete, isAtWork: false })
  await pass(0)
  expect(view().alert).toBeUndefined()
  expect(ports.expireResults).not.toHaveBeenCalled()
  expect([commands.start, commands.forgetRun, ports.finish].flatMap(it => it.mock.calls)).toEqual(
    [],
  )

  void run.pauseOrResume()
  await pass(0)
  // The id comes in capitals and must still count as t1; as another treatment it would end the run
  // at once.
  report({ treatmentId: 'T1', treatmentState: Active, isAtWork: true, activeZoneIndex: 0 })
  expect(view().runState).toBe(TreatmentRunState.Running)
  expect(ports.finish).not.toHaveBeenCalled()
})

test('a device whose button was faster is followed on request, and goes on', async () => {
  const { report, started, commands, ports, view } = aRun()
  commands.start.mockImplementation(async () => {
    // The other treatment shows up while the start is under way. Its id is not t1, so the run does
    // not enter it, and the refusal is told as 'atWork'.
    report(runsOther)
    throw new Error('refused')
  })
  await started()
  expect(view().alert?.kind).toBe('atWork')
  view().alert?.goOn?.()
  expect(ports.follow).toHaveBeenCalledTimes(1)
  expect(commands.stop).not.toHaveBeenCalled()
})

/**
 * Opens a second run on the same Bluetooth id, which becomes that device's leader. The first run
 * notices this when its start is answered, and sends no stop.
 */
async function followElsewhere() {
  const { report, started } = aRun({ isLumbra: true })
  await started()
  report({ treatmentState: Active, isAtWork: true, treatmentId: 't1' })
}

// The last column is the number of stops. A start answered after leaving is stopped unless the
// device runs another treatment or another run has taken the lead.
test.each<[string, (run: ReturnType<typeof aRun>) => unknown, number]>([
  ['the device begins after all', () => {}, 1],
  ['it runs something else by then', ({ report }) => report(runsOther), 0],
  ['the person has come back to it by then', followElsewhere, 0],
])('a start that is answered after the person has left: %s', async (_, meanwhile, stops) => {
  const it = aRun()
  const { started, commands, ports, run } = it
  commands.start.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 1000)))
  await started()
  await run.back()
  expect(ports.leave).toHaveBeenCalledTimes(1)
  run.dispose()
  await meanwhile(it)
  await pass(2000)
  expect(commands.stop).toHaveBeenCalledTimes(stops)
})

test('a device that goes away while it starts says so at once, and its late answer is not that of the next try', async () => {
  const { report, started, commands, view } = aRun()
  const answerAfter = (ms: number, error?: Error) => () =>
    new Promise<void>((resolve, fail) => setTimeout(() => (error ? fail(error) : resolve()), ms))
  // The first start fails at 3000 ms, while the second is under way until 5000. The failure
  // carries an older attempt number, so at 4000 ms the panel still shows and no alert has come.
  commands.start
    .mockImplementationOnce(answerAfter(3000, new Error('No answer')))
    .mockImplementationOnce(answerAfter(5000))
  await started()
  report({ connectionState: Disconnected })
  expect(view()).toMatchObject({ busy: undefined, alert: { kind: 'disconnected' } })
  report({ connectionState: ConnectedAsRwmGattClient })
  view().alert?.goOn?.()
  await pass(4000)
  expect(view()).toMatchObject({ busy: 'Starting Treatment', alert: undefined })
  await pass(2000)
  expect(view().runState).toBe(TreatmentRunState.Running)
})

// Times of check and start, and whether the panel is seen 1 ms before each is answered: not after
// 199 ms, but after 299. The wait begins anew with the start, so 200 and 200 show nothing, while a
// panel shown during the check stays up through a start of 100 ms.
test.each([
  [200, 200, [false, false]],
  [300, 100, [true, true]],
  [100, 300, [false, true]],
])(
  'a check of %s ms and a start of %s ms show that they are at work: %s',
  async (check, start, shown) => {
    const { started, commands, view } = aRun()
    const after = (ms: number) => new Promise<void>(resolve => setTimeout(resolve, ms))
    commands.isOnCharger.mockImplementation(() => after(check).then(() => false))
    commands.start.mockImplementation(() => after(start))
    await started()
    await pass(check - 1)
    const duringCheck = view().busy !== undefined
    await pass(start)
    expect([duringCheck, view().busy !== undefined]).toEqual(shown)
    await pass(1)
    expect(view()).toMatchObject({ busy: undefined, runState: TreatmentRunState.Running })
  },
)

test('who gives up waiting for the link leaves, and the device hears nothing of it', async () => {
  const { started, commands, ports, view, run } = aRun()
  commands.isOnCharger.mockImplementation(
    () => new Promise(resolve => setTimeout(() => resolve(false), 4000)),
  )
  await started()
  await pass(300)
  expect(view().busy).toBe('Starting Treatment')
  // The charger check is unanswered, so the phase is still 'checking': end leaves without a result
  // and sends no stop, and the late check is ignored.
  run.end()
  await pass(5000)
  expect(ports.leave).toHaveBeenCalledTimes(1)
  expect([commands.start, commands.stop].flatMap(it => it.mock.calls)).toEqual([])
})

test('the button starts nothing twice, and what the device does under an alert takes its place', async () => {
  const { report, started, commands, view, run } = aRun()
  commands.start.mockImplementation(
    () => new Promise((_, fail) => setTimeout(() => fail(new Error('No answer')), 1000)),
  )
  await started()
  void run.pauseOrResume()
  await pass(1000)
  expect(commands.start).toHaveBeenCalledTimes(1)
  expect(view()).toMatchObject({ busy: undefined, alert: { kind: 'startFailed' } })
  // The failed start has put the run into 'waiting'. There, work on the device turns the alert
  // into 'atWork', even when the id is this run's own.
  report({ isAtWork: true, treatmentId: 't1' })
  expect(view().alert?.kind).toBe('atWork')
})

test('a treatment that is paused on the device opens paused, with the way to go on', async () => {
  const { report, started, commands, view } = aRun({ isLumbra: true })
  // Reported before begin, this leaves no trace in the run, so after begin it still counts as new:
  // it enters the run and then pauses it.
  report({ treatmentState: Paused, isAtWork: true, treatmentId: 't1', activeZoneIndex: 1 })
  await started()
  expect(view()).toMatchObject({ isPaused: true, alert: { kind: 'paused' } })
  const { progress } = view()
  await pass(3000)
  expect(view().progress).toBe(progress)
  view().alert?.goOn?.()
  await pass(0)
  expect(commands.resume).toHaveBeenCalledTimes(1)
})

test('a device that comes back with another treatment has ended this one', async () => {
  const { report, started, commands, ports } = aRun()
  await started()
  report({ treatmentState: Active, isAtWork: true, treatmentId: 't1', zoneTimeElapsed: 9 })
  report({ ...idle, connectionState: Disconnected })
  // Zone 3 belongs to the other treatment and stays out of the log, because the run completes
  // before it follows the report. Completing also cancels the silence timer, whose end would call
  // for a stop.
  report({ ...runsOther, connectionState: ConnectedAsRwmGattClient, activeZoneIndex: 3 })
  await pass(6000)
  expect(ports.finish.mock.calls).toMatchObject([
    [{ log: { zones: [{ duration: 9 }, {}, {}, {}] } }],
  ])
  expect(commands.stop).not.toHaveBeenCalled()
})
