/*
 * Moves the one run a device can hold, a treatment or a session, through its life: start, steps,
 * pause, resume, reported states and end. Nothing here changes a device in place: the functions
 * that act on a run take the device and the time and return a Change, the new device with the
 * events it sends. A step drains the battery, may warn of it, advances the run and passes the
 * outcome to settle, which hands an ended run to endRun.
 */
import {
  batteryLevel,
  type Change,
  type Device,
  type DeviceEvent,
  silently,
  WakeStatus,
} from './device'
import { endRun } from './logs'
import {
  countAlert,
  hasSessionEnded,
  nextSessionStep,
  pauseSession,
  resumeSession,
  type SessionRun,
  type SessionSetup,
  SessionState,
  sessionEnd,
  sessionStartDetail,
  sessionStatus,
  startSession,
} from './sessionRun'
import {
  hasEnded,
  nextTreatmentSecond,
  pauseTreatment,
  resumeTreatment,
  type StoredTreatment,
  startTreatment,
  type TreatmentRun,
  TreatmentState,
  toldState,
  treatmentStatus,
} from './treatmentRun'

type Run = TreatmentRun | SessionRun

/** One per cent is used up every other minute of a run. */
const usedPerStep = { treatment: 1 / 120, session: 1 / 240 }
/** Below the first the device warns once, below the second it ends its run. */
const battery = { low: 5, empty: 1 }
const warningSeconds = 3
const errorStates = { treatment: TreatmentState.unknownError, session: SessionState.error }

/**
 * Events carry whole per cents, rounded down, while the device keeps the fraction. A step uses far
 * less than one per cent, so the rounded level must not be stored back.
 */
const wholeBattery = (device: Device, now: number) => Math.floor(batteryLevel(device, now))

const status = (run: Run, level: number) =>
  run.kind === 'treatment' ? treatmentStatus(run, level) : sessionStatus(run, level)

function startDetail(run: Run, level: number): DeviceEvent {
  if (run.kind === 'session') return sessionStartDetail(run, level)
  const { treatment } = run
  const payload = {
    batteryLevel: level,
    treatmentSlot: treatment,
    treatmentSlotStartType: treatment.slotNumber,
  }
  return { name: 1, payload }
}

/** What the device says of its run to an app that comes back to it. */
export function runSoFar(device: Device, now: number): DeviceEvent[] {
  const { run } = device
  const level = wholeBattery(device, now)
  return run ? [startDetail(run, level), status(run, level)] : []
}

/**
 * Checks nothing itself: canStart holds the conditions, and a run still present would be replaced
 * without its last events. The wake event precedes the start detail and is left out when the
 * device is already awake.
 */
function begin(device: Device, run: Run, now: number): Change {
  const { awake } = WakeStatus
  const wakes = device.wakeStatus === awake ? [] : [{ name: 0, payload: { wakeStatus: awake } }]
  return {
    device: { ...device, run, wakeStatus: awake },
    events: [...wakes, startDetail(run, wholeBattery(device, now))],
  }
}

export const beginTreatment = (device: Device, treatment: StoredTreatment, now: number) =>
  begin(device, startTreatment(treatment, device.head, now), now)

export const beginSession = (device: Device, session: SessionSetup, now: number) =>
  begin(device, startSession(session, now), now)

/** Nothing runs on the charger, and no treatment without a head. */
export const canStart = ({ run, wakeStatus, line, head }: Device) =>
  !run && wakeStatus !== WakeStatus.onCharger && (line === 'body' || head !== '')

/** Takes over what became of the run. Its last events follow when it has ended. */
function settle(device: Device, run: Run, events: DeviceEvent[], now: number): Change {
  // endRun must get the device with the run as it stands at its end, so the new run is put in
  // before anything else.
  const after = { ...device, run }
  const level = wholeBattery(device, now)
  if (run.kind === 'session') {
    if (!hasSessionEnded(run)) return { device: after, events }
    return { device: endRun(after), events: [...events, ...sessionEnd(run, level)] }
  }
  if (!hasEnded(run)) return { device: after, events }
  const detail = { treatmentTimeElapsed: run.time, batteryLevel: level }
  const last = [treatmentStatus(run, level), { name: 5, payload: detail }]
  return { device: endRun(after), events: [...events, ...last] }
}

export type StateName = keyof typeof TreatmentState | keyof typeof SessionState

/** Has the device report a state for some seconds. What it runs goes on meanwhile. */
export function reportState(device: Device, name: StateName, seconds: number, now: number): Change {
  const { run } = device
  if (!run) throw new Error(`${device.name} runs nothing`)
  // A name counts only for its own kind of run: "zoneTransition" throws for a session, "error" for
  // a treatment.
  const states: Partial<Record<StateName, number>> =
    run.kind === 'session' ? SessionState : TreatmentState
  const state = states[name]
  if (state === undefined) throw new Error(`${device.name} knows no state "${name}"`)
  if (run.kind === 'treatment')
    return tell(device, { ...run, report: { state, left: seconds } }, now)
  // Sessions advance in half seconds, so 3 seconds become 6 steps. Their alert is counted here,
  // once; a treatment instead counts each second of an alert as it advances.
  return tell(device, countAlert({ ...run, report: { state, left: seconds * 2 } }), now)
}

/**
 * Warns once a run, at the first step that finds less than 5 per cent; exactly 5 is still enough.
 * The mark is set before the state is reported, so the device that comes back already carries it.
 */
function warnOfBattery(device: Device, now: number): Change {
  const { run } = device
  if (!run || run.warned || device.battery >= battery.low) return silently(device)
  const warned = { ...device, run: { ...run, warned: true } }
  return reportState(warned, 'batteryTooLow', warningSeconds, now)
}

/** The next step of whatever runs, due at `device.run.dueAt`. */
export function nextStep(before: Device, now: number): Change {
  if (!before.run) return silently(before)
  // A session's step costs half as much because it is half as long: 240 steps of 1/240 and 120
  // steps of 1/120 both take two minutes and one per cent.
  const used = usedPerStep[before.run.kind]
  const { device, events } = warnOfBattery(
    { ...before, battery: Math.max(0, before.battery - used) },
    now,
  )
  const next = goOn(device, now)
  return { device: next.device, events: [...events, ...next.events] }
}

function goOn(device: Device, now: number): Change {
  const { run } = device
  // A report still showing holds off the end. A run begun at 0.9 per cent therefore tells its
  // battery warning first and stops only when that report is over.
  if (!run || (device.battery < battery.empty && !run.report)) return stopRun(device, now)
  const level = wholeBattery(device, now)
  if (run.kind === 'session') {
    const next = nextSessionStep(run, device.serum, level)
    return settle(device, next.run, next.events, now)
  }
  const next = nextTreatmentSecond(run)
  // A pause is told once.
  const isQuiet = next.state === TreatmentState.paused && toldState(next) === toldState(run)
  // A step that ends the run sends no status here, since settle adds the last one and it would go
  // out twice.
  return settle(device, next, isQuiet || hasEnded(next) ? [] : [treatmentStatus(next, level)], now)
}

export function stopRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  // A report may stay on the run: once the state is stopped, the told state ignores it.
  const stopped =
    run.kind === 'treatment'
      ? { ...run, state: TreatmentState.stopped }
      : { ...run, state: SessionState.stopped }
  return settle(device, stopped, [], now)
}

/** The run ends in an error, and the device has no log of it. */
export function breakRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  // The report only has to last for the one status made below, so nothing is left of it for a
  // later step. The run is dropped without settle, which would pass it to endRun.
  const report = { state: errorStates[run.kind], left: 0 }
  return {
    device: { ...device, run: undefined },
    events: tell(device, { ...run, report }, now).events,
  }
}

const tell = (device: Device, run: Run, now: number): Change => ({
  device: { ...device, run },
  events: [status(run, wholeBattery(device, now))],
})

export function pauseRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  // A treatment's next step moves to a second from now, while a session keeps its rhythm of half
  // seconds. The session also loses contact, or its next step would resume it at once.
  return tell(device, run.kind === 'treatment' ? pauseTreatment(run, now) : pauseSession(run), now)
}

export function resumeRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  const next = run.kind === 'treatment' ? resumeTreatment(run, now) : resumeSession(run)
  return tell(device, next, now)
}

/**
 * Without a run the state is undefined, which equals neither number, so the answer is false.
 */
export const isPaused = ({ run }: Device) =>
  run?.state === (run?.kind === 'session' ? SessionState.paused : TreatmentState.paused)
