import { sameId } from '@qv/device-records/sameId'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import {
  type TreatmentState as DeviceState,
  TreatmentState,
  WakeStatus,
} from '@qv/qde-engine/protocol/enumerations'
import type { ConnectionState } from '@qv/qde-engine/stores/connectionsStore'
import { createStore } from 'zustand/vanilla'
import { hasEndedUnheard } from '../../run/hasEndedUnheard'
import { createOnTop } from '../../run/onTop'
import { createPausing } from './pausing'
import { completeZone, type Place, padLog, sumOfDurations, updateLog } from './treatmentLog'
import { createTreatmentResult } from './treatmentResult'
import {
  type RunAlertKind,
  type RunSnapshot,
  type RunView,
  type TreatmentRunOptions,
  TreatmentRunState,
} from './treatmentRunPorts'
import { createZoneProgress } from './zoneProgress'

/** How far the run has come. What the device reports is this run's only while it is `running`. */
type Phase =
  /** The texts are not there yet. */
  | 'loading'
  /** It starts as soon as the device is known. */
  | 'due'
  /** The device runs nothing of it, and the person has to do something first. */
  | 'waiting'
  | 'checking'
  /** The device has been told to start, and has not answered. */
  | 'starting'
  | 'running'
  | 'complete'
  | 'left'

const alertMs = 2000
/** A shorter run gets no score. */
const shortestScoredSeconds = 15
/** How long a device that is connected again may take for its next report */
const silentMs = 5000

const isLinked = ({ connectionState }: RunSnapshot) =>
  connectionState === 'ConnectedAsRwmGattClient'

const { Idle, Running, Complete } = TreatmentRunState

/** By Bluetooth id: the run that has last led the device */
const leaders = new Map<string, object>()

/**
 * One run of a facial treatment, from its start on the device to its result. `update` is to be
 * called whenever the engine knows something new; `view` is what there is to show.
 */
export function createTreatmentRun({
  treatment,
  zones,
  isLumbra,
  tickMs,
  ports,
}: TreatmentRunOptions) {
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
  const onTop = createOnTop<RunAlertKind>(get, set)
  const { showAlert, showBusy, hideBusy } = onTop
  const ring = createZoneProgress(get, set, tickMs)

  const log: TreatmentLog = {
    id: treatment.id,
    name: treatment.name,
    date: Date.now(),
    isAccent: false,
    programmedDuration: sumOfDurations(zones),
    zones: [],
    hasKexiScore: false,
  }
  let phase: Phase = 'loading'
  /** It was started on the device, and this page only shows it. */
  let isFollowing = isLumbra
  let hasBegun = false
  /** Counts the starts: the answer to one that was given up may come during the next. */
  let attempt = 0
  let wasLinked = false
  let isUpdating = false
  let link: ConnectionState | undefined = 'ConnectedAsRwmGattClient'
  let seen: Partial<Place> = {}
  /** When the device last told where it is */
  let heardAt = 0
  const shownUntil = { pressure: 0, movement: 0 }
  /** Since the device is back and has not told of a treatment yet */
  let silence: { hasRunOut: boolean; timer?: ReturnType<typeof setTimeout> } | undefined
  function cancelSilence() {
    clearTimeout(silence?.timer)
    silence = undefined
  }

  const isIn = (...phases: Phase[]) => phases.includes(phase)
  const isOver = () => isIn('complete', 'left')

  /** Whether the device runs another treatment. This run neither counts nor stops that. */
  const runsOther = ({ isAtWork, treatmentId }: RunSnapshot) =>
    isAtWork && treatmentId !== undefined && !sameId(treatmentId, treatment.id)

  // Ways out

  function leaveBy(way: () => void) {
    if (isIn('left')) return
    phase = 'left'
    way()
  }
  const leave = () => leaveBy(ports.leave)
  const followOther = () => leaveBy(ports.follow)
  const finish: typeof ports.finish = result => leaveBy(() => ports.finish(result))
  const { fetchResult, finishWithoutScore } = createTreatmentResult({
    ports,
    view,
    showAlert,
    log,
    hasLeft: () => isIn('left'),
    finish,
  })

  function complete() {
    if (isOver()) return
    phase = 'complete'
    hideBusy()
    cancelSilence()
    set({
      runState: Complete,
      alert: undefined,
      isReconnecting: false,
      hasPressureAlert: false,
      hasMovementAlert: false,
    })
    const { device, isAtWork } = read()
    // A treatment that still runs can be followed, which takes what the engine knows of it.
    if (device && !isAtWork) commands.forgetRun(device.id)
    ports.expireResults(device?.headId)
    padLog(log, zones)
    const isScored = sumOfDurations(log.zones) >= shortestScoredSeconds
    // The report that ends the run is still to be written into the log.
    queueMicrotask(() => (isScored ? fetchResult() : finish({ log, hasFailed: false })))
  }

  function stop() {
    const snapshot = read()
    if (!snapshot.device || runsOther(snapshot)) return
    commands
      .stop(snapshot.device.id)
      .catch(error => logError('Device Management:: sendStopTreatment failed', error))
  }

  function end() {
    // The device has not been told anything yet, and may be doing something else.
    if (isIn('checking')) return leave()
    stop()
    complete()
  }

  // The start

  /** The device runs the treatment. Whatever was asked before that is settled. */
  function enter() {
    phase = 'running'
    hasBegun = true
    leaders.set(read().device?.id ?? '', view)
    hideBusy()
    set({ alert: undefined, runState: Running })
    ring.pace(zones[0], 0)
    ring.move()
  }

  function tellNotStarted(kind: RunAlertKind, giveUp = leave) {
    phase = 'waiting'
    hideBusy()
    showAlert({ kind, goOn: kind === 'atWork' ? followOther : start, giveUp })
  }

  async function start() {
    if (!isIn('due', 'waiting')) return
    phase = 'checking'
    isFollowing = false
    // The page's own button also starts, beside an alert that is still open.
    set({ alert: undefined })
    const { device } = read()
    if (!device?.serialNumber) return tellNotStarted('disconnected', () => {})
    attempt += 1
    const own = attempt
    /** Whether this start is still the latest one, and in the same phase */
    const isStill = (before: Phase) => isIn(before) && own === attempt
    wasLinked = isLinked(read())
    showBusy('Starting Treatment')
    try {
      const isOnCharger = await commands.isOnCharger(device.id)
      if (!isStill('checking')) return
      if (isOnCharger) return tellNotStarted('charging')
    } catch (error) {
      if (!isStill('checking')) return
      if (ports.failureOf(error) === 'not connected') return tellNotStarted('disconnected')
      logError('Device Management:: startTreatment:: checkForChargerConnected failed', error)
      return tellNotStarted('chargerCheckFailed')
    }
    if (read().isAtWork) return tellNotStarted('atWork')

    // The end of the device's last run must not be taken for this one's.
    commands.forgetRun(device.id)
    phase = 'starting'
    // Each command has its own moment to be answered before the panel shows.
    if (!get().busy) showBusy('Starting Treatment')
    const leader = leaders.get(device.id)
    /**
     * Whether the device would go on without the person: they have left, and no other page leads
     * it.
     */
    const isForsaken = () => isOver() && !hasBegun && leaders.get(device.id) === leader
    try {
      await commands.start(device.serialNumber)
      if (isStill('starting')) {
        enter()
        update()
      }
      if (isForsaken()) stop()
    } catch (error) {
      // The device may have started although its answer got lost.
      if (isForsaken() && read().isAtWork) stop()
      if (!isStill('starting')) return
      const failure = ports.failureOf(error)
      if (failure === 'not connected') return tellNotStarted('disconnected')
      if (failure === 'wrong head') return tellNotStarted('wrongHead')
      logError('Device Management:: sendStartTreatment failed', error)
      tellNotStarted(read().isAtWork ? 'atWork' : 'startFailed')
    }
  }

  /** A device that goes away in the middle of its start does not answer any more. */
  function watchStart(snapshot: RunSnapshot) {
    const hasGone = wasLinked && !isLinked(snapshot)
    wasLinked = isLinked(snapshot)
    if (hasGone && isIn('checking', 'starting')) tellNotStarted('disconnected')
  }

  const pausing = createPausing({ ports, view, onTop, ring, isOver, end })

  /** Leaves at once while there is nothing that would go on without the person. */
  async function back() {
    const { device } = read()
    // While the score is awaited, the header's button goes on without it.
    if (isIn('complete')) return finishWithoutScore()
    if (!isIn('running') || isFollowing || !device) return leave()
    try {
      await pausing.pauseToLeave(device.id)
    } catch (error) {
      if (isOver()) return
      // A treatment that has ended out of reach cannot be paused any more.
      if (silence && ports.failureOf(error) !== 'not connected') return endUnheard()
      logError('Device Management:: handleBack:: sendPauseTreatment failed', error)
      logError('Stop failed', error)
      hideBusy()
      leave()
    }
  }

  // What the device reports

  function seeAlert(kind: 'pressure' | 'movement') {
    if (get().runState === TreatmentRunState.Error) return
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
    [TreatmentState.Active]: pausing.seeActivity,
    [TreatmentState.ZoneTransition]() {
      ports.logInfo('Zone transition occurred')
      set({ progress: 0 })
    },
    [TreatmentState.Paused]: pausing.seePause,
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

  /** While the person is asked for something, the device may go to work by itself, or end that. */
  function watchOther({ isAtWork }: RunSnapshot) {
    const isTold = get().alert?.kind === 'atWork'
    if (isTold && !isAtWork) set({ alert: undefined })
    if (isAtWork && !isTold && isIn('waiting') && !isFollowing) tellNotStarted('atWork')
  }

  /** Whether the last zone has come to its end while the device was out of reach. */
  function hasRunOut() {
    const { place, isPaused } = get()
    const last = zones.length - 1
    const wasRunning = !isPaused && place.treatmentState !== TreatmentState.UnknownError
    const left = (zones[last]?.duration ?? 0) - place.zoneTimeElapsed
    return (
      place.activeZoneIndex === last && wasRunning && hasEndedUnheard(left, Date.now() - heardAt)
    )
  }
  function countUnheard() {
    if (silence?.hasRunOut) completeZone(log, zones, zones.length - 1)
  }
  function endUnheard() {
    countUnheard()
    end()
  }

  /** Whether the device has gone on to another treatment, or to this one anew, while it was away. */
  function hasGoneOn(snapshot: RunSnapshot) {
    if (runsOther(snapshot)) return true
    const { treatmentState, activeZoneIndex, zoneTimeElapsed } = snapshot
    if (!silence || treatmentState === TreatmentState.Idle) return false
    const { place } = get()
    const zonesOn = activeZoneIndex - place.activeZoneIndex
    return zonesOn < 0 || (zonesOn === 0 && zoneTimeElapsed < place.zoneTimeElapsed)
  }

  /** For a run that has begun; `watchStart` sees to one that has not. */
  function watchConnection(snapshot: RunSnapshot) {
    if (snapshot.connectionState === link) return
    link = snapshot.connectionState
    set({ isReconnecting: link === 'Disconnected' })
    // What still runs tells so every second; what has ended meanwhile says nothing more.
    cancelSilence()
    if (!isLinked(snapshot)) return
    silence = { hasRunOut: hasRunOut() }
    if (!get().isPaused) silence.timer = setTimeout(endUnheard, silentMs)
  }

  function hideOldAlerts() {
    const now = Date.now()
    if (get().hasPressureAlert && shownUntil.pressure < now) set({ hasPressureAlert: false })
    if (get().hasMovementAlert && shownUntil.movement < now) set({ hasMovementAlert: false })
  }

  /** Whether this report is the first one of this run. */
  function isBeginning(snapshot: RunSnapshot) {
    if (snapshot.treatmentState === TreatmentState.Idle) return false
    if (isFollowing) return isIn('waiting') && !runsOther(snapshot)
    return isIn('starting') && sameId(snapshot.treatmentId, treatment.id)
  }

  /** One after the other: each step counts on what the ones before have made of the report. */
  function followReport(snapshot: RunSnapshot) {
    const { treatmentState, activeZoneIndex, zoneTimeElapsed } = snapshot
    const hasNewState = treatmentState !== seen.treatmentState
    const hasMoved =
      activeZoneIndex !== seen.activeZoneIndex || zoneTimeElapsed !== seen.zoneTimeElapsed
    if (!hasNewState && !hasMoved) return
    if (isBeginning(snapshot)) enter()
    if (!isIn('running')) return
    if (treatmentState === TreatmentState.Idle && seen.treatmentState !== undefined) {
      // With a lost link the engine forgets the run, while the device goes on with its zone.
      seen = { ...seen, treatmentState }
      return
    }
    const place = { treatmentState, activeZoneIndex, zoneTimeElapsed }
    // The zone may have begun a while ago, with the link away or before this page was opened.
    if (activeZoneIndex !== seen.activeZoneIndex)
      ring.enter(zones[activeZoneIndex], zoneTimeElapsed)
    seen = place
    if (treatmentState !== TreatmentState.Idle) {
      cancelSilence()
      heardAt = Date.now()
      set({ place })
    }
    if (hasNewState) reactions[treatmentState]?.(snapshot)
    hideOldAlerts()
    updateLog(log, zones, snapshot)
    if (hasMoved) ring.pace(zones[activeZoneIndex], zoneTimeElapsed)
  }

  function follow(snapshot: RunSnapshot) {
    const { device } = snapshot
    if (device?.headId) log.isAccent = ports.isAccentHead(device.headId)
    watchOther(snapshot)
    watchStart(snapshot)
    if (isIn('running')) {
      if (device?.wakeStatus === WakeStatus.ChargerConnected) return leave()
      watchConnection(snapshot)
      if (hasGoneOn(snapshot)) {
        countUnheard()
        return complete()
      }
    }
    followReport(snapshot)
  }

  /** Commands change what the engine knows, which calls this again. */
  function update() {
    if (isUpdating || isOver()) return
    isUpdating = true
    try {
      if (isIn('due') && read().device) {
        if (isLumbra) phase = 'waiting'
        else void start()
      }
      follow(read())
    } finally {
      isUpdating = false
    }
  }

  return {
    view,
    update,
    /** The texts are there: the run may start. */
    begin() {
      if (isIn('loading')) phase = 'due'
      update()
    },
    /** The button on the page, which also starts what does not run yet */
    pauseOrResume() {
      if (!isIn('running')) return start()
      return get().isPaused ? pausing.resume() : pausing.pause()
    },
    back,
    end,
    /** The device has not come back in time. */
    giveUpWaiting() {
      set({ isReconnecting: false })
      leave()
    },
    /** For when the screen is gone; also closes the panels over it. */
    dispose() {
      phase = 'left'
      ring.hold()
      cancelSilence()
      hideBusy()
      set({ alert: undefined, isReconnecting: false, isScoring: false })
    },
  }
}

export type TreatmentRun = ReturnType<typeof createTreatmentRun>
