/*
 * Mounts the hook in an empty component and drives it from outside, through the signed-in user,
 * the app's state, the feature toggles and what somebody has in hand. A stub client answers with
 * the downtime record in `node`, and a stub container notes where the app is led, so neither the
 * CMS nor a real navigator takes part. Storage, mocks and the auth store start afresh before each
 * test. The client, the container and `node` are shared, so a test that ends the downtime has to
 * turn it on again.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import * as deviceManagement from '@qv/device-management-feature/init'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { accessibility } from '@qv/services/accessibility'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import {
  getEnableBiometricLogin,
  setEnableBiometricLogin,
  setHostedOktaSignInActive,
} from '@qv/services/globalVariables/globalStore'
import { takeInHand } from '@qv/services/inHand'
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { askForProof, proveBySignIn } from '@qv/services/signIn/biometrics/proof'
import type { NavigationContainerRef } from '@react-navigation/native'
import { act, render, screen, waitFor } from '@testing-library/react'
import { Text } from 'react-native'
import { of } from 'rxjs'
import { drawnAnew } from './drawAnew'
import type { RootRoutes } from './rootRoutes'
import { useNavigatorReactions } from './useNavigatorReactions'

// Jest lifts this above the imports, so the hook receives these stubs. They return promises
// because the code that calls them may wait for them.
jest.mock('@qv/device-management-feature/init', () => ({
  init: jest.fn(async () => {}),
  reset: jest.fn(async () => {}),
  readAgain: jest.fn(async () => {}),
}))

/**
 * The link below puts this very object into its answers, so a test changes what the CMS says by
 * setting a field here.
 */
const node = {
  __typename: 'DowntimeConfigReference',
  app_name: 'Pelto',
  environment: 'prod',
  downtime_active: true,
  next_downtime_date: '',
  market_downtime_config: [],
}
const content = new ApolloClient({
  cache: new InMemoryCache(),
  link: new ApolloLink(() =>
    of({
      data: {
        result: { items: [{ downtime_config_referencesConnection: { edges: [{ node }] } }] },
      },
    }),
  ),
})
const resetRoot = jest.fn()
/**
 * Only these members exist; the cast hides that from the compiler, so a hook that calls another
 * one fails when the test runs.
 */
const container = {
  getCurrentRoute: () => ({ name: 'TabNavEntry' }),
  getRootState: () => undefined,
  resetRoot,
} as unknown as NavigationContainerRef<RootRoutes>

function Navigator() {
  useNavigatorReactions(container)
  return null
}

const start = () =>
  render(
    <ApolloProvider client={content}>
      <Navigator />
    </ApolloProvider>,
  )
/** Long enough for all that a change sets off, since nothing in it waits for a clock. */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 20)))

/**
 * Without an id this is a sign-out. It returns only after the reactions have run, so steps written
 * one after another do not overlap.
 */
async function userIs(person_id?: string) {
  act(() => useAuthStore.setState({ user: person_id ? { person_id } : undefined }))
  await settle()
}

beforeEach(async () => {
  for (const level of ['log', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  bench.reset()
  // The last person's id is kept here, so without this the first sign-in of a test could pass for
  // a change of person.
  localStorage.clear()
  jest.clearAllMocks()
  // With `true` the state is replaced and not merged, so no field set by a former test remains.
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  await setLocalization('US', 'en')
})
afterEach(() => jest.restoreAllMocks())

test('another person’s sign-in clears the devices once, also after a restart', async () => {
  const { unmount } = start()
  await userIs('A')
  await userIs()
  await userIs('A')
  expect(deviceManagement.reset).not.toHaveBeenCalled()

  await userIs()
  // Stands for a restart: the new component can know about A only from storage.
  unmount()
  start()
  // Not waited for, so two changes to B come in a row. In `followPerson` the second waits its
  // turn, finds B already stored and returns, which leaves one reset.
  act(() => useAuthStore.setState({ user: { person_id: 'B' } }))
  // The record is completed while the first change is still at work.
  await userIs('B')
  expect(deviceManagement.reset).toHaveBeenCalledTimes(1)
  expect(deviceManagement.reset).toHaveBeenCalledWith('US-en')
})

test('only somebody who has signed in switches off the face that the person before them is asked for', async () => {
  askForProof()
  setEnableBiometricLogin(true)
  start()
  await userIs('A')
  // A record without `person_id` does not say who it is, and must not count as another person.
  act(() => useAuthStore.setState({ user: { sub: 'A' } }))
  await settle()
  expect(deviceManagement.reset).not.toHaveBeenCalled()

  // Differs from A, so `followPerson` resets and then stores A. The sign-in by face has to outlast
  // that while its proof is still being asked for.
  localStorage.setItem('last-signed-in-person', 'damaged')
  await userIs('A')
  expect([getEnableBiometricLogin(), localStorage.getItem('last-signed-in-person')]).toEqual([
    true,
    'A',
  ])

  // From here on somebody has really signed in, so the change to B may switch the face off.
  await proveBySignIn()
  await userIs('B')
  expect(getEnableBiometricLogin()).toBe(false)
})

test.each([
  { from: 'the home screen', isSigningIn: false, toggles: [], leads: 1 },
  { from: 'the sign-in page', isSigningIn: true, toggles: [], leads: 0 },
  { from: 'the home screen, as a tester', isSigningIn: false, toggles: ['cx114-176'], leads: 0 },
])(
  'back from $from, maintenance is shown $leads times',
  async ({ isSigningIn, toggles, leads }) => {
    useFeatureFlagStore.setState({
      featureToggles: toggles.map(name => ({ name, enabled: true })),
      fetchFlags: async () => {},
    })
    useAuthStore.setState({ user: { person_id: 'A' } })
    // Tells asking from leading: the tester's app asks once, too, but is not led to maintenance.
    const asked = jest.spyOn(content, 'query')
    start()
    setHostedOktaSignInActive(isSigningIn)
    act(() => useOverlayStore.getState().pushOverlayComponent('The terms'))
    act(() => bench.appState('background'))
    // Neither going to the background nor this state in between is a return; only 'active' may set
    // off the question.
    act(() => bench.appState('inactive'))
    expect(asked).not.toHaveBeenCalled()
    act(() => bench.appState('active'))
    await settle()
    expect(asked).toHaveBeenCalledTimes(isSigningIn ? 0 : 1)
    // One lead gives a list with one call and its single argument; none gives an empty list.
    expect(resetRoot.mock.calls).toEqual(
      Array(leads).fill([{ index: 0, routes: [{ name: 'Maintenance' }] }]),
    )
    // The open terms must go when maintenance is shown, 1 - 1 = 0, and stay otherwise, 1 - 0 = 1.
    expect(useOverlayStore.getState().overlays).toHaveLength(1 - leads)
  },
)

async function comeBack() {
  act(() => bench.appState('background'))
  act(() => bench.appState('active'))
  await settle()
}

test('maintenance waits for who is in the middle of something, but for no other service', async () => {
  // The toggles cannot be fetched either, which must not keep maintenance from being shown.
  const fetchFlags = () => Promise.reject(new Error('down, too'))
  useFeatureFlagStore.setState({ featureToggles: [], fetchFlags })
  start()
  const putDown = takeInHand()
  await comeBack()
  expect(resetRoot).not.toHaveBeenCalled()
  // Letting go is enough to show maintenance; the app need not come back a second time.
  putDown()
  await waitFor(() => expect(resetRoot).toHaveBeenCalledTimes(1))
})

test('maintenance holds who comes back to it until it is over', async () => {
  jest.spyOn(container, 'getCurrentRoute').mockReturnValue({ key: '', name: 'Maintenance' })
  start()
  await comeBack()
  expect(resetRoot).not.toHaveBeenCalled()
  node.downtime_active = false
  await comeBack()
  // Once the downtime is over, the way leads to the splash screen, so the app goes through its
  // start again.
  expect(resetRoot.mock.calls).toEqual([[{ index: 0, routes: [{ name: 'SplashScreen' }] }]])
  node.downtime_active = true
})

test('who turns on the screen reader hears names, once they have nothing in hand', async () => {
  bench.phone({ platform: 'android' })
  start()
  // Rendered apart from the navigator, so no props connect the two and a redraw has to reach the
  // page through `drawnAnew`.
  const Page = drawnAnew(() => <Text {...accessibility('home-title')}>Welcome</Text>)
  render(<Page />)
  const letGo = takeInHand()
  act(() => bench.phone({ platform: 'android', screenReader: true }))
  await settle()
  // The label for tests is still there, since the page is not redrawn while something is in hand.
  // Once it goes, a screen reader reads the text itself.
  expect(screen.getByText('Welcome').getAttribute('aria-label')).toBe('home-title')
  letGo()
  await waitFor(() => expect(screen.getByText('Welcome').getAttribute('aria-label')).toBeNull())
})
