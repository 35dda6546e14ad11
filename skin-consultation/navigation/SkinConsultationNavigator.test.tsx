/** @jest-environment ./testing/testEnvironment.cjs */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { overlaySheets } from '@qv/testing/overlaySheets'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { type NavigationState, type PartialState, StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import type { ComponentProps } from 'react'
import type * as layout from 'react-native-drawer-layout'
import { SkinConsultationNavigator } from './SkinConsultationNavigator'

/** A browser has no swipe, so only the drawer's library knows whether one would open the menu. */
let canSwipe: boolean | undefined
// Keeps the real drawer and only notes `swipeEnabled` each time it is drawn, so `canSwipe` holds
// the latest value and stays undefined until a drawer appears.
jest.mock('react-native-drawer-layout', () => {
  const actual = jest.requireActual<typeof layout>('react-native-drawer-layout')
  const Drawer = (props: ComponentProps<typeof layout.Drawer>) => {
    canSwipe = props.swipeEnabled
    return <actual.Drawer {...props} />
  }
  return { ...actual, Drawer }
})

/**
 * Tests add `/US` to reach the profile alone or `/mygoals` for the goals. The bare path goes with
 * `times: 2`, one for each of the two requests.
 */
const profile = '/cloud/zephlinme/v1/skin-profile'
let sandbox: TestSandbox
// The account comes first, because the content is read from the origin of its sandbox. Each test
// gets a sandbox of its own, so faults and agreements do not reach the next one.
beforeEach(async () => {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

type State = NavigationState | PartialState<NavigationState>

/** The open pages of the innermost navigator */
function pagesOf(state: State | undefined): string[] | undefined {
  // Follows the last route at each level down to a navigator without a nested state, through the
  // feature and its drawer to the stack of skin pages.
  const inner = state?.routes.at(-1)?.state
  return inner ? pagesOf(inner) : state?.routes.map(({ name }) => name)
}

/**
 * Puts the feature above a home page, so there is something to return to. Without an `originPath`
 * the navigator falls back to the default of `OriginRoute`.
 */
function open(originPath?: string) {
  const routes = [
    { name: 'Home_Homev2' },
    { name: 'SkinConsultationFeature', params: { originPath } },
  ]
  const { container, unmount } = renderScreens(
    {
      'My Profile Home': null,
      Home_Homev2: null,
      SkinConsultationFeature: SkinConsultationNavigator,
    },
    { initialState: { routes, index: 1 }, beside: overlaySheets },
  )
  return { container, unmount, pages: () => pagesOf(container.getRootState()) }
}

const press = async (id: string) => fireEvent.click(await screen.findByTestId(id))
// The list may lie over the same one.
const seeSections = () => screen.findAllByTestId('consultation-dashboard-container')

/**
 * Works only from the slides of a member who has not agreed yet, and returns once the sections are
 * on the screen.
 */
async function agree() {
  await press('skin-footer-right-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
  await seeSections()
}

test('who agrees gets on to the sections, and finds them at once the next time', async () => {
  const first = open()
  await screen.findByTestId('skin-footer-right-btn')
  expect(canSwipe).toBe(false)
  await agree()
  // The list is pushed above the slides here, whereas somebody who agreed earlier gets it inside
  // `SkinConsultation` itself.
  expect(first.pages()).toEqual(['SkinConsultation', 'SkinMainList'])
  // Swiping comes back only when the saved profile is ready, which can be later than the list's
  // first appearance, so this has to wait.
  await waitFor(() => expect(canSwipe).toBe(true))
  await press('pelto-header-close-btn')
  expect(first.container.getCurrentRoute()?.name).toBe('My Profile Home')
  // Otherwise the queries below could find elements of the first tree.
  first.unmount()

  const next = open('Home_Homev2')
  await seeSections()
  // The only one without answers
  await press('consultation-footer-btn')
  // No `SkinMainList` lies between the two, since the first page shows the list by itself this
  // time.
  expect(next.pages()).toEqual(['SkinConsultation', 'SkinYourSkin'])
  // As the menu does
  act(() => next.container.dispatch(StackActions.push('SkinLifeStyle')))
  const lifestyle = within(await screen.findByTestId('skin-consultation-container-lifeStyle'))
  fireEvent.click(lifestyle.getByTestId('pelto-header-close-btn'))
  await seeSections()
  // Closing a section removes the other open one as well, so the two sections give way to a single
  // list.
  expect(next.pages()).toEqual(['SkinConsultation', 'SkinMainList'])
  // These parameters carry no `originPath`. The navigator keeps the origin it was mounted with, so
  // going back from the list still ends at `Home_Homev2`.
  act(() => next.container.navigate('SkinConsultationFeature', { source: 'deeplink' }))
  act(() => next.container.goBack())
  expect(next.container.getCurrentRoute()?.name).toBe('Home_Homev2')
})

// In the first row one request fails with 500, in the second both succeed with an empty body.
// Neither is a 404, so the empty store must lead to the error screen and not to a list without
// answers. The faults are used up by then, and the retry gets the real data.
test.each([
  ['the profile fails and there are no goals', { path: `${profile}/US`, status: 500, times: 1 }],
  ['nothing comes', { path: profile, status: 200, body: {}, times: 2 }],
])('nobody looks like a new person because %s', async (_, fault) => {
  open()
  await screen.findByTestId('skin-footer-right-btn')
  // Set only after the slides are there, so that the requests made after agreeing are the ones to
  // meet it.
  await sandbox.control('faults', fault)
  await press('skin-footer-right-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
  await press('error-screen-button')
  await seeSections()
  expect(screen.getAllByTestId(/^completed-section-option/)).toHaveLength(3)
})

test('a failure is over once the service answers who comes back to the app', async () => {
  open()
  await screen.findByTestId('skin-footer-right-btn')
  await sandbox.control('faults', { path: profile, status: 500, times: 2 })
  await press('skin-footer-right-btn')
  await press('agreement-condition-check-0')
  await press('agreement-modal-continue-btn')
  await screen.findByTestId('error-screen-button')
  // The step from background to active has to trigger the new requests, as nobody presses the
  // retry button here.
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  await seeSections()
})

// Three listed sections and the goals stand at 100, while `yourSkin` is missing. The goals are not
// in this list, so counting them would make four of four and hide the section that is left.
test('who has chosen their goals is not done before the last section', async () => {
  const full = { percentageProgress: 100 }
  const body = { you: full, lifestyle: full, photoAssessment: full, myGoals: full }
  await sandbox.control('faults', { path: `${profile}/US`, status: 200, body })
  open()
  await agree()
  expect(screen.getByTestId('consultation-footer-btn').textContent).toMatch(/^Continue/)
})

test.each([
  ['by the profile', { myGoals: { percentageProgress: 100 } }, undefined],
  ['by what they saved last', {}, { percentageProgress: 100, questions: [] }],
])('who has chosen them is done where the goals are a section, too, %s', async (_, goals, last) => {
  // Goes in fifth place, behind four empty objects for the usual sections, so that the list asks
  // for the goals.
  const section = { api_key: 'myGoals', list_key: 'SkinGoals', list_title: 'Your goals' }
  const entry = { consult_list: [{}, {}, {}, {}, section] }
  await sandbox.control('content', { type: 'all_skin_consultation_main_list', entry })
  const full = { percentageProgress: 100 }
  const body = { you: full, lifestyle: full, photoAssessment: full, yourSkin: full, ...goals }
  await sandbox.control('faults', { path: `${profile}/US`, status: 200, body })
  // In the second row the profile has no `myGoals`, so the 100 can only come from the separately
  // saved goals that `withGoals` puts in.
  if (last) await sandbox.control('faults', { path: `${profile}/mygoals`, status: 200, body: last })
  open()
  await agree()
  expect(screen.getByTestId('consultation-footer-btn').textContent).toMatch(/^Go through it again/)
  screen.getByText('100% complete')
})

test.each(['all_agreement', 'all_skin_drawwer'])(
  'without %s the consultation waits for another try',
  async contains => {
    // Has no `times`, so it lasts until the DELETE below. A retry before that would fail again.
    await sandbox.control('faults', { path: '/cms', contains, status: 500 })
    open()
    await screen.findByTestId('skin-consultation-error')
    await fetch(`${sandbox.origin}/control/faults`, { method: 'DELETE' })
    await press('error-screen-button')
    await screen.findByTestId('skin-footer-right-btn')
  },
)

test('nobody needs the slides or the words of its questions to begin', async () => {
  for (const type of ['all_skin_consultation_onboarding', 'all_common_skin_consultation_strings'])
    await sandbox.control('content', { type, entry: null })
  open()
  await agree()
})

test('a person’s sections go with them, and the next one is asked to agree', async () => {
  const { pages } = open()
  await agree()
  await press('consultation-footer-btn')
  await act(() => useAuthStore.getState().signOut())
  // Only `SkinConsultation` is open to visitors, so signing out takes the open section off the
  // stack.
  await waitFor(() => expect(pages()).toEqual(['SkinConsultation']))
  // Must be set before the button is pressed, as it decides who signs in. The new person then has
  // to see no completed section of the one before.
  sandbox.person.choice = { person: 'customer2' }
  await press('signInBtn')
  await agree()
  expect(screen.queryAllByTestId(/^completed-section-option/)).toHaveLength(0)
})
