import type { DeviceEvent } from './device'
import { nextReport, type Report } from './report'

/** A treatment as the app sends it: the device reads what it needs and keeps the whole. */
export type StoredTreatment = {
  slotNumber: number
  zones: { duration: number; areaBitField?: number }[]
  [field: string]: unknown
}

export const TreatmentState = {
  idle: -1,
  active: 0,
  zoneTransition: 1,
  paused: 2,
  stopped: 3,
  pressureAlert: 4,
  movementAlert: 5,
  noMovement: 6,
  noPressure: 7,
  noMovementAndNoPressure: 8,
  complete: 9,
  batteryTooLow: 10,
  unknownError: 11,
} as const

type Alerts = { pressure: number; movement: number }

export type TreatmentRun = {
  kind: 'treatment'
  treatment: StoredTreatment
  /** Its id. */
  head: string
  /** Seconds since 1970. */
  startTime: number
  state: number
  zone: number
  /** Seconds in the zone, in the whole treatment, and in the current pause. */
  zoneTime: number
  time: number
  paused: number
  /** Seconds of each kind of alert, by zone. */
  alerts: Alerts[]
  report?: Report
  /** The device has said that its battery runs out. */
  warned: boolean
  dueAt: number
}

const longestPause = 300

export const startTreatment = (
  treatment: StoredTreatment,
  head: string,
  now: number,
): TreatmentRun => ({
  kind: 'treatment',
  treatment,
  head,
  startTime: Math.floor(now / 1000),
  state: TreatmentState.idle,
  zone: 0,
  zoneTime: 0,
  time: 0,
  paused: 0,
  alerts: treatment.zones.map(() => ({ pressure: 0, movement: 0 })),
  warned: false,
  dueAt: now + 500,
})

export const hasEnded = ({ state }: TreatmentRun) =>
  state === TreatmentState.stopped || state === TreatmentState.complete

export const pauseTreatment = (run: TreatmentRun, now: number): TreatmentRun => ({
  ...run,
  state: TreatmentState.paused,
  report: undefined,
  paused: 0,
  dueAt: now + 1000,
})

export const resumeTreatment = (run: TreatmentRun, now: number): TreatmentRun => ({
  ...run,
  state: TreatmentState.active,
  report: undefined,
  dueAt: now + 1000,
})

/** The state that the device tells. The end of a zone or of the whole is never hidden. */
export const toldState = (run: TreatmentRun) =>
  run.report && !hasEnded(run) && run.state !== TreatmentState.zoneTransition
    ? run.report.state
    : run.state

export const treatmentStatus = (run: TreatmentRun, battery: number): DeviceEvent => ({
  name: 2,
  payload: {
    slotNumber: run.treatment.slotNumber,
    treatmentState: toldState(run),
    ledIlluminated: run.state !== TreatmentState.paused,
    activeZoneIndex: run.zone,
    zoneTimeElapsed: run.zoneTime,
    treatmentTimeElapsed: run.time,
    batteryLevel: battery,
  },
})

/** The run a second later. One that is paused for long has been left lying and ends. */
export function nextTreatmentSecond(before: TreatmentRun): TreatmentRun {
  const run = { ...before, report: nextReport(before.report), dueAt: before.dueAt + 1000 }
  if (run.state === TreatmentState.paused) {
    const paused = run.paused + 1
    return { ...run, paused, state: paused < longestPause ? run.state : TreatmentState.stopped }
  }
  if (run.state === TreatmentState.idle) return { ...run, state: TreatmentState.active }

  const { zones } = run.treatment
  const zoneTime = run.zoneTime + 1
  const next = { ...run, state: TreatmentState.active, zoneTime, time: run.time + 1 }
  next.alerts = run.alerts.map((it, zone) => (zone === run.zone ? countAlerts(it, next) : it))
  if (zoneTime < (zones[run.zone]?.duration ?? 0)) return next
  if (run.zone + 1 >= zones.length) return { ...next, state: TreatmentState.complete }
  return { ...next, state: TreatmentState.zoneTransition, zone: run.zone + 1, zoneTime: 0 }
}

function countAlerts({ pressure, movement }: Alerts, run: TreatmentRun): Alerts {
  const state = toldState(run)
  return {
    pressure: pressure + Number(state === TreatmentState.pressureAlert),
    movement: movement + Number(state === TreatmentState.movementAlert),
  }
}
