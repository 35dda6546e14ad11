/*
 * Turns a usage summary into the list of entries for one day. Each function finds the day by its
 * formatted date and flattens its two lists into items that tell the kinds apart. A missing
 * summary, day or list ends as an empty result.
 */
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import type { CorvessaUsageSummary, UsageSummary } from '../records/usage'

export type TreatmentLogCardItem = { treatmentLog: TreatmentLog; isAccent: boolean }

/** The treatments of a day, the newest first. */
export function treatmentsOf(
  day: string,
  summary: UsageSummary | undefined,
): TreatmentLogCardItem[] {
  const found = summary?.dailyTreatmentSummaries?.find(it => it.formattedDate === day)
  const { regularTreatmentLogs = [], accentTreatmentLogs = [] } = found ?? {}
  // The sort works on a new array, so the lists in the summary keep their order. At equal times a
  // regular treatment stays ahead of an accent one.
  return [
    ...regularTreatmentLogs.map(treatmentLog => ({ treatmentLog, isAccent: false })),
    ...accentTreatmentLogs.map(treatmentLog => ({ treatmentLog, isAccent: true })),
  ].sort((one, other) => other.treatmentLog.date - one.treatmentLog.date)
}

/**
 * An item has one of the two fields set. Declaring the other as undefined lets a reader test
 * either field directly.
 */
export type CorvessaUsageItem =
  | { routineLog: RoutineLog; offlineSessionLogs?: undefined }
  | { routineLog?: undefined; offlineSessionLogs: SessionLog[] }

/** The routines of a day, then all sessions without a routine as one. */
export function bodyUseOf(
  day: string,
  summary: CorvessaUsageSummary | undefined,
): CorvessaUsageItem[] {
  const found = summary?.dailyUsageSummaries?.find(it => it.formattedDate === day)
  const { routineLogs = [], offlineSessionLogs = [] } = found ?? {}
  return [
    ...routineLogs.map(routineLog => ({ routineLog })),
    ...(offlineSessionLogs.length > 0 ? [{ offlineSessionLogs }] : []),
  ]
}
