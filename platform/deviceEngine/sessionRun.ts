import type { DeviceEvent } from './device'
import { liveSample, type SerumReading, sampleFrequencyHz } from './liveSamples'
import { nextReport, type Report } from './report'

export const SessionState = {
  idle: -1,
  running: 0,
  paused: 2,
  stopped: 3,
  comfortAlert: 4,
  movementAlert: 5,
  complete: 9,
  batteryTooLow: 10,
  error: 11,
} as const

export type SessionSetup = {
  /** Seconds. */
  duration: number
  /** Seconds without skin contact after which the session pauses. */
  pauseDelay: number
  relatedData?: unknown
}

/** A session of the body device. It advances in half seconds, each with its live samples. */
export type SessionRun = {
  kind: 'session'
  programmedDuration: number
  pauseDelay: number
  /** What the app says about the run; it goes into the device's log. */
  relatedData?: unknown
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
  report?: Report
  /** The device has said that its battery runs out. */
  warned: boolean
  liveEvents: number
  currentSum: number
  leftIdle: boolean
  dueAt: number
}

const idlePauseSeconds = 60
const samplesPerStep = sampleFrequencyHz / 2

export function startSession(
  { duration, pauseDelay, relatedData }: SessionSetup,
  now: number,
): SessionRun {
  return {
    kind: 'session',
    programmedDuration: duration,
    pauseDelay,
    relatedData,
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
    warned: false,
    liveEvents: 0,
    currentSum: 0,
    leftIdle: false,
    dueAt: now + 1000,
  }
}

export const hasSessionEnded = ({ state }: SessionRun) =>
  state === SessionState.stopped || state === SessionState.complete

export function pauseSession(run: SessionRun): SessionRun {
  return { ...run, state: SessionState.paused, report: undefined, contact: false, paused: 0 }
}

export function resumeSession(run: SessionRun): SessionRun {
  const seconds = run.paused / 2
  const length = seconds < 5 ? 'short' : seconds < 20 ? 'medium' : 'long'
  const pauses = run.completed ? { ...run.pauses, [length]: run.pauses[length] + 1 } : run.pauses
  const running = { ...run, state: SessionState.running, report: undefined, contact: true }
  return { ...running, offSkin: 0, paused: 0, pauses }
}

/** An alert counts once, when it begins. */
export const countAlert = (run: SessionRun): SessionRun => ({
  ...run,
  comfortAlerts: run.comfortAlerts + Number(run.report?.state === SessionState.comfortAlert),
  movementAlerts: run.movementAlerts + Number(run.report?.state === SessionState.movementAlert),
})

const toldState = (run: SessionRun) =>
  run.report && !hasSessionEnded(run) ? run.report.state : run.state

export const sessionStatus = (run: SessionRun, battery: number): DeviceEvent => ({
  name: 18,
  payload: {
    state: toldState(run),
    completedDuration: Math.floor(run.completed / 2),
    batteryLevel: battery,
  },
})

export const sessionStartDetail = (run: SessionRun, battery: number): DeviceEvent => ({
  name: 17,
  payload: { batteryLevel: battery, programmedDuration: run.programmedDuration, sampleFrequencyHz },
})

/** What the device keeps of a session. */
export function sessionSummary(run: SessionRun) {
  const completedDuration = Math.floor(run.completed / 2)
  const notInContactDuration = Math.round(run.notInContact / 2)
  const samples = run.liveEvents * samplesPerStep
  return {
    startTime: run.startTime,
    programmedDuration: run.programmedDuration,
    completedDuration,
    notInContactDuration,
    actualDuration: completedDuration + notInContactDuration,
    averageCurrent: samples ? Math.round(run.currentSum / samples) : 0,
    cccEventCount: run.comfortAlerts,
    shortPauseCount: run.pauses.short,
    mediumPauseCount: run.pauses.medium,
    longPauseCount: run.pauses.long,
    scrubAlertCount: run.movementAlerts,
    idleTimeoutEnd: run.leftIdle,
  }
}

/** The last events of a session: its status and the detail. Some facts travel under two names. */
export function sessionEnd(run: SessionRun, battery: number): DeviceEvent[] {
  const summary = sessionSummary(run)
  const detail = {
    ...summary,
    averageREST: 20,
    CCCEventCount: summary.cccEventCount,
    dropCount: 0,
    scrubbingAlertCount: summary.scrubAlertCount,
    idleTermination: summary.idleTimeoutEnd,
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
  const next = { ...before, report: nextReport(before.report), dueAt: before.dueAt + 500 }
  const { run, live, tells } = next.state === SessionState.paused ? rest(next) : go(next, serum)
  const news = tells || toldState(run) !== toldState(before)
  const hasNews = news && !hasSessionEnded(run)
  return { run, events: hasNews ? [...live, sessionStatus(run, battery)] : live }
}

type Advance = { run: SessionRun; live: DeviceEvent[]; tells: boolean }

function rest(run: SessionRun): Advance {
  if (run.contact) return { run: resumeSession(run), live: [], tells: true }
  const waited = { ...run, paused: run.paused + 1, notInContact: run.notInContact + 1 }
  if (waited.paused < idlePauseSeconds * 2) return { run: waited, live: [], tells: false }
  const stopped = { ...waited, state: SessionState.stopped, leftIdle: true }
  return { run: stopped, live: [], tells: false }
}

function go(run: SessionRun, serum: SerumReading[]): Advance {
  if (!run.contact) {
    const lifted = { ...run, offSkin: run.offSkin + 1, notInContact: run.notInContact + 1 }
    if (lifted.offSkin < run.pauseDelay * 2) return { run: lifted, live: [], tells: false }
    return { run: { ...lifted, state: SessionState.paused, paused: 0 }, live: [], tells: true }
  }
  const first = run.liveEvents * samplesPerStep
  const samples = Array.from({ length: samplesPerStep }, (_, i) => liveSample(serum, first + i))
  const completed = run.completed + 1
  const eventNumber = run.liveEvents + 1
  const isComplete = completed >= run.programmedDuration * 2
  const next = {
    ...run,
    completed,
    liveEvents: eventNumber,
    currentSum: run.currentSum + samples.reduce((sum, it) => sum + Math.abs(it.microampere), 0),
    state: isComplete ? SessionState.complete : SessionState.running,
  }
  const payload = { samples, sampleCount: samples.length, eventNumber, eventNo: eventNumber }
  return { run: next, live: [{ name: 19, payload }], tells: completed % 2 === 0 }
}
