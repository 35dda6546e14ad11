import { ApolloProvider } from '@apollo/client/react'
import { cmsClient } from '@pelto/cms/cmsClient'
import { getLocalization, setLocalization } from '@pelto/localization/localization'
import { useAuthStore } from '@pelto/signIn/authStore'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { ErrorScreen } from './ErrorScreen'
import { defaultErrorPage, errorType, textsFor } from './errorPage'

const entry = (error_type: string) => ({
  error_type,
  error_title: `${error_type} title`,
  error_message: '',
  button_label: '',
})
const page = (...codes: string[]) => ({ title: '', error_types: codes.map(entry) })

test.each([
  ['the entry of the code', page('INVALID_LOCALE', 'DEFAULT_ERROR'), 'INVALID_LOCALE title'],
  [
    'a default entry that stands first',
    page('DEFAULT_ERROR', 'INVALID_LOCALE'),
    'DEFAULT_ERROR title',
  ],
  [
    'the default entry for want of another',
    page('ERROR_404', 'DEFAULT_ERROR'),
    'DEFAULT_ERROR title',
  ],
  ['built-in texts for want of both', page('ERROR_404'), 'Something Went Wrong'],
])('shows %s', (_, content, title) => {
  expect(textsFor(errorType.INVALID_LOCALE, content).error_title).toBe(title)
})

test.each([
  ['a signed-in user', 'token', { name: 'Account', params: { screen: 'ProfileMarketSelector' } }],
  ['a visitor', undefined, { name: 'MarketSelection' }],
])('leads %s without content to the choice of a market', async (_, token, route) => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockImplementation()
  await setLocalization('JP', 'ja')
  const getAccessToken = async () => (token ? { token } : undefined)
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
  fireEvent.click(
    screen.getByText(textsFor(errorType.INVALID_LOCALE, defaultErrorPage).button_label),
  )
  await waitFor(() => expect(container.getCurrentRoute()).toMatchObject(route))
  expect(getLocalization()).toBe('en_US')
})
