/*
 * Takes in what the app tells of facial treatments and body runs, and answers with scores and
 * awards. Facial scores are reckoned from the zones in the request and added to the person's
 * reports; body runs go through readRun and are kept there under their run_uuid. Device logs
 * arrive separately, so treatmentAtHand and keepRun look again every 200 ms for a limited time
 * before the answer is worked out. A facial score that has been told moves treatmentAtHand on to
 * the next treatment, which ties the award route to the score route.
 */
import { setTimeout as wait } from 'node:timers/promises'
import type { Fields } from '../cms/fields.ts'
import type { Service } from '../router.ts'
import { awardData, earnedBy } from '../world/awards.ts'
import { bodyAwards } from '../world/bodyAwards.ts'
import { awaitsLog, type BodyRun, bodyRunsOf } from '../world/bodyUse.ts'
import { facialAwards } from '../world/facialAwards.ts'
import { facialScore } from '../world/facialScore.ts'
import { facialRunsOf, isCounted, patience } from '../world/facialUse.ts'
import type { Person } from '../world/people.ts'
import { reportsOf } from '../world/runReports.ts'
import { weeklyGoalOf } from '../world/weeklyGoals.ts'
import { weeklyScore } from '../world/weeklyScore.ts'
import type { World } from '../world/world.ts'
import { needFields, operation, refusal } from './connectedDevicesAnswer.ts'

function readZone(value: unknown) {
  const zone = needFields(value, {
    zone_subarea: 'number',
    duration_secs: 'number',
    accelerometer_alert_count: 'number',
    pressure_alert_count: 'number',
  })
  return {
    areas: zone.zone_subarea,
    duration: zone.duration_secs,
    movementAlerts: zone.accelerometer_alert_count,
    pressureAlerts: zone.pressure_alert_count,
  }
}

function readSession(value: unknown) {
  const session = needFields(value, {
    area_type: 'number',
    programmed_duration: 'number',
    duration: 'number',
    scrub_alert_count: 'number',
    idle_timeout_end: 'flag',
  })
  return {
    area: session.area_type,
    programmed: session.programmed_duration,
    duration: session.duration,
    movementAlerts: session.scrub_alert_count,
    endedIdle: session.idle_timeout_end,
  }
}

/** Days and times come as text, with the phone's own offset. */
function readTime(value: unknown): number {
  // The offset is required because Date.parse would read a text without one in the server's own
  // time zone. A time of 08:00:00+02:00 becomes the instant of 06:00 UTC.
  const isTime = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(Z|[+-]\d\d:\d\d)$/.test(String(value))
  if (!isTime) throw refusal('qv018', { message: `Invalid Type: "${value}" is no time` })
  return Date.parse(String(value))
}

/**
 * Reads two shapes of body into one. Without routine_log there is a single session, a date is
 * required and the run has no routine; with it there is a list of sessions and the date may be
 * missing. Later code tells the two apart by `routine`.
 */
function readRun(body: Fields): BodyRun {
  const { run_uuid: key } = needFields(body, { run_uuid: 'text' })
  if (!('routine_log' in body)) {
    const { session_log } = needFields(body, { date: 'text', session_log: 'record' })
    return { key, at: readTime(body.date), sessions: [readSession(session_log)] }
  }
  const log = needFields(body.routine_log, {
    id: 'text',
    type: 'number',
    name: 'text',
    programmed_duration: 'number',
    sessions: 'list',
  })
  // Taken from the raw log, since needFields was not asked for it and would be the wrong place for
  // a field that may be absent.
  const { date } = body.routine_log as Fields
  return {
    key,
    // A run without a time has only just ended.
    at: date ? readTime(date) : Date.now(),
    routine: { id: log.id, type: log.type, name: log.name, programmed: log.programmed_duration },
    sessions: log.sessions.map(readSession),
  }
}

/**
 * What the award rules get to see. Facial runs that do not count are dropped here, whereas bodyUse
 * passes on all body runs.
 */
const facialUse = (world: World, person: Person) => ({
  runs: facialRunsOf(world, person).filter(isCounted),
  events: reportsOf(world, person).events,
})
const bodyUse = (world: World, person: Person) => ({
  runs: bodyRunsOf(world, person),
  events: reportsOf(world, person).events,
})

/**
 * The treatment whose award the app asks for, as it does at the end of each. The device's log comes
 * about a second later, or was there first, or does not come. Once a treatment has its score, which
 * the app asks for after the award, the next question is about another one. Who did not get that
 * answer asks for both again.
 */
async function treatmentAtHand(world: World, person: Person): Promise<string | undefined> {
  // Scores whose answer did not go out are skipped, so asking again still finds the same
  // treatment.
  const lastScore = reportsOf(world, person).scores.findLast(it => it.isTold)?.at ?? 0
  // The later of the two limits holds: a run must be newer than the last told score and also no
  // older than `patience` milliseconds.
  const since = Math.max(lastScore, Date.now() - patience)
  // Reads the runs anew at each call, since logs can arrive between two waits. A run at 10000 may
  // have ended up to a second later, but not after it was received: with receivedAt 10700 it
  // counts as 10700, which is newer than a score at 10500 and older than one at 10800.
  const latest = () =>
    facialRunsOf(world, person).findLast(
      // Devices write whole seconds.
      it => isCounted(it) && Math.min(it.at + 1000, it.receivedAt) > since,
    )?.key
  // Even a run that is already there may be followed by a newer log, so it gets 8 waits, about 1.6
  // seconds. With no run there are 15, about 3 seconds. The loop ends as soon as the latest key
  // changes.
  const first = latest()
  for (let tries = first ? 8 : 15; tries > 0 && latest() === first; tries--) await wait(200)
  return latest()
}

/** Pairings and saved presets */
const eventTypes = [1, 2, 7]
const root = '/connected-devices/api'

/** What the app tells of a run, and asks about it: its score and its award. */
export const connectedDevicesRuns: Service = ({ world }) => {
  // Without a goal the answer is a refusal, but one that carries the same data. That is why the
  // score is reckoned before the goal is checked.
  const scoreOf = (person: Person) => {
    const goal = weeklyGoalOf(world, person)
    const { score, today, days } = weeklyScore(bodyRunsOf(world, person), goal)
    const data = {
      kexi_score: score,
      today_duration: today,
      daily_data: days.map(({ day, duration }) => ({ formatted_date: day, duration })),
    }
    if (!goal) throw refusal('qv049', { data })
    return data
  }
  // Stores the run and then waits for its log for at most ten times 200 ms. After those two
  // seconds it returns the run, with or without the log.
  const keepRun = async (person: Person, body: Fields) => {
    const { bodyRuns } = reportsOf(world, person)
    const told = readRun(body)
    // The first time told for a key stays. A run without a date would otherwise move to the
    // present whenever the app sends it again, as it may for the score and then for the award.
    const run = { ...told, at: bodyRuns.get(told.key)?.at ?? told.at }
    bodyRuns.set(run.key, run)
    // The device's log comes about a second later.
    for (let tries = 10; tries > 0 && awaitsLog(world, person, run); tries--) await wait(200)
    return run
  }

  return {
    [`POST ${root}/v1/kexi-score`]: operation(world, ({ person, body, response }) => {
      const request = needFields(body, {
        programmed_treatment_duration_seconds: 'number',
        head_id: 'text',
        zones: 'list',
      })
      const { head_id: headId, programmed_treatment_duration_seconds: programmed } = request
      const zones = request.zones.map(readZone)
      const result = facialScore(headId, programmed, zones)
      const { scores } = reportsOf(world, person)
      const zoneCount = zones.length
      // The same object must stay in the list, because isTold is changed on it after the answer
      // has gone out.
      const score = { at: Date.now(), headId, programmed, zoneCount, result, isTold: false }
      scores.push(score)
      // `finish` comes once the whole answer has been handed over, so a connection that breaks
      // before that leaves isTold false. An answer with another status than 200 does not count as
      // told either.
      response.once('finish', () => {
        score.isTold = response.statusCode === 200
      })
      return {
        has_kexi_score: result.hasScore,
        total_score: result.score,
        message: result.message,
      }
    }),
    [`POST ${root}/v1/just-achieved-award`]: operation(world, async ({ person, body }) => {
      needFields(body, { head_id: 'text' })
      const key = await treatmentAtHand(world, person)
      const award = key && earnedBy(facialAwards, facialUse(world, person), key)
      if (!award) throw refusal('qv006')
      return award
    }),

    [`GET ${root}/v1/corvessa-kexi-score`]: operation(world, ({ person }) => scoreOf(person)),
    [`POST ${root}/v1/corvessa-kexi-score`]: operation(world, async ({ person, body }) => {
      await keepRun(person, body)
      return scoreOf(person)
    }),
    [`POST ${root}/v1/corvessa-just-achieved-award`]: operation(world, async ({ person, body }) => {
      // Keeps the run as the score route does, so the award can be asked for first or alone.
      const { key } = await keepRun(person, body)
      const award = earnedBy(bodyAwards, bodyUse(world, person), key)
      if (!award) throw refusal('qv006')
      return award
    }),

    [`GET ${root}/v1/badges-awards`]: operation(world, ({ person }) =>
      awardData(facialAwards, facialUse(world, person)),
    ),
    [`GET ${root}/v1/corvessa-badges-awards`]: operation(world, ({ person }) =>
      awardData(bodyAwards, bodyUse(world, person)),
    ),
    [`POST ${root}/v2/app-events`]: operation(world, ({ person, body }) => {
      const { type } = needFields(body, { type: 'number', date: 'text' })
      // Comes before the check of the type, so an empty list gives qv012 whatever the type is. A
      // body without data passes.
      if (Array.isArray(body.data) && !body.data.length) throw refusal('qv012')
      if (!eventTypes.includes(type)) throw refusal('qv018')
      reportsOf(world, person).events.push({ type, at: readTime(body.date) })
    }),
  }
}
