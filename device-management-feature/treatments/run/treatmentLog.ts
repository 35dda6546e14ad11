import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { TreatmentState } from '@qv/qde-engine/protocol/enumerations'

/** A zone of the treatment, with the treated parts of the face as the log names them */
export type RunZone = { duration: number; areaBitField: number }

/** Where the device is in its treatment */
export type Place = {
  treatmentState: TreatmentState
  activeZoneIndex: number
  /** Seconds */
  zoneTimeElapsed: number
}

const logged = ({ areaBitField, duration: programmedDuration }: RunZone, duration: number) => ({
  areaBitField,
  duration,
  movementAlertCount: 0,
  pressureAlertCount: 0,
  programmedDuration,
})

export const sumOfDurations = (zones: readonly { duration: number }[]) =>
  zones.reduce((sum, zone) => sum + zone.duration, 0)

/** Writes what a report says into the log. What the device has left behind was run in full. */
export function updateLog(log: TreatmentLog, zones: readonly RunZone[], place: Place) {
  const { treatmentState, activeZoneIndex, zoneTimeElapsed } = place
  while (log.zones.length < activeZoneIndex) {
    const passed = zones[log.zones.length]
    if (!passed) break
    log.zones.push(logged(passed, passed.duration))
  }
  if (log.zones.length === activeZoneIndex) {
    completeZone(log, zones, activeZoneIndex - 1)
    const entered = zones[activeZoneIndex]
    if (entered) log.zones.push(logged(entered, 0))
  }
  const active = log.zones[activeZoneIndex]
  if (!active) return
  if (zoneTimeElapsed !== 0) active.duration = zoneTimeElapsed
  if (treatmentState === TreatmentState.MovementAlert) active.movementAlertCount += 1
  if (treatmentState === TreatmentState.PressureAlert) active.pressureAlertCount += 1
}

export function completeZone(log: TreatmentLog, zones: readonly RunZone[], index: number) {
  const [run, zone] = [log.zones[index], zones[index]]
  if (run && zone) run.duration = zone.duration
}

/** Adds the zones that were never reached. */
export function padLog(log: TreatmentLog, zones: readonly RunZone[]) {
  for (const { areaBitField } of zones.slice(log.zones.length))
    log.zones.push({ areaBitField, duration: 0, movementAlertCount: 0, pressureAlertCount: 0 })
}
