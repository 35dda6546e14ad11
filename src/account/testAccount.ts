/*
 * Prepares a complete signed-in state against a sandbox started for the caller, and returns the
 * means to steer and inspect it. The order matters: configuration and sign-in both need the
 * sandbox's origin, and the user is fetched only after signing in. The caller has to call close
 * when done.
 */
import { setConfigurations } from '@pelto/configuration/configurationStore'
import { setLocalization } from '@pelto/localization/localization'
import { useAuthStore } from '@pelto/signIn/authStore'
import { createTestPerson } from '@pelto/signIn/testPerson'
import { settings } from '../../sandbox/settings.ts'

export type SeenRequest = { method: string; path: string; body?: unknown; status: number }

/** For tests in the sign-in environment: a sandbox of its own, and somebody signed in at it. */
export async function openTestAccount(username = 'customer') {
  bench.reset()
  localStorage.clear()
  // Port 0 asks the system for a free port, so the real address is known only from the returned
  // origin.
  const { origin, close } = await startSandbox({ port: 0 })
  setConfigurations({
    ORVANTA_URL: `${origin}/site`,
    ORVANTA_CLOUD_URL: `${origin}/cloud`,
    QJ_SERVICE_URL_PATH: '/qj-gateway',
    CUSTOMER_API_CLIENT_ID: settings.customerClientId,
    MARALT_API_BASE_URL: `${origin}/commerce`,
    MARALT_STORE_ID: '1001',
    PELTO_ENABLE_SHARE_RECOMMENDATION: true,
  })
  await setLocalization('US', 'en')
  const person = createTestPerson()
  person.choice = { person: username }
  // The true replaces the state instead of merging, so actions overridden by an earlier test are
  // back before they are picked out below.
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  const { initialize, signIn, getUser } = useAuthStore.getState()
  await initialize({
    oidcClientId: settings.oidcClientId,
    oidcDiscoveryUri: `${origin}/identity/.well-known/openid-configuration`,
    orvantaUrl: `${origin}/site`,
    orvantaCloudUrl: `${origin}/cloud`,
    scopes: ['openid', 'profile', 'offline_access'],
  })
  await signIn()
  await getUser()

  // fetch also resolves on an error status, so a caller that depends on the change can check the
  // returned response.
  const control = (path: string, body: unknown) =>
    fetch(`${origin}/control/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })
  const requests = async (path: string): Promise<SeenRequest[]> =>
    (await fetch(`${origin}/control/requests?path=${path}`)).json()
  return { origin, close, control, requests }
}

export type TestAccount = Awaited<ReturnType<typeof openTestAccount>>
