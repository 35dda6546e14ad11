/*
 * Checks that the error screen for an unusable locale leads to the right market choice and
 * switches the locale. Whether an access token exists is the one difference between the rows, and
 * it decides the expected route.
 */
import { ApolloProvider } from '@apollo/client/react'
import { cmsClient } from '@pelto/cms/cmsClient'
import { getLocalization, setLocalization } from '@pelto/localization/localization'
import { useAuthStore } from '@pelto/signIn/authStore'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { ErrorScreen, errorType } from './ErrorScreen'

test.each([
  ['a signed-in user', 'token', { name: 'Account', params: { screen: 'ProfileMarketSelector' } }],
  ['a visitor', undefined, { name: 'MarketSelection' }],
])('leads %s without content to the choice of a market', async (_, token, route) => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation()
  // Starts from a locale other than en_US, so the last check proves a real change.
  await setLocalization('JP', 'ja')
  const getAccessToken = async () => (token ? { token } : undefined)
  // Set before rendering, so that the screen finds this answer when it asks for a token.
  useAuthStore.setState({ getAccessToken })
  const container = createNavigationContainerRef()
  const Stack = createNativeStackNavigator()
  render(
    <ApolloProvider client={cmsClient}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="Failed">
            {() => <ErrorScreen errorCode={errorType.INVALID_LOCALE} />}
          </Stack.Screen>
          <Stack.Screen name="Account">{() => null}</Stack.Screen>
          <Stack.Screen name="MarketSelection">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </ApolloProvider>,
  )
  // The answer decides where the button leads.
  await act(() => getAccessToken())
  fireEvent.click(screen.getByText('Go To Market Selection'))
  // Matches only the listed fields, as a route also carries a generated key.
  await waitFor(() => expect(container.getCurrentRoute()).toMatchObject(route))
  // Checked without waiting, so the locale must have changed by the time the new route shows.
  expect(getLocalization()).toBe('en_US')
})
