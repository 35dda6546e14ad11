/*
 * Plays the service's answers and checks what is sent, what ends up in the score and goal stores,
 * and which errors reach the caller. `playServer` answers the requests and returns the list of
 * those sent, which grows as the calls are made. The stores are shared by the tests, so a test
 * that depends on an earlier value resets or sets it first.
 */
import type { RoutineLog } from '@qv/device-records/routines/RoutineLog'
import { defaultTreatment } from '@qv/device-records/treatments/defaultTreatments'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { playServer } from '@qv/testing/playServer'
import { hasGoal, useCorvessaGoalStore } from '../goals/goalStores'
import { DefaultGoalSet, EmptyGoalSet } from '../goals/WeeklyGoal'
import { useCorvessaKexiScoreStore, useKexiScoreHistoryStore } from '../scores/scoreStores'
import { getCorvessaJustAchievedAward } from './awards'
import { getCorvessaKexiScore, getKexiScore, getKexiScoreHistory } from './scores'
import { getCorvessaWeeklyGoal, setCorvessaWeeklyGoal } from './weeklyGoal'
import { mapCorvessaWeeklyGoalToWeeklyGoalData } from './weeklyGoalData'

/**
 * Starts with hasKexiScore false, so a true in the result can only have come from the answer.
 */
const aLog = {
  id: 't-1',
  name: 'Evening',
  date: 0,
  isAccent: false,
  programmedDuration: 120,
  zones: [{ areaBitField: 15, duration: 30, movementAlertCount: 1, pressureAlertCount: 2 }],
  hasKexiScore: false,
}
const aRoutineLog: RoutineLog = {
  id: 'r-1',
  type: 0,
  name: 'Legs',
  date: Date.parse('2024-05-01T10:00:00Z'),
  programmedDuration: 60,
  sessions: [],
}

/**
 * Returns a function because `playServer` calls its argument for an answer. Without an argument,
 * the answer has the success code and no data.
 */
const success = (data?: unknown) => () => ({ data: { code: 'qv001', data } })

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  useAuthStore.setState({ getAccessToken: async () => ({ token: 'token-1' }) })
  useCorvessaKexiScoreStore.setState({ data: undefined })
})
afterEach(() => jest.restoreAllMocks())

// The second row leaves has_kexi_score out, which counts as true, and shows that 0 is a real
// score. Without data the log comes back unchanged.
test.each([
  ['a score', { has_kexi_score: true, total_score: 82, message: 'Well done' }, true, 82],
  ['a score of 0', { total_score: 0, message: 'Well done' }, true, 0],
  ['no score', undefined, false, undefined],
])('a treatment’s log takes %s from the service', async (_, data, hasKexiScore, kexiScore) => {
  const sent = playServer(success(data))
  expect(await getKexiScore('2101', aLog, 'US-en')).toEqual({
    ...aLog,
    hasKexiScore,
    ...(data && { kexiScore, kexiScoreMessage: 'Well done' }),
  })
  expect(sent[0]?.body).toEqual({
    programmed_treatment_duration_seconds: 120,
    head_id: '2101',
    zones: [
      {
        zone_subarea: 15,
        duration_secs: 30,
        accelerometer_alert_count: 1,
        pressure_alert_count: 2,
      },
    ],
  })
})

test('the last treatment has the default treatment’s name in the person’s language', async () => {
  const german = { ...defaultTreatment, name: 'Standard' }
  useOrvantaTreatmentStore.setState({ orvantaDefaultTreatment: german })
  // The id is in lower case to show that case does not matter when ids are matched. The name
  // Default must give way to Standard from the store.
  const last = { treatment_uuid: defaultTreatment.id.toLowerCase(), name: 'Default', zones: [] }
  const sent = playServer(success({ recent_treatmentlogs: last }))
  // Months count from 0, so these are 28 March and 3 April. The time of 23:59 checks that the last
  // day does not slip into the next one.
  await getKexiScoreHistory('DE-de', new Date(2024, 2, 28), new Date(2024, 3, 3, 23, 59))
  expect(sent[0]?.body).toEqual({ start_date: '2024-03-28', end_date: '2024-04-03' })
  expect(useKexiScoreHistoryStore.getState().historyData).toMatchObject({
    dailyData: [],
    lastTreatment: { name: 'Standard' },
  })
})

test('a goal travels in seconds, and comes back in whole minutes', async () => {
  const goal = { ...EmptyGoalSet, dailyCategoryGoals: [{ categoryType: 0, duration: 15 } as const] }
  const sent = playServer(({ body }) => ({
    data: {
      code: 'qv001',
      data: {
        ...(body as object),
        daily_category_goals: [89, 90].map(duration => ({ category_type: 0, duration })),
      },
    },
  }))
  await setCorvessaWeeklyGoal('US-en', goal)
  expect(sent[0]?.body).toMatchObject({ daily_category_goals: [{ duration: 900 }] })
  const { weeklyGoal } = useCorvessaGoalStore.getState()
  expect(weeklyGoal.concerns).toEqual(goal.concerns)
  // The answer's 89 seconds round to 1 minute and its 90 to 2. On the way out, 15 minutes became
  // 15 × 60 = 900 seconds.
  expect(weeklyGoal.dailyCategoryGoals.map(it => it.duration)).toEqual([1, 2])
})

// Three states are told apart: false means that the service said there is no goal, undefined that
// nobody knows yet. A failure or an unreadable answer must not pass for there being none.
test.each([
  ['says that there is none', { data: { code: 'qv049' } }, false],
  ['does not answer', { status: 500 }, undefined],
  ['answers nonsense', { data: { code: 'qv001', data: 'Hello' } }, undefined],
  [
    'answers with a goal that has no days',
    { data: { code: 'qv001', data: { benefits: {}, daily_category_goals: [] } } },
    undefined,
  ],
])('whether there is a goal, if the service %s', async (_, answer, known) => {
  const store = useCorvessaGoalStore.getState
  // Back to the unknown state, since a goal from an earlier test would make `hasGoal` answer for
  // that one.
  store().resetWeeklyGoal()
  playServer(() => answer)
  await expect(getCorvessaWeeklyGoal('US-en')).rejects.toThrow()
  expect(hasGoal(store())).toBe(known)
})

test('an answer with a former goal does not replace one that was saved meanwhile', async () => {
  const store = useCorvessaGoalStore.getState
  const former = mapCorvessaWeeklyGoalToWeeklyGoalData({ ...DefaultGoalSet, daysPerWeek: 1 })
  playServer(() => {
    // Saves a goal while the request is still being answered, so the answer with one day per week
    // is already out of date when it arrives.
    store().setWeeklyGoal(DefaultGoalSet)
    return success(former)()
  })
  await getCorvessaWeeklyGoal('US-en')
  expect(store().weeklyGoal).toEqual(DefaultGoalSet)
})

test('a week without a goal has a score only where the service sends one', async () => {
  const week = { kexi_score: 40, today_duration: 60, daily_data: [] }
  // The code is qv049 both times; only the data decides whether there is a score to read.
  playServer(() => ({ data: { code: 'qv049', data: week } }))
  await getCorvessaKexiScore('US-en')
  expect(useCorvessaKexiScoreStore.getState().data?.kexiScore).toBe(40)
  playServer(() => ({ data: { code: 'qv049' } }))
  await expect(getCorvessaKexiScore('US-en')).rejects.toMatchObject({ kind: 'broken' })
  // The failed request must leave the score of 40 in place and not clear it.
  expect(useCorvessaKexiScoreStore.getState().data?.kexiScore).toBe(40)
})

test('a run is told of with the time of its start, and one without a log is not told of', async () => {
  const sent = playServer(success())
  expect(
    await getCorvessaJustAchievedAward('US-en', 'run-1', aRoutineLog, undefined),
  ).toBeUndefined()
  const body = sent[0]?.body as { routine_log: { date: string } } | undefined
  const date = body?.routine_log.date ?? ''
  // The offset may be any, because the time is written for the phone's own zone. The next line
  // checks that it is still the same instant.
  expect(date).toMatch(/T\d\d:\d\d:00(Z|[+-]\d\d:\d\d)$/)
  expect(Date.parse(date)).toBe(aRoutineLog.date)
  await expect(
    getCorvessaJustAchievedAward('US-en', 'run-1', undefined, undefined),
  ).rejects.toThrow('Missing log data')
  // Still the one request from above: a run without a log is refused before anything is sent.
  expect(sent).toHaveLength(1)
})
