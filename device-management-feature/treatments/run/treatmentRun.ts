import type { Award } from '@qv/achievements-feature/records/Award'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import {
  type TreatmentState as DeviceState,
  TreatmentState,
  WakeStatus,
} from '@qv/qde-engine/protocol/enumerations'
import { createStore } from 'zustand/vanilla'
import { createOnTop, type OnTop } from '../../run/onTop'
import {
  completeZone,
  type Place,
  padLog,
  type RunZone,
  sumOfDurations,
  updateLog,
} from './treatmentLog'

/** How the run stands for the person, which is not what the device reports. */
export const TreatmentRunState = {
  Idle: 0,
  Running: 1,
  Pausing: 2,
  Paused: 3,
  Resuming: 4,
  /** The person wants to leave: the device is asked to pause, and then they are asked. */
  Stopping: 5,
  Stopped: 6,
  Complete: 7,
  Error: 8,
} as const
export type TreatmentRunState = (typeof TreatmentRunState)[keyof typeof TreatmentRunState]

/** What the engine knows of the device */
export type RunSnapshot = Place & {
  device?: { id: string; serialNumber?: string; headId?: string; wakeStatus?: WakeStatus }
  isDisconnected: boolean
}

type RunResult = { log: TreatmentLog; award?: Award }

export type RunAlertKind =
  | 'disconnected'
  | 'chargerCheckFailed'
  | 'charging'
  | 'wrongHead'
  | 'startFailed'
  | 'pauseFailed'
  | 'resumeFailed'
  | 'paused'
  | 'stopped'
  | 'deviceError'
  | 'accountError'

export type RunView = OnTop<RunAlertKind> & {
  runState: TreatmentRunState
  isPaused: boolean
  hasPressureAlert: boolean
  hasMovementAlert: boolean
  /** Of the active zone, in per cent */
  progress: number
  isReconnecting: boolean
  isScoring: boolean
  /** Where the device was last; the engine forgets it with the run, and with a lost link. */
  place: Place
}

/** What a failed command was refused for */
export type CommandFailure = 'not connected' | 'wrong head' | 'no account' | 'other'

type Ports = {
  read: () => RunSnapshot
  commands: {
    forgetRun: (id: string) => void
    isOnCharger: (id: string) => Promise<boolean>
    start: (serialNumber: string) => Promise<void>
    pause: (id: string) => Promise<unknown>
    resume: (id: string) => Promise<unknown>
    stop: (id: string) => Promise<void>
  }
  isAccentHead: (headId: string) => boolean
  failureOf: (error: unknown) => CommandFailure
  /** The results of former runs are no longer the latest. */
  expireResults: (headId: string | undefined) => void
  /** What the run has earned; fails only for the score. */
  fetchResult: (headId: string, log: TreatmentLog) => Promise<RunResult>
  /** Leaves for the page that tells what the run was worth. */
  finish: (result: RunResult & { hasFailed: boolean }) => void
  /** Closes the run without a result. */
  leave: () => void
  logError: (message: string, error: unknown) => void
  logInfo: (message: string) => void
  logWarning: (message: string) => void
}

type Options = {
  treatment: { id: string; name: string }
  zones: readonly RunZone[]
  /** The device runs the treatment already. */
  isLumbra: boolean
  /** How often the ring moves */
  tickMs: number
  ports: Ports
}

const alertMs = 2000
/** A shorter run is worth no question. */
const shortestScoredSeconds = 15
/** So long a device that is back may take for its next report. */
const silentMs = 5000

const { Idle, Running, Pausing, Paused, Resuming, Stopping, Stopped, Complete } = TreatmentRunState
const isOneOf = (state: TreatmentRunState, ...states: TreatmentRunState[]) => states.includes(state)

/**
 * One run of a facial treatment, from its start on the device to its result. `update` is to be
 * called whenever the engine knows something new; `view` is what there is to show.
 */
export function createTreatmentRun({ treatment, zones, isLumbra, tickMs, ports }: Options) {
  const { read, commands, logError } = ports
  const view = createStore<RunView>(() => ({
    runState: Idle,
    isPaused: false,
    hasPressureAlert: false,
    hasMovementAlert: false,
    progress: 0,
    isReconnecting: false,
    isScoring: false,
    place: { treatmentState: TreatmentState.Idle, activeZoneIndex: 0, zoneTimeElapsed: 0 },
  }))
  const get = view.getState
  const set = view.setState

  let log: TreatmentLog = {
    id: treatment.id,
    name: treatment.name,
    date: Date.now(),
    isAccent: false,
    programmedDuration: sumOfDurations(zones),
    zones: [],
    hasKexiScore: false,
  }
  let isReady = false
  let hasAskedToStart = false
  /** This run's own start command has worked. */
  let hasStarted = false
  let isRunning = false
  let isCompleted = false
  let hasLeft = false
  let isUpdating = false
  let wasDisconnected = false
  let seen: Partial<Place> = {}
  const shownUntil = { pressure: 0, movement: 0 }

  let step = 0
  let ticking: ReturnType<typeof setInterval> | undefined
  let silence: ReturnType<typeof setTimeout> | undefined
  const cancelSilence = () => clearTimeout(silence)

  const isOver = () => isCompleted || hasLeft

  // What is on top

  const { showAlert, showBusy, hideBusy } = createOnTop(get, set)

  function closePauseAlert() {
    const { alert } = get()
    if (alert?.kind === 'paused' || alert?.kind === 'stopped') set({ alert: undefined })
  }

  // The ring, which moves on between the reports

  function moveRing() {
    ticking ??= setInterval(
      () => set(({ progress }) => ({ progress: Math.min(progress + step, 100) })),
      tickMs,
    )
  }

  function holdRing() {
    clearInterval(ticking)
    ticking = undefined
  }

  function paceRing(zone: RunZone | undefined, elapsed: number) {
    const rest = zone ? zone.duration - elapsed : 0
    if (rest > 0) step = (100 - get().progress) / rest / (1000 / tickMs)
  }

  // Ways out

  function leave() {
    if (hasLeft) return
    hasLeft = true
    ports.leave()
  }

  function forgetAndLeave() {
    const { device } = read()
    if (device) commands.forgetRun(device.id)
    leave()
  }

  function finish(result: RunResult & { hasFailed: boolean }) {
    if (hasLeft) return
    hasLeft = true
    ports.finish(result)
  }

  async function fetchResult() {
    if (hasLeft) return
    set({ isScoring: true })
    const settle = () => set({ isScoring: false })
    try {
      const result = await ports.fetchResult(read().device?.headId ?? '', log)
      if (hasLeft) return
      settle()
      log = result.log
      finish({ ...result, hasFailed: false })
    } catch (error) {
      if (hasLeft) return
      settle()
      const withoutScore = () => finish({ log, hasFailed: true })
      if (ports.failureOf(error) === 'no account') {
        logError('Device Management:: queryKexiScore:: getAccessToken failed', error)
        showAlert({ kind: 'accountError', goOn: fetchResult, giveUp: withoutScore })
      } else {
        logError('Device Management:: getKexiScore failed', error)
        withoutScore()
      }
    }
  }

  function complete() {
    if (isOver()) return
    isCompleted = true
    isRunning = false
    hideBusy()
    cancelSilence()
    set({
      runState: Complete,
      alert: undefined,
      isReconnecting: false,
      hasPressureAlert: false,
      hasMovementAlert: false,
    })
    const { device } = read()
    if (device) commands.forgetRun(device.id)
    ports.expireResults(device?.headId)
    padLog(log, zones)
    const isScored = sumOfDurations(log.zones) >= shortestScoredSeconds
    // The report that ends the run is still to be written into the log.
    queueMicrotask(() => (isScored ? fetchResult() : finish({ log, hasFailed: false })))
  }

  function end() {
    const { device } = read()
    if (device)
      commands
        .stop(device.id)
        .catch(error => logError('Device Management:: sendStopTreatment failed', error))
    complete()
  }

  // Commands. What comes of them after the end does not count.

  const tellWithoutDevice = () => showAlert({ kind: 'disconnected', goOn: start, giveUp: () => {} })

  async function start() {
    const { device } = read()
    if (!device?.serialNumber) return tellWithoutDevice()
    const tell = (kind: RunAlertKind) => showAlert({ kind, goOn: start, giveUp: forgetAndLeave })
    try {
      const isOnCharger = await commands.isOnCharger(device.id)
      if (isOver()) return
      if (isOnCharger) return tell('charging')
    } catch (error) {
      if (isOver()) return
      if (ports.failureOf(error) === 'not connected') return tell('disconnected')
      logError('Device Management:: startTreatment:: checkForChargerConnected failed', error)
      return tell('chargerCheckFailed')
    }
    showBusy('Starting Treatment')
    try {
      await commands.start(device.serialNumber)
      if (isOver()) return
      hideBusy()
      paceRing(zones[0], 0)
      if (zones.length > 0) moveRing()
      hasStarted = true
      isRunning = true
      if (!isOneOf(get().runState, Paused, Stopped)) set({ runState: Running })
    } catch (error) {
      if (isOver()) return
      hideBusy()
      const failure = ports.failureOf(error)
      if (failure === 'not connected') return tell('disconnected')
      if (failure === 'wrong head') return tell('wrongHead')
      logError('Device Management:: sendStartTreatment failed', error)
      tell('startFailed')
    }
  }

  /** The device or the person has gone on before the command was answered. */
  const isOvertaken = (asked: TreatmentRunState) => isOver() || get().runState !== asked

  function tellFailed(kind: 'pauseFailed' | 'resumeFailed', error: unknown, again: () => void) {
    hideBusy()
    const giveUp = () => {}
    if (ports.failureOf(error) === 'not connected')
      return showAlert({ kind: 'disconnected', goOn: again, giveUp })
    const command = kind === 'pauseFailed' ? 'sendPauseTreatment' : 'sendResumeTreatment'
    logError(`Device Management:: startTreatment:: ${command} failed`, error)
    showAlert({ kind, goOn: again, giveUp })
  }

  async function resume() {
    const { device } = read()
    if (isOver()) return
    if (!device) return tellWithoutDevice()
    showBusy('Resuming Treatment')
    set({ runState: Resuming })
    try {
      await commands.resume(device.id)
      if (isOvertaken(Resuming)) return
      set({ isPaused: false })
      moveRing()
      hideBusy()
    } catch (error) {
      if (!isOvertaken(Resuming)) tellFailed('resumeFailed', error, resume)
    }
  }

  /** A device that has paused already reports nothing new. */
  function seePauseAtOnce(asked: TreatmentRunState) {
    if (get().runState === asked && read().treatmentState === TreatmentState.Paused) seePause()
  }

  async function pause() {
    const { device } = read()
    if (isOver()) return
    if (!device) return tellWithoutDevice()
    showBusy('Pausing Treatment')
    set({ runState: Pausing })
    try {
      await commands.pause(device.id)
      if (!isOver()) seePauseAtOnce(Pausing)
    } catch (error) {
      if (!isOvertaken(Pausing)) tellFailed('pauseFailed', error, pause)
    }
  }

  /** Leaves at once while there is nothing that would go on without the person. */
  async function back() {
    const { device } = read()
    if (isCompleted) return
    if (!hasStarted || !device) return leave()
    set({ runState: Stopping })
    showBusy('Pausing Treatment')
    try {
      await commands.pause(device.id)
      if (!isOver()) seePauseAtOnce(Stopping)
    } catch (error) {
      if (isOver()) return
      logError('Device Management:: handleBack:: sendPauseTreatment failed', error)
      logError('Stop failed', error)
      hideBusy()
      leave()
    }
  }

  // What the device reports

  function seePause() {
    const { runState } = get()
    const isStopping = runState === Stopping
    if (!isStopping && !isOneOf(runState, Running, Pausing, Resuming)) return
    holdRing()
    hideBusy()
    set({ runState: isStopping ? Stopped : Paused, isPaused: true })
    showAlert({ kind: isStopping ? 'stopped' : 'paused', goOn: resume, giveUp: end })
  }

  function seeActivity() {
    const { runState } = get()
    set({ isPaused: false })
    moveRing()
    if (runState === Idle) isRunning = true
    if (runState === Resuming) hideBusy()
    closePauseAlert()
    if (isOneOf(runState, Idle, Paused, Stopped, Resuming)) set({ runState: Running })
  }

  function seeAlert(kind: 'pressure' | 'movement') {
    if (isOneOf(get().runState, Idle, TreatmentRunState.Error)) return
    shownUntil[kind] = Date.now() + alertMs
    set(kind === 'pressure' ? { hasPressureAlert: true } : { hasMovementAlert: true })
  }

  function seeError() {
    if (get().runState === TreatmentRunState.Error)
      return ports.logWarning('Unknown error occurred')
    set({ runState: TreatmentRunState.Error })
    showAlert({ kind: 'deviceError', giveUp: end })
  }

  const reactions: { [State in DeviceState]?: (place: Place) => void } = {
    [TreatmentState.Active]: seeActivity,
    [TreatmentState.ZoneTransition]() {
      ports.logInfo('Zone transition occurred')
      set({ progress: 0 })
    },
    [TreatmentState.Paused]: seePause,
    [TreatmentState.Stopped]: complete,
    [TreatmentState.PressureAlert]: () => seeAlert('pressure'),
    [TreatmentState.MovementAlert]: () => seeAlert('movement'),
    [TreatmentState.Complete](place) {
      completeZone(log, zones, place.activeZoneIndex)
      complete()
    },
    [TreatmentState.BatteryTooLow]: () => ports.logWarning('Battery low warning occurred'),
    [TreatmentState.UnknownError]: seeError,
  }

  function startByItself() {
    const { device } = read()
    if (!isReady || !device || isLumbra || isRunning || hasAskedToStart) return
    hasAskedToStart = true
    commands.forgetRun(device.id)
    void start()
  }

  /** What has not begun is not interrupted: its start tells that the device is away. */
  function watchConnection({ device, isDisconnected }: RunSnapshot) {
    if (!isReady || !device || isDisconnected === wasDisconnected) return
    wasDisconnected = isDisconnected
    set({ isReconnecting: isDisconnected && isRunning })
    // What still runs tells so every second; what has ended meanwhile says nothing more.
    cancelSilence()
    if (!isDisconnected && isRunning && !get().isPaused) silence = setTimeout(end, silentMs)
  }

  function watchDevice({ device }: RunSnapshot) {
    if (!device) return
    if (device.headId) log.isAccent = ports.isAccentHead(device.headId)
    if (isRunning && device.wakeStatus === WakeStatus.ChargerConnected) leave()
  }

  function hideOldAlerts() {
    const now = Date.now()
    if (get().hasPressureAlert && shownUntil.pressure < now) set({ hasPressureAlert: false })
    if (get().hasMovementAlert && shownUntil.movement < now) set({ hasMovementAlert: false })
  }

  /** One after the other: each step counts on what the ones before have made of the report. */
  function followReport(snapshot: RunSnapshot) {
    watchConnection(snapshot)
    watchDevice(snapshot)
    if (hasLeft) return
    // A result from before the start is not this run's.
    const isOwn = isLumbra || hasAskedToStart
    const { treatmentState, activeZoneIndex, zoneTimeElapsed } = snapshot
    const hasNewState = treatmentState !== seen.treatmentState
    const hasMoved =
      activeZoneIndex !== seen.activeZoneIndex || zoneTimeElapsed !== seen.zoneTimeElapsed
    if (!isOwn || !(hasNewState || hasMoved)) return
    const place = { treatmentState, activeZoneIndex, zoneTimeElapsed }
    // The zone may have changed while the link was away.
    if (activeZoneIndex !== seen.activeZoneIndex) set({ progress: 0 })
    seen = place
    if (treatmentState !== TreatmentState.Idle) {
      cancelSilence()
      set({ place })
    }
    if (hasNewState) reactions[treatmentState]?.(snapshot)
    hideOldAlerts()
    updateLog(log, zones, snapshot)
    if (hasMoved) paceRing(zones[activeZoneIndex], zoneTimeElapsed)
  }

  /** Commands change what the engine knows, which calls this again. */
  function update() {
    if (isUpdating || isOver()) return
    isUpdating = true
    try {
      startByItself()
      followReport(read())
    } finally {
      isUpdating = false
    }
  }

  return {
    view,
    update,
    /** The texts are there: the run may start. */
    begin() {
      isReady = true
      update()
    },
    pauseOrResume: () => (get().isPaused ? resume() : pause()),
    back,
    end,
    /** The device has not come back in time. */
    giveUpWaiting() {
      set({ isReconnecting: false })
      leave()
    },
    /** The screen is gone, and with it what is on top. */
    dispose() {
      hasLeft = true
      holdRing()
      cancelSilence()
      hideBusy()
      set({ alert: undefined, isReconnecting: false, isScoring: false })
    },
  }
}

export type TreatmentRun = ReturnType<typeof createTreatmentRun>
