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
  /** When its log came */
  receivedAt: number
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

/** The clock of a device that is sped up may be ahead. */
const beginOf = (log: DeviceLog) =>
  Math.min(payloadOf(log).startTime * 1000, Date.parse(log.receivedAt))

/** A person's treatments, the first one first. */
export function facialRunsOf(world: World, person: Person): FacialRun[] {
  const { scores } = reportsOf(world, person)
  return [...pastUseOf(world, person), ...deviceLogsOf(world, person)]
    .filter(it => it.eventName === 2 && payloadOf(it).completedDuration > 0)
    .sort((one, other) => beginOf(one) - beginOf(other))
    .map((entry, index, logs): FacialRun => {
      const { serialNumber, id } = entry
      const log = payloadOf(entry)
      const at = beginOf(entry)
      const next = logs[index + 1]
      const end = Math.min(at + patience, next ? beginOf(next) : Infinity)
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
        receivedAt: Date.parse(entry.receivedAt),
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
