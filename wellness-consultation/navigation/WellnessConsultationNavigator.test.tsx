/** @jest-environment ./testing/testEnvironment.cjs */
import { useAuthStore } from '@qv/services/signIn/authStore'
import { openTestAccount } from '@qv/testing/openTestAccount'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import type { TestSandbox } from '@qv/testing/startTestSandbox'
import { DrawerActions, type NavigationState, type PartialState } from '@react-navigation/native'
import { act, screen } from '@testing-library/react'
import { WellnessConsultationProvider } from '../state/WellnessConsultationProvider'
import { WellnessConsultationNavigator } from './WellnessConsultationNavigator'

type State = NavigationState | PartialState<NavigationState>

/** The open pages of the innermost navigator */
function pagesOf(state: State | undefined): string[] | undefined {
  const inner = state?.routes.at(-1)?.state
  return inner ? pagesOf(inner) : state?.routes.map(({ name }) => name)
}

let sandbox: TestSandbox
beforeEach(async () => {
  sandbox = await openTestAccount('customer')
  await readTestContent(sandbox.origin)
})
afterEach(() => sandbox.close())

test('a person’s sections go with them, and the menu shuts', async () => {
  const { container } = renderScreens({
    'Wellness Consultation': (
      <WellnessConsultationProvider>
        <WellnessConsultationNavigator />
      </WellnessConsultationProvider>
    ),
  })
  const open = (page: string) =>
    act(() =>
      container.navigate('Wellness Consultation', {
        screen: 'Wellness Consult',
        params: { screen: page, pop: true },
      }),
    )
  open('Wellness MainList')
  open('Wellness Mind')
  await screen.findByTestId('wellness-mind-section-container')
  act(() => container.dispatch(DrawerActions.openDrawer()))
  expect(screen.getByRole('dialog', { name: 'Menu' })).toBeTruthy()

  await act(() => useAuthStore.getState().signOut())
  await screen.findByTestId('signInBtn')
  expect(pagesOf(container.getRootState())).toEqual(['WellnessConsultation', 'Wellness MainList'])
  expect(screen.queryByRole('dialog')).toBeNull()
})
