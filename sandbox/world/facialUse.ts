import { deviceLogsOf } from './deviceLogs.ts'
import { facialScore, type ZoneRun } from './facialScore.ts'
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
const patience = 30 * 60 * 1000

export const isAccent = ({ headId }: FacialRun) => headId.startsWith('11')

/** A person's treatments, the first one first. */
export function facialRunsOf(world: World, person: Person): FacialRun[] {
  const { scores } = reportsOf(world, person)
  const logs = [...pastUseOf(world, person), ...deviceLogsOf(world, person)]
  const runs = logs
    .filter(it => it.eventName === 2)
    .map(({ serialNumber, id, payload }): FacialRun => {
      const log = payload as Payload
      const at = log.startTime * 1000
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
          it.headId === headId &&
          it.programmed === programmed &&
          it.zoneCount === zones.length &&
          it.at >= at &&
          it.at < at + patience,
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
  return runs.filter(it => it.duration > 0).sort((one, other) => one.at - other.at)
}
