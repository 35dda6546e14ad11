import type { DeviceEvent } from './device'
import { liveSample, type SerumReading, sampleFrequencyHz } from './liveSamples'

export const SessionState = {
  running: 0,
  paused: 2,
  stopped: 3,
  comfortAlert: 4,
  movementAlert: 5,
  complete: 9,
  batteryTooLow: 10,
} as const

/** A session of the body device. It advances in half seconds, each with its live samples. */
export type SessionRun = {
  kind: 'session'
  programmedDuration: number
  /** Seconds without skin contact after which the session pauses. */
  pauseDelay: number
  /** Seconds since 1970. */
  startTime: number
  state: number
  /** The device lies on the skin. */
  contact: boolean
  /** Half seconds: run, off the skin since the last contact, and spent in the current pause. */
  completed: number
  offSkin: number
  paused: number
  /** Half seconds off the skin in the whole session. */
  notInContact: number
  pauses: { short: number; medium: number; long: number }
  comfortAlerts: number
  movementAlerts: number
  alert?: { state: number; left: number }
  liveEvents: number
  currentSum: number
  leftIdle: boolean
  dueAt: number
}

const idlePauseSeconds = 60
const samplesPerStep = sampleFrequencyHz / 2

export function startSession(
  { duration, pauseDelay }: { duration: number; pauseDelay: number },
  now: number,
): SessionRun {
  return {
    kind: 'session',
    programmedDuration: duration,
    pauseDelay,
    startTime: Math.floor(now / 1000),
    // It begins when the device touches the skin.
    state: SessionState.paused,
    contact: true,
    completed: 0,
    offSkin: 0,
    paused: 0,
    notInContact: 0,
    pauses: { short: 0, medium: 0, long: 0 },
    comfortAlerts: 0,
    movementAlerts: 0,
    liveEvents: 0,
    currentSum: 0,
    leftIdle: false,
    dueAt: now + 1000,
  }
}

export const hasSessionEnded = (run: SessionRun) =>
  run.state === SessionState.stopped ||
  run.state === SessionState.complete ||
  run.state === SessionState.batteryTooLow

export function pauseSession(run: SessionRun): SessionRun {
  return { ...run, state: SessionState.paused, contact: false, paused: 0 }
}

export function resumeSession(run: SessionRun): SessionRun {
  const seconds = run.paused / 2
  const length = seconds < 5 ? 'short' : seconds < 20 ? 'medium' : 'long'
  const pauses = run.completed ? { ...run.pauses, [length]: run.pauses[length] + 1 } : run.pauses
  return { ...run, state: SessionState.running, contact: true, offSkin: 0, paused: 0, pauses }
}

const sessionStatus = (run: SessionRun, battery: number): DeviceEvent => ({
  name: 18,
  payload: {
    state: run.state,
    completedDuration: Math.floor(run.completed / 2),
    batteryLevel: battery,
  },
})

export const sessionStartDetail = (run: SessionRun, battery: number): DeviceEvent => ({
  name: 17,
  payload: { batteryLevel: battery, programmedDuration: run.programmedDuration, sampleFrequencyHz },
})

/** The last events of a session: its status and the detail. Some facts travel under two names. */
export function sessionEnd(run: SessionRun, battery: number): DeviceEvent[] {
  const completedDuration = Math.floor(run.completed / 2)
  const notInContactDuration = Math.round(run.notInContact / 2)
  const samples = run.liveEvents * samplesPerStep
  const detail = {
    startTime: run.startTime,
    programmedDuration: run.programmedDuration,
    completedDuration,
    notInContactDuration,
    actualDuration: completedDuration + notInContactDuration,
    averageCurrent: samples ? Math.round(run.currentSum / samples) : 0,
    averageREST: 20,
    CCCEventCount: run.comfortAlerts,
    cccEventCount: run.comfortAlerts,
    shortPauseCount: run.pauses.short,
    mediumPauseCount: run.pauses.medium,
    longPauseCount: run.pauses.long,
    dropCount: 0,
    scrubbingAlertCount: run.movementAlerts,
    scrubAlertCount: run.movementAlerts,
    idleTermination: run.leftIdle,
    idleTimeoutEnd: run.leftIdle,
  }
  return [sessionStatus(run, battery), { name: 21, payload: detail }]
}

type SessionStep = { run: SessionRun; events: DeviceEvent[] }

/** The session half a second later, with what the device sends about it. */
export function nextSessionStep(
  before: SessionRun,
  serum: SerumReading[],
  battery: number,
): SessionStep {
  const run = { ...before, dueAt: before.dueAt + 500 }
  if (run.state === SessionState.paused) return nextPausedStep(run, battery)

  if (!run.contact) {
    run.offSkin += 1
    run.notInContact += 1
    if (run.offSkin < run.pauseDelay * 2) return { run, events: [] }
    const paused = { ...run, state: SessionState.paused, paused: 0 }
    return { run: paused, events: [sessionStatus(paused, battery)] }
  }

  const first = run.liveEvents * samplesPerStep
  const samples = Array.from({ length: samplesPerStep }, (_, i) => liveSample(serum, first + i))
  run.completed += 1
  run.liveEvents += 1
  run.currentSum += samples.reduce((sum, it) => sum + Math.abs(it.microampere), 0)
  run.state = run.alert?.left ? run.alert.state : SessionState.running
  run.alert = run.alert?.left ? { ...run.alert, left: run.alert.left - 1 } : undefined

  const live: DeviceEvent = {
    name: 19,
    payload: {
      samples,
      sampleCount: samples.length,
      eventNumber: run.liveEvents,
      eventNo: run.liveEvents,
    },
  }
  if (run.completed >= run.programmedDuration * 2) {
    return { run: { ...run, state: SessionState.complete }, events: [live] }
  }
  const tells = run.completed % 2 === 0 || run.state !== before.state
  return { run, events: tells ? [live, sessionStatus(run, battery)] : [live] }
}

function nextPausedStep(run: SessionRun, battery: number): SessionStep {
  if (run.contact) {
    const resumed = resumeSession(run)
    return { run: resumed, events: [sessionStatus(resumed, battery)] }
  }
  const waited = { ...run, paused: run.paused + 1, notInContact: run.notInContact + 1 }
  if (waited.paused < idlePauseSeconds * 2) return { run: waited, events: [] }
  return { run: { ...waited, state: SessionState.stopped, leftIdle: true }, events: [] }
}
