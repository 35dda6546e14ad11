/** @jest-environment ./testing/testEnvironment.cjs */

import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { daysFrom, localDay } from '@qv/services/localDay'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { DefaultGoalSet, EmptyGoalSet } from '../../goals/WeeklyGoal'
import { getCorvessaWeeklyGoal } from '../../service/weeklyGoal'
import { KexiScoreInfoScreen } from '../info/KexiScoreInfoScreen'
import type { KexiScoreDetailsParams } from '../KexiScoreInfoType'
import { useCorvessaKexiScoreStore, useKexiScoreHistoryStore } from '../scoreStores'
import { KexiScoreDetailsScreen } from './KexiScoreDetailsScreen'

/**
 * Serves both to make the score requests fail and to count them.
 */
const service = '/connected-devices/api/v1/corvessa-kexi-score'
/**
 * Only the type matters to these tests, as it decides which details the page draws.
 */
const device = (deviceType: DeviceType) => ({
  serialNumber: 'BK9',
  name: 'Bathroom',
  deviceType,
  syncRequired: false,
  muteAudio: false,
})

/**
 * Opened anew for each test, so faults and counted requests do not pass from one test to the next.
 */
let sandbox: TestSandbox
// The account comes first, since the content is read from its origin. The stores outlive a test,
// so scores and expiry times are cleared by hand; an expiry of 0 lies in the past. The goal is
// loaded last, so that a test starts with one unless it takes it away.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  useDeviceStore.setState({ devices: [], error: false })
  useCorvessaKexiScoreStore.setState({ data: undefined, dataCacheExpiry: 0 })
  useKexiScoreHistoryStore.setState({ historyData: undefined, historyDataCacheExpiry: 0 })
  await getCorvessaWeeklyGoal('US-en')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Starts right on the details page with a body device, unless another type is given. The two
 * routes set to null are places to arrive at: the tests look for their names in the list of routes
 * and not for anything drawn there.
 */
const open = (
  params: Partial<KexiScoreDetailsParams> = {},
  type: DeviceType = DeviceType.Corvessa,
) =>
  renderScreens(
    {
      KEXI_SCORE_DETAILS: KexiScoreDetailsScreen,
      KEXI_SCORE_INFO: KexiScoreInfoScreen,
      CORVESSA_SET_GOALS_STACK: null,
      TREATMENT_SUMMARY: null,
    },
    {
      initialState: {
        routes: [{ name: 'KEXI_SCORE_DETAILS', params: { device: device(type), ...params } }],
      },
    },
  )

/** Nothing is on its way any more. */
const answered = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
/**
 * Counts what has reached the service, so a score served from the store adds nothing.
 */
const asked = async () => (await sandbox.requests(service)).length

test('a score that did not come is asked for again when the person returns', async () => {
  // This fault has no limit of times, so retries fail as well until it is deleted below.
  await sandbox.control('faults', { path: service, status: 500 })
  const { container } = open()
  await screen.findByText('No score for this week yet')
  await answered()

  // From here on the service answers again, but the page has to ask anew by itself when it is
  // returned to.
  await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
  fireEvent.click(screen.getByTestId('kexi-score-info-btn'))
  await screen.findByText('Your score follows your week')
  act(() => container.goBack())
  await screen.findByText(/^Your Kexi score this week is \d+$/)

  // A fresh one is not asked for.
  act(() => container.navigate('KEXI_SCORE_INFO', { device: device(DeviceType.Corvessa) }))
  act(() => container.goBack())
  // Checked at once, without waiting, because a request started by the return would show its ring
  // now and might be gone a moment later.
  expect(screen.queryByRole('progressbar')).toBeNull()
})

test('what the page before has brought is shown as it is', async () => {
  // The fraction shows that the page rounds: 250.4 is expected as 250.
  const data = { kexiScore: 250.4, todayDuration: 0, dailyData: [] }
  // The score is put in the store as well as in the route, as it would be after the page before
  // had loaded it.
  useCorvessaKexiScoreStore.getState().setData(data)
  const { unmount } = open({ corvessaKexiScoreData: data })
  await screen.findByText('Your Kexi score this week is 250')
  unmount()
  // The same score is given again, but the flag outweighs it and the page says that there is none.
  open({ corvessaKexiScoreData: data, forceNoKexiScore: true })
  await screen.findByText('No score for this week yet')
  // Covers both renderings: neither the given score nor the forced lack of one may lead to a
  // request.
  expect(await asked()).toBe(0)
})

test('a score of an earlier week is none of this one, and is asked for', async () => {
  // With the service failing, no new score can cover up the old one, so the text below proves that
  // the 100 was dropped.
  await sandbox.control('faults', { path: service, status: 500 })
  const data = { kexiScore: 100, todayDuration: 0, dailyData: [] }
  // Seven days back is in an earlier week whatever weekday the test runs on. The state is set
  // directly so that the day can be chosen.
  useCorvessaKexiScoreStore.setState({ data, dataDay: daysFrom(localDay(), -7) })
  open({ corvessaKexiScoreData: data })
  await screen.findByText('No score for this week yet')
  await answered()
  // The number of attempts is left open, since a failed request may be repeated.
  expect(await asked()).toBeGreaterThan(0)
})

// The first entry of each row completes the test's name, and the second is the goal that the phone
// starts with.
test.each([
  ['lacks', EmptyGoalSet],
  ['holds as it was before another phone changed it', { ...DefaultGoalSet, daysPerWeek: 7 }],
])('a goal that the phone %s comes with the score', async (_, weeklyGoal) => {
  // What the setup loaded from the service is remembered before the next line overwrites it, and
  // is what the store must hold again in the end.
  const saved = useCorvessaGoalStore.getState().weeklyGoal
  useCorvessaGoalStore.setState({ weeklyGoal, isWithoutGoal: false })
  open()
  await screen.findByText(/^Your Kexi score this week is/)
  // Nothing here asks for the goal itself; it has to be replaced in the course of loading the
  // score.
  await waitFor(() => expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual(saved))
  await screen.findByTestId('corvessa-goal-summary')
})

test('nobody is asked to set a goal while it is not known whether they have one', async () => {
  useCorvessaGoalStore.getState().resetWeeklyGoal()
  const path = '/connected-devices/api/v1/corvessa-weekly-goal'
  // Only the first request for the goal fails, so the later return to the page can succeed.
  await sandbox.control('faults', { path, status: 500, times: 1 })
  const { container } = open()
  // The score service has no fault here; the failed goal alone is enough to hold the score back.
  await screen.findByText('No score for this week yet')
  await answered()
  fireEvent.click(screen.getByTestId('kexi-score-info-btn'))
  await screen.findByText('Your score follows your week')
  // A failed request does not prove that there is no goal, so the button that offers to set one
  // must stay away.
  expect(screen.queryByTestId('corvessa-kexi-score-set-goal-btn')).toBeNull()
  // The score has come and is fresh, but says nothing without the goal.
  act(() => container.goBack())
  await screen.findByText(/^Your Kexi score this week is/)
})

test('without a goal the pages lead to one', async () => {
  useCorvessaGoalStore.getState().resetWeeklyGoal()
  const path = '/connected-devices/api/v1/corvessa-weekly-goal'
  // Unlike the failure in the test above, this answer is taken as a definite lack of a goal, and
  // it stands for every request of the test.
  await sandbox.control('faults', { path, body: { code: 'qv049', message: 'None' } })
  const { routes } = open()
  await screen.findByText('Your week starts with a goal')
  await answered()
  expect(screen.queryByTestId('corvessa-goal-summary')).toBeNull()
  fireEvent.click(screen.getByTestId('kexi-score-info-btn'))
  await screen.findByText('You have no weekly goal yet')
  // The page underneath can stay mounted with a button of the same id, so the last match is
  // pressed, which belongs to the page on top.
  fireEvent.click(screen.getAllByTestId('corvessa-kexi-score-set-goal-btn').at(-1) as HTMLElement)
  await waitFor(() => expect(routes()).toContain('CORVESSA_SET_GOALS_STACK'))
})

test('a part without its texts fails with the page, whose header stays', async () => {
  const part = 'all_kexi_score_benefits_widget_component'
  // Only a content request that mentions this part fails, and only once, so the page's own texts
  // arrive and the refresh below can succeed.
  await sandbox.control('faults', { path: '/cms', contains: part, status: 500, times: 1 })
  open({}, DeviceType.Glisane)
  await screen.findByTestId('kexi-score-details-error')
  screen.getByTestId('pelto-header-back-btn')
  fireEvent.click(await screen.findByRole('button', { name: /refresh/i }))
  await screen.findByText('What your score is good for')
  await answered()
})

test('the last treatment opens once there is one', async () => {
  // A history without a last treatment leaves the button disabled, so the press must not change
  // the routes.
  const without = open({ kexiScoreHistoryData: { dailyData: [] } }, DeviceType.Glisane)
  fireEvent.click(await screen.findByTestId('score-history-last-btn'))
  expect(without.routes()).toEqual(['KEXI_SCORE_DETAILS'])
  // Removed before the next rendering, which would otherwise put a second button with the same id
  // on the screen.
  without.unmount()

  // Gives the account a treatment. The page is then opened without a history, so the widget has to
  // ask for it.
  await sandbox.control('device-runs/customer', {})
  const { routes } = open({}, DeviceType.Glisane)
  await screen.findByText('Your last treatment was today')
  fireEvent.click(screen.getByTestId('score-history-last-btn'))
  expect(routes()).toEqual(['KEXI_SCORE_DETAILS', 'TREATMENT_SUMMARY'])
})
