import { CorvessaSessionState as State } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { createStore } from 'zustand/vanilla'
import { EMPTY_VANTIC_METRICS_DATA } from '../../results/resultRoutes'
import { createScope, never } from '../../run/scope'
import { isAtWork, logMs, type StepEnd } from './followStep'
import {
  addMetrics,
  createRoutineLog,
  sessionOf,
  timeOf,
  unloggedSession,
  withComfortEvents,
  withoutGaps,
} from './routineLog'
import type { RoutineRunOptions, RoutineRunView, RoutineSnapshot } from './routineRunPorts'
import { createRunPanels } from './runPanels'
import { createRunResult } from './runResult'
import { RoutineRunState as Guided, ManualRoutineRunState as Manual } from './runStates'
import { type RunningStep, runStep } from './runStep'
import type { RunTools } from './runTools'
import { settleMs, stopQuietly } from './startStep'
import { watchDevice } from './watchDevice'

/** Within this time, a device that is connected again reports a session that still runs. */
const returnMs = 3000
const countdown = { stepMs: 500, steps: 6 }

/**
 * One run of a routine on a body device, step by step; each step is a session of the device.
 * `update` is to be called whenever the engine knows something new; `view` is what there is to show.
 */
export function createRoutineRun({ routine, isManual, ports }: RoutineRunOptions) {
  const { read, commands } = ports
  const steps = routine.steps.filter(it => it.duration > 0)
  const view = createStore<RoutineRunView>(() => ({
    runState: Guided.Preparing,
    manualRunState: Manual.WaitingForSessionStart,
    activeStepIndex: 0,
    countdownValue: 0,
    countdownProgress: 0,
    comfortEvent: 0,
    isScoring: false,
  }))
  const set = view.setState

  /** Open until the person is led to another page */
  const page = createScope()
  /** Open until the last step has ended */
  const run = createScope(page)
  const panels = createRunPanels(view)
  const { finishWithoutScore, fetchResult } = createRunResult({ page, ports, panels, view })
  const tools: RunTools = {
    routine,
    steps,
    isManual,
    ports,
    panels,
    run,
    show: set,
    leave,
    complete,
  }
  let step: RunningStep | undefined
  let log = createRoutineLog(routine)
  let metrics = EMPTY_VANTIC_METRICS_DATA
  let isReady = false
  let resume = () => {}

  async function lead() {
    const { session } = await until(() => isReady && steps.length > 0 && read().device && read())
    await (isManual ? waitForDevice(session) : takeDevice(session))
    while (!ports.knowsAreas()) if (!(await panels.ask(run, 'disconnected'))) return leave()

    let place = placeToRun(0)
    for (let next = steps[place]; next; next = steps[place]) {
      set({ activeStepIndex: place })
      // The device begins nothing while the person is asked whether to end the routine.
      await run.whileOpen(panels.answers())
      step = runStep(next, place, tools)
      const { end, isLast, isAgain } = await run.whileOpen(step.result)
      step = undefined
      if (!isAgain) {
        if (end) keep(place, end)
        place = placeToRun(place + 1)
        if (isLast || !steps[place]) break
        if (end?.sessionLog?.idleTimeoutEnd) await waitForPerson()
        else if (!isManual) await countDown()
      }
      set({
        runState: Guided.StartingNextSession,
        manualRunState: Manual.WaitingForSessionStart,
      })
    }
    return complete()
  }

  /** The next step whose area the CMS describes; the others are left out. */
  function placeToRun(from: number) {
    const place = steps.findIndex((it, index) => index >= from && ports.hasArea(it))
    return place < 0 ? steps.length : place
  }

  // Before the first step

  /** For guided runs: ends what the device does already. */
  async function takeDevice(former: RoutineSnapshot['session']) {
    const { device } = read()
    if (device && isAtWork(former)) await stopQuietly(ports, device.id)
    await run.pause(settleMs)
    set({ runState: Guided.StartingInitialSession })
  }

  /** A session may go on after an error. Tells whether the person has begun another one instead. */
  async function isReplaced({ sessionTimeElapsed = 0 }: ActiveSessionState) {
    let isSilent = false
    const cancel = run.later(logMs, () => {
      isSilent = true
      update()
    })
    await until(() => isSilent || !read().isConnected || isAtWork(read().session))
    cancel()
    const { session } = read()
    return isAtWork(session) && (session?.sessionTimeElapsed ?? 0) < sessionTimeElapsed
  }

  /** For runs by hand: waits until the person has ended what the device does already. */
  async function waitForDevice(former: RoutineSnapshot['session']) {
    for (let session = former; isAtWork(session); session = read().session) {
      set({ manualRunState: Manual.PreExistingSessionRunning })
      await until(() => !isAtWork(read().session))
      const { session: ended } = read()
      if (ended?.sessionState === State.Error && (await isReplaced(ended))) break
      if (read().isConnected) continue
      // Without a connection, the session may still go on.
      await until(() => read().isConnected)
      await run.pause(returnMs)
    }
    set({ manualRunState: Manual.WaitingForSessionStart })
  }

  // After a step

  function keep(place: number, { sessionLog, seconds }: StepEnd) {
    const { device, live } = read()
    const done = steps[place]
    if (!done) return
    if (isManual && sessionLog) commands.describe(sessionLog.startTime, done, place, steps.length)
    const session = sessionLog ? sessionOf(done, sessionLog) : unloggedSession(done, seconds)
    log = withoutGaps(log, steps, place)
    log = { ...log, sessions: [...log.sessions, session] }
    if (!device || !live) return
    metrics = addMetrics(metrics, live)
    commands.changeLiveData(device.id, { lowSerumDetected: false })
  }

  async function countDown() {
    set({ runState: Guided.CompletingSession })
    for (let left = countdown.steps; left > 0; left -= 1) {
      const countdownProgress = (100 * left) / countdown.steps
      set({ countdownValue: Math.ceil(left / 2), countdownProgress })
      await run.pause(countdown.stepMs)
    }
  }

  /** The device has ended the step because it lay still: the person says when to go on. */
  async function waitForPerson() {
    set({
      runState: Guided.IdleSessionTermination,
      manualRunState: Manual.IdleSessionTermination,
    })
    const answer = new Promise<void>(goOn => {
      resume = goOn
    })
    await run.whileOpen(answer)
  }

  // Ways out, after which nothing of the run goes on

  function leave() {
    if (page.isOpen()) {
      page.end()
      ports.leave()
    }
    return never
  }

  function complete() {
    if (!run.isOpen()) return never
    run.end()
    set({ runState: Guided.Complete, manualRunState: Manual.Complete })
    ports.expireResults()
    log = withoutGaps(log, steps)
    metrics = withComfortEvents(metrics, log.sessions)
    if (timeOf(log) > 0) void fetchResult({ log, metrics })
    else void leave()
    return never
  }

  // What the engine tells

  /** Of the session that ran when the device was lost, in seconds */
  let length = 0
  let link = createScope(run)
  function renewLink() {
    link.end()
    link = createScope(run)
  }
  const look = watchDevice(read, {
    onLost() {
      renewLink()
      const session = step?.session()
      // A step that has not begun deals with the lost device itself, and one that has ended goes on
      // without its log.
      if (!session || session.stopped() || step?.waitsForDevice()) return
      const planned = steps[view.getState().activeStepIndex]?.duration
      length = (isManual && read().session?.sessionDuration) || planned || 0
      // Without any, the device would be waited for without an end.
      set({ reconnectSeconds: Math.max(length - session.seconds() - 1, 1) })
      link.atEnd(() => set({ reconnectSeconds: undefined }))
    },
    onBack() {
      renewLink()
      step?.session()?.seeReturn(length)
      link.later(returnMs, () => step?.session()?.endIfLost())
    },
    onDocked() {
      const { runState, manualRunState } = view.getState()
      const isWaiting = isManual
        ? manualRunState === Manual.PreExistingSessionRunning
        : runState === Guided.Preparing
      if (isReady && !isWaiting) void leave()
    },
  })

  const awaited = new Set<() => void>()
  /** Resolves with what the engine tells, as soon as there is something. */
  const until = <T>(find: () => T | false | undefined) =>
    new Promise<T>(resolve => {
      const search = () => {
        const found = find()
        if (found && awaited.delete(search)) resolve(found)
      }
      awaited.add(search)
      search()
    })

  function update() {
    if (!run.isOpen()) return
    look()
    step?.session()?.see()
    for (const search of awaited) search()
  }

  function askBeforeEnd() {
    const { alert } = view.getState()
    if (alert?.kind === 'endRoutine') return
    if (alert?.kind === 'skipStep') alert.giveUp()
    panels.showAlert(run, { kind: 'endRoutine', goOn: () => {}, giveUp: end })
  }
  const end = () => void (step ? step.endRun() : complete())

  void lead()

  return {
    view,
    steps,
    update,
    /** The texts are there: the run may start. */
    begin() {
      isReady = true
      update()
    },
    skip() {
      // The button can be pressed beside an alert.
      return view.getState().alert ? undefined : step?.skip()
    },
    /** After a step that lay idle */
    resume: () => resume(),
    back() {
      // While the score is awaited, the header's button goes on without it.
      if (!run.isOpen()) return finishWithoutScore({ log, metrics })
      if (!isReady || !read().device) return void leave()
      if (isManual) end()
      else askBeforeEnd()
    },
    /** Of the busy panel, while a command takes long */
    endAtOnce() {
      if (!run.isOpen()) return
      const { device } = read()
      if (device) void stopQuietly(ports, device.id)
      const session = step?.session()
      if (session?.hasBegun()) keep(view.getState().activeStepIndex, { seconds: session.seconds() })
      void complete()
    },
    /** The device has not come back in time. */
    giveUpWaiting: leave,
    /** For when the screen is gone; also closes the panels over it. */
    dispose() {
      // Left in the middle of a step, as when somebody else has signed in: the device must not go
      // on.
      if (run.isOpen()) step?.abandon()
      page.end()
    },
  }
}
