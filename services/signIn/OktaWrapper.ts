import { identity } from '@qv/platform/identity'
import type { HeldSession, IdentitySettings } from '@qv/platform/identity/contract'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { Logger } from '../logging/datadogLogger'
import { AuthError, AuthErrorCode } from './authErrors'

export const EventHandlerState = { IDLE: 0, SIGN_IN: 1, SIGN_OUT: 2 } as const
export type EventHandlerState = (typeof EventHandlerState)[keyof typeof EventHandlerState]

export const EventHandlerEvent = {
  START_SIGN_IN: 0,
  STOP_SIGN_IN: 1,
  START_SIGN_OUT: 2,
  STOP_SIGN_OUT: 3,
} as const
export type EventHandlerEvent = (typeof EventHandlerEvent)[keyof typeof EventHandlerEvent]

type TokenPair = { accessToken: string; idToken: string }

/** A promise together with the functions that settle it. */
export function createLazyPromise<T>() {
  let resolve!: (value: T) => void
  let reject!: (error: unknown) => void
  const initPromise = new Promise<T>((onResolve, onReject) => {
    resolve = onResolve
    reject = onReject
  })
  // It may fail before anybody waits for it.
  initPromise.catch(() => {})
  return { initPromise, resolve, reject }
}
type LazyPromise<T> = ReturnType<typeof createLazyPromise<T>>

const { IDLE, SIGN_IN, SIGN_OUT } = EventHandlerState
const { START_SIGN_IN, STOP_SIGN_IN, START_SIGN_OUT, STOP_SIGN_OUT } = EventHandlerEvent

/** The next state by state and event; what is not listed leaves the state as it is. */
const transitions: Record<
  EventHandlerState,
  Partial<Record<EventHandlerEvent, EventHandlerState>>
> = {
  [IDLE]: { [START_SIGN_IN]: SIGN_IN, [START_SIGN_OUT]: SIGN_OUT },
  [SIGN_IN]: { [STOP_SIGN_IN]: IDLE },
  [SIGN_OUT]: { [STOP_SIGN_OUT]: IDLE },
}

const busy = () => new AuthError('OKTA system busy', AuthErrorCode.OKTA_BUSY)
const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error))

/**
 * The one gate to the identity provider's SDK. Calls wait until the SDK is configured, one sign-in
 * runs at a time, and its end is the SDK's end event, not the promise of the SDK's call.
 */
export class OktaWrapper {
  private static instance?: OktaWrapper

  static getInstance() {
    OktaWrapper.instance ??= new OktaWrapper()
    return OktaWrapper.instance
  }

  eventHandlerState: EventHandlerState = IDLE
  private waitForInitialized = createLazyPromise<unknown>()
  private pendingSignIn?: LazyPromise<true>

  constructor() {
    identity.on('signInSuccess', () => {
      this.pendingSignIn?.resolve(true)
      this.handleEventStateTransition(STOP_SIGN_IN)
    })
    identity.on('onError', ({ error_message }) =>
      this.fail(new AuthError(error_message, AuthErrorCode.OKTA_INTERNAL)),
    )
    identity.on('onCancelled', ({ error_message }) =>
      this.fail(new AuthError(error_message, AuthErrorCode.OKTA_CANCELLED)),
    )
  }

  async initialize(settings: IdentitySettings): Promise<boolean> {
    Logger.info(`OktaWrapper::initialize using config: ${JSON.stringify(settings)}`)
    try {
      const result = await identity.createConfig(settings)
      this.waitForInitialized.resolve(result)
      // A gate that an earlier attempt has failed cannot open any more; a new one takes its place.
      this.waitForInitialized = createLazyPromise()
      this.waitForInitialized.resolve(result)
      return result
    } catch (error) {
      this.waitForInitialized.reject(error)
      throw error
    }
  }

  /** Resolves when the SDK is configured, and a sign-in has ended that began before the app did. */
  async ready(): Promise<void> {
    await this.waitForInitialized.initPromise
  }

  async isSignedIn(onRefresh?: () => unknown): Promise<boolean> {
    try {
      await this.resolveTokens(onRefresh)
      return true
    } catch {
      return false
    }
  }

  async signIn(noSSO: boolean): Promise<true> {
    await this.waitForInitialized.initPromise
    const language = getLocalization(LocalizationFormat.JUST_LANGUAGE)
    return this.startSignIn(() => identity.signInWithBrowser({ noSSO, language }))
  }

  async customSignIn(username: string, password: string): Promise<true> {
    await this.waitForInitialized.initPromise
    return this.startSignIn(() =>
      identity.signIn({ username: `${username}`, password: `${password}` }),
    )
  }

  /** Signs in with the session token that the sign-up pages hand over. */
  async authenticate(sessionToken: string): Promise<true> {
    await this.waitForInitialized.initPromise
    return this.startSignIn(() => identity.authenticate({ sessionToken }))
  }

  /**
   * Ends at the provider what was held of a session when the phone gave it up. However long that
   * takes, somebody can sign in meanwhile.
   */
  async signOut(held: HeldSession): Promise<true> {
    await this.waitForInitialized.initPromise
    try {
      await held.signOut()
      return true
    } catch (error) {
      throw new AuthError(messageOf(error), AuthErrorCode.OKTA_INTERNAL, { cause: error })
    }
  }

  /** Forgets the tokens on the phone and leaves the provider's session alone. */
  async customSignOut(): Promise<true> {
    await this.waitForInitialized.initPromise
    if (this.handleEventStateTransition(START_SIGN_OUT) !== SIGN_OUT) throw busy()
    try {
      await identity.clearTokens()
      return true
    } finally {
      this.handleEventStateTransition(STOP_SIGN_OUT)
    }
  }

  getSignedInCredentials(): Promise<TokenPair> {
    return this.resolveTokens()
  }

  getAccessToken(): Promise<string> {
    return this.ask(async () => (await identity.getAccessToken()).access_token)
  }

  getIdToken(): Promise<string> {
    return this.ask(async () => (await identity.getIdToken()).id_token)
  }

  getUser(): Promise<Record<string, unknown>> {
    return this.ask(() => identity.getUser())
  }

  getKnownUser(): Promise<Record<string, unknown> | undefined> {
    return identity.getKnownUser()
  }

  /** Also true while the provider cannot be reached; false once it has ended the session. */
  async holdsTokens(): Promise<boolean> {
    return (await identity.isAuthenticated()).authenticated
  }

  checkIfRefreshTokenIsValid(): Promise<boolean> {
    return this.ask(async () => (await identity.introspectRefreshToken()).active === true)
  }

  async refreshTokens(): Promise<boolean> {
    await this.waitForInitialized.initPromise
    const { accessToken, idToken } = await this.refreshOktaTokens()
    return Boolean(accessToken && idToken)
  }

  handleEventStateTransition(event: EventHandlerEvent): EventHandlerState {
    this.eventHandlerState = transitions[this.eventHandlerState][event] ?? this.eventHandlerState
    return this.eventHandlerState
  }

  /** What a failure means depends on whether the SDK still counts the user as signed in. */
  async resolveError(error: unknown): Promise<AuthError> {
    const { authenticated } = await identity
      .isAuthenticated()
      .catch(() => ({ authenticated: false }))
    return authenticated
      ? new AuthError(messageOf(error), AuthErrorCode.OKTA_INTERNAL, { cause: error })
      : new AuthError('Not authenticated', AuthErrorCode.NOT_AUTHENTICATED, { cause: error })
  }

  /**
   * The token pair in use; refreshed when the SDK cannot hand it out. The provider may still take it
   * then, as where the phone's clock has been set since.
   */
  async resolveTokens(onRefresh?: () => unknown): Promise<TokenPair> {
    await this.waitForInitialized.initPromise
    let tokens: Partial<TokenPair> = {}
    try {
      tokens.accessToken = await this.getAccessToken()
      tokens.idToken = await this.getIdToken()
    } catch {
      tokens = await this.refreshOktaTokens()
      onRefresh?.()
    }
    const { accessToken, idToken } = tokens
    if (accessToken && idToken) return { accessToken, idToken }
    throw new AuthError('Unable to resolve tokens', AuthErrorCode.NOT_AUTHENTICATED)
  }

  async refreshOktaTokens(): Promise<Partial<TokenPair>> {
    try {
      const { access_token, id_token } = await identity.refreshTokens()
      return { accessToken: access_token, idToken: id_token }
    } catch (error) {
      // A visitor has none.
      if (await this.holdsTokens().catch(() => false))
        Logger.warn('The tokens were not refreshed', { error })
      return {}
    }
  }

  private startSignIn(start: () => Promise<void>): Promise<true> {
    if (this.handleEventStateTransition(START_SIGN_IN) !== SIGN_IN) throw busy()
    const earlier = this.pendingSignIn
    this.pendingSignIn = createLazyPromise<true>()
    // Cancelled, not failed: its caller must not empty the state that the new sign-in fills.
    earlier?.reject(new AuthError('Another sign-in has begun', AuthErrorCode.OKTA_CANCELLED))
    void start()
    return this.pendingSignIn.initPromise
  }

  /** Without a sign-in under way the SDK's event says nothing. */
  private fail(error: AuthError) {
    if (this.eventHandlerState === SIGN_IN) this.pendingSignIn?.reject(error)
    this.handleEventStateTransition(STOP_SIGN_IN)
  }

  private async ask<T>(question: () => Promise<T>): Promise<T> {
    await this.waitForInitialized.initPromise
    try {
      return await question()
    } catch (error) {
      throw await this.resolveError(error)
    }
  }
}
