import { dayOf } from './days.ts'
import { type DeviceLog, deviceLogsOf } from './deviceLogs.ts'
import { pastUseOf } from './pastUse.ts'
import type { Person } from './people.ts'
import { reportsOf } from './runReports.ts'
import type { World } from './world.ts'

export type BodySession = {
  area: number
  /** Seconds */
  programmed: number
  duration: number
  movementAlerts: number
  endedIdle: boolean
}

/** A run of a routine, or without one a single session. */
export type BodyRun = {
  key: string
  /** When it began */
  at: number
  routine?: { id: string; type: number; name: string; programmed: number }
  sessions: BodySession[]
}

type Payload = {
  startTime: number
  programmedDuration: number
  completedDuration: number
  scrubAlertCount: number
  idleTimeoutEnd: boolean
}

/** What the app says of a session, beside the device's own log. */
type Related = {
  runId?: string
  routineId?: string
  routineType?: number
  routineName?: string
  areaType?: number
  demoMode?: boolean
}

export const durationOf = ({ sessions }: BodyRun) =>
  sessions.reduce((total, it) => total + it.duration, 0)

function runsOfLogs(logs: DeviceLog[]): BodyRun[] {
  const runs = new Map<string, BodyRun>()
  for (const { serialNumber, id, payload, relatedData } of logs) {
    const log = payload as Payload
    const related = (relatedData ?? {}) as Related
    // A distributor has shown the device; nobody was treated.
    if (related.demoMode) continue
    const key = related.runId ?? `${serialNumber}/${id}`
    const { routineId, routineType = 0, routineName = '' } = related
    const run = runs.get(key) ?? {
      key,
      at: log.startTime * 1000,
      routine: routineId
        ? { id: routineId, type: routineType, name: routineName, programmed: 0 }
        : undefined,
      sessions: [],
    }
    runs.set(key, run)
    if (run.routine) run.routine.programmed += log.programmedDuration
    run.sessions.push({
      area: related.areaType ?? 0,
      programmed: log.programmedDuration,
      duration: log.completedDuration,
      movementAlerts: log.scrubAlertCount,
      endedIdle: log.idleTimeoutEnd,
    })
  }
  return [...runs.values()]
}

/** The app tells of a session that was started by hand under an id which the device never hears. */
function isSameSession(reported: BodyRun, logged: BodyRun) {
  const [one, other] = [reported.sessions[0], logged.sessions[0]]
  return (
    !reported.routine &&
    !logged.routine &&
    one?.programmed === other?.programmed &&
    one?.duration === other?.duration &&
    Math.abs(reported.at - logged.at) < 15 * 60 * 1000
  )
}

/** A person's runs, the first one first. One that both device and app tell of counts once. */
export function bodyRunsOf(world: World, person: Person): BodyRun[] {
  const logs = [...pastUseOf(world, person), ...deviceLogsOf(world, person)]
  const logged = runsOfLogs(logs.filter(it => it.eventName === 18))
  const reported = [...reportsOf(world, person).bodyRuns.values()]
  for (const run of reported) {
    const place = logged.findIndex(it => it.key === run.key || isSameSession(run, it))
    if (place >= 0) logged.splice(place, 1)
  }
  return [...logged, ...reported]
    .filter(it => durationOf(it) > 0)
    .sort((one, other) => one.at - other.at)
}

/** Seconds of use on each day that has some. */
export function secondsByDay(runs: BodyRun[]): Map<string, number> {
  const days = new Map<string, number>()
  for (const run of runs) {
    const day = dayOf(run.at)
    days.set(day, (days.get(day) ?? 0) + durationOf(run))
  }
  return days
}
