import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { RoutineStep } from '@qv/device-records/routines/Routine'
import type { CorvessaSessionLog } from '@qv/qde-engine/protocol/CorvessaSession'
import { CorvessaSessionState, WakeStatus } from '@qv/qde-engine/protocol/enumerations'
import type { ActiveSessionState } from '@qv/qde-engine/stores/activeSessionsStore'
import { createStore } from 'zustand/vanilla'
import { EMPTY_VANTIC_METRICS_DATA } from '../../results/resultRoutes'
import { createOnTop } from '../../run/onTop'
import {
  addMetrics,
  createRoutineLog,
  sessionOf,
  timeOf,
  unloggedSession,
  withComfortEvents,
  withoutGaps,
} from './routineLog'
import type {
  RoutineAlertKind,
  RoutineResult,
  RoutineRunOptions,
  RoutineRunView,
  RoutineSnapshot,
} from './routineRunPorts'
import {
  RoutineRunState as Guided,
  ManualRoutineRunState as Manual,
  RunSessionState as Session,
  TimedAlertType,
} from './runStates'

const settleMs = 3000
const briefPauseMs = 3000
/** A device that is back tells at once of a session that still runs. */
const returnMs = 3000
const comfortMs = 2000
/** A device that says nothing for so long has not understood. */
const answerMs = 10_000
const countdown = { stepMs: 500, steps: 6 }
const timedAlertMs = {
  [TimedAlertType.Skip]: 10_000,
  [TimedAlertType.WrongDuration]: 30_000,
  [TimedAlertType.EndRoutine]: 10_000,
}

const minutesOf = (seconds = 0) => Math.round(seconds / 60)

/** On its charger the device ends what it does, so the run is over in these states. */
const underWay: Guided[] = [
  Guided.StartingInitialSession,
  Guided.RunningSession,
  Guided.SessionPaused,
  Guided.CompletingSession,
  Guided.StartingNextSession,
  Guided.IdleSessionTermination,
]
const manuallyUnderWay: Manual[] = [
  Manual.WaitingForSessionStart,
  Manual.RunningSession,
  Manual.SessionDelayedPause,
  Manual.SessionPaused,
  Manual.IdleSessionTermination,
]

/**
 * One run of a routine on a body device, step by step; each step is a session of the device.
 * `update` is to be called whenever the engine knows something new; `view` is what there is to show.
 */
export function createRoutineRun({ routine, isManual, ports }: RoutineRunOptions) {
  const { read, commands, logError } = ports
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
  const get = view.getState
  const set = view.setState
  const { showAlert, showBusy, hideBusy } = createOnTop<RoutineAlertKind>(get, set)

  let log = createRoutineLog(routine)
  let metrics = EMPTY_VANTIC_METRICS_DATA
  let session: Session = Session.Idle
  let isReady = false
  let hasBegun = false
  let hasAskedToEnd = false
  let isCompleted = false
  let hasLeft = false
  let wasConnected = true
  let wasOnCharger = read().device?.wakeStatus === WakeStatus.ChargerConnected
  let hasWarnedOfDuration = false
  let comfortEvents = 0
  /** Seconds of the session when the device was last heard */
  let secondsBeforeLoss = 0
  let pausedAt: number | undefined
  let seen: ActiveSessionState | undefined
  /** A finished session stays in the engine's record until the next one starts. */
  let lastLog = read().session?.sessionLog
  /** Ends what is no longer wanted of a start that is under way. */
  let attempt = 0
  /** The last one whose session has begun */
  let begun: number | undefined
  /** The one whose step the person does not want. */
  let skippedStart: number | undefined
  let stopping: Promise<unknown> | undefined

  const timers = new Set<ReturnType<typeof setTimeout>>()
  function later(ms: number, action: () => void) {
    const timer = setTimeout(() => {
      timers.delete(timer)
      action()
    }, ms)
    timers.add(timer)
    return () => {
      clearTimeout(timer)
      timers.delete(timer)
    }
  }
  const pause = (ms: number) => new Promise<void>(goOn => later(ms, goOn))
  let cancelPause = () => {}
  let cancelComfort = () => {}
  let cancelTimedAlert = () => {}

  const isOver = () => isCompleted || hasLeft
  const isIn = (...states: Manual[]) => states.includes(get().manualRunState)
  const show = (runState: Guided, manualRunState: Manual) =>
    set(isManual ? { manualRunState } : { runState })

  // Ways out

  function leave() {
    if (hasLeft) return
    hasLeft = true
    ports.leave()
  }

  function finish(result: Pick<RoutineResult, 'award' | 'hasFailed'>) {
    if (hasLeft) return
    hasLeft = true
    set({ isScoring: false })
    ports.finish({ log, metrics, ...result })
  }

  async function fetchResult() {
    if (hasLeft) return
    set({ isScoring: ports.counts() })
    try {
      finish({ award: await ports.fetchResult(log), hasFailed: false })
    } catch (error) {
      if (hasLeft) return
      const withoutScore = () => finish({ hasFailed: true })
      if (!ports.isAccountError(error)) {
        logError('Device Management:: getCorvessaKexiScore failed', error)
        return withoutScore()
      }
      set({ isScoring: false })
      logError('Device Management:: queryKexiScore:: getAccessToken failed', error)
      showAlert({ kind: 'accountError', goOn: fetchResult, giveUp: withoutScore })
    }
  }

  function complete() {
    if (isOver()) return
    isCompleted = true
    stopWaiting()
    set({ runState: Guided.Complete, manualRunState: Manual.Complete, alert: undefined })
    ports.expireResults()
    log = withoutGaps(log, steps)
    metrics = withComfortEvents(metrics, log.sessions)
    if (timeOf(log) > 0) void fetchResult()
    else leave()
  }

  /** Whatever the run was waiting for */
  function stopWaiting() {
    for (const timer of timers) clearTimeout(timer)
    timers.clear()
    hideBusy()
    set({ timedAlert: undefined, reconnectSeconds: undefined, comfortEvent: 0 })
  }

  // Steps

  function showComfortEvent() {
    cancelComfort()
    comfortEvents += 1
    set({ comfortEvent: comfortEvents })
    cancelComfort = later(comfortMs, () => set({ comfortEvent: 0 }))
  }

  function hideComfortEvent() {
    cancelComfort()
    set({ comfortEvent: 0 })
  }

  /** What the editors do not describe is left out. */
  function placeToRun(from: number) {
    let place = from
    for (let step = steps[place]; step && !ports.hasArea(step); step = steps[place]) place += 1
    return place
  }

  async function startSession(from: number): Promise<void> {
    if (isOver()) return
    attempt += 1
    const own = attempt
    const isOutdated = () => isOver() || own !== attempt
    hideComfortEvent()
    hasWarnedOfDuration = false
    const again = () => void startSession(from)
    const { device } = read()
    if (!device || !ports.knowsAreas())
      return showAlert({ kind: 'disconnected', goOn: again, giveUp: leave })

    const index = placeToRun(from)
    log = withoutGaps(log, steps, index)
    const step = steps[index]
    if (!step) return complete()
    set({ activeStepIndex: index })

    try {
      const isOnCharger = await commands.isOnCharger(device.id)
      if (isOutdated()) return
      if (isOnCharger) return showAlert({ kind: 'charging', goOn: again, giveUp: leave })
    } catch (error) {
      if (isOutdated()) return
      if (ports.isNotConnected(error))
        return showAlert({ kind: 'disconnected', goOn: again, giveUp: leave })
      logError('Device Management:: startSession:: checkForChargerConnected failed', error)
      return showAlert({ kind: 'chargerCheckFailed', goOn: again, giveUp: leave })
    }

    if (!isManual) return sendStart(device.id, step, index, again)
    // The person may have been faster.
    if (!isOwn()) beginStep()
  }

  function beginStep() {
    session = Session.Started
    if (skippedStart === attempt) void stopToSkip()
    // The device may have begun before that.
    seen = undefined
    update()
  }

  async function sendStart(id: string, step: RoutineStep, index: number, again: () => void) {
    const own = attempt
    const isOutdated = () => isOver() || own !== attempt
    showBusy('Starting Session')
    // The person has pressed its button, or an earlier start has come late.
    if (read().session?.sessionActive) {
      await stopQuietly(id)
      await pause(settleMs)
    }
    if (isOutdated()) return

    function fail(error: unknown) {
      if (isOutdated()) return
      cancelLimit()
      hideBusy()
      if (ports.isNotConnected(error))
        return showAlert({ kind: 'disconnected', goOn: again, giveUp: leave })
      logError('Device Management:: sendStartTreatment failed', error)
      showAlert({ kind: 'startFailed', goOn: again, giveUp: complete })
    }
    const cancelLimit = later(answerMs, () => fail(new Error('The device has not answered')))
    try {
      await commands.start(id, step, index, steps.length)
    } catch (error) {
      return fail(error)
    }
    // Nobody waits for it any more, and it would go on without the person.
    if (isOver()) return void stopQuietly(id)
    if (isOutdated()) return
    cancelLimit()
    hideBusy()
    if (get().alert?.kind === 'startFailed') set({ alert: undefined })
    beginStep()
  }

  const sendStop = (id: string) =>
    Promise.race([
      commands.stop(id),
      pause(answerMs).then(() => {
        throw new Error('The device has not answered')
      }),
    ])

  const stopQuietly = (id: string) =>
    sendStop(id).catch(error =>
      logError('Device Management:: stopSession:: sendStopSession failed', error),
    )

  async function begin() {
    hasBegun = true
    const { device, session: former } = read()
    if (isManual) {
      if (former?.sessionActive) return set({ manualRunState: Manual.PreExistingSessionRunning })
      return startSession(0)
    }
    if (device && former?.sessionActive) await stopQuietly(device.id)
    if (isOver()) return
    later(settleMs, () => {
      if (hasAskedToEnd) return
      set({ runState: Guided.StartingInitialSession })
      void startSession(0)
    })
  }

  function goToNextStep() {
    show(Guided.StartingNextSession, Manual.WaitingForSessionStart)
    void startSession(get().activeStepIndex + 1)
  }

  function countDown(left = countdown.steps) {
    if (left === 0) {
      if (!hasAskedToEnd) goToNextStep()
      return
    }
    set({
      countdownValue: Math.ceil(left / 2),
      countdownProgress: (100 * left) / countdown.steps,
    })
    later(countdown.stepMs, () => countDown(left - 1))
  }

  // What the device reports

  /** A session of this run is under way, not one that ran before it. */
  const isOwn = () => session !== Session.Idle && session !== Session.CompleteWithLog

  /** After a longer pause the warning has been heeded. */
  function forgetLowSerum() {
    const { device, live } = read()
    if (!device || !live?.lowSerumDetected || !pausedAt) return
    if (Date.now() - pausedAt <= briefPauseMs) return
    pausedAt = undefined
    commands.changeLiveData(device.id, { lowSerumDetected: false })
  }

  function seeActivity({ sessionDuration }: ActiveSessionState) {
    const { runState, activeStepIndex } = get()
    if (isManual) {
      const isAwaited =
        session === Session.Error ||
        isIn(Manual.WaitingForSessionStart, Manual.SessionDelayedPause, Manual.SessionPaused)
      if (!isAwaited) return
      cancelPause()
      if (!hasWarnedOfDuration && sessionDuration !== steps[activeStepIndex]?.duration) {
        hasWarnedOfDuration = true
        showTimedAlert(TimedAlertType.WrongDuration, sessionDuration)
      }
    } else if (runState === Guided.Preparing || runState === Guided.CompletingSession) return

    const before = session
    if (before === Session.Running || before === Session.CompleteWithLog) return
    if (before === Session.Idle && !isManual) return
    if (begun !== attempt) ports.tellStepStarted(activeStepIndex)
    begun = attempt
    session = Session.Running
    show(Guided.RunningSession, Manual.RunningSession)
    if (before === Session.Paused) forgetLowSerum()
  }

  function seePause() {
    if (session !== Session.Running || isIn(Manual.PreExistingSessionRunning)) return
    const { device, live } = read()
    if (device && live) commands.changeLiveData(device.id, { averageMicroCurrent: 0 })
    hideComfortEvent()
    pausedAt = Date.now()
    session = Session.Paused
    if (!isManual || routine.type !== CorvessaRoutineType.restore)
      return show(Guided.SessionPaused, Manual.SessionPaused)
    set({ manualRunState: Manual.SessionDelayedPause })
    cancelPause = later(briefPauseMs, () => set({ manualRunState: Manual.SessionPaused }))
  }

  function seeError() {
    if (session === Session.Error) return ports.logWarning('Unknown error occurred')
    if (isOwn()) session = Session.Error
  }

  /** The session that ran before this run has ended. */
  function beginAfterOther() {
    set({ manualRunState: Manual.WaitingForSessionStart })
    void startSession(0)
  }

  /** The device has sent its log of a session. */
  function seeEnd({ sessionLog }: ActiveSessionState) {
    if (!sessionLog || sessionLog === lastLog) return
    lastLog = sessionLog
    const wasOwn = isOwn()
    session = Session.CompleteWithLog
    cancelPause()
    const { timedAlert, activeStepIndex } = get()
    if (isIn(Manual.PreExistingSessionRunning)) return beginAfterOther()
    if (!wasOwn) return
    hideTimedAlert()
    if (timedAlert?.type === TimedAlertType.WrongDuration) {
      set({ manualRunState: Manual.WaitingForSessionStart })
      return void startSession(activeStepIndex)
    }
    endStep(sessionLog)
  }

  /** Without a log of the device, the seconds are those that it has told of. */
  function keepStep(sessionLog?: CorvessaSessionLog, seconds = 0) {
    const step = steps[get().activeStepIndex]
    const { live } = read()
    if (live) metrics = addMetrics(metrics, live)
    if (!step) return
    const done = sessionLog ? sessionOf(step, sessionLog) : unloggedSession(step, seconds)
    log = { ...log, sessions: [...log.sessions, done] }
  }

  function endStep(sessionLog?: CorvessaSessionLog) {
    const { activeStepIndex: index, alert } = get()
    // What was asked of this step is not meant for the next.
    if (alert?.kind === 'skipStep') set({ alert: undefined })
    const step = steps[index]
    const { device, live } = read()
    if (isManual && step && sessionLog)
      commands.describe(sessionLog.startTime, step, index, steps.length)
    hideBusy()
    hideComfortEvent()
    keepStep(sessionLog, secondsBeforeLoss)
    if (device && live) commands.changeLiveData(device.id, { lowSerumDetected: false })
    session = Session.Idle
    if (hasAskedToEnd || placeToRun(index + 1) >= steps.length) return complete()
    if (sessionLog?.idleTimeoutEnd)
      return show(Guided.IdleSessionTermination, Manual.IdleSessionTermination)
    if (isManual) return goToNextStep()
    set({ runState: Guided.CompletingSession })
    countDown()
  }

  const reactions: { [State in CorvessaSessionState]?: (record: ActiveSessionState) => void } = {
    [CorvessaSessionState.Running]: seeActivity,
    [CorvessaSessionState.Paused]: seePause,
    [CorvessaSessionState.Stopped]() {
      if (isOwn()) session = Session.Stopped
    },
    [CorvessaSessionState.CCAlert]() {
      if (session === Session.Running) showComfortEvent()
    },
    [CorvessaSessionState.CompleteWithLog]: seeEnd,
    [CorvessaSessionState.BatteryTooLow]: () => ports.logWarning('Battery low warning occurred'),
    [CorvessaSessionState.Error]: seeError,
  }

  /** A session that ended out of reach has no log: nothing else would end its step. */
  function seeWhetherEnded() {
    const { isConnected, session: record } = read()
    if (isOver() || !isConnected || record?.sessionActive) return
    if (isIn(Manual.PreExistingSessionRunning)) return beginAfterOther()
    if (!isOwn() || (isManual && isIn(Manual.WaitingForSessionStart))) return
    cancelPause()
    hideTimedAlert()
    endStep()
  }

  /** What has not begun is not interrupted: its start tells that the device is away. */
  function watchConnection({ device, isConnected, session: record }: RoutineSnapshot) {
    if (!isReady || !device || isConnected === wasConnected) return
    wasConnected = isConnected
    if (isConnected) {
      set({ reconnectSeconds: undefined })
      return void later(returnMs, seeWhetherEnded)
    }
    if (session === Session.Idle) return
    const duration = isManual ? record?.sessionDuration : steps[get().activeStepIndex]?.duration
    const rest = (duration ?? 0) - (record?.sessionTimeElapsed ?? 0)
    if (!duration || rest < 3) return leave()
    secondsBeforeLoss = record?.sessionTimeElapsed ?? 0
    set({ reconnectSeconds: rest - 1 })
  }

  /** One that lies there from the start is asked about instead. */
  function watchCharger({ device }: RoutineSnapshot) {
    const isOnCharger = device?.wakeStatus === WakeStatus.ChargerConnected
    const isPutThere = isOnCharger && !wasOnCharger
    wasOnCharger = isOnCharger
    const { runState, manualRunState } = get()
    const isUnderWay = isManual
      ? manuallyUnderWay.includes(manualRunState)
      : underWay.includes(runState)
    if (hasBegun && isUnderWay && isPutThere) leave()
  }

  function update() {
    if (isOver()) return
    const snapshot = read()
    if (isReady && !hasBegun && snapshot.device && steps.length > 0) void begin()
    watchConnection(snapshot)
    watchCharger(snapshot)
    const record = snapshot.session
    if (hasLeft || !hasBegun || !record || record === seen) return
    seen = record
    reactions[record.sessionState ?? CorvessaSessionState.Paused]?.(record)
  }

  // Alerts that ask for something on the device

  function hideTimedAlert() {
    cancelTimedAlert()
    set({ timedAlert: undefined })
  }

  function showTimedAlert(type: TimedAlertType, seconds?: number) {
    cancelTimedAlert()
    // It stands in place of the question about the end.
    if (type !== TimedAlertType.EndRoutine) hasAskedToEnd = false
    function dismiss() {
      if (type === TimedAlertType.EndRoutine) hasAskedToEnd = false
      hideTimedAlert()
    }
    cancelTimedAlert = later(timedAlertMs[type], dismiss)
    set({ timedAlert: { type, minutes: minutesOf(seconds), dismiss } })
  }

  // What the person asks for

  /** A second press waits for the same answer. */
  function stopSession() {
    const { device } = read()
    if (!device) return
    if (!stopping) {
      showBusy('Stopping Session')
      stopping = sendStop(device.id).finally(() => {
        stopping = undefined
        hideBusy()
      })
    }
    return stopping
  }

  async function stopToSkip() {
    const own = attempt
    try {
      await stopSession()
    } catch (error) {
      logError('Device Management:: stopSession:: sendStopSession failed', error)
      if (isOver() || own !== attempt) return
      showAlert({ kind: 'skipFailed', goOn: skipStep, giveUp: () => {} })
    }
  }

  function skipStep() {
    if (isOwn()) return stopToSkip()
    // The device cannot stop what it has not begun.
    skippedStart = attempt
  }

  async function skip() {
    // A touch beside an alert reaches the page below.
    if (isOver() || get().alert) return
    const { activeStepIndex } = get()
    if (!isManual) {
      const step = attempt
      const asks = await ports.asksBeforeSkip()
      if (isOver() || step !== attempt || get().runState === Guided.CompletingSession) return
      if (asks) showAlert({ kind: 'skipStep', goOn: skipStep, giveUp: () => {} })
      else void skipStep()
      return
    }
    if (!isIn(Manual.WaitingForSessionStart)) return showTimedAlert(TimedAlertType.Skip)
    log = withoutGaps(log, steps, activeStepIndex + 1)
    if (placeToRun(activeStepIndex + 1) >= steps.length) complete()
    else goToNextStep()
  }

  async function end() {
    hasAskedToEnd = true
    if (!isOwn()) return complete()
    // The end of the session completes the run.
    if (session === Session.Stopped) return
    if (isManual) {
      if (isIn(Manual.PreExistingSessionRunning)) return leave()
      if (isIn(Manual.WaitingForSessionStart)) return complete()
      return showTimedAlert(TimedAlertType.EndRoutine)
    }
    try {
      await stopSession()
    } catch (error) {
      if (isOver()) return
      logError('Device Management:: stopRoutine failed', error)
      const kind = ports.isNotConnected(error) ? 'disconnected' : 'stopFailed'
      showAlert({ kind, goOn: end, giveUp: leave })
    }
  }

  /** Whoever goes on meets again what had to be settled before. */
  function askBeforeEnd() {
    const { alert } = get()
    if (alert?.kind === 'endRoutine') return
    const unsettled = alert?.kind === 'skipStep' ? undefined : alert
    showAlert({ kind: 'endRoutine', goOn: () => set({ alert: unsettled }), giveUp: end })
  }

  return {
    view,
    steps,
    update,
    /** The texts are there: the run may start. */
    begin() {
      isReady = true
      update()
    },
    skip,
    /** After a step that lay idle */
    resume() {
      const { runState, manualRunState } = get()
      const isIdle = isManual
        ? manualRunState === Manual.IdleSessionTermination
        : runState === Guided.IdleSessionTermination
      if (isIdle && !isOver()) goToNextStep()
    },
    back() {
      // Who does not want to wait for the score goes on without it.
      if (isCompleted) return finish({ hasFailed: true })
      if (hasLeft) return
      if (!hasBegun || !read().device) return leave()
      if (isManual) void end()
      else askBeforeEnd()
    },
    /** In the middle of a command that takes long */
    endAtOnce() {
      const { device, session: record } = read()
      if (device) void stopQuietly(device.id)
      if (!isOver() && isOwn() && record?.sessionActive)
        keepStep(undefined, record.sessionTimeElapsed)
      complete()
    },
    /** The device has not come back in time. */
    giveUpWaiting: leave,
    /** The screen is gone, and with it what is on top. */
    dispose() {
      hasLeft = true
      stopWaiting()
      set({ alert: undefined, isScoring: false })
    },
  }
}

export type RoutineRun = ReturnType<typeof createRoutineRun>
