import { type DeviceLog, deviceLogsOf } from './deviceLogs.ts'
import { facialScore, shortestCounted, type ZoneRun } from './facialScore.ts'
import { pastUseOf } from './pastUse.ts'
import type { Person } from './people.ts'
import { reportsOf } from './runReports.ts'
import type { World } from './world.ts'

/** A treatment that somebody has done with a facial device. */
export type FacialRun = {
  key: string
  /** When it began */
  at: number
  treatmentId: string
  name: string
  headId: string
  /** Seconds */
  programmed: number
  duration: number
  zones: ZoneRun[]
  result: ReturnType<typeof facialScore>
}

type Payload = {
  startTime: number
  treatmentUuid: string
  treatmentName: string
  tcsHeadId: string
  programmedDuration: number
  completedDuration: number
  zones: {
    areaBitField: number
    duration: number
    pressureAlertCount: number
    movementAlertCount: number
  }[]
}

/** A person asks for the score while they still look at the treatment's end. */
export const patience = 30 * 60 * 1000

export const isAccent = ({ headId }: FacialRun) => headId.startsWith('11')

export const isCounted = ({ duration }: FacialRun) => duration >= shortestCounted

const payloadOf = ({ payload }: DeviceLog) => payload as Payload

/** A person's treatments, the first one first. */
export function facialRunsOf(world: World, person: Person): FacialRun[] {
  const { scores } = reportsOf(world, person)
  return [...pastUseOf(world, person), ...deviceLogsOf(world, person)]
    .filter(it => it.eventName === 2 && payloadOf(it).completedDuration > 0)
    .sort((one, other) => payloadOf(one).startTime - payloadOf(other).startTime)
    .map((entry, index, logs): FacialRun => {
      const { serialNumber, id } = entry
      const log = payloadOf(entry)
      const at = log.startTime * 1000
      const next = logs[index + 1]
      const end = Math.min(at + patience, next ? payloadOf(next).startTime * 1000 : Infinity)
      const { tcsHeadId: headId, programmedDuration: programmed } = log
      const zones = log.zones.map(it => ({
        areas: it.areaBitField,
        duration: it.duration,
        pressureAlerts: it.pressureAlertCount,
        movementAlerts: it.movementAlertCount,
      }))
      // What the person was told at the end is what they find again.
      const told = scores.find(
        it =>
          log.completedDuration >= shortestCounted &&
          it.headId === headId &&
          it.programmed === programmed &&
          it.zoneCount === zones.length &&
          it.at >= at &&
          it.at < end,
      )
      return {
        key: `${serialNumber}/${id}`,
        at,
        treatmentId: log.treatmentUuid,
        name: log.treatmentName,
        headId,
        programmed,
        duration: log.completedDuration,
        zones,
        result: told?.result ?? facialScore(headId, programmed, zones),
      }
    })
}
