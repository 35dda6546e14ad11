/** @jest-environment ./testing/testEnvironment.cjs */
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { LoginPromptModal } from './LoginPromptModal'

let sandbox: TestSandbox

/**
 * Renders the prompt on Home with spies for its callbacks; `prompt` is spread last, so a test can
 * override any default.
 */
function show(prompt: Partial<ComponentProps<typeof LoginPromptModal>>) {
  const closeModal = jest.fn()
  const afterLoginNavigation = jest.fn()
  const whole = {
    loginPromptTitle: 'Please sign in',
    loginPromptMessage: 'This needs an account.',
    sign_in: 'Sign in',
    sign_up: 'Sign up',
    closeModal,
    afterLoginNavigation,
    ...prompt,
  }
  // `SignUp` has to exist as a route, or pressing the sign-up button would have nowhere to go.
  const { container } = renderScreens({
    Home: <LoginPromptModal {...whole} />,
    SignUp: null,
  })
  return { container, closeModal, afterLoginNavigation }
}

const press = (button: string) => fireEvent.click(screen.getByText(button))

// Each test gets its own sandbox, so a fault or a person's choice set in one does not reach the
// next. The flags are emptied, which leaves the sign-up visible and inside the app.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  setConfigurations({ US_SIGN_UP_EXTERNAL_LINK: 'https://sign-up.example/us' })
  useMarketFlagsStore.setState({ flags: {} })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('over the screen, a cancelled sign-in closes the prompt, and a completed one goes on', async () => {
  const { closeModal, afterLoginNavigation } = show({})
  // Decides how the sign-in will end, so it is set before the press that starts it.
  sandbox.person.choice = 'close'
  press('Sign in')
  // Read without waiting: the prompt must be busy as soon as the press is handled.
  screen.getByTestId('loading-indicator')
  await waitFor(() => expect(closeModal).toHaveBeenCalledTimes(1))
  expect(afterLoginNavigation).not.toHaveBeenCalled()

  sandbox.person.choice = { person: 'customer' }
  press('Sign in')
  await waitFor(() => expect(afterLoginNavigation).toHaveBeenCalledTimes(1))
  // Still the one call from the cancelled attempt: a completed sign-in goes on without closing the
  // prompt itself.
  expect(closeModal).toHaveBeenCalledTimes(1)
})

test('as a part of a screen, it comes back after a cancelled sign-in', async () => {
  const { closeModal } = show({ showInLine: true, showCloseButton: true })
  // The title is given, and the close button asked for, yet neither is drawn in a part of a
  // screen.
  expect(screen.queryByText('Please sign in')).toBeNull()
  expect(screen.queryByTestId('login-prompt-close-btn')).toBeNull()
  sandbox.person.choice = 'close'
  press('Sign in')
  // While the sign-in runs, a spinner replaces the whole prompt; `findByText` then waits for the
  // button to return.
  expect(screen.queryByText('Sign in')).toBeNull()
  await screen.findByText('Sign in')
  expect(closeModal).not.toHaveBeenCalled()
})

test.each([true, false])(
  'says so when the sign-in fails; as a part of a screen: %s',
  async showInLine => {
    const { closeModal } = show({ showInLine })
    // Only one request fails, so the second press below can succeed without the fault being
    // lifted.
    await sandbox.control('faults', { path: '/identity', status: 503, times: 1 })
    press('Sign in')
    await screen.findByRole('alert')
    // A failure leaves the prompt open, so that the person can read the message and try again.
    expect(closeModal).not.toHaveBeenCalled()
    sandbox.person.choice = { person: 'customer' }
    press('Sign in')
    await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(true))
  },
)

test('leads to the sign-up, and from there to the tab that was asked for', () => {
  const { container, closeModal } = show({ afterSignUpNavigation: 'MyProfile' })
  press('Sign up')
  // The overlay has to go as the new screen opens, or it would lie over the sign-up.
  expect(closeModal).toHaveBeenCalledTimes(1)
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'SignUp',
    params: { afterSignUpNav: 'MyProfile' },
  })
})

test('opens the outside sign-up page where the market has one', () => {
  // Keeps the test from opening a real window.
  jest.spyOn(window, 'open').mockReturnValue(null)
  useMarketFlagsStore.setState({ flags: { forceExternalLinkSignUpByMarket: true } })
  const { container } = show({})
  press('Sign up')
  // The address is the one that `beforeEach` put into the configuration; the route below stays
  // Home because nothing is navigated inside the app.
  expect(bench.calls('openAddress')).toMatchObject([{ args: ['https://sign-up.example/us'] }])
  expect(container.getCurrentRoute()?.name).toBe('Home')
})

test('hides the sign-up where the market has none', () => {
  // The label is still passed in by `show`, so it is the flag alone that removes the button.
  useMarketFlagsStore.setState({ flags: { hideSignUpFeatureByMarket: true } })
  show({})
  expect(screen.queryByText('Sign up')).toBeNull()
})
