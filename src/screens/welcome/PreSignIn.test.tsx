/** @jest-environment ./testing/testEnvironment.cjs */

import { useOverlayStore } from '@qv/mobile-ui'
import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import {
  getEnableBiometricLogin,
  getHostedOktaSignInActive,
  loadGlobalVariablesFromStorage,
  setEnableBiometricLogin,
} from '@qv/services/globalVariables/globalStore'
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { isProven } from '@qv/services/signIn/biometrics/proof'
import { holdAnswer } from '@qv/testing/holdAnswer'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { StackActions } from '@react-navigation/native'
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { PreSignIn } from './PreSignIn'
import { FETCH_ALL_PRE_SIGN_IN } from './preSignInPage'

/**
 * The skip label differs on purpose from the built-in "Look around first", so a test can tell a
 * text that came from the content from a default one.
 */
const texts = {
  title: 'Welcome page',
  greeting: 'Welcome',
  hero_imageConnection: { edges: [] },
  statement: 'All in one place.',
  sign_up: 'Create an account',
  sign_in: 'Sign in',
  skip_sign_in: 'Look around',
}

/**
 * Puts the content into the client's cache under the locale US-en, the market these tests run in
 * unless they change it. An empty list stands for a market whose page has no entry.
 */
const keepTexts = (items: unknown[]) =>
  cmsClient.writeQuery({
    query: FETCH_ALL_PRE_SIGN_IN.document,
    variables: { locale: 'US-en' },
    data: { result: { items } } as never,
  })

/**
 * Set by openPage, so it may be used only after that call. Through it a test can move between
 * screens without pressing anything on the page.
 */
let container: ReturnType<typeof renderScreens>['container']

function openPage() {
  // Only the welcome page is really drawn. The other names are there so that the page can navigate
  // to them, and the tests look just at which routes are open.
  const screens = renderScreens({
    PreSignIn,
    TabNavEntry: null,
    SignUp: null,
    Maintenance: null,
    MarketSelection: null,
    Account: null,
  })
  container = screens.container
  // A function rather than a list: each call reads the stack as it is then, lowest screen first.
  return screens.routes
}

/**
 * Waits for the button, so it can follow openPage directly. A string name must match in full, so
 * "Look around" does not find "Look around first".
 */
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const events = () =>
  bench
    .calls('analytics')
    .filter(({ name }) => name === 'logEvent')
    .map(({ args }) => args[0])

let sandbox: TestSandbox

beforeEach(async () => {
  sandbox = await startTestSandbox()
  // The second argument replaces the whole state instead of merging, so a downtime set by one test
  // is gone in the next.
  useDowntimeConfigStore.setState(useDowntimeConfigStore.getInitialState(), true)
  useMarketFlagsStore.setState({ flags: {} })
  useOverlayStore.getState().clearOverlays()
  // This choice outlives a test. Left on, it could put the sensor in front of tests that expect to
  // walk straight in.
  setEnableBiometricLogin(false)
  keepTexts([texts])
})
afterEach(async () => {
  // Spies go before the sandbox closes, so a storage that rejects or waits does not reach into the
  // closing or the next test.
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a sign-in leads to the tabs, with nothing left behind them', async () => {
  sandbox.person.choice = { person: 'customer' }
  const routes = openPage()
  await press('Sign in')
  expect(getHostedOktaSignInActive()).toBe(true)
  // The welcome page must be gone from the stack, not merely covered, or going back would lead to
  // it.
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
  await waitFor(() => expect(getHostedOktaSignInActive()).toBe(false))
  const record = ['PreSignIn_Log_In', expect.objectContaining({ account_id: 'US01004711' })]
  // The event comes after the navigation, because recordSignIn first waits for the user's record.
  await waitFor(() =>
    expect(bench.calls('analytics').map(({ args }) => args)).toContainEqual(record),
  )
})

test.each([
  ['somebody new', false],
  ['whoever has not shown their face', true],
])('%s looks around while the sign-in takes long, and stays there signed in', async (_, isShut) => {
  const routes = isShut ? await openPageBehindSensor('fail') : openPage()
  if (isShut) await screen.findByRole('alert')
  // Holds back this one answer, which leaves the sign-in halfway: the person is proven but not yet
  // authenticated.
  const answer = holdAnswer('get', '/site/qj-gateway')
  sandbox.person.choice = { person: 'distributor' }
  // In the second case an earlier sign-in has already filled this list. Emptied, it shows only
  // what the coming one visits.
  sandbox.person.visited.length = 0
  await press('Sign in')
  // Looking around must wait for the proof: only a busy page with a proven person makes
  // leaveSensor spare the session that is just beginning.
  await waitFor(() => expect([sandbox.person.visited.length > 0, isProven()]).toEqual([true, true]))
  await press('Look around')
  await waitFor(() => expect(routes()).toEqual(['PreSignIn', 'TabNavEntry']))
  act(() => container.navigate('Account'))
  expect(screen.queryByTestId('pre-sign-in-activity-indicator')).toBeNull()
  expect(useAuthStore.getState().isAuthenticated).toBe(false)
  answer()
  // Only the welcome page is taken out from below. Account, opened in the meantime, stays on top.
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry', 'Account']))
  expect(useAuthStore.getState().isAuthenticated).toBe(true)
})

test('whoever signs in on another page does not find the welcome page behind it', async () => {
  const routes = openPage()
  await press('Look around')
  await waitFor(() => expect(routes()).toEqual(['PreSignIn', 'TabNavEntry']))
  sandbox.person.choice = { person: 'customer' }
  // Goes to the store directly, so the page learns of it only through its effect on
  // isAuthenticated, which acts when the page is not in focus.
  await act(() => useAuthStore.getState().signIn())
  expect(routes()).toEqual(['TabNavEntry'])
})

test('a sign-in on a second welcome page, as the cart opens one, leads to the tabs', async () => {
  const routes = openPage()
  await press('Look around')
  await waitFor(() => expect(routes()).toEqual(['PreSignIn', 'TabNavEntry']))
  act(() => container.navigate('Account'))
  // A push adds a second copy on top of the stack, which is then PreSignIn, TabNavEntry, Account,
  // PreSignIn.
  act(() => container.dispatch(StackActions.push('PreSignIn')))
  sandbox.person.choice = { person: 'customer' }
  // The covered welcome page may still be mounted with its own button, so the last match is the
  // one on top.
  fireEvent.click(screen.getAllByRole('button', { name: 'Sign in' }).at(-1) as HTMLElement)
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
})

test('a cancelled sign-in leaves the page as it was', async () => {
  sandbox.person.choice = 'close'
  const routes = openPage()
  await press('Sign in')
  await waitFor(() => expect(getHostedOktaSignInActive()).toBe(false))
  // Neither a toast nor an alert may appear, since signIn treats the cancelled code as no failure.
  await waitFor(() => expect(useOverlayStore.getState().overlays).toEqual([]))
  expect(screen.queryByRole('alert')).toBeNull()
  expect(routes()).toEqual(['PreSignIn'])
})

test('whoever is signed in already goes on without pressing anything', async () => {
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  const routes = openPage()
  // Once the event is there the routes need no waiting, because enterIfSignedIn leaves the page
  // before it records.
  await waitFor(() => expect(events()).toContain('PreSignIn_Log_In'))
  expect(routes()).toEqual(['TabNavEntry'])
})

test.each([
  ['without an address', {}, ['PreSignIn', 'SignUp'], []],
  [
    'with an address',
    { US_SIGN_UP_EXTERNAL_LINK: 'https://join.example' },
    ['PreSignIn'],
    ['https://join.example'],
  ],
])('where people sign up in the browser, %s', async (_, configuration, expected, opened) => {
  setConfigurations(configuration)
  useMarketFlagsStore.setState({ flags: { forceExternalLinkSignUpByMarket: true } })
  jest.spyOn(window, 'open').mockReturnValue(null)
  const routes = openPage()
  await press('Create an account')
  await waitFor(() => expect(routes()).toEqual(expected))
  expect(bench.calls('openAddress').map(({ args }) => args[0])).toEqual(opened)
})

test('where nobody can sign up, the other two ways remain', async () => {
  useMarketFlagsStore.setState({ flags: { hideSignUpFeatureByMarket: true } })
  openPage()
  await screen.findByText('Sign in')
  expect(screen.queryByText('Create an account')).toBeNull()
  expect(screen.getByText('Look around')).toBeTruthy()
})

test('in maintenance, nobody gets past by looking around', async () => {
  const window = { downtime_active: true, next_downtime_date: '', hours_to_next_downtime: 0 }
  useDowntimeConfigStore.getState().setDowntimeConfig({ globalDowntime: window })
  const routes = openPage()
  await press('Look around')
  await waitFor(() => expect(routes()).toEqual(['PreSignIn', 'Maintenance']))
  // The maintenance check in skip returns before the event is logged, and before any session would
  // be ended.
  expect(events()).not.toContain('PreSignIn_Skip_Log_In')
})

/** Somebody's session waits for a face, which the sensor will not take. */
async function openPageBehindSensor(next: 'fail' | 'lockout') {
  // The order matters: the page asks the gate as soon as it mounts, so the session, the choice,
  // the feature and the sensor's next answer must all be in place before openPage.
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  setEnableBiometricLogin(true)
  useFeatureFlagStore.setState({ featureToggles: [{ name: 'cx11-10364', enabled: true }] })
  bench.biometrics({ next })
  return openPage()
}

test('whoever the sensor did not know is told so, and can try again', async () => {
  const routes = await openPageBehindSensor('fail')
  expect((await screen.findByRole('alert')).textContent).toMatch(/could not confirm/)
  bench.biometrics({ next: 'success' })
  await press('Try again')
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
})

test.each([
  ['Look around', ['PreSignIn', 'TabNavEntry']],
  ['Create an account', ['PreSignIn', 'SignUp']],
])('"%s" ends the session behind the sensor', async (name, expected) => {
  const routes = await openPageBehindSensor('lockout')
  await screen.findByRole('alert')
  await press(name)
  await waitFor(() => expect(routes()).toEqual(expected))
  // Going on without the sensor gives up the held session: no token is left, and the biometric
  // choice is switched off with it.
  expect(await useAuthStore.getState().getAccessToken()).toBeUndefined()
  expect(getEnableBiometricLogin()).toBe(false)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('whoever never asked for their face gets in once the phone says so, though the sensor failed', async () => {
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  bench.biometrics({ next: 'fail' })
  // Taken before the spy is set, so that the replacement can still reach the real reading without
  // calling itself.
  const { getItem } = storage
  let answer = () => {}
  const late = new Promise<void>(resolve => {
    answer = resolve
  })
  await storage.setItem('peltoGlobalVariables', '{"enableBiometricLogin":false}')
  jest.spyOn(storage, 'getItem').mockImplementation(async key => {
    // Only this key waits; all other reads go through at once.
    if (key === 'peltoGlobalVariables') await late
    return getItem(key)
  })
  // Not awaited here, since it cannot finish before answer() is called. Until then the page does
  // not know the person's choice and keeps the sensor in front.
  const reading = loadGlobalVariablesFromStorage()
  const routes = openPage()
  await screen.findByRole('alert')
  expect(routes()).toEqual(['PreSignIn'])
  // Now the stored false arrives, the gate opens, and enterWithBiometrics goes on to
  // enterIfSignedIn.
  answer()
  await waitFor(() => expect(routes()).toEqual(['TabNavEntry']))
  await reading
})

test('whoever begins to sign in and gives up is not told to try the sensor again', async () => {
  const routes = await openPageBehindSensor('fail')
  await screen.findByRole('alert')
  sandbox.person.choice = 'close'
  await press('Sign in')
  await waitFor(() => expect(getHostedOktaSignInActive()).toBe(false))
  // signIn marks the sensor as passed by, and that mark stays after the cancelling, so the old
  // failure does not come back.
  expect(screen.queryByRole('alert')).toBeNull()
  expect(routes()).toEqual(['PreSignIn'])
})

test('a session that the phone does not give up stays behind the sensor', async () => {
  const routes = await openPageBehindSensor('fail')
  await screen.findByRole('alert')
  // Makes the ending of the session fail, so leaveSensor answers false and signUp does not
  // navigate.
  jest.spyOn(secureStorage, 'removeItem').mockRejectedValue(new Error('locked'))
  await press('Create an account')
  // The general message, not the sensor's: once failed is set, isSensor is false even though the
  // sensor had refused.
  await screen.findByText('There was an error. Please try again')
  expect(routes()).toEqual(['PreSignIn'])
  expect(getEnableBiometricLogin()).toBe(true)
})

test('without its texts the page still leads in', async () => {
  keepTexts([])
  openPage()
  await screen.findByText('Sign in')
  // The default wording, which proves that the text did not come from the content kept in
  // beforeEach.
  screen.getByText('Look around first')
})

test('the way to another market, where this one has no texts, leads past no sensor', async () => {
  await readTestContent(sandbox.origin)
  // The texts were kept for US-en, so they do not serve this market.
  await setLocalization('ZZ', 'en')
  const routes = await openPageBehindSensor('fail')
  await press('Go To Market Selection')
  await waitFor(() => expect(routes()).toEqual(['PreSignIn', 'MarketSelection']))
  // Choosing a market does not end the held session, so the sensor must still be asked for
  // afterwards.
  expect(getEnableBiometricLogin()).toBe(true)
})
