/** @jest-environment ./src/signIn/testEnvironment.cjs */
import { cmsClient } from '@pelto/cms/cmsClient'
import { getCommonStrings, setCommonStrings } from '@pelto/cms/commonStrings'
import { readTestContent } from '@pelto/cms/readTestContent'
import { setConfigurations } from '@pelto/configuration/configurationStore'
import { getLocalization, setLocalization } from '@pelto/localization/localization'
import { useAuthStore } from '@pelto/signIn/authStore'
import type { RunningSandbox } from '../../sandbox/server.ts'
import { settings } from '../../sandbox/settings.ts'
import { changeMarket } from './changeMarket'

/**
 * Both prefixes serve twice: to choose what breaks in the sandbox and to ask which requests it has
 * received.
 */
const agreements = '/cloud/privacy-center-api'
const content = '/cms'

let sandbox: RunningSandbox

/**
 * Makes the sandbox answer a path with status 500. Without `contains`, `JSON.stringify` drops the
 * field, so the fault is sent for the path alone.
 */
const breakDown = (path: string, contains?: string) =>
  fetch(`${sandbox.origin}/control/faults`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ path, contains, status: 500 }),
  })

async function requests(path: string): Promise<{ path: string }[]> {
  const answer = await fetch(`${sandbox.origin}/control/requests?path=${path}`)
  return answer.json() as Promise<{ path: string }[]>
}

/**
 * The first argument of an analytics call is the event's name, so other events do not disturb the
 * counts.
 */
const marketEvents = () =>
  bench
    .calls('analytics')
    .map(({ args }) => args)
    .filter(([name]) => name === 'MarketSelection_Change_Market')

beforeEach(async () => {
  for (const level of ['log', 'info', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  bench.reset()
  // Port 0 lets the system pick a free one. The origin is known only now, so the configuration,
  // the content and the sign-in discovery have to follow.
  sandbox = await startSandbox({ port: 0 })
  setConfigurations({
    ORVANTA_CLOUD_URL: `${sandbox.origin}/cloud`,
    CUSTOMER_API_CLIENT_ID: settings.customerClientId,
  })
  await readTestContent(sandbox.origin)
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  await useAuthStore.getState().initialize({
    oidcDiscoveryUri: `${sandbox.origin}/identity/.well-known/openid-configuration`,
  })
  setCommonStrings({})
  // Each test starts in the US in English, so a change to CA is another country and one to `es`
  // only another language.
  await setLocalization('US', 'en')
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

test('another country brings its language, its texts and its agreements', async () => {
  await changeMarket({ country: 'CA', language: 'fr' }, cmsClient)
  expect(getLocalization()).toBe('fr_CA')
  expect(getCommonStrings().cancel).toBe('Annuler')
  // `toMatchObject` also compares the length of an array, so this means exactly one request for
  // agreements.
  expect(await requests(agreements)).toMatchObject([
    { path: expect.stringMatching('anonymous/CA') },
  ])
  // The event names the country first, `CA_fr`, while the localization above puts the language
  // first, `fr_CA`.
  expect(marketEvents()).toMatchObject([
    [expect.anything(), { account_id: 'anonymous', market: 'CA_fr' }],
  ])
})

test('another language in the same country leaves the agreements alone', async () => {
  await changeMarket({ country: 'US', language: 'es' }, cmsClient)
  expect(getCommonStrings().cancel).toBe('Cancelar')
  expect(await requests(agreements)).toEqual([])
  expect(marketEvents()).toHaveLength(1)
})

test('agreements that cannot be loaded do not hold up the change', async () => {
  await breakDown(agreements)
  await changeMarket({ country: 'CA', language: 'fr' }, cmsClient)
  expect(getLocalization()).toBe('fr_CA')
  // The event is missing although the market has changed: it is sent only when the agreements of
  // the new country could be loaded.
  expect(marketEvents()).toEqual([])
  // Shared strings, then the texts of the error page.
  expect(await requests(content)).toHaveLength(2)
})

test('the change ends where the error texts cannot be loaded', async () => {
  // Narrowed to the error page, so that the shared strings, which are asked for first, still
  // arrive.
  await breakDown(content, 'all_pelto_error_page')
  await expect(changeMarket({ country: 'CA', language: 'fr' }, cmsClient)).rejects.toThrow()
  // The new localization is set before the texts load and is not taken back when they fail, so a
  // caller that catches the error is already in the new market.
  expect(getLocalization()).toBe('fr_CA')
})
