/*
 * Drives the real start store against played servers and checks which markets are asked for, how
 * long the start keeps loading and when the error page is raised. Most tests store a locale, set
 * the configuration answers with `playConfiguration` and then call `loadApp` or `followLocale`.
 * Texts from the CMS go through the replaced `fetch` instead. The stores and the configuration
 * cache outlive a single test, so they are reset before each one.
 */
import { FETCH_ALL_PELTO_UPDATE } from '@pelto/screens/firstRun/splash/updateContent'
import { getApolloClient } from '@qv/dralm-api/products/productClient'
import { salesEvents } from '@qv/dralm-api/salesEvents/salesEvents'
import { storage } from '@qv/platform/storage'
import { getConfig, setConfigurations } from '@qv/services/configuration/configurationStore'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { clearConfigCache } from '@qv/services/configuration/remoteConfiguration'
import { preloadContent } from '@qv/services/content/loadContent'
import { takeInHand } from '@qv/services/inHand'
import { setLocalization } from '@qv/services/localization/localization'
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { playServer } from '@qv/testing/playServer'
import { waitFor } from '@testing-library/react'
import { useStartStore } from './startStore'

// The test DOM has no typefaces.
jest.mock('@qv/mobile-ui/fonts/loadFonts', () => ({ loadFonts: async () => {} }))

/**
 * Reads the state anew at each call; a state object held from before a change would still show the
 * old `loading` and `error`.
 */
const start = () => useStartStore.getState()

/**
 * The client id carries the market, so a test can tell whose configuration was applied: 'JP' gives
 * 'client-of-JP'.
 */
const configurationOf = (market: string) => ({
  PELTO_OIDC_CLIENT_ID: `client-of-${market}`,
  FEATURE_FLAG_URL: `https://toggles/${market}`,
  DRALM_API_URL: 'https://products',
  CUSTOMER_API_CLIENT_ID: 'app',
  locales: ['US-en', 'JP-ja'],
  enabledDevicesMarkets: market === 'JP' ? ['JP'] : ['US'],
})

/** Gives the markets that the configuration was asked for; answers with what `answer` makes. */
function playConfiguration(
  answer: (market: string) => object | undefined | Promise<object | undefined> = configurationOf,
) {
  const markets: string[] = []
  playServer(async ({ url, body }) => {
    if (!url.endsWith('/maps')) return { data: { toggles: [] } }
    const { market } = body as { market: string }
    // Noted before the delay and the answer, so the list also holds requests that fail or are
    // still open.
    markets.push(market)
    // Later than all texts.
    await new Promise(resolve => setTimeout(resolve, 50))
    const Pelto = await answer(market)
    return Pelto ? { data: { Pelto, Maralt_Markets: {}, Cart: {} } } : { status: 503 }
  })
  return markets
}

/**
 * The request itself succeeds, but the body carries a GraphQL error and no data.
 */
const noTexts = {
  status: 200,
  headers: { get: () => 'application/json' },
  text: async () => '{"errors":[{"message":"No texts"}]}',
}

const storeLocale = (country: string, language: string) =>
  storage.setItem('qv-app-locale', JSON.stringify({ country, language }))

beforeEach(async () => {
  for (const level of ['debug', 'log', 'info', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  jest.spyOn(useAuthStore.getState(), 'getUser').mockResolvedValue(undefined)
  globalThis.fetch = jest.fn(async () => noTexts) as never
  await storage.removeItem('qv-app-locale')
  clearConfigCache()
  setConfigurations({})
  useLocalizationStore.setState(useLocalizationStore.getInitialState(), true)
  useMarketFlagsStore.setState(useMarketFlagsStore.getInitialState(), true)
  // This resets the state only. The promises that the store keeps in its closure stay; `loadApp`
  // renews those for the toggles and the market itself.
  useStartStore.setState(useStartStore.getInitialState(), true)
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

test('loads the configuration once for somebody in the US', async () => {
  await storeLocale('US', 'en')
  const markets = playConfiguration()
  await start().loadApp()
  // The stored country equals the default 'US', so nothing is asked ahead and no second load
  // follows.
  expect(markets).toEqual(['US'])
  expect(start()).toMatchObject({ loading: false, error: false })
})

test('shows nothing before the configuration of another stored country is there', async () => {
  await storeLocale('JP', 'ja')
  // None answers before both have been asked for.
  const markets = playConfiguration(async market => {
    // Were the stored country asked for only after the default one had answered, the second
    // request would never come and this wait would fail.
    await waitFor(() => expect(markets).toHaveLength(2))
    return configurationOf(market)
  })
  // As the app does when it draws.
  const stop = useLocalizationStore.subscribe(() => start().followLocale())
  await start().loadApp()
  stop()
  // JP is asked for ahead and loaded again once the stored locale is held, yet the list has it
  // once: the second load must make do with the first request.
  expect(markets).toEqual(['US', 'JP'])
  expect(start()).toMatchObject({
    loading: false,
    error: false,
    authConfig: { oidcClientId: 'client-of-JP' },
  })
  expect(useMarketFlagsStore.getState().flags.enabledDevicesMarkets).toBe(true)
})

test('waits for the toggles of somebody’s own market, and asks for no others', async () => {
  await storeLocale('JP', 'ja')
  const { promise: isLate, resolve: letCome } = Promise.withResolvers<void>()
  const sent = playServer(async ({ url, body }) => {
    if (url.endsWith('/maps'))
      return { data: { Pelto: configurationOf((body as { market: string }).market) } }
    await isLate
    return { data: { toggles: [] } }
  })
  const started = start().loadApp()
  await waitFor(() => expect(sent.at(-1)?.url).toBe('https://toggles/JP'))
  // Gives the start time to end too early, which the next line would notice.
  await new Promise(resolve => setTimeout(resolve, 100))
  expect(start().loading).toBe(true)
  letCome()
  await started
  // The US load sets up toggles too, but they wait until the market is known. By then the country
  // is JP, so the US address is never called.
  expect(sent.filter(({ url }) => url.startsWith('https://toggles'))).toHaveLength(1)
})

test('each configuration leads the shop to its service and to the sales of its market', async () => {
  await storeLocale('JP', 'ja')
  playConfiguration()
  // Taken before any configuration has come, to show at the end that the product address has led
  // to another client.
  const withoutAddress = getApolloClient()
  const follow = jest.spyOn(salesEvents, 'init').mockImplementation(() => {})
  await start().loadApp()
  const app = { environment: 'prod', clientId: 'app' }
  // The default country is set up in full before the stored one takes over, so the sales events
  // start twice, in this order.
  expect(follow.mock.calls).toEqual([[{ ...app, country: 'US' }], [{ ...app, country: 'JP' }]])
  expect(getApolloClient()).not.toBe(withoutAddress)
})

test.each([
  ['settings', configurationOf],
  ['failure', (market: string) => (market === 'JP' ? undefined : configurationOf(market))],
])('the late %s of a market that somebody has left changes nothing', async (_, answer) => {
  const follow = jest.spyOn(salesEvents, 'init').mockImplementation(() => {})
  const { promise: isLate, resolve: letCome } = Promise.withResolvers<void>()
  playConfiguration(async market => {
    if (market === 'JP') await isLate
    return answer(market)
  })
  // Neither call is awaited, so DE is chosen while the answer for JP is still held back.
  for (const country of ['JP', 'DE']) {
    await setLocalization(country, 'en')
    start().followLocale()
  }
  await waitFor(() => expect(start().authConfig.oidcClientId).toBe('client-of-DE'))
  letCome()
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(getConfig('CONFIGURATION_COUNTRY')).toBe('DE')
  expect(start()).toMatchObject({ error: false, authConfig: { oidcClientId: 'client-of-DE' } })
  // JP's load finds the country changed as soon as its answer or failure arrives, and stops before
  // it starts any sales events or raises the error.
  expect(follow.mock.calls).toMatchObject([[{ country: 'DE' }]])
})

test('the failure of another market’s settings waits for what somebody has in hand', async () => {
  await storeLocale('US', 'en')
  playConfiguration(market => (market === 'JP' ? undefined : configurationOf(market)))
  await start().loadApp()
  const putDown = takeInHand()
  await setLocalization('JP', 'ja')
  start().followLocale()
  // Well past the 50 ms that the played server takes, so the failure has already happened and only
  // its display is held back.
  await new Promise(resolve => setTimeout(resolve, 200))
  expect(start().error).toBe(false)
  putDown()
  await waitFor(() => expect(start().error).toBe(true))
})

test('asks for the texts of the error page as soon as the CMS fails, and not before', async () => {
  await storeLocale('US', 'en')
  playConfiguration()
  const askedForErrors = () =>
    jest.mocked(fetch).mock.calls.some(([, init]) => String(init?.body).includes('error_page'))
  await start().loadApp()
  expect(askedForErrors()).toBe(false)
  // The GraphQL errors during the start did not count as a failure of the CMS, as the check above
  // shows; a request that is rejected does.
  jest.mocked(fetch).mockRejectedValueOnce(new TypeError('Failed to fetch'))
  preloadContent(FETCH_ALL_PELTO_UPDATE)
  await waitFor(() => expect(askedForErrors()).toBe(true))
})

test('goes on after ten seconds without what hangs', async () => {
  await storeLocale('US', 'en')
  playConfiguration()
  globalThis.fetch = jest.fn(() => new Promise(() => {}))
  jest.spyOn(useAuthStore.getState(), 'getUser').mockReturnValue(new Promise(() => {}))
  jest.useFakeTimers()
  void start().loadApp()
  // The two checks stand at 9.9 and 10.1 seconds. The configuration takes 50 ms before the last
  // wait begins, so the start ends at about 10.05.
  await jest.advanceTimersByTimeAsync(9_900)
  expect(start().loading).toBe(true)
  await jest.advanceTimersByTimeAsync(200)
  expect(start()).toMatchObject({ loading: false, error: false })
})

test('a phone that does not give the stored market leads to the error page', async () => {
  playConfiguration()
  // Kept from before the spy, so that other keys still reach the real storage; calling
  // `storage.getItem` inside the mock would call the mock again.
  const { getItem } = storage
  const silent = new Promise<null>(() => {})
  jest
    .spyOn(storage, 'getItem')
    .mockImplementation(key => (key === 'qv-app-locale' ? silent : getItem(key)))
  jest.useFakeTimers()
  void start().loadApp()
  // Leaves room for the ten-second limit to run out and for the steps that follow it.
  await jest.advanceTimersByTimeAsync(12_000)
  expect(start()).toMatchObject({ loading: false, error: true })
})

test.each<[string, object | undefined]>([
  ['is out of reach', undefined],
  ['names no client for the sign-in', { locales: ['US-en'] }],
  ['names no markets', { PELTO_OIDC_CLIENT_ID: 'client', locales: 'US' }],
])(
  'a configuration that %s leads to the error page, whose Refresh asks again',
  async (_, broken) => {
    playConfiguration(() => broken)
    await start().loadApp()
    expect(start()).toMatchObject({ loading: false, error: true })
    // Replaces the broken answers. The second `loadApp` empties the configuration cache first, so
    // it really asks again.
    playConfiguration()
    await start().loadApp()
    expect(start()).toMatchObject({ loading: false, error: false })
  },
)

test('asks again for whoever has left the app meanwhile and is back', async () => {
  const markets = playConfiguration(market => {
    // The first request finds one entry in the list, sends the app to the background and fails.
    // The store waits until the app is back, 100 ms later, and its second request finds two
    // entries and is answered.
    if (markets.length > 1) return configurationOf(market)
    bench.appState('background')
    setTimeout(() => bench.appState('active'), 100)
    return undefined
  })
  await start().loadApp()
  expect(markets).toEqual(['US', 'US'])
  expect(start()).toMatchObject({ loading: false, error: false })
})
