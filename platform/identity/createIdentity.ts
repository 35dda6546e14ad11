import { createEvents, type Events } from '../createEvents'
import { secureStorage } from '../secureStorage'
import type { SecureKey } from '../secureStorage/contract'
import type { Identity, IdentityEvents, IdentitySettings } from './contract'
import {
  Cancelled,
  type Flow,
  isFresh,
  openIdProvider,
  ProviderError,
  subjectOf,
  type Tokens,
} from './openIdProvider'

/** The browser that shows the provider's pages. Both calls resolve undefined when it was closed. */
type SystemBrowser = {
  redirectUris(settings: IdentitySettings): { signIn: string; signOut: string }
  /** Resolves the address to which the provider has sent the user back. */
  signIn(
    prepare: () => Promise<{ address: string; flow: Flow }>,
    settings: IdentitySettings,
    options: { noSSO: boolean },
  ): Promise<string | undefined>
  /** Given up as soon as somebody signs in. */
  signOut(address: string, state: string, settings: IdentitySettings): Promise<string | undefined>
  /**
   * Hands over a sign-in that went on while the app was loaded anew. It may have begun with other
   * settings than the start finds first, as those of another market.
   */
  resume?(
    finish: (flow: Flow, address: string, settings?: IdentitySettings) => Promise<void>,
  ): Promise<void>
}

type User = Record<string, unknown>

const tokensKey = 'identityTokens'
/** What the provider last said of the user. */
const userKey = 'identityUser'
/**
 * Set from the first sign-in on: the provider's browser may still know that person, whoever ends their
 * session here, and would let the next one in as them.
 */
const askAgainKey = 'identityAskAgain'
/** Set while a sign-out is held up; see `setLeaving`. */
const leavingKey = 'identityLeaving'

async function readRecord<T>(key: SecureKey): Promise<T | undefined> {
  const text = await secureStorage.getItem(key)
  try {
    return text ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

let lastSignOut: Promise<void> | undefined

/** The app may have ended before a sign-out had. */
function endLastSignOut(): Promise<void> {
  const end = async () => {
    if ((await secureStorage.getItem(leavingKey)) !== null) await clearTokens()
  }
  lastSignOut ??= end().catch(error => {
    // Whoever asks next tries again: nobody gets tokens that should be gone.
    lastSignOut = undefined
    throw error
  })
  return lastSignOut
}

const readTokens = () => endLastSignOut().then(() => readRecord<Tokens>(tokensKey))
const saveTokens = (tokens: Tokens) => secureStorage.setItem(tokensKey, JSON.stringify(tokens))
const askFromNowOn = () => secureStorage.setItem(askAgainKey, 'yes')

/** Counts how often somebody has come or gone, so that late answers are not kept for them. */
let changes = 0

async function clearTokens() {
  changes += 1
  await Promise.all([secureStorage.removeItem(tokensKey), secureStorage.removeItem(userKey)])
  await secureStorage.removeItem(leavingKey)
}

async function usableTokens(): Promise<Tokens> {
  const tokens = await readTokens()
  if (!tokens) throw new Error('Nobody is signed in')
  if (!isFresh(tokens)) throw new Error('The tokens have expired')
  return tokens
}

export function createIdentity(browser: SystemBrowser): Identity {
  const events: { [E in keyof IdentityEvents]: Events<IdentityEvents[E]> } = {
    signInSuccess: createEvents(),
    onError: createEvents(),
    onCancelled: createEvents(),
  }
  let configured: { settings: IdentitySettings; provider: ReturnType<typeof openIdProvider> }
  let refreshing: Promise<Tokens> | undefined
  let newestSignIn = 0

  function configuration() {
    if (!configured) throw new Error('Sign-in was used before createConfig')
    return { ...configured, redirectUris: browser.redirectUris(configured.settings) }
  }

  /** Reports its end, unless a newer sign-in has taken its place. */
  async function signInWith(obtain: () => Promise<Tokens>, isResumed = false) {
    newestSignIn += 1
    const own = newestSignIn
    try {
      const tokens = await obtain()
      // Stored before the tokens, so that every session has this mark.
      await askFromNowOn()
      if (own === newestSignIn) await keep(tokens)
      if (own === newestSignIn) events.signInSuccess.emit({ isResumed })
    } catch (error) {
      if (own !== newestSignIn) return
      const error_message = error instanceof Error ? error.message : String(error)
      if (error instanceof Cancelled) events.onCancelled.emit({ error_message })
      else events.onError.emit({ error_message, isResumed })
    }
  }

  async function keep(tokens: Tokens) {
    changes += 1
    await saveTokens(tokens)
  }

  async function refresh(): Promise<Tokens> {
    const earlier = await readTokens()
    if (!earlier?.refresh_token) {
      // Nothing can bring such a session back.
      if (earlier && !isFresh(earlier)) await clearTokens()
      throw new Error('There is no refresh token')
    }
    // The user may have signed out, or in anew, while the provider was asked; also in another tab.
    const before = changes
    const isStillHeld = async () =>
      (await readTokens())?.refresh_token === earlier.refresh_token && before === changes
    try {
      const tokens = await configuration().provider.refresh(earlier)
      if (!(await isStillHeld())) throw new Error('The tokens were replaced in the meantime')
      await saveTokens(tokens)
      return tokens
    } catch (error) {
      const isRefused = error instanceof ProviderError && error.code === 'invalid_grant'
      if (isRefused && (await isStillHeld())) await clearTokens()
      throw error
    }
  }

  /** One at a time: a refresh token works once, and its second use ends the whole session. */
  function refreshOnce(): Promise<Tokens> {
    refreshing ??= refresh().finally(() => {
      refreshing = undefined
    })
    return refreshing
  }

  async function askForUser(): Promise<User> {
    const { provider } = configuration()
    try {
      return await provider.userInfo(await usableTokens())
    } catch (error) {
      // A provider can end a session before its tokens expire.
      if (!(error instanceof ProviderError) || error.status !== 401) throw error
      return provider.userInfo(await refreshOnce())
    }
  }

  return {
    async createConfig(settings) {
      if (!settings.clientId || !settings.discoveryUri)
        throw new Error('Sign-in needs a client id and a discovery address')
      const provider = openIdProvider(settings)
      configured = { settings, provider }
      await browser.resume?.((flow, address, former) => {
        const begunWith = former ? openIdProvider(former) : provider
        return signInWith(() => begunWith.redeem(flow, address), true)
      })
      return true
    },

    signInWithBrowser: ({ noSSO, language }) =>
      signInWith(async () => {
        const { provider, settings, redirectUris } = configuration()
        let flow: Flow | undefined
        async function prepare() {
          const askAgain = noSSO || (await secureStorage.getItem(askAgainKey)) !== null
          const started = await provider.startSignIn(redirectUris.signIn, askAgain, language)
          // Stored already now: the page may sign the person in though the app gets no tokens.
          await askFromNowOn()
          flow = started.flow
          return started
        }
        const address = await browser.signIn(prepare, settings, { noSSO })
        if (!address || !flow) throw new Cancelled('The sign-in was cancelled')
        return provider.redeem(flow, address)
      }),

    signIn: ({ username, password }) =>
      signInWith(async () => configuration().provider.redeemPassword(username, password)),

    authenticate: ({ sessionToken }) =>
      signInWith(async () => configuration().provider.redeemSessionToken(sessionToken)),

    async holdSession() {
      const latest = newestSignIn
      // Once somebody else has signed in, the provider's sign-out page would end their session.
      const isReplaced = () => latest !== newestSignIn
      const tokens = await readTokens()
      return {
        async getAccessToken() {
          if (!tokens) throw new Error('Nobody was signed in')
          if (isFresh(tokens)) return tokens.access_token
          return (await configuration().provider.refresh(tokens)).access_token
        },
        async signOut() {
          if (!tokens || isReplaced()) return
          const { provider, settings, redirectUris } = configuration()
          const { address, state } = await provider.startSignOut(redirectUris.signOut, tokens)
          if (isReplaced()) return
          const returned = await browser.signOut(address, state, settings)
          if (!returned && !isReplaced()) throw new Error('The sign-out was cancelled')
        },
      }
    },

    clearTokens,

    async setLeaving(isLeaving) {
      await endLastSignOut()
      if (isLeaving) await secureStorage.setItem(leavingKey, 'yes')
      else await secureStorage.removeItem(leavingKey)
    },

    getAccessToken: async () => ({ access_token: (await usableTokens()).access_token }),
    getIdToken: async () => ({ id_token: (await usableTokens()).id_token }),

    async getUser() {
      const before = changes
      const user = await askForUser()
      if (before === changes)
        await secureStorage.setItem(userKey, JSON.stringify(user)).catch(() => {})
      return user
    },

    async getKnownUser() {
      const [tokens, user] = await Promise.all([readTokens(), readRecord<User>(userKey)])
      return tokens && user?.sub === subjectOf(tokens) ? user : undefined
    },

    isAuthenticated: async () => ({ authenticated: (await readTokens()) !== undefined }),
    async introspectRefreshToken() {
      const token = (await readTokens())?.refresh_token
      return token ? configuration().provider.introspect(token) : { active: false }
    },

    async refreshTokens() {
      const { access_token, id_token } = await refreshOnce()
      return { access_token, id_token }
    },

    on: (event, listener) => events[event].on(listener),
  }
}
