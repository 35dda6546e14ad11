/** @jest-environment ./src/signIn/testEnvironment.cjs */
import { ApolloProvider } from '@apollo/client/react'
import { CartProvider } from '@pelto/cart/CartProvider'
import { cmsClient } from '@pelto/cms/cmsClient'
import { readTestContent } from '@pelto/cms/readTestContent'
import { openTestAccount } from '@pelto/signIn/openTestAccount'
import type { TestSandbox } from '@pelto/signIn/startTestSandbox'
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { AccountNavigation } from '../AccountNavigation'

/**
 * Both rows share this navigator, but each render mounts its own container, so routes do not carry
 * over.
 */
const Stack = createNativeStackNavigator()
let account: TestSandbox

// The account has to open first, because the content is read from its origin.
beforeEach(async () => {
  account = await openTestAccount()
  await readTestContent(account.origin)
})
// Runs after a failed test too, so one sandbox is closed before the next one opens.
afterEach(async () => {
  jest.restoreAllMocks()
  await account.close()
})

test.each([
  ['TabNavEntry', false],
  ['Maintenance', true],
])('the app starts over at %s when maintenance is %s', async (next, downtime_active) => {
  const entry = { downtime_config_referencesConnection: [{ downtime_active }] }
  // Has to be in place before Save is pressed, since that press makes the screen ask for the
  // downtime config.
  await account.control('content', { type: 'all_downtime_config', entry })
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <ApolloProvider client={cmsClient}>
      <CartProvider>
        <NavigationContainer ref={container}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="SplashScreen">{() => null}</Stack.Screen>
            <Stack.Screen name="TabNavEntry">{() => null}</Stack.Screen>
            <Stack.Screen name="Maintenance">{() => null}</Stack.Screen>
            <Stack.Screen name="Account" component={AccountNavigation} />
          </Stack.Navigator>
        </NavigationContainer>
      </CartProvider>
    </ApolloProvider>,
  )
  // SplashScreen is listed first and is therefore the initial route; with Account on top, the root
  // now holds two routes.
  act(() => container.navigate('Account', { screen: 'ProfileMarketSelector' }))
  await screen.findByText('Market Selection')
  fireEvent.click(await screen.findByText('Save'))
  // Compares the whole list: ['SplashScreen', 'Account'] must become just [next], so a route
  // merely pushed on top would fail.
  await waitFor(() =>
    expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual([next]),
  )
})
