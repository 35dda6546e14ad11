/** @jest-environment ./sandbox/testEnvironment.cjs */
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'
import { today } from '../world/days.ts'

let sandbox: RunningSandbox
// Port 0 lets the system pick a free port. Each test gets a sandbox of its own, so runs, goals and
// favourites of one test do not reach the next.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0 })
})
afterEach(() => sandbox.close())

type Fields = Record<string, unknown>
type Options = { as?: string; headers?: Fields; method?: string; body?: unknown }

/**
 * Tokens by username. The map is not emptied between tests, so a token given by one sandbox has to
 * be accepted by those started after it.
 */
const tokens = new Map<string, string>()
async function tokenOf(username: string) {
  const form = { client_id: settings.oidcClientId, grant_type: 'password', username }
  const body = new URLSearchParams({ ...form, password: settings.password })
  const answer = await fetch(`${sandbox.origin}/identity/token`, { method: 'POST', body })
  return (await answer.json()).access_token as string
}

/**
 * A body turns the request into a POST unless a method is given. The headers of the options are
 * spread last, so a test can replace the token or blank the language.
 */
async function send(path: string, { as = 'customer2', headers, method, body }: Options = {}) {
  const token = tokens.get(as) ?? (await tokenOf(as))
  tokens.set(as, token)
  const answer = await fetch(sandbox.origin + path, {
    method: method ?? (body ? 'POST' : 'GET'),
    headers: {
      authorization: `Bearer ${token}`,
      language: 'US-en',
      'content-type': 'application/json',
      ...headers,
    },
    body: body ? JSON.stringify(body) : undefined,
  })
  // An answer with status 204 has no body, and parsing it as JSON would throw.
  return answer.status === 204 ? {} : answer.json()
}
const ask = (path: string, options?: Options) =>
  send(`/connected-devices/api${path}`, options) as Promise<{
    code: string
    // biome-ignore lint/suspicious/noExplicitAny: the tests say what is in it
    data?: any
  }>

const aTreatment = {
  name: 'Mine',
  description: '',
  active: true,
  head_set_id: '1',
  product_id: '',
  type: 1,
  treatment_created_at: 1,
  zones: [{ treatment_zone: { duration: 30, area_type: 0 } }],
}
/**
 * The transaction id sent on creation comes back as the treatment_id, by which the treatment is
 * later changed and deleted.
 */
const create = { ...aTreatment, transaction_id: 'AB-1' }

const aZone = { programmedDuration: 60, duration: 60, pressureAlertCount: 0, movementAlertCount: 0 }
/**
 * Whole seconds, as the startTime of a device log counts them, not the milliseconds of Date.now().
 */
const now = () => Math.floor(Date.now() / 1000)
const treatmentLog = {
  eventName: 2,
  payload: {
    treatmentUuid: 'AB-1',
    treatmentName: 'Mine',
    slotNumber: 2,
    tcsHeadId: '0102',
    programmedDuration: 120,
    completedDuration: 120,
    zones: [
      { ...aZone, areaBitField: 15 },
      { ...aZone, areaBitField: 86032 },
    ],
  },
}
const sessionLog = {
  eventName: 18,
  payload: {
    programmedDuration: 300,
    completedDuration: 300,
    notInContactDuration: 0,
    averageCurrent: 180,
    cccEventCount: 0,
    scrubAlertCount: 2,
    idleTimeoutEnd: false,
  },
}

/** As the device sends it; its runs begin now. */
const sendLog = (id: string, log: { payload: object }, more?: object) =>
  send('/device-logs', {
    body: {
      serialNumber: 'S1',
      firmwareVersion: '1.0.0',
      ownerHash: '0'.repeat(64),
      logs: [{ id, ...log, ...more, payload: { startTime: now(), ...log.payload } }],
    },
  })

// Each row holds what is wrong, the expected code, the path and the options. A row with neither
// method nor body is a GET. Setting zones to undefined really removes the field, because
// JSON.stringify drops such keys.
test.each<[string, string, string, Options]>([
  ['a wrong token', 'qv002', '/v1/treatments', { headers: { authorization: 'Bearer x' } }],
  ['no language', 'qv017', '/v1/treatments', { headers: { language: '' } }],
  ['no body', 'qv013', '/v1/treatments', { method: 'POST' }],
  ['a missing field', 'qv008', '/v1/treatments', { body: { ...create, zones: undefined } }],
  ['an unknown kind', 'qv018', '/v1/treatments', { body: { ...create, type: 7 } }],
  ['a stranger’s favourite', 'qv009', '/v1/treatments', { body: { ...create, treatment_id: 'x' } }],
  ['a change without its id', 'qv017', '/v1/treatments', { method: 'PUT', body: aTreatment }],
  [
    'a change of the maker’s own',
    'qv014',
    '/v1/treatments',
    {
      method: 'PUT',
      headers: { treatment_id: '7C1E94B2-06D5-4F3A-B8E7-51A9C0D2E601' },
      body: aTreatment,
    },
  ],
  [
    'the end of another person’s treatment',
    'qv011',
    '/v1/treatments',
    { method: 'DELETE', body: { treatment_id: '2f8d3b61-9a4c-4e17-8d05-c6b7e1f03a24' } },
  ],
  ['no goal', 'qv049', '/v1/corvessa-weekly-goal', {}],
  [
    'an event of no known kind',
    'qv018',
    '/v2/app-events',
    { body: { type: 3, date: '', data: {} } },
  ],
])('%s is answered with %s', async (_, code, path, options) => {
  // Refusals of this service come with HTTP status 200, so only the code in the body tells them
  // from a success.
  expect((await ask(path, options)).code).toBe(code)
})

test('a person makes, changes and deletes a treatment, and a second try does no harm', async () => {
  const path = '/v1/treatments'
  // The id is in lower case here and in upper case on creation: ids are matched without regard to
  // case, and the stored spelling is the one that is listed.
  const change = { method: 'PUT', headers: { treatment_id: 'ab-1' } }
  const end = { method: 'DELETE', body: { treatment_id: 'AB-1' } }
  // The awaits run one after the other, so the codes tell a story: a change before the treatment
  // exists, its creation, the same creation again, and a change that succeeds.
  const codes = [
    await ask(path, { ...change, body: aTreatment }),
    await ask(path, { body: create }),
    await ask(path, { body: create }),
    await ask(path, { ...change, body: { ...aTreatment, name: 'Yours' } }),
  ].map(it => it.code)
  expect(codes).toEqual(['qv009', 'qv001', 'qv016', 'qv001'])
  expect((await ask(path)).data).toEqual([{ ...aTreatment, treatment_id: 'AB-1', name: 'Yours' }])
  expect((await ask(path, end)).code).toBe('qv001')
  expect((await ask(path, end)).code).toBe('qv009')
  // With the last treatment gone the answer is the code for no records, not an empty list.
  expect((await ask(path)).code).toBe('qv006')
})

test('a favourite of the maker’s speaks the language of whoever asks', async () => {
  const { data } = await ask('/v1/routines/predefined')
  // The transaction id is added because creation needs one, yet the favourite comes back exactly
  // as it was offered, with the maker's own id.
  const favourite = { ...data[0], transaction_id: 'any' }
  expect((await ask('/v1/routines', { body: favourite })).data).toEqual(data[0])
  const mine = await ask('/v1/routines', { headers: { language: 'DE-de' } })
  expect(mine.data).toMatchObject([{ name: 'Wochenendritual' }])
})

test('what somebody has used is called as the maker calls it in the language of whoever asks', async () => {
  const asked = { as: 'customer', headers: { language: 'JP-ja' } }
  const face = (await ask('/v2/usage-tracking', asked)).data.daily_treatment_summaries
  const body = (await ask('/v1/usage-tracking-corvessa', asked)).data.daily_summaries
  // Each kind of summary may lack the other's list, so both are read with an empty fallback and
  // joined into one list of names.
  const names = [...face, ...body].flatMap((it: Record<string, Fields[]>) =>
    [it.regular_treatment_logs ?? [], it.routine_logs ?? []].flat().map(log => log.name),
  )
  expect(names).toEqual(expect.arrayContaining(['毎日の洗顔', '軽やかな脚', 'Slow Sunday']))
})

test('the log of a treatment raises usage, head usage and history, and earns an award', async () => {
  expect((await ask('/v2/usage-tracking')).code).toBe('qv006')
  // The app asks as soon as the treatment ends, before the device has sent its log.
  const award = ask('/v1/just-achieved-award', { body: { head_id: '0102' } })
  await sendLog('a', treatmentLog)
  // This request was begun before the log was sent and still finds the award, so the service has
  // to wait a while for a log before it answers that there is none.
  expect((await award).data).toMatchObject({
    identifier: 'facial-first-treatment',
    awardedCount: 1,
  })

  const zone = { zone_subarea: 15, duration_secs: 60, pressure_alert_count: 0 }
  // The zones differ only in the movement alerts of the first, which leave the expected total at
  // 95, the same score that usage and history must show below.
  const zones = [
    { ...zone, accelerometer_alert_count: 4 },
    { ...zone, accelerometer_alert_count: 0 },
  ]
  const told = await ask('/v1/kexi-score', {
    body: { programmed_treatment_duration_seconds: 120, head_id: '0102', zones },
  })
  expect(told.data).toMatchObject({ has_kexi_score: true, total_score: 95 })

  const usage = await ask('/v2/usage-tracking')
  expect(usage.data).toMatchObject({
    total_treatment_count: 1,
    change: 1,
    week_streak: 1,
    daily_treatment_summaries: [
      { formatted_date: today(), regular_treatment_logs: [{ name: 'Mine', kexi_score: 95 }] },
    ],
  })
  const head = await ask('/v1/tcs-head-summary', { body: { head_id: '0102' } })
  // The 120 seconds are the completedDuration of the one log sent so far.
  expect(head.data).toEqual({ head_summary: { duration_seconds: 120 } })
  const days = { start_date: today(), end_date: today() }
  const history = await ask('/v1/kexi-score-history', { body: days })
  expect(history.data.kexi_score_history).toEqual([{ date: today(), kexi_scores: [95] }])

  await sendLog('b', treatmentLog)
  const next = await ask('/v1/just-achieved-award', { body: { head_id: '0102' } })
  // The second treatment is no longer the first, so it has no award to tell.
  expect(next.code).toBe('qv006')
})

describe('a treatment is told with its own award', () => {
  // The startTime set here wins over the current time in sendLog, because the log's payload is
  // spread after it.
  const begunBefore = (seconds: number) => ({
    ...treatmentLog,
    payload: { ...treatmentLog.payload, startTime: now() - seconds },
  })
  // An answer without an award has no data, so undefined stands for "nothing achieved".
  const award = async () => {
    const { data } = await ask('/v1/just-achieved-award', { body: { head_id: '0102' } })
    return data?.identifier
  }
  // Asking for the score ends the telling of a treatment's award: until that answer has arrived
  // the same award is told again, afterwards it is not.
  const askScore = () => {
    const alerts = { pressure_alert_count: 0, accelerometer_alert_count: 0 }
    const zones = [{ zone_subarea: 1, duration_secs: 120, ...alerts }]
    const run = { programmed_treatment_duration_seconds: 120, head_id: '0102', zones }
    return ask('/v1/kexi-score', { body: run })
  }
  const first = 'facial-first-treatment'

  test('also if the log comes first, and again for who asks again', async () => {
    await sendLog('a', treatmentLog)
    expect([await award(), await award()]).toEqual([first, first])
  })

  test('also again, where the answer with its score was lost', async () => {
    await sendLog('a', treatmentLog)
    expect(await award()).toBe(first)
    // The fault strikes once. The first askScore gets the 504 and the award is still told; the
    // second one gets through, and then nothing is left to tell.
    const lost = {
      path: '/connected-devices/api/v1/kexi-score',
      status: 504,
      after: true,
      times: 1,
    }
    await send('/control/faults', { body: lost })
    await askScore()
    expect(await award()).toBe(first)
    await askScore()
    expect(await award()).toBeUndefined()
  })

  test('also if nobody has asked for the one before', async () => {
    // This earlier run, begun five minutes ago, earns the award for a first treatment. The waiting
    // request is about the run that ends now, so it must not be given that award.
    await sendLog('a', begunBefore(300))
    const asked = award()
    await sendLog('b', treatmentLog)
    expect(await asked).toBeUndefined()
  })

  test('also if the log of the one before came late', async () => {
    expect(await award()).toBeUndefined()
    await askScore()
    // The log arrives after its treatment has been scored. It earns the award, but the next
    // question belongs to a later treatment and must not get it.
    await sendLog('a', begunBefore(120))
    expect(await award()).toBeUndefined()
  })
})

test('a treatment of a few seconds is listed, without a score and for no award', async () => {
  const { payload } = treatmentLog
  // Two zones of 4 seconds make up the completedDuration of 8 below.
  const zones = payload.zones.map(it => ({ ...it, duration: 4 }))
  const startTime = now() - 200
  await sendLog('a', {
    ...treatmentLog,
    payload: { ...payload, startTime, completedDuration: 8, zones },
  })
  const zone = { duration_secs: 60, pressure_alert_count: 0, accelerometer_alert_count: 0 }
  const run = { programmed_treatment_duration_seconds: 120, head_id: '0102' }
  // The app claims 60 seconds for each zone, against 4 in the device's log. The listing must
  // follow the log, hence no score.
  const told = [1, 2].map(zone_subarea => ({ ...zone, zone_subarea }))
  await ask('/v1/kexi-score', { body: { ...run, zones: told } })
  const usage = await ask('/v2/usage-tracking')
  expect(usage.data.daily_treatment_summaries).toMatchObject([
    { regular_treatment_logs: [{ has_kexi_score: false, kexi_score: 0 }] },
  ])
  const awards = (await ask('/v1/badges-awards')).data.flatMap((it: Fields) => it.award_group)
  expect(awards.flatMap((it: Fields) => it.awards)).not.toContainEqual(
    expect.objectContaining({ awardedCount: 1 }),
  )
})

test('a routine that both app and device tell of counts once, towards the goal and its award', async () => {
  const related = {
    runId: 'run-1',
    routineId: 'r',
    routineType: 0,
    routineName: 'Legs',
    areaType: 4,
  }
  // The related data go beside the payload, not into it. The run id in them is the same one that
  // the app sends below as run_uuid.
  await sendLog('a', sessionLog, { relatedData: related })
  const session = { programmed_duration: 300, scrub_alert_count: 2, idle_timeout_end: false }
  // The app's view of the same run: 600 seconds planned in two steps, of which only the first was
  // done. The pattern cuts the fraction of a second, so "12:00:05.123Z" becomes "12:00:05Z".
  const routine_log = {
    id: 'r',
    type: 0,
    name: 'Legs',
    date: new Date().toISOString().replace(/\.\d+/, ''),
    programmed_duration: 600,
    sessions: [
      { ...session, area_type: 4, duration: 300 },
      { ...session, area_type: 5, duration: 0 },
    ],
  }
  const body = { run_uuid: 'run-1', routine_log }
  const award = await ask('/v1/corvessa-just-achieved-award', { body })
  expect(award.data).toMatchObject({ identifier: 'body-first-routine' })

  const withoutGoal = await ask('/v1/corvessa-kexi-score', { body })
  // Device and app both tell of 300 seconds, and the total is 300 rather than 600. The missing
  // goal is reported by the code, yet the day's duration still comes along.
  expect(withoutGoal).toMatchObject({ code: 'qv049', data: { today_duration: 300 } })
  // Three kinds with three benefits each give nine flags, such as restore_benefit1, all false.
  const flags = ['restore', 'revitilize', 'recovery'].flatMap(kind =>
    [1, 2, 3].map(it => [`${kind}_benefit${it}`, false]),
  )
  const goal = {
    days_per_week: 2,
    benefits: Object.fromEntries(flags),
    daily_category_goals: [{ category_type: 0, duration: 240 }],
  }
  expect((await ask('/v1/corvessa-weekly-goal', { body: goal })).data).toEqual(goal)
  // Today's 300 seconds exceed the 240 asked for, which makes one of the two days of the goal, and
  // the expected score is 50.
  expect((await ask('/v1/corvessa-kexi-score')).data).toEqual({
    kexi_score: 50,
    today_duration: 300,
    daily_data: [{ formatted_date: today(), duration: 300 }],
  })
  const usage = await ask('/v1/usage-tracking-corvessa')
  // The second step has a duration of 0, and it is listed all the same.
  expect(usage.data.daily_summaries).toMatchObject([
    { routine_logs: [{ name: 'Legs', steps: [{ area_type: 4 }, { duration: 0 }] }] },
  ])
  expect(usage.data.daily_summaries[0].routine_logs).toHaveLength(1)
})

test('sessions without a routine count once each, and those that only show the device never', async () => {
  // These values agree with sessionLog, which is how the app's account and the device's can be
  // recognised as one session.
  const session_log = {
    area_type: 0,
    programmed_duration: 300,
    duration: 300,
    scrub_alert_count: 2,
    idle_timeout_end: false,
  }
  const date = new Date().toISOString().replace(/\.\d+/, '')
  await sendLog('a', sessionLog)
  await sendLog('b', sessionLog)
  // A run in demo mode is stored like the others but must not show up in usage.
  await sendLog('c', sessionLog, { relatedData: { runId: 'shown', demoMode: true } })
  for (const run_uuid of ['1', '2'])
    await ask('/v1/corvessa-just-achieved-award', { body: { run_uuid, date, session_log } })
  const { data } = await ask('/v1/usage-tracking-corvessa')
  // Two device logs and two app reports make two sessions, not four; the demo run would have made
  // a third.
  expect(data.daily_summaries[0].offline_session_logs).toEqual([session_log, session_log])
})

test('a session counts beside one just as long that was not followed, and has not earned its award', async () => {
  const session_log = {
    area_type: 0,
    programmed_duration: 300,
    duration: 300,
    scrub_alert_count: 2,
    idle_timeout_end: false,
  }
  // The app tells nothing of this session. It takes the award for a first one, so the followed
  // session below has none to report.
  await sendLog('a', sessionLog)
  // Late enough for a log of its own, and still today shortly before midnight.
  const date = new Date(Date.now() + 5000).toISOString().replace(/\.\d+/, '')
  const body = { run_uuid: '1', date, session_log }
  const award = ask('/v1/corvessa-just-achieved-award', { body })
  await sendLog('b', sessionLog)
  expect(await award).toMatchObject({ code: 'qv006' })
  const score = await ask('/v1/corvessa-kexi-score', { body })
  // Two sessions of 300 seconds each: the one not followed, and the followed one, which app and
  // device both report but which counts once.
  expect(score.data).toMatchObject({ today_duration: 600 })
})

test('a step of a routine that an app followed after a restart counts once, for the routine', async () => {
  const related = { runId: 'run-1', routineId: 'r', routineType: 0, routineName: 'Legs' }
  await sendLog('a', sessionLog, { relatedData: related })
  const session_log = {
    area_type: 0,
    programmed_duration: 300,
    duration: 300,
    scrub_alert_count: 2,
    idle_timeout_end: false,
  }
  const date = new Date().toISOString().replace(/\.\d+/, '')
  // The app's run id differs from the routine's "run-1", so the two can't be joined by id.
  await ask('/v1/corvessa-kexi-score', { body: { run_uuid: 'followed', date, session_log } })
  const { data } = await ask('/v1/usage-tracking-corvessa')
  // The list of single sessions has to be empty, or the same 300 seconds would count twice.
  expect(data.daily_summaries).toMatchObject([
    { routine_logs: [{ name: 'Legs' }], offline_session_logs: [] },
  ])
})

test('one run more completes a streak, and a break begins it anew', async () => {
  const streak = async () => {
    const { data } = await ask('/v1/badges-awards')
    const awards = data.flatMap((it: { award_group: { awards: Fields[] }[] }) =>
      it.award_group.flatMap(group => group.awards),
    )
    return awards.find((it: Fields) => it.identifier === 'facial-week-streak')
  }
  const run = (body: Fields) => send('/control/device-runs/customer2', { body })
  // These runs lie 13 to 8 days back. Day 7 stays empty, and that gap breaks the streak one short
  // of seven.
  await run({ days: 6, daysAgo: 8 })
  expect(await streak()).toMatchObject({ progressCount: 0, awardedCount: 0, lastAwarded: '' })
  // Days 6 to 1 give six in a row without today, so the progress is 6 and nothing is awarded yet.
  await run({ days: 6, daysAgo: 1 })
  expect(await streak()).toMatchObject({ progressCount: 6, awardedCount: 0 })
  // Today's run is the seventh. The award is given and the progress starts again from 0.
  await run({ daysAgo: 0 })
  expect(await streak()).toMatchObject({ progressCount: 0, awardedCount: 1 })
  const award = await ask('/v1/just-achieved-award', { body: { head_id: '0102' } })
  expect(award.data).toMatchObject({ name: 'Seven in a Row' })
})

test('the month behind “customer” has use of every kind, and badges of every state', async () => {
  const as = 'customer'
  const face = (await ask('/v2/usage-tracking', { as })).data
  const body = (await ask('/v1/usage-tracking-corvessa', { as })).data
  expect(face.accent_treatment_count).toBeGreaterThan(0)
  // More treatments than listed days means that some day has several, and fewer than 30 days means
  // that some day has none.
  expect(face.total_treatment_count).toBeGreaterThan(face.daily_treatment_summaries.length)
  expect(face.daily_treatment_summaries.length).toBeLessThan(30)
  expect(body.daily_summaries.flatMap((it: Fields) => it.offline_session_logs)).not.toEqual([])
  for (const path of ['/v1/badges-awards', '/v1/corvessa-badges-awards']) {
    const awards = (await ask(path, { as })).data.flatMap(
      (it: { award_group: { awards: Fields[] }[] }) => it.award_group.flatMap(it => it.awards),
    )
    // Matching a list of one also checks its length: exactly one award is promoted, and it is one
    // not yet earned.
    expect(awards.filter((it: Fields) => it.promoted)).toMatchObject([{ lastAwarded: '' }])
    expect(awards.some((it: Fields) => it.lastAwarded)).toBe(true)
  }
})
