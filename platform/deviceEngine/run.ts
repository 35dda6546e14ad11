import {
  batteryLevel,
  type Change,
  type Device,
  type DeviceEvent,
  silently,
  WakeStatus,
} from './device'
import {
  hasSessionEnded,
  nextSessionStep,
  pauseSession,
  resumeSession,
  type SessionRun,
  SessionState,
  sessionEnd,
  sessionStartDetail,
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
} from './treatmentRun'

const tooLow = 5
/** Names of the logs that the device keeps for the maker. */
const treatmentLogs = [1, 2]
const sessionLogs = [18]

/** One per cent is used up every other minute of a run. */
const usedPerStep = { treatment: 1 / 120, session: 1 / 240 }

const wholeBattery = (device: Device, now: number) => Math.floor(batteryLevel(device, now))

const treatmentStatus = (run: TreatmentRun, battery: number): DeviceEvent => ({
  name: 2,
  payload: {
    slotNumber: run.treatment.slotNumber,
    treatmentState: run.state,
    ledIlluminated: run.state !== TreatmentState.paused,
    activeZoneIndex: run.zone,
    zoneTimeElapsed: run.zoneTime,
    treatmentTimeElapsed: run.time,
    batteryLevel: battery,
  },
})

/** What the device says of its run when it begins, and again to an app that comes back to it. */
export function startDetail(device: Device, now: number): DeviceEvent[] {
  const { run } = device
  const battery = wholeBattery(device, now)
  if (!run) return []
  if (run.kind === 'session') return [sessionStartDetail(run, battery)]
  const { treatment } = run
  const payload = {
    batteryLevel: battery,
    treatmentSlot: treatment,
    treatmentSlotStartType: treatment.slotNumber,
  }
  return [{ name: 1, payload }]
}

function begin(device: Device, run: TreatmentRun | SessionRun, now: number): Change {
  const { awake } = WakeStatus
  const running = { ...device, run, wakeStatus: awake }
  const wakes = device.wakeStatus === awake ? [] : [{ name: 0, payload: { wakeStatus: awake } }]
  return { device: running, events: [...wakes, ...startDetail(running, now)] }
}

export const beginTreatment = (device: Device, treatment: StoredTreatment, now: number) =>
  begin(device, startTreatment(treatment, now), now)

export const beginSession = (
  device: Device,
  session: { duration: number; pauseDelay: number },
  now: number,
) => begin(device, startSession(session, now), now)

function settleTreatment(device: Device, run: TreatmentRun, now: number): Change {
  const events = [treatmentStatus(run, wholeBattery(device, now))]
  if (!hasEnded(run)) return { device: { ...device, run }, events }
  const detail = { treatmentTimeElapsed: run.time, batteryLevel: wholeBattery(device, now) }
  return {
    device: { ...device, run: undefined, logs: [...device.logs, ...treatmentLogs] },
    events: [...events, { name: 5, payload: detail }],
  }
}

function settleSession(device: Device, run: SessionRun, events: DeviceEvent[], now: number) {
  if (!hasSessionEnded(run)) return { device: { ...device, run }, events }
  return {
    device: { ...device, run: undefined, logs: [...device.logs, ...sessionLogs] },
    events: [...events, ...sessionEnd(run, wholeBattery(device, now))],
  }
}

/** The next step of whatever runs, due at `device.run.dueAt`. */
export function nextStep(before: Device, now: number): Change {
  const { run } = before
  if (!run) return silently(before)
  const device = { ...before, battery: Math.max(0, before.battery - usedPerStep[run.kind]) }
  const empty = device.battery < tooLow
  if (run.kind === 'treatment') {
    const next = nextTreatmentSecond(run)
    return settleTreatment(
      device,
      empty ? { ...next, state: TreatmentState.batteryTooLow } : next,
      now,
    )
  }
  const { run: next, events } = nextSessionStep(run, device.serum, wholeBattery(device, now))
  const settled = empty ? { ...next, state: SessionState.batteryTooLow } : next
  return settleSession(device, settled, events, now)
}

export function stopRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  if (run.kind === 'treatment') {
    return settleTreatment(device, { ...run, state: TreatmentState.stopped }, now)
  }
  return settleSession(device, { ...run, state: SessionState.stopped }, [], now)
}

export function pauseRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  if (run.kind === 'treatment') return settleTreatment(device, pauseTreatment(run, now), now)
  return tellSession(device, pauseSession(run), now)
}

export function resumeRun(device: Device, now: number): Change {
  const { run } = device
  if (!run) return silently(device)
  if (run.kind === 'treatment') return settleTreatment(device, resumeTreatment(run, now), now)
  return tellSession(device, resumeSession(run), now)
}

function tellSession(device: Device, run: SessionRun, now: number): Change {
  const [status] = sessionEnd(run, wholeBattery(device, now))
  return { device: { ...device, run }, events: status ? [status] : [] }
}

export const isPaused = ({ run }: Device) =>
  run?.state === (run?.kind === 'session' ? SessionState.paused : TreatmentState.paused)
