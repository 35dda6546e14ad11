import {
  mapRoutineLogToRoutineLogData,
  mapSessionLogToSessionLogData,
} from '@qv/achievements-feature/records/routineLogData'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import { localIsoTime } from '@qv/services/localIsoTime'

/**
 * What the service wants to know of a run of the body device: its routine, or the one session of a
 * run without a routine. Nothing if there is no log of it.
 */
export function toRunData(
  run_uuid: string,
  routineLog: RoutineLog | undefined,
  sessionLog: SessionLog | undefined,
) {
  if (routineLog) {
    const routine_log = mapRoutineLogToRoutineLogData(routineLog)
    const date = routine_log.date && localIsoTime(routine_log.date)
    return { run_uuid, routine_log: { ...routine_log, date } }
  }
  return (
    sessionLog && {
      run_uuid,
      date: localIsoTime(Date.now()),
      session_log: mapSessionLogToSessionLogData(sessionLog),
    }
  )
}
