import { randomUUID } from 'node:crypto'
import { inLocale } from '../cms/content.ts'
import { all_glisane_treatment_zones } from '../content/devices/all_glisane_treatment_zones.ts'
import type { predefinedRoutines } from './bodyRoutines.ts'
import type { DeviceLog } from './deviceLogs.ts'
import type { predefinedTreatments } from './treatments.ts'

type Treatment = Pick<(typeof predefinedTreatments)[number], 'treatment_id' | 'name' | 'zones'>
type Routine = (typeof predefinedRoutines)[number]

/** How well somebody has done it. */
type Manner = {
  /** The part of the planned time after which they stopped */
  share?: number
  /** Seconds of each kind of alert in each zone, or alerts in each session */
  pressure?: number
  movement?: number
}

/** Devices write names in the language in which they got them. */
const asText = (name: unknown) => String(inLocale(name, 'US-en'))

/** Each part of the face that a zone covers has a bit. */
const areaBits = (zone: number) =>
  (all_glisane_treatment_zones.treatment_zone_areas[zone]?.treatment_zone_area.sub_areas ?? [])
    .map(part => 2 ** part)
    .reduce((sum, bit) => sum + bit, 0)

const seconds = (time: number) => Math.floor(time / 1000)

const deviceLog = (
  serialNumber: string,
  eventName: number,
  startTime: number,
  payload: { completedDuration: number; [field: string]: unknown },
  relatedData?: unknown,
): DeviceLog => ({
  serialNumber,
  firmwareVersion: '1.4.2',
  id: `${startTime.toString(36)}-${eventName}`,
  eventName,
  payload: { startTime, ...payload },
  relatedData,
  receivedAt: new Date((startTime + payload.completedDuration + 2) * 1000).toISOString(),
})

const rightEye = 4
const leftEye = 5
const headFor = (zones: Treatment['zones']) =>
  zones.some(it => [rightEye, leftEye].includes(it.treatment_zone.area_type)) ? '1101' : '0102'

/** What a facial device stores of a treatment that began at a time. */
export function treatmentLog(
  time: number,
  { treatment_id, name, zones }: Treatment,
  { head = headFor(zones), share = 1, pressure = 0, movement = 0 }: Manner & { head?: string } = {},
): DeviceLog {
  const durations = zones.map(it => it.treatment_zone.duration)
  const programmedDuration = durations.reduce((sum, it) => sum + it, 0)
  const completedDuration = Math.round(programmedDuration * share)
  let left = completedDuration
  return deviceLog('GA24031177', 2, seconds(time), {
    treatmentUuid: treatment_id,
    treatmentName: asText(name),
    slotNumber: 1,
    tcsHeadId: head,
    programmedDuration,
    completedDuration,
    zones: zones.map(({ treatment_zone: { area_type, duration } }) => {
      const done = Math.min(duration, left)
      left -= done
      return {
        areaBitField: areaBits(area_type),
        programmedDuration: duration,
        duration: done,
        pressureAlertCount: Math.min(pressure, done),
        movementAlertCount: Math.min(movement, done),
      }
    }),
  })
}

const serialOfBody = 'CO24080912'

/** What a body device stores of a session. Without related data it ran without the app. */
export const sessionLog = (
  time: number,
  programmedDuration: number,
  { share = 1, movement = 0 }: Manner = {},
  relatedData?: unknown,
): DeviceLog => {
  const completedDuration = Math.round(programmedDuration * share)
  return deviceLog(
    serialOfBody,
    18,
    seconds(time),
    {
      programmedDuration,
      completedDuration,
      notInContactDuration: 4,
      actualDuration: completedDuration + 4,
      averageCurrent: 182,
      cccEventCount: 1,
      shortPauseCount: 1,
      mediumPauseCount: 0,
      longPauseCount: 0,
      scrubAlertCount: movement,
      idleTimeoutEnd: share < 0.3,
    },
    relatedData,
  )
}

/** What a body device stores of a routine: a session for each step. */
export function routineLogs(time: number, routine: Routine, manner: Manner = {}): DeviceLog[] {
  const runId = randomUUID()
  let begin = time
  return routine.steps.map(({ duration, area_type }, stepIndex) => {
    const log = sessionLog(begin, duration, manner, {
      runId,
      routineId: routine.identifier,
      routineType: routine.type,
      routineSource: routine.source,
      routineName: asText(routine.name),
      stepIndex,
      stepCount: routine.steps.length,
      areaType: area_type,
      demoMode: false,
    })
    begin += (duration + 10) * 1000
    return log
  })
}
