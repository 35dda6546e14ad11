/*
 * Runs the real sign-in exchange against an axios adapter that answers in place of a provider.
 * Each test calls `playProvider`, which replaces the global adapter, and then `signIn`, which
 * builds a new provider object, so the endpoints are read anew for every sign-in. The adapter
 * takes its failures out of the very array that the test holds, which lets the test see afterwards
 * whether they were used up.
 */
import axios, { AxiosError, AxiosHeaders } from 'axios'
import { openIdProvider } from './openIdProvider'

const issuer = 'https://provider.test'

const endpoints = {
  issuer,
  authorization_endpoint: `${issuer}/auth`,
  token_endpoint: `${issuer}/token`,
  userinfo_endpoint: `${issuer}/me`,
  introspection_endpoint: `${issuer}/token/introspection`,
  end_session_endpoint: `${issuer}/session/end`,
}

type Provider = { claims?: object; failures?: string[] }

/** Before the provider gives tokens, the requests for them fail with these codes. */
function playProvider({ claims, failures = [] }: Provider) {
  // The defaults pass every check, so a case that overrides one claim fails for that claim alone.
  const body = btoa(JSON.stringify({ iss: issuer, aud: 'app', nonce: 'own', ...claims }))
  const tokens = { access_token: 'access', id_token: `${btoa('{}')}.${body}.` }
  axios.defaults.adapter = async config => {
    // The discovery address is the issuer itself, and besides it `redeem` asks only the token
    // endpoint.
    const isForTokens = config.url !== issuer
    // Only requests for tokens use up a failure; discovery succeeds each time.
    const failure = isForTokens && failures.shift()
    if (failure) throw new AxiosError('No answer', failure)
    const data = isForTokens ? tokens : endpoints
    return { data, status: 200, statusText: '', headers: new AxiosHeaders(), config }
  }
}

const flow = { state: 'state', nonce: 'own', verifier: 'verifier', redirectUri: 'pelto://back' }
const signIn = () =>
  openIdProvider({ clientId: 'app', discoveryUri: issuer, scopes: [] } as never).redeem(
    flow,
    'pelto://back?state=state&code=code',
  )

test.each([
  ['from another issuer', { iss: 'https://other.test' }],
  ['for another app', { aud: ['other'] }],
  ['for another sign-in', { nonce: 'other' }],
])('a token that is %s signs nobody in', async (problem, claims) => {
  playProvider({ claims })
  await expect(signIn()).rejects.toThrow(`The ID token is ${problem}`)
})

test.each([
  ['a connection that has died meanwhile is taken once more', [AxiosError.ERR_NETWORK], true],
  ['without a network nobody waits', [AxiosError.ERR_NETWORK, AxiosError.ERR_NETWORK], false],
  ['what was late is not asked for again', [AxiosError.ECONNABORTED], false],
])('%s', async (_, failures, succeeds) => {
  playProvider({ failures })
  if (succeeds) await expect(signIn()).resolves.toMatchObject({ access_token: 'access' })
  else await expect(signIn()).rejects.toThrow('No answer')
  // Once the list is empty the adapter gives tokens. So a rejection shows that no further request
  // was made, and the empty list that none was left out.
  expect(failures).toEqual([])
})
