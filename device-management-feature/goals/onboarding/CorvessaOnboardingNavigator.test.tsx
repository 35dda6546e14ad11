/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { Logger } from '@qv/services/logging/Logger'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInAgain } from '@qv/testing/signInAgain'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useDemoModeStore } from '../../demoModeStore'
import { useCorvessaOnboardingRouteStore, useRunRoutineRouteStore } from '../../routeStores'
import { sendWishes, setCorvessaWeeklyGoal } from '../../service/weeklyGoal'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { DefaultGoalSet, EmptyConcernSet, EmptyGoalSet, type WeeklyGoal } from '../WeeklyGoal'
import { CorvessaOnboardingNavigator } from './CorvessaOnboardingNavigator'

/**
 * Used both to pick out the requests to the weekly goal service and to make that service fail.
 */
const service = '/connected-devices/api/v1/corvessa-weekly-goal'

let sandbox: TestSandbox
let device: Device
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  ;({ device } = await pairDevice('QVBodrix'))
  // The goal store outlives a rendered screen, so a goal left by an earlier test would otherwise
  // be laid into this one.
  useCorvessaGoalStore.getState().setWeeklyGoal(EmptyGoalSet)
  // The navigator takes its device from this store and not from the route, so it has to be there
  // before `open`.
  useCorvessaOnboardingRouteStore.getState().setInitialParams({ device })
})
afterEach(async () => {
  // Demo mode lives in a store of its own and would carry over into the next test.
  useDemoModeStore.getState().setEnabled(false)
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The introduction starts on top of the tabs, so `routes()` has two entries while it is open and
 * one after it has been left.
 */
const open = () =>
  renderScreens(
    {
      TabNavEntry: null,
      CORVESSA_ONBOARDING_STACK: CorvessaOnboardingNavigator,
      RUN_ROUTINE_STACK: null,
    },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: {
        index: 1,
        routes: [{ name: 'TabNavEntry' }, { name: 'CORVESSA_ONBOARDING_STACK' }],
      },
    },
  )

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
/**
 * Waits for the headline of the next slide, so that what a test does afterwards meets that slide.
 */
const goOnTo = async (headline: string) => {
  await press('Next')
  await screen.findByRole('heading', { name: headline })
}
/**
 * Only what was sent to be saved counts; requests that merely read the goal are dropped.
 */
const goals = async () =>
  (await sandbox.requests(service)).filter(it => it.method === 'POST').map(it => it.body)

// The wish is ticked while the phone still holds an empty goal. When the real one arrives, the
// store lays the ticked wish over it: `restoreConcern3` differs from the starting point and stays,
// while days, minutes and `recoveryConcern1` were not touched here and come from the arriving
// goal.
test('what matters to the person is added to their goal, also to one that comes late', async () => {
  const goal: WeeklyGoal = {
    daysPerWeek: 4,
    dailyCategoryGoals: [8, 0, 6].map((duration, region) => ({
      categoryType: region as 0 | 1 | 2,
      duration,
    })),
    concerns: { ...EmptyConcernSet, recoveryConcern1: true },
  }
  const { routes, container } = open()
  await goOnTo('Three kinds of routine')
  await goOnTo('What matters to you')
  fireEvent.click(await screen.findByRole('checkbox', { name: 'A calm end to the day' }))
  // Arrives between ticking the wish and the last slide; `act` lets the mounted screen redraw with
  // the merged goal.
  await act(() => setCorvessaWeeklyGoal('US-en', goal))
  await goOnTo('You are all set')
  expect(screen.getByTestId('corvessa-onboarding-recommendation').textContent).toBe(
    'We recommend Restore routines for you.',
  )
  await press('Done')
  expect(routes()).toEqual(['TabNavEntry'])
  expect(container.getCurrentRoute()?.params).toMatchObject({
    params: { screen: 'DEVICE_OVERVIEW', params: { device } },
  })
  // The screen has already been left by now: saving goes on behind it, hence the wait.
  await waitFor(() =>
    expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual({
      ...goal,
      concerns: { ...goal.concerns, restoreConcern3: true },
    }),
  )
})

test('a goal that this phone does not know yet keeps its days and minutes', async () => {
  await setCorvessaWeeklyGoal('US-en', { ...DefaultGoalSet, daysPerWeek: 4 })
  // Empties the phone's copy only. The service keeps the goal with 4 days, which the introduction
  // has to find again before it adds a wish.
  useCorvessaGoalStore.getState().setWeeklyGoal(EmptyGoalSet)
  open()
  await goOnTo('Three kinds of routine')
  await goOnTo('What matters to you')
  fireEvent.click(await screen.findByRole('checkbox', { name: 'A calm end to the day' }))
  await goOnTo('You are all set')
  await press('Done')
  // The first of the two is the goal saved at the start of this test, the second comes from
  // pressing Done.
  await waitFor(async () => expect(await goals()).toHaveLength(2))
  expect((await goals())[1]).toMatchObject({
    days_per_week: 4,
    daily_category_goals: [{ duration: 480 }, { duration: 180 }, { duration: 360 }],
  })
})

test('wishes that could not be sent go out later, also with a goal that is set by then', async () => {
  jest.spyOn(Logger, 'error').mockImplementation(() => {})
  // Setting up may have asked the service already, so later requests are counted from here.
  const before = (await sandbox.requests(service)).length
  // Two failures: one is used up by pressing Done, the other by the call to `sendWishes` below.
  await sandbox.control('faults', { path: service, status: 503, times: 2 })
  open()
  await goOnTo('Three kinds of routine')
  await goOnTo('What matters to you')
  fireEvent.click(await screen.findByRole('checkbox', { name: 'A calm end to the day' }))
  await goOnTo('You are all set')
  await press('Done')
  await waitFor(async () => expect(await sandbox.requests(service)).toHaveLength(before + 1))
  await expect(sendWishes('US-en')).rejects.toBeDefined()
  // Neither attempt got as far as sending a goal, so the wishes must still be kept on the phone.
  expect(await goals()).toEqual([])

  // `begin` lays the unsent wishes over whatever goal it is given, so the wish shows up in an edit
  // that starts before it has reached the service.
  useCorvessaEditGoalStore.getState().begin(DefaultGoalSet)
  expect(useCorvessaEditGoalStore.getState().goal?.concerns.restoreConcern3).toBe(true)
  await sendWishes('US-en')
  // The second call has nothing left to send. The expected list has one entry, so a repeated save
  // would fail the test.
  await sendWishes('US-en')
  expect(await goals()).toMatchObject([{ benefits: { restore_benefit3: true } }])
})

// The goal stores register two functions for this: one empties the edited goal along with the
// person, the other hands out a way to put `goal` and `unchanged` back. A tick that is still there
// afterwards shows that the draft came through.
test('wishes wait for who signs in again after the provider has ended their session', async () => {
  const { routes } = open()
  await goOnTo('Three kinds of routine')
  await goOnTo('What matters to you')
  const wish = await screen.findByRole('checkbox', { name: 'A calm end to the day' })
  fireEvent.click(wish)
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  await signInAgain()
  await waitFor(() => expect(screen.queryByText(/^Your sign-in has run out/)).toBeNull())
  // The introduction still lies above the tabs, so the person goes on at the slide where they
  // were.
  expect(routes()).toHaveLength(2)
  expect(wish.getAttribute('aria-checked')).toBe('true')
})

test('the other texts stay where the CMS lacks one of its entries', async () => {
  // Takes away two kinds of content one after the other; the headlines of the introduction must
  // still appear.
  for (const type of ['all_device_management_assets', 'all_corvessa_current_goal_widget'])
    await sandbox.control('content', { type, entry: null })
  open()
  const play = await screen.findByTestId('corvessa-onboarding-play')
  expect(play.querySelector('svg')).not.toBeNull()
  await goOnTo('Three kinds of routine')
})

// Skip shares the way out with Done but logs an event in place of saving, so no goal may reach the
// service.
test('without any wish, and when it is skipped, nothing is saved', async () => {
  const { routes } = open()
  await goOnTo('Three kinds of routine')
  await goOnTo('What matters to you')
  expect(screen.queryByTestId('corvessa-onboarding-recommendation')).toBeNull()
  await press('Skip')
  expect(routes()).toEqual(['TabNavEntry'])
  expect(await goals()).toEqual([])
})

test('the sample routine is asked about in demo mode, and leads back to what comes after it', async () => {
  useDemoModeStore.getState().setEnabled(true)
  const { routes, container } = open()
  await goOnTo('Three kinds of routine')
  await press('Try a routine')
  await press('Cancel')
  // Cancelling the question opens nothing: there are still just the tabs and the introduction.
  expect(routes()).toHaveLength(2)
  await press('Try a routine')
  await press('Continue in demo mode')
  await waitFor(() => expect(routes()).toHaveLength(3))
  expect(useRunRoutineRouteStore.getState()).toMatchObject({
    initialRoute: 'SAMPLE_ROUTINE',
    initialParams: { device },
  })
  // The deck was turned before the routine opened, so going back shows the wishes and not the
  // slide with the button that was pressed.
  container.goBack()
  await screen.findByRole('heading', { name: 'What matters to you' })
})
