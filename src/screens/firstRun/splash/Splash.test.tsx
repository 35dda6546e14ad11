/** @jest-environment ./testing/testEnvironment.cjs */

import { useStartStore } from '@pelto/start/startStore'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { secureStorage } from '@qv/platform/secureStorage'
import { storage } from '@qv/platform/storage'
import { cmsClient } from '@qv/services/cms/cmsClient'
import {
  type Configurations,
  getConfigurations,
  setConfigurations,
} from '@qv/services/configuration/configurationStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import {
  getFirstTimeMarketSelection,
  getFirstTimeOnBoardingScreen,
  loadGlobalVariablesFromStorage,
  setBranchUrl,
  setEnableBiometricLogin,
  setFirstTimeMarketSelection,
  setFirstTimeOnBoardingScreen,
  setJapanRegulatoryScreen,
  setSponsorId,
} from '@qv/services/globalVariables/globalStore'
import { renewDamagedRecords } from '@qv/services/guardedRecord'
import { getLocalization, setLocalization } from '@qv/services/localization/localization'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { regionTable } from '@qv/services/localization/regionTable'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { proveAtStart } from '@qv/services/signIn/biometrics/proof'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { MarketSelector } from '../marketSelection/MarketSelector'
import { Splash } from './Splash'
import { FETCH_ALL_PELTO_UPDATE } from './updateContent'

// Resolves at once, so that no start in these tests waits for font files.
jest.mock('@qv/mobile-ui/fonts/loadFonts', () => ({ loadFonts: async () => {} }))

/**
 * Registered with null in place of a component, since most tests look at the names of the open
 * routes. What a test passes to startApp is spread after these and replaces them.
 */
const routeNames = [
  'Maintenance',
  'TabNavEntry',
  'MarketSelection',
  'OnBoarding',
  'JapanRegulatory',
  'PreSignIn',
  'SignUp',
]

/**
 * Shows the newest overlay of the store beside the screens, so that a test can find it and click
 * in it.
 */
const TopOverlay = () => useOverlayStore(s => s.overlays.at(-1))?.overlayComponent ?? null

/** Starts the app at the splash; gives the routes that it then has open. */
function startApp(screens = {}) {
  // Gets one entry for each state that the navigator reports, so its length tells how often the
  // routes have changed.
  const resets: unknown[] = []
  const { container } = renderScreens(
    {
      SplashScreen: Splash,
      ...Object.fromEntries(routeNames.map(name => [name, null])),
      ...screens,
    },
    { beside: <TopOverlay />, onStateChange: state => resets.push(state) },
  )
  // A function, so that waitFor reads the current state at each try. A route without params
  // becomes its bare name, 'TabNavEntry'; empty params still count, as in { name: 'SignUp',
  // params: {} }.
  const routes = () =>
    (container.getRootState()?.routes ?? []).map(({ name, params }) =>
      params ? { name, params } : name,
    )
  return { routes, resets }
}

/**
 * Compares the whole list, so the splash must have been replaced and not merely covered.
 */
async function expectFirstRoute(route: unknown) {
  const { routes } = startApp()
  await waitFor(() => expect(routes()).toEqual([route]))
}

/** Opens the app by a link of the link service. */
function follow(params: Record<string, string>) {
  // URLSearchParams escapes the values, which lets paramsRoute carry JSON.
  const link = `https://pelto.example/invite?${new URLSearchParams(params)}`
  bench.link(link)
  setBranchUrl(link)
}

const promptTexts = {
  title: 'Update',
  new_version_available: 'A new version is here',
  subtitle: 'Take it along.',
  your_version: 'Yours:',
  new_version: 'New:',
  android_version: '2.0.1',
  ios_version: '2.0.0',
  description: 'It takes a minute.',
  later_button: 'Not now',
  update_now_button: 'Update',
}

/** Puts the texts where a loaded answer would be. */
const keepPromptTexts = () =>
  cmsClient.writeQuery({
    query: FETCH_ALL_PELTO_UPDATE.document,
    variables: { locale: 'US-en' },
    data: { result: { items: [promptTexts] } },
  })

let sandbox: TestSandbox
/**
 * Kept here so that a test can spread it and change single keys, such as the latest build number.
 */
let configuration: Configurations

// The stores outlive a test, so each test begins again as a newcomer: both first-run flags true,
// no link, no sponsor, no wish for a face.
beforeEach(async () => {
  sandbox = await startTestSandbox()
  bench.link('')
  configuration = {
    ORVANTA_CLOUD_URL: `${sandbox.origin}/cloud`,
    PELTO_IOS_LATEST_BUILD_NO: '120',
    URL_PELTO_IOS_APP: 'https://store.example/pelto',
  }
  setConfigurations(configuration)
  // The same build as the latest one configured above, so no update is offered unless a test
  // raises that number.
  bench.phone({ build: 120 })
  // With true the state is replaced and not merged, so no key from an earlier test remains.
  useDowntimeConfigStore.setState(useDowntimeConfigStore.getInitialState(), true)
  useMarketFlagsStore.setState({ flags: {} })
  setBranchUrl(undefined)
  setSponsorId(undefined)
  setFirstTimeMarketSelection(true)
  setFirstTimeOnBoardingScreen(true)
  setJapanRegulatoryScreen(false)
  setEnableBiometricLogin(false)
})
afterEach(async () => {
  // Takes back the spies on the storage, the window and the start store, which would otherwise act
  // in the next test.
  jest.restoreAllMocks()
  await sandbox.close()
})

test('a first start leads to the choice of a market, though no service works', async () => {
  await sandbox.control('faults', { path: '/', status: 503 })
  await expectFirstRoute('MarketSelection')
})

// Both first-run flags are still true here, so the session goes before the choice of a market as
// well as before the link.
test('somebody who signed in earlier gets the tabs, not the page that a link names', async () => {
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  // As on a cold start: nobody has asked yet whether the tokens are still good.
  useAuthStore.setState({ isAuthenticated: false, user: undefined })
  follow({ navReference: 'SignUp', paramsRoute: '{}' })
  await expectFirstRoute('TabNavEntry')
})

test.each([
  ['the phone does not give their tokens', () => {}],
  [
    'the phone gives neither their tokens nor their choice',
    async () => {
      // JSON that breaks off cannot be parsed, so the wish for a face cannot be read back from it.
      await storage.setItem('peltoGlobalVariables', '{"damaged')
      await loadGlobalVariablesFromStorage()
    },
  ],
])('a link leads nobody past the face of the owner while %s', async (_, prepare) => {
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  useAuthStore.setState({ isAuthenticated: false, user: undefined })
  setFirstTimeMarketSelection(false)
  setFirstTimeOnBoardingScreen(false)
  setEnableBiometricLogin(true)
  // Runs after the setters above; otherwise they would overwrite what the damaged record leaves
  // behind.
  await prepare()
  // Taken before the spy is set, because a call to secureStorage.getItem inside the mock would
  // lead back into the mock. Other keys than the tokens still get their real answer.
  const { getItem } = secureStorage
  jest.spyOn(secureStorage, 'getItem').mockImplementation(async key => {
    if (key === 'identityTokens') throw new Error('locked')
    return getItem(key)
  })
  // Names the tabs themselves, the page that a visitor must not reach here.
  follow({ navReference: 'TabNavEntry', paramsRoute: '{}' })
  await expectFirstRoute('PreSignIn')
  // The second case has left a damaged record in the storage; it is renewed before the next test,
  // without the wish for a face.
  renewDamagedRecords({ asksForFace: false })
})

test('a sign-in that ends only as the app starts needs no face, at that start alone', async () => {
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  setFirstTimeMarketSelection(false)
  setFirstTimeOnBoardingScreen(false)
  setEnableBiometricLogin(true)
  // Counts for one start: the first below opens the tabs, the second, with the same session, stops
  // at the welcome page.
  await proveAtStart()
  await expectFirstRoute('TabNavEntry')
  await expectFirstRoute('PreSignIn')
})

// Nobody signs in here, so there is no session to guard, and the wish for a face alone does not
// hold the link back.
test('whoever had asked for a face and has signed out is a visitor to a link', async () => {
  setEnableBiometricLogin(true)
  follow({ navReference: 'SignUp', paramsRoute: '{}' })
  await expectFirstRoute({ name: 'SignUp', params: {} })
})

test('a link takes a newcomer into its market and past the first-run screens', async () => {
  follow({
    navReference: 'SignUp',
    paramsRoute: '{"afterSignUpNav":"Home"}',
    country: 'CA',
    language: 'fr',
  })
  await expectFirstRoute({ name: 'SignUp', params: { afterSignUpNav: 'Home' } })
  // The link names country and language apart; the result puts the language first, so CA and fr
  // give fr_CA.
  expect(getLocalization()).toBe('fr_CA')
  // Both flags are false although neither screen was opened: following the link settles them.
  expect([getFirstTimeMarketSelection(), getFirstTimeOnBoardingScreen()]).toEqual([false, false])

  // As after maintenance, by which time they may have chosen another market.
  await setLocalization('US', 'en')
  // The link has been used up by the first start. The second neither opens SignUp nor moves the
  // market back to Canada.
  await expectFirstRoute('PreSignIn')
  expect(getLocalization()).toBe('en_US')
})

/**
 * Reads the configuration as it renders and does not subscribe to it, so a page opened too early
 * would keep saying so.
 */
const MexicosPage = () => <p>{getConfigurations().SIGNUP_BA_MARKETS ?? 'too early'}</p>

test('a link opens its page once the configuration of its market is there', async () => {
  // The delay of 300 ms leaves time for a start that does not wait to open the page before the
  // markets are set.
  jest.spyOn(useStartStore.getState(), 'followLocale').mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 300))
    setConfigurations({ ...configuration, SIGNUP_BA_MARKETS: ['MX'] })
  })
  follow({ navReference: 'SignUp', paramsRoute: '{}', country: 'MX', language: 'es' })
  startApp({ SignUp: MexicosPage })
  await screen.findByText('MX')
})

test('in Japan the notice comes before the page that a link names, once in a run', async () => {
  await setLocalization('JP', 'ja')
  // The link names the US, but the notice goes by the market that the phone has when the app
  // starts.
  follow({ navReference: 'SignUp', paramsRoute: '{}', country: 'US', language: 'en' })
  await expectFirstRoute('JapanRegulatory')

  await setLocalization('JP', 'ja')
  // The notice's own page would set this on mounting; here it is registered with null, so the test
  // does it. The second start then follows the same link, which the first had left waiting.
  setJapanRegulatoryScreen(true)
  await expectFirstRoute({ name: 'SignUp', params: {} })
})

test('where people sign up in the browser, a link opens it with its sponsor', async () => {
  await setLocalization('AU', 'en')
  useMarketFlagsStore.setState({ flags: { forceExternalLinkSignUpByMarket: true } })
  setConfigurations({ ...configuration, AU_SIGN_UP_EXTERNAL_LINK: 'https://join.example' })
  // The & has to arrive as %26 in the address, or it would begin a new parameter and cut the
  // sponsor short.
  setSponsorId('A&1')
  jest.spyOn(window, 'open').mockReturnValue(null)
  follow({ navReference: 'SignUp', paramsRoute: '{}', country: 'AU', language: 'en' })
  // The app itself goes on to the welcome page while the sign-up opens in the browser.
  await expectFirstRoute('PreSignIn')
  expect(bench.calls('openAddress')).toMatchObject([
    { args: ['https://join.example?channel=BRIVO&maintainChannel=true&sponsor=A%261'] },
  ])
})

test('a link that cannot be read leads to the welcome page, in its market', async () => {
  // Has no paramsRoute, unlike the links above. The page it names is given up, but country and
  // language still count.
  follow({ navReference: 'SignUp', country: 'CA', language: 'fr' })
  await expectFirstRoute('PreSignIn')
  expect(getLocalization()).toBe('fr_CA')
})

test('a newer build holds the way until "Later", which decides once', async () => {
  keepPromptTexts()
  // The letter does not spoil the comparison: 121a still counts as newer than build 120.
  setConfigurations({ ...configuration, PELTO_IOS_LATEST_BUILD_NO: '121a' })
  jest.spyOn(window, 'open').mockReturnValue(null)
  const { routes, resets } = startApp()
  fireEvent.click(await screen.findByTestId('ua-update-button'))
  expect(bench.calls('openAddress')).toMatchObject([{ args: ['https://store.example/pelto'] }])
  // Opening the store does not end the start: the prompt stays, with the splash below it.
  expect(routes()).toEqual(['SplashScreen'])

  // Held in a variable so that the second click reaches the same button, even if the first has
  // already removed it.
  const later = screen.getByTestId('ua-later-button')
  fireEvent.click(later)
  fireEvent.click(later)
  await waitFor(() => expect(routes()).toEqual(['MarketSelection']))
  expect(screen.queryByTestId('ua-update-button')).toBeNull()
  // Two clicks, one change of routes.
  expect(resets).toHaveLength(1)
})

test('where the prompt has no texts it gives way to the choice of a market, and comes back after it', async () => {
  await readTestContent(sandbox.origin)
  // A market for which the prompt finds no texts, so it offers the way to the market selection
  // instead.
  await setLocalization('ZZ', 'en')
  setConfigurations({ ...configuration, PELTO_IOS_LATEST_BUILD_NO: '121' })
  // Leaves the real MarketSelector a single market to offer, US in English.
  useLocalizationStore.setState({ regions: regionTable, enabledLocales: { US: ['en'] } })
  sandbox.person.choice = { person: 'customer' }
  await useAuthStore.getState().signIn()
  setEnableBiometricLogin(true)
  const { routes } = startApp({ MarketSelection: MarketSelector })
  fireEvent.click(await screen.findByRole('button', { name: 'Go To Market Selection' }))
  // Not into the account's own page: nobody has shown their face.
  await waitFor(() => expect(routes()).toEqual(['SplashScreen', 'MarketSelection']))
  // The prompt must be gone by now, or it would cover the page on which the market is chosen.
  expect(screen.queryByTestId('update-available-error')).toBeNull()

  fireEvent.click(await screen.findByRole('button', { name: 'Continue' }))
  // With the market chosen the update is still due, and now the prompt has texts and its "Later".
  // After that the start goes on to the introduction, as the market is settled.
  fireEvent.click(await screen.findByTestId('ua-later-button'))
  await waitFor(() => expect(routes()).toEqual(['OnBoarding']))
})

test('an update that must be taken has no "Later"', async () => {
  keepPromptTexts()
  setConfigurations({
    ...configuration,
    PELTO_IOS_LATEST_BUILD_NO: '121',
    PELTO_IOS_UPDATE_MANDATORY: true,
  })
  startApp()
  // Waits for the prompt first; before it appears, a missing "Later" would prove nothing.
  await screen.findByTestId('ua-update-button')
  expect(screen.queryByTestId('ua-later-button')).toBeNull()
})
