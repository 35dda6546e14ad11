/** @jest-environment ./testing/testEnvironment.cjs */

import { useAchievementsStore } from '@qv/achievements-feature/achievementsStore'
import { AwardInputType } from '@qv/achievements-feature/records/AwardInputType'
import {
  getAwardCategories,
  getCorvessaUsageTracking,
  getUsageTracking,
  sendAppEvent,
} from '@qv/achievements-feature/usageService'
import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import type { RoutineLog, SessionLog } from '@qv/device-records/routines/RoutineLog'
import { randomUuid } from '@qv/platform/random'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { useCorvessaGoalStore } from '../goals/goalStores'
import { DefaultGoalSet } from '../goals/WeeklyGoal'
import {
  useCorvessaKexiScoreStore,
  useHeadUsageStore,
  useKexiScoreHistoryStore,
} from '../scores/scoreStores'
import { getCorvessaJustAchievedAward, getJustAchievedAward } from './awards'
import {
  getDevices,
  getDeviceTreatmentSlots,
  setDeviceTreatmentSlots,
  setMyDevices,
} from './devices'
import { getCorvessaKexiScore, getHeadUsage, getKexiScore, initKexiScoreData } from './scores'
import { setCorvessaWeeklyGoal } from './weeklyGoal'

// The sandbox refuses what the service would, so that these also tell whether the requests are right.

let sandbox: TestSandbox

const language = 'US-en'
/**
 * Fetches the state at each call, since an object taken before loadAchievements would not show
 * what the loading changed.
 */
const achievements = () => useAchievementsStore.getState()
/**
 * Asks for usage and award categories of both device types one after another; the first failure
 * ends it and, with it, the test.
 */
const loadAchievements = async () => {
  await getUsageTracking(language)
  await getCorvessaUsageTracking(language)
  await getAwardCategories(DeviceType.Glisane, language)
  await getAwardCategories(DeviceType.Corvessa, language)
}

/**
 * A session that ran its full 120, with no alerts and no timeout. The weekly goal test counts on
 * this duration.
 */
const session: SessionLog = {
  area: CorvessaAreaType.restoreAbdomen,
  programmedDuration: 120,
  duration: 120,
  movementAlertCount: 0,
  idleTimeoutEnd: false,
}
/**
 * Its one session makes up the whole 120, so the routine and the session each stand for the same
 * amount in the sums below.
 */
const routine: RoutineLog = {
  id: randomUuid(),
  type: 0,
  name: 'Abdomen',
  date: Date.now(),
  programmedDuration: 120,
  sessions: [session],
}

// Each test gets its own sandbox and account, so the counts that one test raises do not reach the
// next.
beforeEach(async () => {
  sandbox = await openTestAccount()
})
afterEach(async () => {
  // Mocks are restored before the sandbox closes, so they are gone even if closing fails.
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a treatment raises usage and score, and is the last one', async () => {
  await loadAchievements()
  const before = achievements().usageSummary?.totalTreatmentCount ?? 0
  // Shows that the first loading brought a summary: without one, before would be the fallback 0
  // and the comparison below would mean little.
  expect(before).toBeGreaterThan(0)
  // Has the sandbox add a run for the customer, outside the app's own functions. The stored usage
  // is then loaded again, as the count is compared in the store.
  await sandbox.control('device-runs/customer', {})
  await loadAchievements()
  expect(achievements().usageSummary?.totalTreatmentCount).toBe(before + 1)

  // A failure here does not end the test by itself. What counts is whether the history reached the
  // store, which the check of last decides.
  await initKexiScoreData(language).catch(() => {})
  const last = useKexiScoreHistoryStore.getState().historyData?.lastTreatment
  if (!last) throw new Error('There is no last treatment')
  // The last treatment must be under two minutes old, 120,000 milliseconds, which tells the run
  // just made from older ones in the history.
  expect(Date.now() - last.date).toBeLessThan(120_000)
  expect(await getKexiScore('2101', last, language)).toMatchObject({ name: last.name })
  await getJustAchievedAward('2101', language)
})

test('a run of the body device counts towards the weekly goal', async () => {
  await setCorvessaWeeklyGoal(language, DefaultGoalSet)
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual(DefaultGoalSet)
  await getCorvessaKexiScore(language)
  const today = () => useCorvessaKexiScoreStore.getState().data?.todayDuration ?? Number.NaN
  const before = today()
  // Passing the routine along is what adds to today's duration: the call before it, with the
  // language alone, gave the starting value.
  await getCorvessaKexiScore(language, randomUuid(), routine)
  expect(today()).toBe(before + 120)
  await getCorvessaJustAchievedAward(language, randomUuid(), undefined, session)
  await getCorvessaKexiScore(language)
  // The routine brought 120 and the session sent with the award question another 120, so the sum
  // is 240 above the start. The score is asked for again first, because today() only reads the
  // store.
  expect(today()).toBe(before + 240)
})

test('a new customer has no use and no failures', async () => {
  // Signs in as another customer in place of the one the test began with, before anything is
  // loaded.
  await useAuthStore.getState().customSignIn('customer2', 'pelto')
  await loadAchievements()
  expect(achievements()).toMatchObject({
    usageSummary: { totalTreatmentCount: 0 },
    corvessaUsageSummary: { activeDays: 0 },
  })
  await getHeadUsage(language, '2101')
  expect(useHeadUsageStore.getState().headUsages).toEqual([])
  expect(await getJustAchievedAward('2101', language)).toBeUndefined()
})

// Has no expectations of its own: a rejection at any of the awaited calls fails it.
test('the service takes what the app tells of pairings and devices', async () => {
  await sendAppEvent(language, AwardInputType.corvessaPairing, { serialNumber: 'S1' })
  await getDevices(language)
  await setMyDevices(language)
  await getDeviceTreatmentSlots(language)
  await setDeviceTreatmentSlots(language)
})
