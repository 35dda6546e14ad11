/** @jest-environment ./src/signIn/testEnvironment.cjs */
import { privacyCenter } from '@pelto/agreements/privacyCenter'
import { setConfigurations } from '@pelto/configuration/configurationStore'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import {
  getEnableBiometricLogin,
  setEnableBiometricLogin,
} from '@pelto/globalVariables/globalStore'
import { setLocalization } from '@pelto/localization/localization'
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render } from '@testing-library/react'
import type { RunningSandbox } from '../../../sandbox/server.ts'
import { useAuthStore } from '../authStore'
import { createTestPerson } from '../testPerson'
import { usePresignInStore } from './usePresignInStore'

const Stack = createNativeStackNavigator()

let sandbox: RunningSandbox
let store: ReturnType<typeof usePresignInStore>

/**
 * Hooks run only while a component renders, so this empty screen calls the hook and hands its
 * latest result to the test through `store`.
 */
function Gate() {
  store = usePresignInStore()
  return null
}

beforeEach(async () => {
  for (const level of ['log', 'info', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  bench.reset()
  localStorage.clear()
  const person = createTestPerson()
  person.choice = { person: 'customer' }
  // Port 0 lets the system pick a free port, so the addresses below can be made only after the
  // sandbox has started.
  sandbox = await startSandbox({ port: 0 })
  const { origin } = sandbox
  setConfigurations({
    ORVANTA_CLOUD_URL: `${origin}/cloud`,
    MARALT_API_BASE_URL: `${origin}/commerce`,
    MARALT_STORE_ID: 'US',
  })
  await setLocalization('US', 'en')
  await useAuthStore.getState().initialize({
    oidcClientId: 'pelto-app',
    oidcDiscoveryUri: `${origin}/identity/.well-known/openid-configuration`,
    scopes: ['openid', 'profile', 'offline_access'],
  })
  // Each case begins with a sign-in against the sandbox and with biometric login switched on, so a
  // missing token or opt-in at the end comes from the biometric step.
  await useAuthStore.getState().signIn()
  setEnableBiometricLogin(true)
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx11-10364', enabled: true }] })
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

/**
 * This text alone tells the refused permission from the missing sensor in the cases below: both
 * are unavailable, yet only the refusal signs out.
 */
const denied = 'User has denied the use of biometry for this app.'

// After the title come the sensor's behaviour, the one route left, whether an access token remains
// and whether biometric login stays on.
test.each([
  ['lets a known face in', { next: 'success' }, 'TabNavEntry', true, true],
  ['signs out whoever cancels', { next: 'cancel' }, 'PreSignIn', false, false],
  [
    'signs out without the permission',
    { available: false, error: denied },
    'PreSignIn',
    false,
    false,
  ],
  ['keeps the session shut after too many tries', { next: 'lockout' }, 'PreSignIn', true, true],
  ['keeps the session shut without a sensor', { available: false }, 'PreSignIn', true, true],
] as const)('%s', async (_, sensor, route, signedIn, optedIn) => {
  bench.biometrics(sensor)
  const load = jest.spyOn(privacyCenter, 'loadAgreements')
  const container = createNavigationContainerRef()
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        <Stack.Screen name="PreSignIn" component={Gate} />
        <Stack.Screen name="TabNavEntry">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await act(() => store.useBiometricLogin())
  // The whole stack is compared, so a known face must leave TabNavEntry alone, with no PreSignIn
  // to go back to.
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual([route])
  expect(Boolean(await useAuthStore.getState().getAccessToken())).toBe(signedIn)
  expect(getEnableBiometricLogin()).toBe(optedIn)
  expect(load.mock.calls).toEqual(signedIn ? [] : [['anonymous']])
  const path = '/commerce/customers/logout'
  const ended = await (await fetch(`${sandbox.origin}/control/requests?path=${path}`)).json()
  // Only cancelling is expected to reach the logout address; the refused permission also ends
  // without a token, but with 0 such requests. The `in` check is needed because the sensors
  // without `next` have another type.
  expect(ended).toHaveLength('next' in sensor && sensor.next === 'cancel' ? 1 : 0)
})
