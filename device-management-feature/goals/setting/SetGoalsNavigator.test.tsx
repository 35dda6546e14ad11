/** @jest-environment ./testing/testEnvironment.cjs */

import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { endAtProvider } from '@qv/testing/endAtProvider'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { signInAgain } from '@qv/testing/signInAgain'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { useCorvessaKexiScoreStore } from '../../scores/scoreStores'
import { getCorvessaKexiScore } from '../../service/scores'
import { setCorvessaWeeklyGoal } from '../../service/weeklyGoal'
import { mapCorvessaWeeklyGoalToWeeklyGoalData } from '../../service/weeklyGoalData'
import { useCorvessaEditGoalStore, useCorvessaGoalStore } from '../goalStores'
import { EmptyConcernSet, type WeeklyGoal } from '../WeeklyGoal'
import { SetGoalsNavigator } from './SetGoalsNavigator'

const service = '/connected-devices/api/v1/corvessa-weekly-goal'

/**
 * The index serves as category type, so the minutes are 25 for category 0, 3 for category 1 and 20
 * for category 2. The single wish is the one that the page calls 'Fresh muscles after sport'.
 */
const saved: WeeklyGoal = {
  daysPerWeek: 3,
  dailyCategoryGoals: [25, 3, 20].map((duration, region) => ({
    categoryType: region as 0 | 1 | 2,
    duration,
  })),
  concerns: { ...EmptyConcernSet, recoveryConcern1: true },
}

let sandbox: TestSandbox
// The order counts: the content is read from the origin of the sandbox, which has to be open
// first. Each test then starts with a goal that the service already knows.
beforeEach(async () => {
  sandbox = await openTestAccount()
  await readTestContent(sandbox.origin)
  await setCorvessaWeeklyGoal('US-en', saved)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * The flow lies on top of the overview, as it does for somebody who came from there. So two routes
 * mean that the flow is still open, and DEVICE_OVERVIEW alone means that it has closed.
 */
const open = () =>
  renderScreens(
    { DEVICE_OVERVIEW: null, CORVESSA_SET_GOALS_STACK: SetGoalsNavigator },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: {
        index: 1,
        routes: [{ name: 'DEVICE_OVERVIEW' }, { name: 'CORVESSA_SET_GOALS_STACK' }],
      },
    },
  )

/**
 * Waits for the button, since the screen and its texts are loaded first. The name has to match in
 * full.
 */
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const choose = async (name: string) =>
  fireEvent.click(await screen.findByRole('checkbox', { name }))
/**
 * Minutes of the draft in the order of its categories, or undefined while there is no draft.
 */
const minutes = () =>
  useCorvessaEditGoalStore.getState().goal?.dailyCategoryGoals.map(it => it.duration)
/**
 * Reads the ARIA attribute. The button has to be there already, as this does not wait.
 */
const isDisabled = (name: string) =>
  screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true'

// The whole way through, with a step back and a failed save. Days go from 3 to 4 by the slider,
// and minutes from 25, 3, 20 to 10, 3, 10 by the change of wishes, then to 10, 2, 10 by the minus
// button.
test('a goal keeps to what its routines can fill, and is saved at the end of all steps', async () => {
  const { routes } = open()
  await press('Set my goal')
  await choose('Fresh muscles after sport')
  // This press has taken back the only wish, so the step is locked. The minutes stay as they are
  // until another wish is chosen.
  expect(isDisabled('Next')).toBe(true)
  expect(minutes()).toEqual([25, 3, 20])
  await choose('Skin that looks firmer')
  // The new wish allows at most 10 minutes where 25 and 20 were set. The 3 is below that and
  // stays.
  await waitFor(() => expect(minutes()).toEqual([10, 3, 10]))
  // The former wish does not bring them back.
  await choose('Skin that looks firmer')
  await choose('Fresh muscles after sport')
  expect(minutes()).toEqual([10, 3, 10])

  await press('Next')
  fireEvent.keyDown(await screen.findByRole('slider'), { key: 'ArrowRight' })
  await press('Next')
  await screen.findByRole('button', { name: '−1 min: Torso' })
  await press('Next')
  await screen.findByText('This is what you have chosen for each week.')
  await screen.findByRole('button', { name: 'Save my goal' })
  // The phone's back key leads to the step before.
  fireEvent.keyUp(document.body, { key: 'Escape' })
  // The back key has led from the summary to the minutes, so the button for the torso can be
  // pressed again: 3 becomes 2.
  await press('−1 min: Torso')
  await press('Next')
  // All changes so far are in the draft alone.
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual(saved)

  // Just one POST fails, so the second press of the same button gets through with the draft that
  // the failure has left in place.
  await sandbox.control('faults', { path: service, method: 'POST', status: 500, times: 1 })
  await press('Save my goal')
  await press('Ok')
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual(saved)
  await press('Save my goal')
  await waitFor(() => expect(routes()).toEqual(['DEVICE_OVERVIEW']))
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual({
    ...saved,
    daysPerWeek: 4,
    dailyCategoryGoals: [10, 2, 10].map((duration, categoryType) => ({ categoryType, duration })),
  })
})

// The draft leaves the store with its owner's session and returns when the same person signs in
// again, while the flow stays on the stack.
test('a goal that somebody is setting waits for them after the provider has ended their session', async () => {
  const { routes } = open()
  await press('Set my goal')
  await choose('Skin that looks firmer')
  await press('Next')
  await screen.findByRole('slider')
  await act(() => endAtProvider(sandbox, 'customer'))
  await screen.findByText(/^Your sign-in has run out/)
  expect(minutes()).toBeUndefined()
  await signInAgain()
  await waitFor(() => expect(screen.queryByText(/^Your sign-in has run out/)).toBeNull())
  expect(routes()).toHaveLength(2)
  const { concerns } = useCorvessaEditGoalStore.getState().goal ?? {}
  // The wish that was saved before and the one that was chosen just now.
  expect(Object.values(concerns ?? {}).filter(Boolean)).toHaveLength(2)
})

test('a goal that is removed leaves what the person wants', async () => {
  const { routes } = open()
  await press('Remove my goal')
  await waitFor(() => expect(screen.queryByText('Remove my goal')).toBeNull())
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual({
    daysPerWeek: 0,
    dailyCategoryGoals: [],
    concerns: saved.concerns,
  })
  // Removing does not close the flow, unlike saving at the last step.
  expect(routes()).toHaveLength(2)
})

test('whom the provider has signed out can still remove their goal once they are back', async () => {
  open()
  const isTold = () => screen.queryByText(/^Your sign-in has run out/) !== null
  // Found beforehand, because the click below happens inside a callback that cannot wait for it.
  const remove = await screen.findByRole('button', { name: 'Remove my goal' })
  await act(() =>
    endAtProvider(sandbox, 'customer', () => {
      // The click comes while the session is being ended, so that the removal is under way when
      // the sign-in turns out to have run out.
      fireEvent.click(remove)
      return useAuthStore.getState().getAccessToken()
    }),
  )
  await waitFor(() => expect(isTold()).toBe(true))
  await signInAgain()
  await waitFor(() => expect(isTold()).toBe(false))
  // Puts the goal back into the store, so that the link is there to press whatever has become of
  // the first removal.
  await act(async () => useCorvessaGoalStore.getState().setWeeklyGoal(saved))
  await press('Remove my goal')
  await waitFor(() => expect(screen.queryByText('Remove my goal')).toBeNull())
})

/** As another phone saves it: this one does not hear of it. */
const saveElsewhere = (goal: WeeklyGoal) =>
  askConnectedDevices('setCorvessaWeeklyGoal', {
    language: 'US-en',
    body: mapCorvessaWeeklyGoalToWeeklyGoalData(goal),
  })

// Only what was changed here may replace what the service holds. Here that is one wish and the
// minutes it has cut down; the days were left at 3, so the 6 from the other phone must win.
test('what another phone changes meanwhile stands beside what is changed here', async () => {
  const { routes } = open()
  await press('Set my goal')
  await choose('Skin that looks firmer')
  await press('Next')
  await screen.findByRole('slider')
  await press('Next')
  await screen.findByRole('button', { name: '−1 min: Torso' })
  await saveElsewhere({ ...saved, daysPerWeek: 6 })
  // Without an answer nothing is saved, since it would undo that.
  await sandbox.control('faults', { path: service, method: 'GET', status: 500 })
  await press('Next')
  await press('Save my goal')
  await press('Ok')
  // The draft still shows its own 3 days, as it has heard nothing of the 6.
  expect(screen.getByTestId('corvessa-goal-days').textContent).toBe('3 of 7 days')
  await sandbox.control('reset', {})
  // Written once more after the reset, so that the service holds 6 days when the save reads it.
  await saveElsewhere({ ...saved, daysPerWeek: 6 })
  await press('Save my goal')
  await waitFor(() => expect(routes()).toEqual(['DEVICE_OVERVIEW']))
  // Days come from the other phone, minutes from this one, and the wishes are those of both.
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual({
    ...saved,
    daysPerWeek: 6,
    dailyCategoryGoals: [10, 3, 10].map((duration, categoryType) => ({ categoryType, duration })),
    concerns: { ...saved.concerns, revitilizeConcern1: true },
  })
})

test('a removed goal leaves the wishes that another phone has saved', async () => {
  open()
  await screen.findByText('Remove my goal')
  const concerns = { ...EmptyConcernSet, restoreConcern2: true }
  // The store here still has the former wish. The result below can only come from the goal that is
  // read at the time of the removal.
  await saveElsewhere({ ...saved, concerns })
  await press('Remove my goal')
  await waitFor(() => expect(screen.queryByText('Remove my goal')).toBeNull())
  expect(useCorvessaGoalStore.getState().weeklyGoal.concerns).toEqual(concerns)
})

// The answer to the early request is held back until the goal is gone. If it were then taken as it
// is, the store would show a score for a goal that no longer exists.
test('a score that is on its way is asked for again, since it is measured by the former goal', async () => {
  await sandbox.control('device-runs/customer', { seconds: 600 })
  const path = '/connected-devices/api/v1/corvessa-kexi-score'
  const answer = holdAnswer('get', path)
  const early = getCorvessaKexiScore('US-en')
  // The request has to have reached the service before the goal changes, or it would not be an
  // early one.
  await waitFor(async () => expect(await sandbox.requests(path)).toHaveLength(1))
  open()
  await press('Remove my goal')
  await waitFor(() => expect(screen.queryByText('Remove my goal')).toBeNull())
  answer()
  await early
  // Without a goal the score is 0, in spite of the run of 600 seconds.
  expect(useCorvessaKexiScoreStore.getState().data?.kexiScore).toBe(0)
})

test('whoever is led away from a goal that they are setting is asked first', async () => {
  const { routes, container } = open()
  await press('Set my goal')
  await choose('Skin that looks firmer')
  // Goes back on the navigation container itself, past the buttons of the page, as anything from
  // outside the flow would.
  act(() => container.goBack())
  await press('Stay')
  expect(routes()).toHaveLength(2)
  // Staying does not use up the question: the next attempt asks again.
  act(() => container.goBack())
  await press('Leave')
  expect(routes()).toEqual(['DEVICE_OVERVIEW'])
})

// The POST is held back and then fails. Had the page closed in between, there would be nobody to
// show the alert to.
test('the page stays until it is known whether the goal was saved', async () => {
  await sandbox.control('faults', { path: service, method: 'POST', status: 500 })
  const answer = holdAnswer('post', service)
  const { routes } = open()
  await press('Remove my goal')
  await screen.findByRole('progressbar')
  // Three ways off the page while the save is pending: the back key, the close button and the
  // button to the next step. None may have an effect.
  fireEvent.keyUp(document.body, { key: 'Escape' })
  fireEvent.click(screen.getByTestId('pelto-header-close-btn'))
  fireEvent.click(screen.getByTestId('corvessa-set-goals-next-0'))
  answer()
  await press('Ok')
  expect(routes()).toHaveLength(2)
  // The removal has failed, so there is still a goal to remove.
  expect(screen.getByRole('button', { name: 'Remove my goal' })).toBeTruthy()
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual(saved)
})

// The save of the first person is answered only after the second one has signed in. It must
// neither touch the store nor raise an alert.
test('a goal that is saved after its person has left is not the next one’s', async () => {
  const answer = holdAnswer('post', service)
  const { routes } = open()
  // Counted first, since the set-up has already sent requests to the same path.
  const before = (await sandbox.requests(service)).length
  await press('Remove my goal')
  // It is read first.
  await waitFor(async () => expect(await sandbox.requests(service)).toHaveLength(before + 2))
  sandbox.person.choice = { person: 'customer2' }
  await act(async () => {
    await useAuthStore.getState().signIn()
    await useAuthStore.getState().getUser()
  })
  await waitFor(() => expect(routes()).toEqual(['DEVICE_OVERVIEW']))
  // Gives the store a goal that the late answer would visibly replace with an empty one.
  useCorvessaGoalStore.getState().setWeeklyGoal(saved)
  answer()
  // Nothing is meant to happen, so there is no change to wait for. The pause gives a late answer
  // time to do its damage before the check.
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(useCorvessaGoalStore.getState().weeklyGoal).toEqual(saved)
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('each step has its button, also where the editors have left it out', async () => {
  const wordless = { goal_setting_view: { next_button_text: null } }
  // Covers both gaps that editors can leave: a view without button text, and no view at all for
  // the last step.
  const goal_setting_views = [wordless, wordless, wordless, wordless, null]
  const type = 'all_corvessa_onboarding_set_goals'
  await sandbox.control('content', { type, entry: { goal_setting_views } })
  open()
  const buttons = await screen.findAllByTestId(/^corvessa-set-goals-next-/)
  expect(buttons.map(it => it.textContent)).toEqual([
    'Set my goal',
    'Next',
    'Next',
    'Next',
    'Save my goal',
  ])
})

// The step fails as a whole when its only wish is null, and 'Refresh' reads the content again.
test('wishes that cannot be told apart are a failure, with a way to ask again', async () => {
  const type = 'all_corvessa_set_goals_concerns_page'
  await sandbox.control('content', { type, entry: { concerns_text: [null] } })
  open()
  await press('Set my goal')
  await screen.findByText('Something went wrong')
  await sandbox.control('reset', {})
  await press('Refresh')
  expect(await screen.findAllByRole('checkbox')).toHaveLength(9)
})

test('without the texts of its later steps a goal can still be set', async () => {
  const types = [
    'all_corvessa_set_goals_per_day',
    'all_common_strings',
    'all_corvessa_current_goal_widget',
  ]
  for (const type of types) await sandbox.control('content', { type, entry: null })
  open()
  await press('Set my goal')
  expect(await screen.findAllByRole('checkbox')).toHaveLength(9)
  // Found without pressing 'Next', because the later slides are mounted from the start.
  await screen.findByText('How many days a week?')
  expect(screen.getByText('7')).toBeDefined()
  await screen.findByText('Total per day')
  // The 3 days come from the saved goal, with which the draft begins.
  await waitFor(() =>
    expect(screen.getByTestId('corvessa-goal-days').textContent).toBe('3 of 7 days'),
  )
})

// With no entry there are no texts, and with null for the views there are no steps. Both must end
// in an error page that has a way out.
test.each([
  ['its texts', { type: 'all_corvessa_onboarding_set_goals', entry: null }],
  ['its steps', { type: 'all_corvessa_onboarding_set_goals', entry: { goal_setting_views: null } }],
])('without %s the page can still be left', async (_, content) => {
  await sandbox.control('content', content)
  const { routes } = open()
  await screen.findByText('Something went wrong')
  await press('Close')
  expect(routes()).toEqual(['DEVICE_OVERVIEW'])
})
