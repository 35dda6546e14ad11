import type { Removable } from '../removable'

export type IdentitySettings = {
  issuer: string
  clientId: string
  redirectUri: string
  endSessionRedirectUri: string
  discoveryUri: string
  scopes: string[]
  requireHardwareBackedKeyStore: boolean
  androidChromeTabColor: string
  browserMatchAll: boolean
  httpConnectionTimeout: number
  httpReadTimeout: number
}
export type Introspection = { active?: boolean }
/** Of a sign-in that had begun before the app was loaded anew, so that nobody waits for its end */
type Resumed = { isResumed: boolean }
export type IdentityEvents = {
  signInSuccess: Resumed
  onError: { error_message: string } & Resumed
  onCancelled: { error_message: string }
}

/**
 * A session in memory, so that services can still be told of its end when the phone has forgotten it.
 */
export type HeldSession = {
  /** One that has expired is refreshed; rejects when there is none to be had. */
  getAccessToken(): Promise<string>
  /** Ends it at the provider, unless somebody signs in meanwhile; the phone's tokens are left alone. */
  signOut(): Promise<void>
}

/**
 * Sign-in with OpenID Connect. The end of a sign-in is reported by exactly one event, not by the
 * promise of the call that began it. A second one takes the place of one under way, which then reports
 * nothing.
 */
export type Identity = {
  createConfig(settings: IdentitySettings): Promise<boolean>
  /**
   * Only the first sign-in on a phone may take a session that its browser already has, and none with
   * `noSSO`: later the provider asks who it is. `language`, such as "de", is what its page speaks.
   */
  signInWithBrowser(options: { noSSO: boolean; language?: string }): Promise<void>
  signIn(credentials: { username: string; password: string }): Promise<void>
  /** Signs in with the session token that the sign-up pages hand over. */
  authenticate(options: { sessionToken: string }): Promise<void>
  holdSession(): Promise<HeldSession>
  clearTokens(): Promise<void>
  /**
   * Somebody signs out, but something holds them up. If the app ends meanwhile, nobody is signed in at its
   * next start.
   */
  setLeaving(isLeaving: boolean): Promise<void>
  getAccessToken(): Promise<{ access_token: string }>
  getIdToken(): Promise<{ id_token: string }>
  getUser(): Promise<Record<string, unknown>>
  /** What `getUser` said last of whoever is signed in, for when the provider cannot be reached. */
  getKnownUser(): Promise<Record<string, unknown> | undefined>
  /** Whether the phone holds tokens, even if they are of no use before the provider is reached. */
  isAuthenticated(): Promise<{ authenticated: boolean }>
  introspectRefreshToken(): Promise<Introspection>
  refreshTokens(): Promise<{ access_token: string; id_token: string }>
  on<E extends keyof IdentityEvents>(
    event: E,
    listener: (event: IdentityEvents[E]) => void,
  ): Removable
}
