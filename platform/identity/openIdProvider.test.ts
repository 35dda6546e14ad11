import axios, { AxiosHeaders } from 'axios'
import { openIdProvider } from './openIdProvider'

const issuer = 'https://provider.test'
const hour = 3_600_000

const endpoints = {
  issuer,
  authorization_endpoint: `${issuer}/auth`,
  token_endpoint: `${issuer}/token`,
  userinfo_endpoint: `${issuer}/me`,
  introspection_endpoint: `${issuer}/token/introspection`,
  end_session_endpoint: `${issuer}/session/end`,
}

/** The provider's answers; `time` is its own, and `exp` when its tokens end. */
function playProvider({ time, exp }: { time?: number; exp: number }) {
  const claims = btoa(JSON.stringify({ iss: issuer, aud: 'app', exp: exp / 1000 }))
  const tokens = { access_token: 'access', id_token: `${btoa('{}')}.${claims}.` }
  axios.defaults.adapter = async config => ({
    data: config.url === issuer ? endpoints : tokens,
    status: 200,
    statusText: '',
    headers: new AxiosHeaders(time ? { date: new Date(time).toUTCString() } : {}),
    config,
  })
}

test.each([
  ['on a phone whose clock is hours ahead', { ahead: 3 * hour, lifetime: hour }, true],
  ['on a phone whose clock is hours behind', { ahead: -3 * hour, lifetime: hour }, true],
  ['with an old token', { ahead: 0, lifetime: -hour }, false],
  [
    'with an old token that a wrong clock takes for a new one',
    { ahead: -3 * hour, lifetime: -hour },
    false,
  ],
  ['with an old token where the provider does not tell its time', { lifetime: -hour }, false],
])(
  'a sign-in %s',
  async (_, { ahead, lifetime }: { ahead?: number; lifetime: number }, succeeds) => {
    const providerTime = Date.now() - (ahead ?? 0)
    playProvider({
      time: ahead === undefined ? undefined : providerTime,
      exp: providerTime + lifetime,
    })
    const settings = { clientId: 'app', discoveryUri: issuer, scopes: [] } as never
    const signIn = openIdProvider(settings).redeemPassword('maya', 'secret')
    if (succeeds) await expect(signIn).resolves.toMatchObject({ access_token: 'access' })
    else await expect(signIn).rejects.toThrow('The ID token is too old')
  },
)
