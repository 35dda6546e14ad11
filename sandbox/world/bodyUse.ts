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

const durationOf = ({ sessions }: BodyRun) => sessions.reduce((total, it) => total + it.duration, 0)

const relatedTo = ({ relatedData }: DeviceLog) => (relatedData ?? {}) as Related
const keyOf = (log: DeviceLog) => relatedTo(log).runId ?? `${log.serialNumber}/${log.id}`

function runsOfLogs(logs: DeviceLog[]): BodyRun[] {
  const runs = new Map<string, BodyRun>()
  for (const entry of logs) {
    const log = entry.payload as Payload
    const related = relatedTo(entry)
    const key = keyOf(entry)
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

/** How long a log was there when the app told of its session, in milliseconds; less than 0 if it came later */
const ageOf = (log: DeviceLog, { at }: BodyRun) => at - Date.parse(log.receivedAt)

/**
 * The app tells of a session without a routine under an id which the device never hears. Its log is
 * the one that came about then: an earlier session may have been just as long.
 */
function findLogOf(run: BodyRun, logs: DeviceLog[]) {
  const [session] = run.sessions
  if (run.routine) return undefined
  const alike = logs
    .filter(({ payload }) => {
      const { startTime, programmedDuration, completedDuration } = payload as Payload
      return (
        programmedDuration === session?.programmed &&
        completedDuration === session.duration &&
        Math.abs(run.at - startTime * 1000) < 15 * 60 * 1000
      )
    })
    .sort((one, other) => Math.abs(ageOf(one, run)) - Math.abs(ageOf(other, run)))
  return alike.find(it => !relatedTo(it).routineId) ?? alike[0]
}

/** Whether the log that looks like this run's may be that of an earlier one, until its own has come. */
export function awaitsLog(world: World, person: Person, run: BodyRun): boolean {
  const found = findLogOf(run, deviceLogsOf(world, person))
  return found !== undefined && ageOf(found, run) > 3000
}

/** A person's runs, the first one first. One that both device and app tell of counts once. */
export function bodyRunsOf(world: World, person: Person): BodyRun[] {
  let logs = [...pastUseOf(world, person), ...deviceLogsOf(world, person)].filter(
    // In demo mode a distributor has shown the device; nobody was treated.
    it => it.eventName === 18 && !relatedTo(it).demoMode,
  )
  const reported = [...reportsOf(world, person).bodyRuns.values()].filter(run => {
    const own = findLogOf(run, logs)
    // An app that was closed in the middle of a routine has seen only how its session ended.
    if (own && relatedTo(own).routineId) return false
    logs = logs.filter(it => it !== own && keyOf(it) !== run.key)
    return true
  })
  return [...runsOfLogs(logs), ...reported]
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
