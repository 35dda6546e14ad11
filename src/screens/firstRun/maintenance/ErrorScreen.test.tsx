/*
 * Checks where the error screen's button leads for an unusable locale: a signed-in user goes to
 * the market selector inside the account, a visitor to the first-start selection. Being signed in
 * is simulated through the access token alone.
 */
import { getLocalization, setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { ErrorScreen, errorType } from './ErrorScreen'

test.each([
  ['a signed-in user', 'token', { name: 'Account', params: { screen: 'ProfileMarketSelector' } }],
  ['a visitor', undefined, { name: 'MarketSelection' }],
])('leads %s without content to the choice of a market', async (_, token, route) => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation()
  await setLocalization('JP', 'ja')
  const getAccessToken = async () => (token ? { token } : undefined)
  useAuthStore.setState({ getAccessToken })
  const { container } = renderScreens({
    Failed: <ErrorScreen errorCode={errorType.INVALID_LOCALE} />,
    Account: null,
    MarketSelection: null,
  })
  // The answer decides where the button leads.
  await act(() => getAccessToken())
  fireEvent.click(screen.getByText('Go To Market Selection'))
  await waitFor(() => expect(container.getCurrentRoute()).toMatchObject(route))
  // The test started in Japan with Japanese, so this shows that the locale was set back on the
  // way.
  expect(getLocalization()).toBe('en_US')
})
