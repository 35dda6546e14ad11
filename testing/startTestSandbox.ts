import { settings } from '@qv/sandbox/settings.ts'
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { httpClient } from '@qv/services/http/httpClient'
import { setLocalization } from '@qv/services/localization/localization'
import { settings as appSettings } from '@qv/services/settings'
import { type AuthStoreConfig, useAuthStore } from '@qv/services/signIn/authStore'
import { endSession } from '@qv/services/signIn/session'
import { createTestPerson } from './testPerson'

type SeenRequest = {
  method: string
  path: string
  headers: Record<string, string>
  body?: unknown
  status: number
}

/**
 * For tests in the environment `testEnvironment.cjs`: a sandbox of its own, an app in the US that
 * talks to it without a word on the console, and the person who will sign in.
 */
export async function startTestSandbox() {
  for (const level of ['debug', 'log', 'info', 'warn', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => {})
  // A busy machine is no reason to fail.
  httpClient.defaults.timeout = 60_000
  // The person of the test before.
  await endSession()
  bench.reset()
  localStorage.clear()
  const person = createTestPerson()
  const { origin, close } = await startSandbox({ port: 0 })
  setConfigurations({
    ORVANTA_CLOUD_URL: `${origin}/cloud`,
    CUSTOMER_API_CLIENT_ID: settings.customerClientId,
    MARALT_API_BASE_URL: `${origin}/commerce`,
    MARALT_STORE_ID: '1001',
  })
  Object.assign(appSettings, { connectedDevicesUrl: `${origin}/connected-devices/api` })
  await setLocalization('US', 'en')
  const authConfig: AuthStoreConfig = {
    oidcClientId: settings.oidcClientId,
    oidcDiscoveryUri: `${origin}/identity/.well-known/openid-configuration`,
    orvantaUrl: `${origin}/site`,
    orvantaCloudUrl: `${origin}/cloud`,
    qjServiceUrlPath: '/qj-gateway',
    scopes: ['openid', 'profile', 'offline_access'],
  }
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  await useAuthStore.getState().initialize(authConfig)

  return {
    origin,
    close,
    person,
    /** Steers the services, as in `control('faults', { path: '/cloud', status: 500 })`. */
    control: (what: string, body: unknown) =>
      fetch(`${origin}/control/${what}`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      }),
    /** What the sign-up page does before it hands its session to the app. */
    createAccount: async (): Promise<{ sessionToken: string }> => {
      const form = {
        firstName: 'Ana',
        lastName: 'Lopez',
        email: 'ana@example.com',
        country: 'US',
        language: 'en',
        type: 'CUSTOMER',
        sponsor: '',
      }
      const answer = await fetch(`${origin}/site/static/signup/accounts`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(form),
      })
      return answer.json()
    },
    /** What came in at the addresses that begin so, oldest first. */
    requests: async (path: string): Promise<SeenRequest[]> =>
      (await fetch(`${origin}/control/requests?path=${path}`)).json(),
  }
}

export type TestSandbox = Awaited<ReturnType<typeof startTestSandbox>>
