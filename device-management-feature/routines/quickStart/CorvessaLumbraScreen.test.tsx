/** @jest-environment ./testing/testEnvironment.cjs */

import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useActiveSessionsStateStore } from '@qv/qde-engine/stores/activeSessionsStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useDemoModeStore } from '../../demoModeStore'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { EarnedAwardScreen } from '../../results/EarnedAwardScreen'
import { useCorvessaLumbraRouteStore } from '../../routeStores'
import { initKexiScoreData } from '../../service/scores'
import { CorvessaLumbraNavigator } from './CorvessaLumbraNavigator'
import { CorvessaLumbraScreen } from './CorvessaLumbraScreen'

/**
 * Both paths below start with this one, so a single look at the requests under it finds the award
 * and the score.
 */
const service = '/connected-devices/api/v1/'
const award = `${service}corvessa-just-achieved-award`
const score = `${service}corvessa-kexi-score`

let sandbox: TestSandbox
let paired: Awaited<ReturnType<typeof pairDevice>>

/**
 * Signs in, loads the content, resets the goals and starts a session, in that order: the content
 * needs the sandbox's origin, and the goal store must not keep what an earlier test left. The
 * session is started before the page is opened, as it is when somebody presses the button on the
 * device.
 */
async function begin(person = 'customer', seconds = 50) {
  sandbox = await openTestAccount(person)
  await readTestContent(sandbox.origin)
  useCorvessaGoalStore.setState(useCorvessaGoalStore.getInitialState(), true)
  // Who has no goal has no score either.
  await initKexiScoreData('US-en').catch(() => {})
  paired = await pairDevice('QVBodrix')
  await paired.simulated.press({ seconds })
}
/** Else it depends on the day and the hour. */
const earnNothing = () =>
  sandbox.control('faults', { path: award, body: { code: 'qv006', message: 'None' } })
// The sandbox is closed last, after demo mode is off and the mocks are restored, so that the next
// test starts from the usual state.
afterEach(async () => {
  useDemoModeStore.setState({ enabled: false })
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * Puts the session page over HOME, with an overlay stack beside it to draw the panels the page
 * shows. The screens given as null serve only as destinations that can be recognised by name.
 */
function open() {
  const screens = renderScreens(
    {
      HOME: null,
      CORVESSA_LUMBRA: CorvessaLumbraScreen,
      CORVESSA_ROUTINE_MANAGEMENT: null,
      EARNED_AWARD: EarnedAwardScreen,
      CORVESSA_LUMBRA_SESSION_COMPLETE: null,
    },
    {
      initialState: {
        index: 1,
        routes: [{ name: 'HOME' }, { name: 'CORVESSA_LUMBRA', params: { device: paired.device } }],
      },
      beside: <OverlayStack>{null}</OverlayStack>,
    },
  )
  // Compares the whole stack, so the session page must have been replaced: a result pushed on top
  // of it would leave three routes and fail.
  const arrival = (name: string) => waitFor(() => expect(screens.routes()).toEqual(['HOME', name]))
  return { ...screens, arrival }
}
/** Only the test ends it, however slow the machine is. */
const long = 5000
/** With something to tell of */
async function endSoon() {
  // The session has to be known to the store before it is held, or there would be nothing to end.
  // The 200 ms let it run a little first.
  await waitFor(() => expect(useActiveSessionsStateStore.getState().hasActiveSession).toBe(true))
  await new Promise(resolve => setTimeout(resolve, 200))
  await paired.simulated.hold()
}
const result = 'CORVESSA_LUMBRA_SESSION_COMPLETE'
/**
 * Keeps the order in which the requests were made, and leaves out those that are not POST.
 */
const asked = async () =>
  (await sandbox.requests(service)).filter(it => it.method === 'POST').map(it => it.path)

// The columns are the rest of the title, the paths that answer nonsense, whether demo mode is on,
// and what the result page must be given besides the session's figures.
test.each([
  ['its award and its score', [], false, { kexiScoreQueryFailed: undefined }],
  ['no award when that fails', [award], false, { kexiScoreQueryFailed: undefined }],
  ['no score when that fails', [score], false, { kexiScoreQueryFailed: true }],
  ['neither in demo mode', [], true, { kexiScoreQueryFailed: undefined }],
])('a session leads to its result, with %s', async (_, failing, isDemo, expected) => {
  await begin()
  for (const path of failing) await sandbox.control('faults', { path, body: 'nonsense' })
  await earnNothing()
  useDemoModeStore.setState({ enabled: isDemo })
  const { arrival, container } = open()
  await arrival(result)
  // `toMatchObject` also wants a key whose expected value is undefined to be there. It is, because
  // the session page passes `kexiScoreQueryFailed` in each case.
  expect(container.getCurrentRoute()?.params).toMatchObject({
    sessionLog: { duration: 50 },
    vanticMetricsData: { totalMicrocurrentAdjustments: 4150 },
    ...expected,
  })
  // A failure of one request does not keep the other from being made, and the award is asked for
  // first. In demo mode neither request goes out.
  expect((await asked()).filter(it => it === award || it === score)).toEqual(
    isDemo ? [] : [award, score],
  )
})

test('the first session earns an award, which leads to its result, and without a goal no score is asked for', async () => {
  // This person has no goal, so loading the score fails in `begin`, where the error is swallowed.
  await begin('customer2')
  const { arrival } = open()
  await arrival('EARNED_AWARD')
  expect(await asked()).not.toContain(score)
  // Escape closes the award, and the result then takes its place over HOME.
  fireEvent.keyUp(document.body, { key: 'Escape' })
  await arrival(result)
})

test('a session that ends while its page loads, or under the library, has its result', async () => {
  await begin('customer', long)
  await earnNothing()
  // The session is over before the page exists, so no change in the stores will announce its end.
  // The page has to find out by itself when it comes to the front.
  await endSoon()
  const { arrival, unmount } = open()
  await arrival(result)
  unmount()

  // The second half needs a new session, which runs until `endSoon` holds it, by then with the
  // library lying over the page.
  await paired.simulated.press({ seconds: long })
  const { container, routes, arrival: secondArrival } = open()
  fireEvent.click(await screen.findByText('Choose a routine'))
  await act(endSoon)
  // The result is held back while the library is in front. Only going back lets it replace the
  // session page.
  expect(routes()).toEqual(['HOME', 'CORVESSA_LUMBRA', 'CORVESSA_ROUTINE_MANAGEMENT'])
  act(() => container.goBack())
  await secondArrival(result)
})

test('without a sign-in the score can be asked for again', async () => {
  await begin()
  await earnNothing()
  // The real function is kept so that it can be put back before the retry. With the token still
  // missing, the second attempt would fail like the first.
  const { getAccessToken } = useAuthStore.getState()
  useAuthStore.setState({ getAccessToken: async () => undefined })
  const { arrival, container } = open()
  const retry = await screen.findByRole('button', { name: 'Try again' })
  useAuthStore.setState({ getAccessToken })
  fireEvent.click(retry)
  await arrival(result)
  expect(container.getCurrentRoute()?.params).not.toMatchObject({ kexiScoreQueryFailed: true })
})

test('on the charger the page says that there is no result, and can be closed', async () => {
  await begin()
  const { routes } = open()
  await screen.findByText('Your session is running')
  // Docking ends the session without a result, so closing the page leads to HOME and not to a
  // result.
  await act(async () => paired.simulated.dock())
  await screen.findByText(/on its charger/)
  fireEvent.click(screen.getByTestId('corvessa-lumbra-close-btn'))
  expect(routes()).toEqual(['HOME'])
})

test('whoever signs in while an answer is on its way sees nothing of the session', async () => {
  await begin()
  // Holding back the award's answer keeps the page waiting for as long as it takes somebody else
  // to sign in.
  const answer = holdAnswer('post', award)
  // The navigator reads its device from this store and does not open without one, so this comes
  // before rendering.
  useCorvessaLumbraRouteStore.getState().setInitialParams({ device: paired.device })
  const { routes } = renderScreens(
    { HOME: null, CORVESSA_LUMBRA_STACK: CorvessaLumbraNavigator },
    {
      initialState: { index: 1, routes: [{ name: 'HOME' }, { name: 'CORVESSA_LUMBRA_STACK' }] },
      beside: <OverlayStack>{null}</OverlayStack>,
    },
  )
  await screen.findByText('We are working out your score')
  sandbox.person.choice = { person: 'customer2' }
  await act(() => useAuthStore.getState().signIn())
  await waitFor(() => expect(routes()).toEqual(['HOME']))
  // The answer is released only after the page has gone, to see what a late one does.
  answer()
  // What follows checks that something is absent, which would be true at once. The 300 ms give the
  // late answer time to have an effect: the score would be asked for after the award.
  await act(() => new Promise(resolve => setTimeout(resolve, 300)))
  expect(screen.queryByText('We are working out your score')).toBeNull()
  expect(await asked()).not.toContain(score)
})
