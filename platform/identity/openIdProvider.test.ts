import axios, { AxiosError, AxiosHeaders } from 'axios'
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

type Provider = { time?: number; exp?: number; failures?: string[] }

/**
 * The provider's answers; `time` is its own, and `exp` when its tokens end. Before it gives any, the
 * requests for them fail with these codes.
 */
function playProvider({ time, exp = Date.now() + hour, failures = [] }: Provider) {
  const claims = btoa(JSON.stringify({ iss: issuer, aud: 'app', exp: exp / 1000 }))
  const tokens = { access_token: 'access', id_token: `${btoa('{}')}.${claims}.` }
  axios.defaults.adapter = async config => {
    const isForTokens = config.url !== issuer
    const failure = isForTokens && failures.shift()
    if (failure) throw new AxiosError('No answer', failure)
    return {
      data: isForTokens ? tokens : endpoints,
      status: 200,
      statusText: '',
      headers: new AxiosHeaders(time ? { date: new Date(time).toUTCString() } : {}),
      config,
    }
  }
}

const signInWithPassword = () =>
  openIdProvider({ clientId: 'app', discoveryUri: issuer, scopes: [] } as never).redeemPassword(
    'maya',
    'secret',
  )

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
    const signIn = signInWithPassword()
    if (succeeds) await expect(signIn).resolves.toMatchObject({ access_token: 'access' })
    else await expect(signIn).rejects.toThrow('The ID token is too old')
  },
)

test.each([
  ['a connection that has died meanwhile is taken once more', [AxiosError.ERR_NETWORK], true],
  ['without a network nobody waits', [AxiosError.ERR_NETWORK, AxiosError.ERR_NETWORK], false],
  ['what was late is not asked for again', [AxiosError.ECONNABORTED], false],
])('%s', async (_, failures, succeeds) => {
  playProvider({ failures })
  if (succeeds)
    await expect(signInWithPassword()).resolves.toMatchObject({ access_token: 'access' })
  else await expect(signInWithPassword()).rejects.toThrow('No answer')
  expect(failures).toEqual([])
})
