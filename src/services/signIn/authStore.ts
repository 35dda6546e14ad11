/*
 * Keeps the state of the sign-in and drives the identity client through signing in, renewing and
 * signing out. `initialize` comes first, since it stores the addresses that the gateway and EID
 * calls need. `getEid`, `getAccessToken` and `getIdToken` check the sign-in before they ask for a
 * token, and that check also corrects the flag. `loadUser` and `getQJUser` note the session before
 * they wait and drop their result if another has begun meanwhile.
 */
import { Logger } from '@pelto/services/logging/datadogLogger'
import type { IdentitySettings } from '@qv/platform/identity/contract'
import { jwtDecode } from 'jwt-decode'
import { create } from 'zustand'
import { AuthClient, type EID } from './AuthClient'
import { AuthErrorCode } from './authErrors'
import { type GatewayTicket, obtainTicket, tryObtainTicket } from './gatewayTicket'
import { getMaraltUser } from './maraltSession'
import { currentSession, startSession } from './session'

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
/**
 * The account type is kept beside the ticket so that a later renewal can ask for the same type.
 */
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
  /** The phone is signed out afterwards, also when the provider's part failed and this rejects. */
  signOut(): Promise<void>
  customSignIn(username: string, password: string): Promise<void>
  /** Signs out on the phone alone. */
  customSignOut(): Promise<void>
  resetAuthState(): Promise<void>
  refreshTokens(): Promise<boolean>
  isRefreshTokenValid(): Promise<boolean>
  getUser(): Promise<AuthUser | undefined>
  getEid(): Promise<EID | undefined>
  getAccessToken(): Promise<Token | undefined>
  getIdToken(): Promise<Token | undefined>
  /**
   * Renews tokens that end within `minutesBefore` minutes, or in any case with `force`. Rejects
   * when the refresh token is no longer valid.
   */
  ensureValidTokens(minutesBefore?: number, force?: boolean, accType?: string): Promise<void>
  /** Fetches the gateway ticket; false when signed out or without one. */
  getQJUser(accType?: string): Promise<boolean>
  changeAccountType(accType: string): Promise<void>
  /** Seconds since the epoch. */
  getAccessTokenExpireTime(): Promise<number | undefined>
  overwriteUser(user: AuthUser): void
}

/**
 * The addresses are not listed, so they outlive a sign-out and the next sign-in needs no new
 * `initialize`.
 */
const signedOut = { isAuthenticated: false, user: undefined, qjUser: undefined }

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

/** The account number stands in two places, and callers read either. */
function withAccountNumber(user: AuthUser): AuthUser {
  // The top-level number wins. With no `sapid` and a profile `sapId` of "42", both become "42";
  // with neither, the record stays as it is and gets no empty profile.
  const sapid = user.sapid ?? user.user_profile?.sapId
  if (sapid === undefined) return user
  return { ...user, sapid, user_profile: { ...user.user_profile, sapId: sapid } }
}

/** What the provider has left empty comes from the commerce platform. */
async function completed(user: AuthUser): Promise<AuthUser> {
  const beType = user.user_profile?.beType
  // Only null counts as left empty. A field that is undefined neither starts the request nor gets
  // filled by it.
  if (user.name !== null && beType !== null) return user
  const customer = await getMaraltUser()
  if (!customer) return user
  const { name, accountType } = customer.data.accounts ?? {}
  // Every other account type, a missing one included, becomes "DIST"; "PREF" is not produced here.
  const typeOfCustomer = accountType === 'Retail Customer' ? 'CUST' : 'DIST'
  return {
    ...user,
    name: user.name === null ? name : user.name,
    user_profile: { ...user.user_profile, beType: beType === null ? typeOfCustomer : beType },
  }
}

/** Who is signed in. Tokens are not held here but by the identity SDK and the secure store. */
export const useAuthStore = create<IAuthStore>()((set, get) => {
  /** The user who is being asked for. */
  let loading: Promise<AuthUser | undefined> | undefined

  function endSession() {
    startSession()
    // Otherwise the next `getUser` would join the request made for the person before.
    loading = undefined
    set(signedOut)
  }

  const setAuthenticated = (isAuthenticated: boolean) => {
    // Zustand notifies its subscribers at each `set`, and this check runs with every token read,
    // so an unchanged flag is not written.
    if (get().isAuthenticated !== isAuthenticated) set({ isAuthenticated })
  }

  async function isAuthenticated(): Promise<boolean> {
    try {
      // Reads the account type when it is called, not when it is created, so a type changed in
      // between is respected.
      const renewTicket = () => get().getQJUser(get().qjUser?.accType)
      const answer = await new AuthClient().isSignedIn(
        get().qjServiceUrlPath ? renewTicket : undefined,
      )
      setAuthenticated(answer)
      return answer
    } catch (error) {
      // A check that fails counts as signed out, so the token getters give undefined here instead
      // of rejecting.
      const message = error instanceof Error && error.message
      Logger.error(message || 'Okta client/wrapper may not be initialized', 'AuthStore', error)
      set({ isAuthenticated: false })
      return false
    }
  }

  const gateway = () => `${get().orvantaUrl}${get().qjServiceUrlPath}`

  /** A cancelled sign-in leaves the state alone, since a newer one may already fill it. */
  async function enter(signIn: (client: AuthClient) => Promise<boolean>) {
    try {
      const client = new AuthClient()
      // The former tokens and state go before the provider is asked, so the newcomer does not
      // inherit them. `endSession` must also precede `signIn`: the ticket fetched during the
      // sign-in would otherwise belong to an ended session and be dropped.
      await client.clear()
      endSession()
      set({ isAuthenticated: await signIn(client) })
    } catch (error) {
      if (!isCancelled(error)) await get().resetAuthState()
      throw error
    }
  }

  async function loadUser(): Promise<AuthUser | undefined> {
    // Must be taken before the first wait; taken later, it could already be the session of the
    // next person.
    const { isCurrent } = currentSession()
    if (!(await isAuthenticated())) return undefined
    const record: AuthUser = await new AuthClient().getUser()
    const user = withAccountNumber(await completed(record))
    // The session changed during loading, so the record is not stored and the caller gets
    // undefined.
    if (!isCurrent()) return undefined
    set({ user })
    return user
  }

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

    signIn: () =>
      enter(async client => {
        const answer = await client.signIn(false)
        // `enter` sets its flag only after this, so the ticket, if there is one, is already in the
        // state. `getQJUser` returns false instead of rejecting, so a missing ticket does not undo
        // the sign-in.
        await get().getQJUser()
        return answer
      }),

    customSignIn: (username, password) => enter(client => client.customSignIn(username, password)),

    async signOut() {
      try {
        await new AuthClient().signOut()
      } catch (error) {
        Logger.error('useAuthStore::signOut::Error: ', 'AuthStore', error)
        throw error
      } finally {
        // If this rejects as well, its error replaces the one from the provider.
        await get().resetAuthState()
      }
    },

    // Unlike `signOut`, this resolves even if both steps fail. Each failure is logged, and the
    // state is emptied in either case.
    async customSignOut() {
      try {
        await new AuthClient().customSignOut()
      } catch (error) {
        Logger.error('useAuthStore::signOut::Error: ', 'AuthStore', error)
      }
      await get()
        .resetAuthState()
        .catch(error => Logger.error('useAuthStore::signOut::Error: ', 'AuthStore', error))
    },

    async resetAuthState() {
      try {
        await new AuthClient().clear()
      } finally {
        // In `finally`, so that the state is emptied even when the tokens could not be cleared;
        // the error still reaches the caller.
        endSession()
      }
    },

    async refreshTokens() {
      try {
        const answer = await new AuthClient().refreshToken()
        setAuthenticated(answer)
        return answer
      } catch (error) {
        Logger.error('useAuthStore::refreshTokens::Error: ', 'AuthStore', error)
        throw error
      }
    },

    isRefreshTokenValid: () => new AuthClient().checkIfRefreshTokenIsValid(),

    async getUser() {
      // A held user is returned without a new check of the sign-in. Otherwise callers that arrive
      // together share one request.
      const held = get().user
      if (held) return held
      if (loading) return loading
      const own = loadUser().finally(() => {
        // After a sign-out `loading` may already hold a newer request, which an older one that
        // ends late must not remove. Clearing it also after a failure lets the next call try
        // again.
        if (loading === own) loading = undefined
      })
      loading = own
      return own
    },

    async getEid() {
      const signedIn = await isAuthenticated()
      const { orvantaCloudUrl } = get()
      return signedIn && orvantaCloudUrl ? new AuthClient().getEID(orvantaCloudUrl) : undefined
    },

    async getAccessToken() {
      return (await isAuthenticated()) ? new AuthClient().getAccessToken() : undefined
    },

    async getIdToken() {
      return (await isAuthenticated()) ? new AuthClient().getIDToken() : undefined
    },

    async ensureValidTokens(minutesBefore = 0, force = false, accType) {
      const client = new AuthClient()
      // A token that cannot be read is treated like an expired one and leads to the renewal below.
      const { token } = await client.getAccessToken().catch(() => ({ token: undefined }))
      if (token && !force) {
        const { exp } = jwtDecode(token)
        // Both sides are in seconds. With `exp` 10000 and 5 minutes the limit is 9700: at 9699 the
        // token is kept, at 9700 it is renewed. A token without `exp` is always renewed.
        if (exp && Math.round(Date.now() / 1000) < exp - minutesBefore * 60) return
      }
      if (!(await client.checkIfRefreshTokenIsValid())) {
        throw new Error('Refresh token not valid anymore')
      }
      await client.refreshToken()
      // The ticket is obtained with the access token, so it has to follow the renewal. Its failure
      // does not reject.
      await get().getQJUser(accType)
    },

    async getQJUser(accType) {
      const { isCurrent } = currentSession()
      try {
        const client = new AuthClient()
        // No renewal callback is passed, because `isAuthenticated` passes this very method as one
        // and the two could call each other without end.
        if (!(await client.isSignedIn()) || !get().qjServiceUrlPath) return false
        const { token } = await client.getAccessToken()
        const ticket = await tryObtainTicket(gateway(), token, accType)
        // A late ticket would otherwise end up in the state of whoever signed in next.
        if (!isCurrent()) return false
        set({ qjUser: { ...ticket, accType } })
        return true
      } catch {
        // Any failure above ends here as false, and a ticket held before stays.
        return false
      }
    },

    async changeAccountType(accType) {
      const { token } = await new AuthClient().getAccessToken()
      // Nothing is caught here, unlike in `getQJUser`: the caller learns of a failure, and the
      // former ticket and type stay.
      const { ticket } = await obtainTicket(gateway(), token, accType)
      // Only the ticket and the type change. The other two values are carried over, or start as 0
      // and false when no ticket was held.
      const { subRank = 0, qjDataFound = false } = get().qjUser ?? {}
      set({ qjUser: { ticket, subRank, qjDataFound, accType } })
    },

    async getAccessTokenExpireTime() {
      const { token } = await new AuthClient().getAccessToken()
      if (!token) throw new Error('Accesstoken is missing ')
      return jwtDecode(token).exp
    },

    // Replaces the whole user without merging and without `withAccountNumber`, so the caller must
    // supply the account number in both places.
    overwriteUser: user => set({ user }),
  }
})
