import type { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import type { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { CorvessaRoutineSourceType } from '@qv/device-records/routines/Routine'

/** What the app says of a body device's session. The service finds it beside the session's log. */
export type SessionRelatedData = {
  /** The same for all sessions of one run of a routine */
  runId: string
  routineId: string
  routineType: CorvessaRoutineType
  routineSource: CorvessaRoutineSourceType
  routineName: string
  /** From 0, among the steps that have a duration */
  stepIndex: number
  stepCount: number
  areaType: CorvessaAreaType
  /** A distributor shows the device; nobody was treated. */
  demoMode: boolean
}
