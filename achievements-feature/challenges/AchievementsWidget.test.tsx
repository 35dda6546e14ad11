/** @jest-environment ./testing/testEnvironment.cjs */

import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { setLocalization } from '@qv/services/localization/localization'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useAchievementsStore } from '../achievementsStore'
import { ActiveChallengeNavigator } from '../navigation/ActiveChallengeNavigator'
import {
  useAchievementsRouteStore,
  useActiveChallengeRouteStore,
  useAwardRouteStore,
} from '../navigation/routeStores'
import { AchievementsWidget } from './AchievementsWidget'
import { beginChallenges } from './defaultChallenges'

/**
 * Serves both to make the sandbox fail these requests and to list how they were answered.
 */
const awardsPath = '/connected-devices/api/v1/badges-awards'
/**
 * Reads the state anew at each call; a state object kept from before an action would still show
 * the old values.
 */
const store = useAchievementsStore.getState
const press = (label: string) => fireEvent.click(screen.getByTestId(label))

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  // The true replaces the whole state instead of merging into it, so awards and challenges of one
  // test do not reach the next.
  useAchievementsStore.setState(useAchievementsStore.getInitialState(), true)
})
afterEach(() => sandbox.close())

/**
 * With null for the challenge stack a test looks only at the routes and at what the route stores
 * hold. Passing the navigator shows its real pages.
 */
const open = (challenges: typeof ActiveChallengeNavigator | null = null) =>
  renderScreens({
    // As for any device that is no body device
    DEVICE: <AchievementsWidget deviceType={DeviceType.Unknown} />,
    ACHIEVEMENTS_STACK: null,
    AWARD_STACK: null,
    ACTIVE_CHALLENGE_STACK: challenges,
  })

test('leads to challenges, awards and usage, each with what it is about', async () => {
  const { container, routes } = open()
  // The widget is given Unknown and no sub type, yet hands on these two: they are what it falls
  // back to.
  const device = { deviceType: DeviceType.Glisane, deviceSubType: DeviceSubType.Undefined }
  const back = () => act(() => container.goBack())

  // Waits for the awards to come. The presses after going back need no waiting, since the store
  // has them by then.
  fireEvent.click(await screen.findByTestId('award-facial-week-streak'))
  expect(routes()).toEqual(['DEVICE', 'AWARD_STACK'])
  expect(useAwardRouteStore.getState().initialParams).toMatchObject({
    award: { id: 'facial-week-streak' },
  })
  back()
  press('recent-award-facial-top-score')
  expect(useAwardRouteStore.getState().initialParams).toMatchObject({
    award: { id: 'facial-top-score' },
  })
  back()
  press('achievements-edit-challenges-btn')
  expect(routes()).toEqual(['DEVICE', 'ACTIVE_CHALLENGE_STACK'])
  expect(useActiveChallengeRouteStore.getState()).toMatchObject({
    initialRoute: 'ACTIVE_CHALLENGE_EDIT',
    initialParams: device,
  })
  back()
  // Without chosen challenges there is no current one, so the widget swaps the award card for the
  // button that leads to managing them.
  store().setActiveChallengeIds(DeviceType.Glisane, [])
  fireEvent.click(await screen.findByTestId('achievements-manage-challenges-btn'))
  expect(useActiveChallengeRouteStore.getState().initialRoute).toBe('ACTIVE_CHALLENGE_MANAGEMENT')
  back()
  press('usage-and-awards-btn')
  expect(routes()).toEqual(['DEVICE', 'ACHIEVEMENTS_STACK'])
  expect(useAchievementsRouteStore.getState().initialParams).toEqual(device)
})

test('asks for old awards whenever the page comes back, and keeps them when that fails', async () => {
  const { container } = open()
  await screen.findByTestId('award-facial-week-streak')
  // Kept to be compared by identity below: a failed request must leave this very array in the
  // store, and a successful one must put another in its place.
  const former = store().awardCategories
  const statuses = async () => (await sandbox.requests(awardsPath)).map(it => it.status)
  const leaveAndReturn = () => {
    press('usage-and-awards-btn')
    act(() => container.goBack())
  }

  // The awards are still fresh here, so this return must ask for nothing. A request would show up
  // as one more status in the lists below.
  leaveAndReturn()
  // An expiry of 0 lies before any present time, so the next return asks again and meets the
  // single fault set up below.
  store().setAwardCategoriesCacheExpiry(DeviceType.Glisane, 0)
  await sandbox.control('faults', { path: awardsPath, status: 500, times: 1 })
  leaveAndReturn()
  await waitFor(async () => expect(await statuses()).toEqual([200, 500]))
  expect(store().awardCategories).toBe(former)
  // The failure has not renewed the expiry, so coming back once more is enough for another
  // request, which now succeeds.
  leaveAndReturn()
  await waitFor(() => expect(store().awardCategories).not.toBe(former))
  expect(await statuses()).toEqual([200, 500, 200])
})

test('names the awards in the language that the person has chosen meanwhile', async () => {
  const { container } = open()
  await screen.findByText('Seven in a Row')
  press('usage-and-awards-btn')
  // Changed while another screen is in front. The expiry is not touched here, so the new language
  // alone must lead to the German title on return.
  await act(() => setLocalization('DE', 'de'))
  act(() => container.goBack())
  await screen.findByText('Sieben auf einen Streich')
  // The reset before each test covers only the store, so the language is put back here for the
  // tests that follow.
  await act(() => setLocalization('US', 'en'))
})

test('whoever wants to choose challenges can ask again for awards that have not come', async () => {
  // Two faults, because the widget uses up the first and the management page the second as it
  // opens. Refresh is then the first request to get through.
  await sandbox.control('faults', { path: awardsPath, status: 500, times: 2 })
  open(ActiveChallengeNavigator)
  // They have some, which nobody can tell now.
  await screen.findByText(/^Your challenges cannot be shown right now/)
  expect(screen.queryByText(/^You have no challenge yet/)).toBeNull()
  fireEvent.click(await screen.findByTestId('achievements-manage-challenges-btn'))
  await screen.findByTestId('challenge-management-error')
  fireEvent.click(screen.getByRole('button', { name: 'Refresh' }))
  expect((await screen.findAllByRole('checkbox')).length).toBeGreaterThan(5)
})

test('everybody begins with the same challenges, once', async () => {
  const { Glisane } = DeviceType
  // An empty list must not count as the beginning, else the next call would find it done already
  // and add nothing. The widget makes such a call while its content is loading.
  await beginChallenges([])
  await beginChallenges(['first'])
  expect(store().activeChallengeIds).toEqual(['first'])
  expect(store().corvessaActiveChallengeIds).toEqual(['first'])

  // Emptied by choice, which differs from never filled: the same call as before must now leave the
  // list alone.
  store().setActiveChallengeIds(Glisane, [])
  await beginChallenges(['first'])
  expect(store().activeChallengeIds).toEqual([])
})

test('who has just signed in begins with them too, not with those of the former person', async () => {
  // The noted owner is not the account that the sandbox has opened, so the challenges stored below
  // count as those of somebody else and are replaced.
  localStorage.setItem('achievements-owner', 'Somebody else')
  store().setActiveChallengeIds(DeviceType.Corvessa, ['of the other'])
  await beginChallenges(['first'])
  expect(store().corvessaActiveChallengeIds).toEqual(['first'])
})

test('who has chosen challenges before gets no others, also once they have none', async () => {
  const { Corvessa } = DeviceType
  // Set before beginChallenges has run at all in this test, so the list itself must show that a
  // choice was made. After the first call, emptying it must not bring the common ones back.
  store().setActiveChallengeIds(Corvessa, ['own'])
  await beginChallenges(['first'])
  expect(store().corvessaActiveChallengeIds).toEqual(['own'])
  store().setActiveChallengeIds(Corvessa, [])
  await beginChallenges(['first'])
  expect(store().corvessaActiveChallengeIds).toEqual([])
})
