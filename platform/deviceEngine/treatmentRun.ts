/** A treatment as the app sends it: the device reads what it needs and keeps the whole. */
export type StoredTreatment = {
  slotNumber: number
  zones: { duration: number }[]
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
  complete: 9,
  batteryTooLow: 10,
} as const

export type TreatmentRun = {
  kind: 'treatment'
  treatment: StoredTreatment
  state: number
  zone: number
  /** Seconds in the zone, and in the whole treatment. */
  zoneTime: number
  time: number
  alert?: { state: number; left: number }
  dueAt: number
}

const pausedForMs = 300_000

export const startTreatment = (treatment: StoredTreatment, now: number): TreatmentRun => ({
  kind: 'treatment',
  treatment,
  state: TreatmentState.idle,
  zone: 0,
  zoneTime: 0,
  time: 0,
  dueAt: now + 500,
})

export const hasEnded = (run: TreatmentRun) =>
  run.state === TreatmentState.stopped ||
  run.state === TreatmentState.complete ||
  run.state === TreatmentState.batteryTooLow

export const pauseTreatment = (run: TreatmentRun, now: number): TreatmentRun => ({
  ...run,
  state: TreatmentState.paused,
  dueAt: now + pausedForMs,
})

export const resumeTreatment = (run: TreatmentRun, now: number): TreatmentRun => ({
  ...run,
  state: TreatmentState.active,
  dueAt: now + 1000,
})

/** The run a second later. A paused one has been left lying and ends. */
export function nextTreatmentSecond(run: TreatmentRun): TreatmentRun {
  if (run.state === TreatmentState.paused) return { ...run, state: TreatmentState.stopped }
  const dueAt = run.dueAt + 1000
  if (run.state === TreatmentState.idle) return { ...run, state: TreatmentState.active, dueAt }

  const { zones } = run.treatment
  const zoneTime = run.zoneTime + 1
  const next = { ...run, zoneTime, time: run.time + 1, dueAt }
  if (zoneTime < (zones[run.zone]?.duration ?? 0)) {
    const { alert } = run
    if (!alert?.left) return { ...next, state: TreatmentState.active, alert: undefined }
    return { ...next, state: alert.state, alert: { ...alert, left: alert.left - 1 } }
  }
  if (run.zone + 1 >= zones.length) return { ...next, state: TreatmentState.complete }
  return { ...next, state: TreatmentState.zoneTransition, zone: run.zone + 1, zoneTime: 0 }
}
