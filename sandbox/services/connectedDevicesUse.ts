/*
 * Reckons usage figures and score history from a person's logged runs, without storing anything.
 * The two tracking routes split the runs with periods, group them with byDay and shape each one
 * with the functions ending in Data. Every route reads the runs at the time of the request and
 * refuses with qv006 when it finds none. Days are compared as year-month-day text, whose
 * alphabetical order is also their order in time.
 */
import type { Service } from '../router.ts'
import { weekStreak } from '../world/awardRules.ts'
import { predefinedRoutines } from '../world/bodyRoutines.ts'
import { type BodyRun, type BodySession, bodyRunsOf } from '../world/bodyUse.ts'
import { addDays, dayOf, today, utcTime } from '../world/days.ts'
import { type FacialRun, facialRunsOf, isAccent } from '../world/facialUse.ts'
import { isSameId } from '../world/libraries.ts'
import { defaultTreatments, predefinedTreatments } from '../world/treatments.ts'
import { needFields, operation, refusal } from './connectedDevicesAnswer.ts'

// The maker's treatments and routines are called as they are now, in the language of whoever asks.
const nameOf = ({ treatmentId, name }: FacialRun) =>
  defaultTreatments.find(it => isSameId(it.default_treatment_id, treatmentId))?.name ??
  predefinedTreatments.find(it => isSameId(it.treatment_id, treatmentId))?.name ??
  name
/**
 * A routine that is not among the predefined ones keeps the name from its log.
 */
const routineNameOf = ({ id, name }: { id: string; name: string }) =>
  predefinedRoutines.find(it => isSameId(it.identifier, id))?.name ?? name

export const treatmentLogData = (run: FacialRun) => ({
  treatment_uuid: run.treatmentId,
  name: nameOf(run),
  date: utcTime(run.at),
  head_id: run.headId,
  programmed_treatment_duration_seconds: run.programmed,
  zones: run.zones.map(zone => ({
    area_bit_field: zone.areas,
    duration: zone.duration,
    movement_alert_count: zone.movementAlerts,
    pressure_alert_count: zone.pressureAlerts,
  })),
  has_kexi_score: run.result.hasScore,
  kexi_score: run.result.score,
  kexi_score_message: run.result.message,
})

const sessionLogData = (session: BodySession) => ({
  area_type: session.area,
  programmed_duration: session.programmed,
  duration: session.duration,
  scrub_alert_count: session.movementAlerts,
  idle_timeout_end: session.endedIdle,
})

/**
 * The caller passes only runs that have a routine; the question marks are there because the type
 * lets it be absent.
 */
const routineLogData = ({ at, routine, sessions }: BodyRun) => ({
  id: routine?.id,
  type: routine?.type,
  name: routine && routineNameOf(routine),
  date: utcTime(at),
  programmed_duration: routine?.programmed,
  steps: sessions.map(sessionLogData),
})

/** Today and the 29 days before it, and as many before those. */
const periodDays = 30
/**
 * If today is the 30th, `first` is the 1st of that month and `firstBefore` lies 30 days earlier.
 * The day `first` belongs to the current period alone, so no run is counted twice, and runs older
 * than `firstBefore` are in neither.
 */
function periods<Run extends { at: number }>(runs: Run[]) {
  const first = addDays(today(), 1 - periodDays)
  const firstBefore = addDays(first, -periodDays)
  return {
    current: runs.filter(it => dayOf(it.at) >= first),
    before: runs.filter(it => dayOf(it.at) >= firstBefore && dayOf(it.at) < first),
  }
}

/**
 * Days come in the order in which the runs first reach them, and a day without runs has no entry.
 * The order of the runs passed in therefore decides that of the answer.
 */
const byDay = <Run extends { at: number }>(runs: Run[]) =>
  [...new Set(runs.map(it => dayOf(it.at)))].map(day => {
    const ofDay = runs.filter(it => dayOf(it.at) === day)
    // The date is the time of the day's first run in the list. There is always one, as the days
    // were taken from these same runs; the 0 only satisfies the types.
    return { date: utcTime(ofDay[0]?.at ?? 0), formatted_date: day, runs: ofDay }
  })

/**
 * Checks the shape alone, which the text comparison with dayOf relies on; the dates asked for are
 * not parsed.
 */
const day = /^\d{4}-\d\d-\d\d$/
const root = '/connected-devices/api'

/** How people use their devices, as it follows from the logs. */
export const connectedDevicesUse: Service = ({ world }) => ({
  [`GET ${root}/v2/usage-tracking`]: operation(world, ({ person }) => {
    const runs = facialRunsOf(world, person)
    // Only a person without any run is refused. One whose runs are all older than the current
    // period gets counts of zero and no summaries.
    if (!runs.length) throw refusal('qv006')
    const { current, before } = periods(runs)
    // Regular treatments are whatever is not accent, so the two counts always add up to the total.
    // With 12 treatments now and 15 in the period before, `change` is -3.
    const accent = current.filter(isAccent).length
    return {
      total_treatment_count: current.length,
      regular_treatment_count: current.length - accent,
      accent_treatment_count: accent,
      change: current.length - before.length,
      week_streak: weekStreak(runs),
      daily_treatment_summaries: byDay(current).map(({ runs, ...rest }) => ({
        ...rest,
        regular_treatment_logs: runs.filter(it => !isAccent(it)).map(treatmentLogData),
        accent_treatment_logs: runs.filter(isAccent).map(treatmentLogData),
      })),
    }
  }),

  [`GET ${root}/v1/usage-tracking-corvessa`]: operation(world, ({ person }) => {
    const runs = bodyRunsOf(world, person)
    if (!runs.length) throw refusal('qv006')
    const { current, before } = periods(runs)
    // Days are counted here, not runs: three runs on one day make one active day, and `change`
    // compares days with days. Runs without a routine are flattened into a plain list of their
    // sessions.
    const days = byDay(current)
    return {
      active_days: days.length,
      change: days.length - byDay(before).length,
      daily_summaries: days.map(({ runs, ...rest }) => ({
        ...rest,
        routine_logs: runs.filter(it => it.routine).map(routineLogData),
        offline_session_logs: runs
          .filter(it => !it.routine)
          .flatMap(it => it.sessions.map(sessionLogData)),
      })),
    }
  }),

  [`POST ${root}/v1/tcs-head-summary`]: operation(world, ({ person, body }) => {
    const { head_id } = needFields(body, { head_id: 'text' })
    // Adds up all logged runs with this head, however old, not just those of the current period.
    const runs = facialRunsOf(world, person).filter(it => it.headId === head_id)
    if (!runs.length) throw refusal('qv006')
    return {
      head_summary: { duration_seconds: runs.reduce((sum, it) => sum + it.duration, 0) },
    }
  }),

  [`POST ${root}/v1/kexi-score-history`]: operation(world, ({ person, body }) => {
    const { start_date, end_date } = needFields(body, { start_date: 'text', end_date: 'text' })
    if (!day.test(start_date) || !day.test(end_date)) throw refusal('qv018')
    const runs = facialRunsOf(world, person)
    // The last run of the whole list, not of the days asked for, so it is told even when no run
    // falls into them. This relies on facialRunsOf putting the newest run at the end.
    const last = runs.at(-1)
    if (!last) throw refusal('qv006')
    // Both end days are included. A start after the end matches nothing and gives an empty
    // history.
    const asked = runs.filter(it => dayOf(it.at) >= start_date && dayOf(it.at) <= end_date)
    return {
      kexi_score_history: byDay(asked).map(it => ({
        date: it.formatted_date,
        kexi_scores: it.runs.map(run => run.result.score),
      })),
      recent_treatmentlogs: treatmentLogData(last),
    }
  }),
})
