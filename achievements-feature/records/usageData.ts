/*
 * Turns the snake_case usage summaries and treatment lists of the service into the records and
 * lookup tables the app works with. The two summary mappers go through the days and pass each log
 * to the mappers for treatment, routine and session logs. The map functions at the end build
 * tables keyed by treatment id, of the kinds that the facial mapper takes after its data. Nothing
 * here keeps state, so the tables have to be built before the facial summary is mapped.
 */
import {
  mapRoutineLogDataToRoutineLog,
  mapSessionLogDataToSessionLog,
  type ReceivedRoutineLogData,
  type SessionLogData,
} from './routineLogData'
import {
  type ByTreatment,
  mapTreatmentLogDataToTreatmentLog,
  type TreatmentLogData,
} from './treatmentLogData'
import type { CorvessaUsageSummary, UsageSummary } from './usage'

/** How the facial device was used, as the service writes it. */
export type UsageSummaryData = {
  total_treatment_count: number
  regular_treatment_count: number
  accent_treatment_count: number
  change: number
  week_streak: number
  daily_treatment_summaries: {
    date: string
    formatted_date: string
    regular_treatment_logs: TreatmentLogData[]
    accent_treatment_logs: TreatmentLogData[]
  }[]
}

export function mapUsageSummaryDataToUsageSummary(
  data: UsageSummaryData,
  ...tables: [
    defaultNames: ByTreatment<string>,
    names: ByTreatment<string>,
    zoneDurations: ByTreatment<number[]>,
  ]
): UsageSummary {
  // A log for which the mapper gives null or undefined turns into an empty array, which flatMap
  // drops. A day can therefore hold fewer logs than were sent, while the counts below are passed
  // on just as the service wrote them.
  const toLogs = (logs: TreatmentLogData[]) =>
    logs.flatMap(log => mapTreatmentLogDataToTreatmentLog(log, ...tables) ?? [])
  return {
    totalTreatmentCount: data.total_treatment_count,
    regularTreatmentCount: data.regular_treatment_count,
    accentTreatmentCount: data.accent_treatment_count,
    change: data.change,
    weekStreak: data.week_streak,
    dailyTreatmentSummaries: data.daily_treatment_summaries.map(day => ({
      date: new Date(day.date),
      formattedDate: day.formatted_date,
      regularTreatmentLogs: toLogs(day.regular_treatment_logs),
      accentTreatmentLogs: toLogs(day.accent_treatment_logs),
    })),
  }
}

/** How the body device was used, as the service writes it. */
export type CorvessaUsageSummaryData = {
  active_days: number
  change: number
  daily_summaries: {
    date: string
    formatted_date: string
    routine_logs: ReceivedRoutineLogData[]
    offline_session_logs: SessionLogData[]
  }[]
}

/**
 * Every log sent gives one record here, with none dropped. Since map also passes the index and the
 * array, a second parameter added to either log mapper would be filled with the index.
 */
export const mapCorvessaUsageSummaryDataToCorvessaUsageSummary = (
  data: CorvessaUsageSummaryData,
): CorvessaUsageSummary => ({
  activeDays: data.active_days,
  change: data.change,
  dailyUsageSummaries: data.daily_summaries.map(day => ({
    date: new Date(day.date),
    formattedDate: day.formatted_date,
    routineLogs: day.routine_logs.map(mapRoutineLogDataToRoutineLog),
    offlineSessionLogs: day.offline_session_logs.map(mapSessionLogDataToSessionLog),
  })),
})

/** What the logs of use need to know of a treatment. */
export type TreatmentData = {
  treatment_id: string
  name: string
  /**
   * A treatment without zones gets a name in the name table but no entry in the table of
   * durations.
   */
  zones?: { treatment_zone: { duration: number } }[]
}

export type PredefinedTreatmentsData = {
  default_treatments?: { default_treatment_id: string; name: string }[]
  treatments?: TreatmentData[]
}

type Entry<Value> = [treatmentId: string, value: Value]

/**
 * Keys are put in upper case, so a lookup has to do the same with its id. Of equal keys the last
 * one stays: "a1" with "X" followed by "A1" with "Y" leaves just A1 with "Y". The callers
 * therefore list the entries that should win at the end.
 */
const byTreatment = <Value>(entries: Entry<Value>[]): ByTreatment<Value> =>
  Object.fromEntries(entries.map(([id, value]) => [id.toUpperCase(), value]))

/**
 * A list left out counts as empty, so the tables can be built from an answer without defaults.
 */
const namesOfDefaults = ({ default_treatments = [] }: PredefinedTreatmentsData) =>
  default_treatments.map((it): Entry<string> => [it.default_treatment_id, it.name])

export const getDefaultTreatmentNameMapFromTreatmentData = (predefined: PredefinedTreatmentsData) =>
  byTreatment(namesOfDefaults(predefined))

/** Where an id comes twice, the person's own treatment counts. */
export const getAllTreatmentNameMapFromTreatmentData = (
  predefined: PredefinedTreatmentsData,
  own: TreatmentData[] = [],
) =>
  byTreatment([
    ...namesOfDefaults(predefined),
    ...[...(predefined.treatments ?? []), ...own].map(
      (it): Entry<string> => [it.treatment_id, it.name],
    ),
  ])

/** Seconds of each zone. Those of the default treatments are all of the same length. */
export const getAllTreatmentZoneDurationsMapFromTreatmentData = (
  predefined: PredefinedTreatmentsData,
  own: TreatmentData[] = [],
) =>
  byTreatment([
    ...namesOfDefaults(predefined).map(([id]): Entry<number[]> => [id, [30, 30, 30, 30]]),
    ...[...(predefined.treatments ?? []), ...own].flatMap(
      ({ treatment_id, zones }): Entry<number[]>[] =>
        zones ? [[treatment_id, zones.map(it => it.treatment_zone.duration)]] : [],
    ),
  ])
