import type { Award } from '@qv/achievements-feature/records/Award'
import type { Device } from '@qv/device-records/devices/Device'
import type { Routine } from '@qv/device-records/routines/Routine'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'

/** What the devices' live insights add up to in a routine or session */
export type VanticMetricsData = {
  totalComfortEvents: number
  totalSerumWarnings: number
  totalMicrocurrentAdjustments: number
  totalPolarityChanges: number
}

export const EMPTY_VANTIC_METRICS_DATA: VanticMetricsData = {
  totalComfortEvents: 0,
  totalSerumWarnings: 0,
  totalMicrocurrentAdjustments: 0,
  totalPolarityChanges: 0,
}

/** The award that a use of a device has just earned, and what comes after it */
export type EarnedAwardParams = {
  award: Award
  device: Device
  /** After a treatment */
  treatmentLog?: TreatmentLog
  /** After a routine, with its log */
  routine?: Routine
  routineLog?: RoutineLog
  /** After a session that was started on the device */
  sessionLog?: SessionLog
  vanticMetricsData?: VanticMetricsData
  kexiScoreQueryFailed?: boolean
  isSampleRoutine?: boolean
}

export type TreatmentCompleteParams = {
  device: Device
  treatmentLog: TreatmentLog
  kexiScoreQueryFailed?: boolean
}

/** After a session that was started on the device */
export type SessionCompleteParams = {
  device: Device
  sessionLog: SessionLog
  vanticMetricsData: VanticMetricsData
  kexiScoreQueryFailed?: boolean
}

export type RoutineCompleteParams = {
  device: Device
  routine: Routine
  routineLog: RoutineLog
  vanticMetricsData: VanticMetricsData
  kexiScoreQueryFailed?: boolean
  isSampleRoutine?: boolean
}
