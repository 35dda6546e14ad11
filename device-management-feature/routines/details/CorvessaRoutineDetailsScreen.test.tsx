/** @jest-environment ./testing/testEnvironment.cjs */

import type { Device } from '@qv/device-records/devices/Device'
import { initContentStackData } from '@qv/device-records/referenceData/initContentStackData'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { pairDevice } from '@qv/testing/pairDevice'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInAgain } from '@qv/testing/signInAgain'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { routineForGoal } from '../../goals/routineForGoal'
import {
  type DailyCategoryGoal,
  DefaultGoalSet,
  EmptyConcernSet,
  type WeeklyGoal,
} from '../../goals/WeeklyGoal'
import { initRoutineData } from '../../service/routines'
import { CustomizeRoutineNavigator } from '../editing/CustomizeRoutineNavigator'
import { CorvessaRoutineDetailsScreen } from './CorvessaRoutineDetailsScreen'

/**
 * Both the injected faults and the held answer go by this path, so a test steers the same routine
 * requests that the page sends.
 */
const service = '/connected-devices/api/v1/routines'

let sandbox: TestSandbox
let device: Device
// The order counts: the sandbox comes first because the test content is read from its origin, and
// the content has to be there before the app's own start-up reads it. The overlay store lives as
// long as the module, so an alert that one test left open would otherwise show in the next. Each
// test gets a newly paired device.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await initContentStackData(cmsClient)
  await initRoutineData('US-en')
  useOverlayStore.getState().clearOverlays()
  device = (await pairDevice('QVBodrix')).device
})
afterEach(() => sandbox.close())

/**
 * Reads both stores when it is called, so an assertion sees the state of that moment and not that
 * of the last render. The maker's list goes first, and a name that neither list has gives
 * undefined, which is how the tests tell that something was deleted or never saved.
 */
const find = (name: string) =>
  [
    ...useOrvantaCorvessaRoutineStore.getState().orvantaRoutines,
    ...useMyRoutineStore.getState().myRoutines,
  ].find(it => it.name === name)

/**
 * The default for `routine` is worked out at the call, after `beforeEach` has filled the stores.
 * The list of devices lies beneath the page, so going back has somewhere to land and an open
 * details page counts as two routes.
 */
async function open(name: string, routine = find(name)) {
  const { routes, container } = renderScreens(
    {
      MY_DEVICES: null,
      CORVESSA_ROUTINE_DETAILS: CorvessaRoutineDetailsScreen,
      CORVESSA_CUSTOMIZE_ROUTINE_STACK: CustomizeRoutineNavigator,
      RUN_ROUTINE_STACK: null,
      Account: null,
    },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: {
        index: 1,
        routes: [
          { name: 'MY_DEVICES' },
          { name: 'CORVESSA_ROUTINE_DETAILS', params: { device, routine } },
        ],
      },
    },
  )
  // The page draws its routine only once its content has come. Without this wait, the queries that
  // do not wait themselves, such as `steps`, would run against the busy page and throw.
  await screen.findByText(name)
  return { routes, container }
}

const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
const answer = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
/**
 * With `times: 1` the fault is used up by the next matching request, so a second try gets a real
 * answer. The method picks the kind of request: the tests fail POST for a new routine, PUT for a
 * changed one and DELETE for a removal.
 */
const failOnce = (method: string) =>
  sandbox.control('faults', { path: service, method, status: 500, times: 1 })
/**
 * One change event replaces the whole name; nothing is added to what stood there.
 */
const type = async (name: string) =>
  fireEvent.change(await screen.findByTestId('customize-routine-name'), { target: { value: name } })
/**
 * Name and time run together in a card's text, as in "Left lower leg2:30". It throws when there
 * are no cards.
 */
const steps = () => screen.getAllByTestId('routine-area-card').map(it => it.textContent)

test('a routine of one’s own survives a save that failed, and its page shows it then', async () => {
  const { routes } = await open('Light Legs')
  // The time 2:30 is the 150 seconds that the last assertion of this test still finds in the
  // maker's routine.
  expect(steps()[0]).toBe('Left lower leg2:30')
  expect(screen.getByTestId('routine-details-duration').textContent).toBe('10 minutes')

  await press('routine-details-customize-btn')
  await type('Sunday legs')
  // One press adds a minute, which takes the first step from 2:30 to 3:30.
  await press('customize-routine-step-1-more')
  await press('customize-routine-choose-sound-btn')
  await press('sound-selection-none')
  await press('sound-selection-use-btn')
  await failOnce('POST')
  await press('customize-routine-save-btn')
  await screen.findByText('Your routine was not saved')
  // The editor has closed although the request failed: it starts the save and leaves without
  // waiting for the answer.
  expect(routes()).toEqual(['MY_DEVICES', 'CORVESSA_ROUTINE_DETAILS'])

  // The alert sends the same draft again, with no editor open. The fault was good for one request,
  // so this one is kept.
  await answer('Try again')
  await screen.findByText('Sunday legs')
  expect(steps()[0]).toBe('Left lower leg3:30')
  expect(screen.getByTestId('routine-details-sound').textContent).toBe('No sound')
  expect(find('Sunday legs')).toMatchObject({ source: 1, soundId: 'none' })
  // The changes went into a copy, and the routine that it was made from is as before.
  expect(find('Light Legs')?.steps[0]?.duration).toBe(150)
})

test('changes are not lost without a question, and nothing is asked without changes', async () => {
  const { routes } = await open('Before the alarm')
  // The details page stays mounted beneath the editor, so there can be several back buttons; the
  // last one belongs to the page on top.
  const back = () =>
    fireEvent.click(screen.getAllByTestId('pelto-header-back-btn').at(-1) as Element)
  await press('routine-details-customize-btn')
  await screen.findByTestId('customize-routine-name')
  back()
  await waitFor(() => expect(routes()).toHaveLength(2))

  await press('routine-details-customize-btn')
  await type('Quick start')
  back()
  // Staying keeps the editor as the third route with its draft, so the next press on back has to
  // ask again.
  await answer('Stay here')
  expect(routes()).toHaveLength(3)
  back()
  await answer('Leave')
  await waitFor(() => expect(routes()).toHaveLength(2))
  expect(find('Quick start')).toBeUndefined()
})

test('that it was not saved is told to that person alone', async () => {
  await open('Before the alarm')
  await press('routine-details-customize-btn')
  await type('Quick start')
  await failOnce('PUT')
  await press('customize-routine-save-btn')
  await screen.findByText('Your changes were not saved')
  // Ending the session inside `act` lets the screens catch up before the next line looks. The
  // alert speaks of one person's routine and must not be there for whoever signs in next.
  await act(() => endSession())
  expect(screen.queryByText('Your changes were not saved')).toBeNull()
})

test('a save that comes upon the end of the session is made up for once its person is back', async () => {
  await open('Light Legs')
  await press('routine-details-customize-btn')
  await type('Sunday legs')
  await endAtProvider(sandbox, 'customer', async () => {
    await press('customize-routine-save-btn')
    await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false))
  })
  // The save met the ended session, so nothing has been kept yet. After signing in again it goes
  // through without another press on the button.
  expect(find('Sunday legs')).toBeUndefined()
  await signInAgain()
  await waitFor(() => expect(find('Sunday legs')).toBeDefined())
})

test('a routine of one’s own is deleted at once, and its page stays until that has worked', async () => {
  const { routes } = await open('Before the alarm')
  await failOnce('DELETE')
  await press('routine-details-delete-btn')
  await answer('Ok')
  // A deletion that failed does not reach the step that closes the page, so both routes are still
  // there and the button can be pressed again.
  expect(routes()).toHaveLength(2)
  await press('routine-details-delete-btn')
  await waitFor(() => expect(routes()).toEqual(['MY_DEVICES']))
  expect(find('Before the alarm')).toBeUndefined()
})

test('a routine that is being deleted is neither changed nor run, and its page goes once it is in front', async () => {
  const { routes, container } = await open('Before the alarm')
  // Hides the helper `answer` within this test: here it is the function that lets the held
  // deletion go on.
  const answer = holdAnswer('delete', service)
  await press('routine-details-delete-btn')
  await press('routine-details-customize-btn')
  await press('routine-details-run-btn')
  // While the deletion is under way, neither press has opened a route.
  expect(routes()).toEqual(['MY_DEVICES', 'CORVESSA_ROUTINE_DETAILS'])
  await press('pelto-header-account-btn')
  answer()
  await waitFor(() => expect(find('Before the alarm')).toBeUndefined())
  // The routine is gone, but the account page lies on top. Going back at this moment would close
  // that page instead, so the details page waits until it is in front.
  expect(routes()).toHaveLength(3)
  act(() => container.goBack())
  await waitFor(() => expect(routes()).toEqual(['MY_DEVICES']))
})

test('the routine of the weekly goal follows that, and stays when another phone removes it', async () => {
  // Lays the given fields over the goal as it is in the store; those left out keep their value.
  const change = (goal: Partial<WeeklyGoal>) =>
    act(() => {
      const { weeklyGoal, setWeeklyGoal } = useCorvessaGoalStore.getState()
      setWeeklyGoal({ ...weeklyGoal, ...goal })
    })
  const concerns = { ...EmptyConcernSet, restoreConcern1: true }
  const texts = { goal_based_routine_name: 'Your day' }
  await open('Your day', routineForGoal({ ...DefaultGoalSet, concerns }, texts))
  const duration = () => screen.getByTestId('routine-details-duration').textContent
  expect(duration()).toBe('17 minutes')
  // The cast tells the compiler that there is a first goal. At run time `others` still holds the
  // rest, so only the first duration changes, and 17 minutes become 13.
  const [legs, ...others] = DefaultGoalSet.dailyCategoryGoals as [DailyCategoryGoal]
  const dailyCategoryGoals = [{ ...legs, duration: 4 }, ...others]
  change({ daysPerWeek: 5, concerns, dailyCategoryGoals })
  expect(duration()).toBe('13 minutes')
  // A goal without days or categories yields no routine any more, so the page keeps the last one
  // it had, that of 13 minutes.
  change({ daysPerWeek: 0, dailyCategoryGoals: [] })
  expect(duration()).toBe('13 minutes')
})

test('names that the app could not get as it started come with the page', async () => {
  // Empties the names of the areas, as if they had not come at the start; the page has to get them
  // itself.
  useOrvantaCorvessaRoutineStore.getState().setOrvantaAreas([])
  await open('Light Legs')
  await screen.findByText('Left lower leg')
})

test('who comes without a routine is led to their devices', async () => {
  const { routes } = renderScreens(
    { MY_DEVICES: null, CORVESSA_ROUTINE_DETAILS: CorvessaRoutineDetailsScreen },
    { initialState: { routes: [{ name: 'CORVESSA_ROUTINE_DETAILS' }] } },
  )
  // The page is replaced and not covered: a route left beneath would bring the person back to an
  // empty page.
  await waitFor(() => expect(routes()).toEqual(['MY_DEVICES']))
})
