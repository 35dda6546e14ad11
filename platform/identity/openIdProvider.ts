import axios, { AxiosError } from 'axios'
import * as Crypto from 'expo-crypto'
import { type JwtPayload, jwtDecode } from 'jwt-decode'
import type { IdentitySettings, Introspection } from './contract'

/** What a sign-in must still know when the provider's page sends the user back. */
export type Flow = { state: string; nonce: string; verifier: string; redirectUri: string }

export type Tokens = {
  access_token: string
  id_token: string
  refresh_token?: string
  /** Both by the phone's own clock, which may be wrong. */
  givenAt?: number
  expiresAt: number
}

const endpointNames = [
  'issuer',
  'authorization_endpoint',
  'token_endpoint',
  'userinfo_endpoint',
  'introspection_endpoint',
  'end_session_endpoint',
] as const
type Endpoints = Record<(typeof endpointNames)[number], string>
type TokenAnswer = Partial<Tokens> & { expires_in?: number }
type ErrorAnswer = { error?: string; error_description?: string }
type Query = Record<string, string | undefined>
/** `patience` in seconds */
type RequestOptions = { form?: Query; token?: string; patience?: number }

const clockTolerance = 300_000

/** What was given later than now is of no known age: the phone's clock has been set back since. */
export const isFresh = ({ givenAt = 0, expiresAt }: Tokens) =>
  givenAt <= Date.now() + clockTolerance && Date.now() < expiresAt

export class Cancelled extends Error {}

/** Says what the provider has answered, without the request, which holds tokens. */
export class ProviderError extends Error {
  readonly code?: string
  readonly status?: number
  readonly isCutOff: boolean

  constructor({ response, message, code }: AxiosError<ErrorAnswer>) {
    super(response?.data?.error_description ?? response?.data?.error ?? message)
    this.isCutOff = code === AxiosError.ERR_NETWORK
    this.code = response?.data?.error
    this.status = response?.status
  }
}

/** Whom the provider has signed in. */
export const subjectOf = ({ id_token }: Tokens) => jwtDecode(id_token).sub

const encode = (query: Query) =>
  new URLSearchParams(
    Object.entries(query).filter((entry): entry is [string, string] => entry[1] !== undefined),
  ).toString()

const toBase64Url = (base64: string) =>
  base64.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '')

async function randomText(): Promise<string> {
  const bytes = await Crypto.getRandomBytesAsync(32)
  return toBase64Url(btoa(String.fromCharCode(...bytes)))
}

async function challengeOf(verifier: string): Promise<string> {
  const { SHA256 } = Crypto.CryptoDigestAlgorithm
  const encoding = Crypto.CryptoEncoding.BASE64
  return toBase64Url(await Crypto.digestStringAsync(SHA256, verifier, { encoding }))
}

/** The requests of an OpenID Connect client that has no secret: authorisation code with PKCE. */
export function openIdProvider(settings: IdentitySettings) {
  const { clientId, discoveryUri, httpConnectionTimeout, httpReadTimeout } = settings
  const scope = settings.scopes.join(' ')
  let endpoints: Promise<Endpoints> | undefined

  async function request<T>(
    url: string,
    { form, token, patience = httpReadTimeout }: RequestOptions = {},
  ) {
    let data: T
    try {
      const answer = await axios.request<T>({
        url,
        method: form ? 'post' : 'get',
        data: form && encode(form),
        headers: {
          ...(form && { 'Content-Type': 'application/x-www-form-urlencoded' }),
          ...(token && { Authorization: `Bearer ${token}` }),
        },
        timeout: patience * 1000,
      })
      data = answer.data
    } catch (error) {
      throw new ProviderError(error as AxiosError<ErrorAnswer>)
    }
    // Such as the sign-in page of a hotel's network.
    if (typeof data !== 'object' || data === null)
      throw new Error('The identity provider answered something that is no record')
    return data
  }

  async function readEndpoints(): Promise<Endpoints> {
    const answer = await request<Partial<Endpoints>>(discoveryUri)
    const missing = endpointNames.filter(name => typeof answer[name] !== 'string')
    if (missing.length > 0)
      throw new Error(`The identity provider did not name its ${missing.join(', ')}`)
    return answer as Endpoints
  }

  function discover(): Promise<Endpoints> {
    endpoints ??= readEndpoints().catch(error => {
      endpoints = undefined
      throw error
    })
    return endpoints
  }

  /**
   * The provider has just handed it over on a secure line itself, so neither its signature nor its age
   * needs a check.
   */
  async function checkIdToken(idToken: string, expectedNonce?: string) {
    const { iss, aud, nonce } = jwtDecode<JwtPayload & { nonce?: string }>(idToken)
    const { issuer } = await discover()
    const problem =
      (iss !== issuer && 'from another issuer') ||
      (![aud].flat().includes(clientId) && 'for another app') ||
      (expectedNonce !== undefined && nonce !== expectedNonce && 'for another sign-in')
    if (problem) throw new Error(`The ID token is ${problem}`)
  }

  async function obtainTokens(
    form: Query & { grant_type: string },
    { nonce, earlier }: { nonce?: string; earlier?: Tokens } = {},
  ): Promise<Tokens> {
    const { token_endpoint } = await discover()
    const ask = () =>
      request<TokenAnswer>(token_endpoint, {
        form: { client_id: clientId, ...form },
        // Codes and refresh tokens work once, so an answer that is missed ends the session.
        patience: httpConnectionTimeout + httpReadTimeout,
      })
    const answer = await ask().catch(error => {
      // For whoever comes back from another app, an iPhone may take a connection that has died meanwhile.
      if (error instanceof ProviderError && error.isCutOff) return ask()
      throw error
    })
    const { access_token, id_token = earlier?.id_token, expires_in = 3600 } = answer
    if (!access_token || !id_token) throw new Error('The identity provider gave no tokens')
    if (answer.id_token) await checkIdToken(answer.id_token, nonce)
    const refresh_token = answer.refresh_token ?? earlier?.refresh_token
    const givenAt = Date.now()
    return {
      access_token,
      id_token,
      refresh_token,
      givenAt,
      expiresAt: givenAt + expires_in * 1000,
    }
  }

  return {
    /** The address of the sign-in page, and what to keep for `redeem`. */
    async startSignIn(redirectUri: string, askAgain: boolean, language?: string) {
      const { authorization_endpoint } = await discover()
      const [state, nonce, verifier] = [await randomText(), await randomText(), await randomText()]
      const query = {
        response_type: 'code',
        client_id: clientId,
        redirect_uri: redirectUri,
        scope,
        state,
        nonce,
        code_challenge: await challengeOf(verifier),
        code_challenge_method: 'S256',
        prompt: askAgain ? 'login' : undefined,
        ui_locales: language,
      }
      const flow: Flow = { state, nonce, verifier, redirectUri }
      return { address: `${authorization_endpoint}?${encode(query)}`, flow }
    },

    /** Exchanges the code in the address to which the sign-in page has sent the user back. */
    async redeem({ state, nonce, verifier, redirectUri }: Flow, address: string) {
      const answer = new URL(address).searchParams
      if (answer.get('state') !== state) throw new Error('The answer is for another sign-in')
      const error = answer.get('error')
      const description = answer.get('error_description') ?? error
      if (error === 'access_denied') throw new Cancelled(description ?? '')
      const code = answer.get('code')
      if (!code) throw new Error(description ?? 'The identity provider gave no code')
      const grant = { grant_type: 'authorization_code', code, redirect_uri: redirectUri }
      return obtainTokens({ ...grant, code_verifier: verifier }, { nonce })
    },

    /** The provider must offer the grant "password". */
    redeemPassword: (username: string, password: string) =>
      obtainTokens({ grant_type: 'password', username, password, scope }),

    redeemSessionToken: (sessionToken: string) =>
      obtainTokens({
        grant_type: 'urn:ietf:params:oauth:grant-type:token-exchange',
        subject_token: sessionToken,
        subject_token_type: 'urn:ietf:params:oauth:token-type:access_token',
        scope,
      }),

    refresh: (earlier: Tokens) =>
      obtainTokens(
        { grant_type: 'refresh_token', refresh_token: earlier.refresh_token },
        { earlier },
      ),

    async introspect(refreshToken: string) {
      const { introspection_endpoint } = await discover()
      return request<Introspection>(introspection_endpoint, {
        form: { client_id: clientId, token: refreshToken, token_type_hint: 'refresh_token' },
      })
    },

    async userInfo({ access_token: token }: Tokens) {
      const { userinfo_endpoint } = await discover()
      return request<Record<string, unknown>>(userinfo_endpoint, { token })
    },

    /** The address of the page that ends the provider's session, and the state it comes back with. */
    async startSignOut(redirectUri: string, tokens: Tokens | undefined) {
      // Asked for anew, so that a provider out of reach shows at once and not as an empty page.
      endpoints = undefined
      const { end_session_endpoint } = await discover()
      const state = await randomText()
      const query = {
        client_id: clientId,
        id_token_hint: tokens?.id_token,
        post_logout_redirect_uri: redirectUri,
        state,
      }
      return { address: `${end_session_endpoint}?${encode(query)}`, state }
    },
  }
}
