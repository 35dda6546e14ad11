import type { CorvessaAreaType } from './CorvessaAreaType'
import type { CorvessaRoutineType } from './CorvessaRoutineType'

/** One session of a body device: a step of a routine, or one run without a routine. */
export type SessionLog = {
  area: CorvessaAreaType
  /** Seconds */
  programmedDuration: number
  duration: number
  movementAlertCount: number
  /** The session ended because the device lay idle. */
  idleTimeoutEnd: boolean
  // Only known of sessions that the device has just logged.
  averageMicrocurrent?: number
  ccEventCount?: number
}

/** One run of a routine. */
export type RoutineLog = {
  id: string
  type: CorvessaRoutineType
  name: string
  /** Milliseconds since 1970 for a run of this phone, else the service's text */
  date: number | string
  /** Seconds */
  programmedDuration: number
  sessions: SessionLog[]
}
