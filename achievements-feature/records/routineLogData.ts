import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { CorvessaSessionLog } from '@qv/qde-engine/protocol/CorvessaSession'

/** A session of a body device as the service writes it. */
export type SessionLogData = {
  area_type: CorvessaAreaType
  programmed_duration: number
  duration: number
  scrub_alert_count: number
  idle_timeout_end: boolean
}

type RoutineFacts = Pick<RoutineLog, 'id' | 'type' | 'name' | 'date'> & {
  programmed_duration: number
}

/** A run of a routine as the service takes it. It gives the sessions back under another name. */
export type RoutineLogData = RoutineFacts & { sessions: SessionLogData[] }
export type ReceivedRoutineLogData = RoutineFacts & { steps: SessionLogData[] }

export const mapSessionLogToSessionLogData = (log: SessionLog): SessionLogData => ({
  area_type: log.area,
  programmed_duration: log.programmedDuration,
  duration: log.duration,
  scrub_alert_count: log.movementAlertCount,
  idle_timeout_end: log.idleTimeoutEnd,
})

export const mapSessionLogDataToSessionLog = (data: SessionLogData): SessionLog => ({
  area: data.area_type,
  programmedDuration: data.programmed_duration,
  duration: data.duration,
  movementAlertCount: data.scrub_alert_count,
  idleTimeoutEnd: data.idle_timeout_end,
})

export const mapRoutineLogToRoutineLogData = (log: RoutineLog): RoutineLogData => ({
  id: log.id,
  type: log.type,
  name: log.name,
  date: log.date,
  programmed_duration: log.programmedDuration,
  sessions: log.sessions.map(mapSessionLogToSessionLogData),
})

export const mapRoutineLogDataToRoutineLog = (data: ReceivedRoutineLogData): RoutineLog => ({
  id: data.id,
  type: data.type,
  name: data.name,
  date: data.date,
  programmedDuration: data.programmed_duration,
  sessions: data.steps.map(mapSessionLogDataToSessionLog),
})

/** The device does not know which part of the body it treats: whoever ran the session adds it. */
export const createCorvessaSessionLogFromBLESessionLog = (log: CorvessaSessionLog): SessionLog => ({
  area: CorvessaAreaType.restoreLeftLowerLeg,
  programmedDuration: log.programmedDuration,
  duration: log.completedDuration,
  movementAlertCount: log.scrubAlertCount,
  idleTimeoutEnd: log.idleTimeoutEnd,
  averageMicrocurrent: log.averageCurrent,
  ccEventCount: log.cccEventCount,
})
