import type { IdentitySettings } from '@qv/platform/identity/contract'
import { jwtDecode } from 'jwt-decode'
import { create } from 'zustand'
import { inTime } from '../inTime'
import { Logger } from '../logging/datadogLogger'
import { AuthClient, type EID } from './AuthClient'
import { AuthErrorCode } from './authErrors'
import { proveBySignIn } from './biometrics/proof'
import { breakSession, dropBrokenSession, resumeSession } from './brokenSession'
import { completeUser, type Missing, withAccountNumber } from './completeUser'
import { type GatewayTicket, obtainTicket, tryObtainTicket } from './gatewayTicket'
import { markSigningIn } from './markSigningIn'
import { currentSession, forgetPerson, forgetWithPerson } from './session'
import { sharedQuestion } from './sharedQuestion'

export type BusinessEntityType = 'CUST' | 'DIST' | 'PREF'

type UserProfile = {
  /** The account number. */
  sapId?: string
  personId?: string
  beType?: BusinessEntityType | null
  email?: string
  countryCode?: string
  accountNameLocal?: string
  preferredName?: string
  fullName?: string
  birthDate?: string
  personBirthDate?: string
  isVerified?: boolean
  verifyCandidate?: boolean
  extensibleProperties?: { personId?: string; [key: string]: unknown }
  [key: string]: unknown
}

/** The provider's record of the signed-in user, completed by the store. */
export type AuthUser = {
  /** The account number, the same as `user_profile.sapId`. */
  sapid?: string
  name?: string | null
  email?: string
  given_name?: string
  family_name?: string
  preferred_username?: string
  sub?: string
  /** Another value after a sign-in means that another person has signed in. */
  person_id?: string
  account_id?: string
  user_profile?: UserProfile
  /** The account data, attached once they are loaded. */
  qjData?: Record<string, unknown>
}

export type AuthStoreConfig = {
  oidcClientId?: string
  oidcRedirectUri?: string
  oidcRedirectUriEndSession?: string
  oidcDiscoveryUri?: string
  orvantaUrl?: string
  orvantaCloudUrl?: string
  qjServiceUrlPath?: string
  androidChromeTabColor?: string
  scopes?: string[]
}

export type Token = { token: string }
type QJUser = GatewayTicket & { accType?: string }

export type IAuthStore = {
  isAuthenticated: boolean
  user?: AuthUser
  orvantaUrl?: string
  orvantaCloudUrl?: string
  qjServiceUrlPath?: string
  qjUser?: QJUser

  /** Never rejects: a failure shows in the operations that follow. */
  initialize(config: AuthStoreConfig): Promise<unknown>
  /** Rejects with the code OKTA_CANCELLED when the user gave up. */
  signIn(): Promise<void>
  /** The phone is signed out at once, also when the provider's part fails and this rejects. */
  signOut(): Promise<void>
  customSignIn(username: string, password: string): Promise<void>
  /** With the session token that the sign-up pages hand over. */
  signInWithSessionToken(sessionToken: string): Promise<void>
  /** Signs out on the phone alone. */
  customSignOut(): Promise<void>
  resetAuthState(): Promise<void>
  refreshTokens(): Promise<boolean>
  isRefreshTokenValid(): Promise<boolean>
  getUser(): Promise<AuthUser | undefined>
  getEid(): Promise<EID | undefined>
  getAccessToken(): Promise<Token | undefined>
  getIdToken(): Promise<Token | undefined>
  ensureValidTokens(minutesBefore?: number, force?: boolean, accType?: string): Promise<void>
  /** Fetches the gateway ticket; false when signed out or without one. */
  getQJUser(accType?: string): Promise<boolean>
  changeAccountType(accType: string): Promise<void>
  /** Seconds since the epoch. */
  getAccessTokenExpireTime(): Promise<number | undefined>
  overwriteUser(user: AuthUser): void
}

const signedOut = { isAuthenticated: false, user: undefined, qjUser: undefined }

/** A person's answers belong to them in one account. */
export const ownerOf = ({ person_id, user_profile }: AuthUser = {}) =>
  user_profile?.sapId && JSON.stringify([person_id, user_profile.sapId])

const isCancelled = (error: unknown) =>
  (error as { code?: unknown } | undefined)?.code === AuthErrorCode.OKTA_CANCELLED

const identitySettings = (config: AuthStoreConfig): IdentitySettings => ({
  // The SDK takes the origin of the discovery address.
  issuer: '',
  clientId: config.oidcClientId ?? '',
  redirectUri: config.oidcRedirectUri ?? '',
  endSessionRedirectUri: config.oidcRedirectUriEndSession ?? '',
  discoveryUri: config.oidcDiscoveryUri ?? '',
  scopes: config.scopes ?? [],
  requireHardwareBackedKeyStore: false,
  androidChromeTabColor: config.androidChromeTabColor ?? 'white',
  browserMatchAll: true,
  httpConnectionTimeout: 15,
  httpReadTimeout: 10,
})

/** Who is signed in. Tokens are not held here but by the identity SDK and the secure store. */
export const useAuthStore = create<IAuthStore>()((set, get) => {
  let missing: Missing
  /** Nothing has been learnt of anybody since the last person left. */
  let isNobody = false
  /** How many are ending a session on purpose: that its tokens are gone is then no news. */
  let leaving = 0

  async function leave(end: () => Promise<unknown>) {
    leaving += 1
    try {
      await end()
    } finally {
      leaving -= 1
    }
  }

  forgetWithPerson(() => {
    tokenCheck.forget()
    userRecord.forget()
    eidToken.forget()
    missing = undefined
    isNobody = true
    set(signedOut)
  })

  const setAuthenticated = (isAuthenticated: boolean) => {
    if (isAuthenticated) isNobody = false
    if (get().isAuthenticated !== isAuthenticated) set({ isAuthenticated })
  }

  const tokenCheck = sharedQuestion(async () => {
    let refreshed = false
    const hasTokens = await new AuthClient().isSignedIn(() => {
      refreshed = true
    })
    // A ticket lives as long as the token that it came for.
    if (hasTokens && refreshed) void get().getQJUser(get().qjUser?.accType)
    return hasTokens
  })

  /** Whether there are tokens to use. A provider that cannot be reached signs nobody out. */
  async function isAuthenticated(): Promise<boolean> {
    const { isCurrent } = currentSession()
    try {
      const hasTokens = await tokenCheck.ask().catch(() => false)
      const isHeld = hasTokens || (await new AuthClient().holdsTokens())
      if (!isCurrent() || leaving > 0) return false
      if (isHeld || isNobody) setAuthenticated(isHeld)
      // The provider has ended the session, now or before this start.
      else await (get().isAuthenticated ? breakSession(ownerOf(get().user)) : forgetPerson())
      return hasTokens
    } catch (error) {
      const message = error instanceof Error && error.message
      // The phone has not said that nobody is here.
      Logger.error(message || 'Okta client/wrapper may not be initialized', 'AuthStore', error)
      return false
    }
  }

  /** Nothing for a visitor, and for a person who has left before the answer came. */
  async function forPerson<T>(ask: (client: AuthClient) => Promise<T>): Promise<T | undefined> {
    const { isCurrent } = currentSession()
    if (!(await isAuthenticated())) return undefined
    const answer = await ask(new AuthClient())
    return isCurrent() ? answer : undefined
  }

  const eidToken = sharedQuestion(async () => {
    const { orvantaCloudUrl } = get()
    return orvantaCloudUrl ? new AuthClient().getEID(orvantaCloudUrl) : undefined
  })

  const userRecord = sharedQuestion(async () => {
    const { isCurrent } = currentSession()
    await isAuthenticated()
    if (!isCurrent() || !get().isAuthenticated) return undefined
    const answer = await completeUser(await new AuthClient().getUser())
    if (!isCurrent()) return undefined
    missing = answer.missing
    const { qjData } = get().user ?? {}
    const user = qjData ? { ...answer.user, qjData } : answer.user
    set({ user })
    return user
  })

  /** While the provider cannot be reached, the person is who they were. */
  async function askOrRemember(): Promise<AuthUser | undefined> {
    const { isCurrent } = currentSession()
    try {
      return await userRecord.ask()
    } catch (error) {
      const client = new AuthClient()
      if (!(await client.holdsTokens())) await isAuthenticated()
      const known: AuthUser | undefined = get().user ?? (await client.getKnownUser())
      if (!isCurrent()) return undefined
      if (!known) throw error
      missing = 'inBackground'
      setAuthenticated(true)
      if (!get().user) set({ user: withAccountNumber(known) })
      return get().user
    }
  }

  const gateway = () => `${get().orvantaUrl}${get().qjServiceUrlPath}`

  /** A cancelled sign-in leaves the state alone, since a newer one may already fill it. */
  async function enter(
    signIn: (client: AuthClient) => Promise<boolean>,
    finish: () => Promise<unknown> = async () => {},
  ) {
    const end = markSigningIn()
    try {
      const client = new AuthClient()
      // Else whoever is signed in only then would be taken for the one who signs in now.
      await client.ready()
      await leave(() => client.clear())
      const { isCurrent } = currentSession()
      const answer = await signIn(client)
      if (isCurrent()) void proveBySignIn()
      await finish()
      if (isCurrent()) setAuthenticated(answer)
    } catch (error) {
      if (!isCancelled(error)) await get().resetAuthState()
      throw error
    } finally {
      end()
    }
  }

  /** A gateway that hangs keeps nobody waiting in front of the app. */
  const firstTicket = () => inTime(get().getQJUser()).catch(() => false)

  return {
    isAuthenticated: false,

    async initialize(config) {
      const { orvantaUrl, orvantaCloudUrl, qjServiceUrlPath } = config
      set({ orvantaUrl, orvantaCloudUrl, qjServiceUrlPath })
      try {
        return await new AuthClient().initialize(identitySettings(config))
      } catch (error) {
        Logger.error('useAuthStore::initialize: error: ', 'AuthStore', error, { config })
        return true
      }
    },

    signIn: () => enter(client => client.signIn(false), firstTicket),

    customSignIn: (username, password) => enter(client => client.customSignIn(username, password)),

    signInWithSessionToken: sessionToken =>
      enter(client => client.authenticate(sessionToken), firstTicket),

    async signOut() {
      const client = new AuthClient()
      const held = await client.holdSession()
      await get().customSignOut()
      try {
        await client.signOut(held)
      } catch (error) {
        Logger.error('useAuthStore::signOut::Error: ', 'AuthStore', error)
        throw error
      }
    },

    customSignOut: () =>
      leave(async () => {
        try {
          await new AuthClient().customSignOut()
        } catch (error) {
          Logger.error('useAuthStore::signOut::Error: ', 'AuthStore', error)
        }
        dropBrokenSession()
        await get()
          .resetAuthState()
          .catch(error => Logger.error('useAuthStore::signOut::Error: ', 'AuthStore', error))
      }),

    resetAuthState: () => leave(() => new AuthClient().clear()),

    async refreshTokens() {
      try {
        const answer = await new AuthClient().refreshToken()
        if (answer) setAuthenticated(true)
        else await isAuthenticated()
        return answer
      } catch (error) {
        Logger.error('useAuthStore::refreshTokens::Error: ', 'AuthStore', error)
        throw error
      }
    },

    isRefreshTokenValid: () => new AuthClient().checkIfRefreshTokenIsValid(),

    async getUser() {
      const { user } = get()
      if (user && !missing) return user
      if (!user || missing === 'soon') return askOrRemember()
      askOrRemember().catch(() => {})
      return user
    },

    getEid: () => forPerson(eidToken.ask),
    getAccessToken: () => forPerson(client => client.getAccessToken()),
    getIdToken: () => forPerson(client => client.getIDToken()),

    async ensureValidTokens(minutesBefore = 0, force = false, accType) {
      const client = new AuthClient()
      const { token } = await client.getAccessToken().catch(() => ({ token: undefined }))
      if (token && !force) {
        const { exp } = jwtDecode(token)
        if (exp && Math.round(Date.now() / 1000) < exp - minutesBefore * 60) return
      }
      if (!(await client.checkIfRefreshTokenIsValid())) {
        throw new Error('Refresh token not valid anymore')
      }
      await client.refreshToken()
      await get().getQJUser(accType)
    },

    async getQJUser(accType) {
      const { isCurrent } = currentSession()
      try {
        const client = new AuthClient()
        if (!(await client.isSignedIn()) || !get().qjServiceUrlPath) return false
        const { token } = await client.getAccessToken()
        const ticket = await tryObtainTicket(gateway(), token, accType)
        if (!isCurrent()) return false
        set({ qjUser: { ...ticket, accType } })
        return true
      } catch {
        return false
      }
    },

    async changeAccountType(accType) {
      const { whileSignedIn } = currentSession()
      const { token } = await whileSignedIn(new AuthClient().getAccessToken())
      const { ticket } = await whileSignedIn(obtainTicket(gateway(), token, accType))
      const { subRank = 0, qjDataFound = false } = get().qjUser ?? {}
      set({ qjUser: { ticket, subRank, qjDataFound, accType } })
    },

    async getAccessTokenExpireTime() {
      const { token } = await new AuthClient().getAccessToken()
      if (!token) throw new Error('Accesstoken is missing ')
      return jwtDecode(token).exp
    },

    overwriteUser: user => set({ user }),
  }
})

useAuthStore.subscribe(({ user }, before) => {
  if (user && user !== before.user) resumeSession(ownerOf(user))
})
