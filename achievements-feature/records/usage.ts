import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'

/** `date` comes back from the phone's storage as text; a day is found by `formattedDate`. */
type Day = {
  date: Date | string
  /** "yyyy-MM-dd", the local day */
  formattedDate: string
}

export type DailyTreatmentSummary = Day & {
  regularTreatmentLogs: TreatmentLog[]
  accentTreatmentLogs: TreatmentLog[]
}

/** How the facial device was used. */
export type UsageSummary = {
  totalTreatmentCount: number
  regularTreatmentCount: number
  accentTreatmentCount: number
  /** Against the period before */
  change: number
  weekStreak: number
  dailyTreatmentSummaries: DailyTreatmentSummary[]
}

export type DailyUsageSummary = Day & {
  routineLogs: RoutineLog[]
  /** Sessions without a routine */
  offlineSessionLogs: SessionLog[]
}

/** How the body device was used. */
export type CorvessaUsageSummary = {
  activeDays: number
  change: number
  dailyUsageSummaries: DailyUsageSummary[]
}
