/** @jest-environment ./testing/testEnvironment.cjs */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { DrawerActions, type NavigationState, type PartialState } from '@react-navigation/native'
import { act, screen } from '@testing-library/react'
import { WellnessConsultationProvider } from '../state/WellnessConsultationProvider'
import { useWellnessStore } from '../state/wellnessStore'
import { WellnessConsultationNavigator } from './WellnessConsultationNavigator'

/**
 * Both kinds fit, because a nested state may be partial until its navigator has rendered.
 */
type State = NavigationState | PartialState<NavigationState>

/** The open pages of the innermost navigator */
function pagesOf(state: State | undefined): string[] | undefined {
  // Follows the last route of each level for as long as it holds a state of its own, then lists
  // the names at that level. Without any state the result is undefined.
  const inner = state?.routes.at(-1)?.state
  return inner ? pagesOf(inner) : state?.routes.map(({ name }) => name)
}

/**
 * Opened anew before each test and closed after it, so that faults and content set in one do not
 * reach the next.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

function openConsultation() {
  const { container } = renderScreens({
    'Wellness Consultation': (
      <WellnessConsultationProvider>
        <WellnessConsultationNavigator />
      </WellnessConsultationProvider>
    ),
  })
  // The outer `screen` names the one screen of the drawer, the inner one the page in its stack.
  // With `pop`, a page that is already in the stack is returned to, not added a second time.
  const open = (page: string) =>
    act(() =>
      container.navigate('Wellness Consultation', {
        screen: 'Wellness Consult',
        params: { screen: page, pop: true },
      }),
    )
  const openMenu = () => act(() => container.dispatch(DrawerActions.openDrawer()))
  return { container, open, openMenu }
}

test('a person’s sections go with them, and the menu shuts', async () => {
  const { container, open, openMenu } = openConsultation()
  open('Wellness MainList')
  open('Wellness Mind')
  await screen.findByTestId('wellness-mind-section-container')
  openMenu()
  expect(screen.getByRole('dialog', { name: 'Menu' })).toBeTruthy()

  await act(() => useAuthStore.getState().signOut())
  await screen.findByTestId('signInBtn')
  // Wellness Mind was on top and is gone; the two that stay are those that the navigator lists in
  // `forAll`.
  expect(pagesOf(container.getRootState())).toEqual(['WellnessConsultation', 'Wellness MainList'])
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('a menu that has not loaded is asked for when it opens, and is shut on the first page', async () => {
  const contains = 'all_wellness_drawwer'
  // Fails one request only, so the menu has no content at first and a second request succeeds.
  await sandbox.control('faults', { path: '/cms', contains, status: 500, times: 1 })
  const { container, open, openMenu } = openConsultation()
  open('Wellness MainList')
  await screen.findByTestId('consultation-dashboard-container')
  openMenu()
  // The entry can only come from the request that opening the menu has caused, since the first one
  // failed.
  await screen.findByText('My goals')
  act(() => container.goBack())
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('where the CMS has no entries, people can begin, and are asked in English', async () => {
  // With both entries empty, the texts expected below must come from the app itself.
  for (const type of ['all_wellness_onboarding', 'all_commonwellnessstrings'])
    await sandbox.control('content', { type, entry: null })
  openConsultation()
  await screen.findByTestId('wellness-common-footer-btn')
  const { exit_popup_title, continue_btn, cancel_btn } =
    useWellnessStore.getState().wellnessLocalization
  expect([exit_popup_title, continue_btn, cancel_btn]).toEqual([
    'Leave the consultation?',
    'Leave',
    'Stay',
  ])
})
