import { identity } from '@qv/platform/identity'
import type { HeldSession, IdentitySettings } from '@qv/platform/identity/contract'
import { secureStorage } from '@qv/platform/secureStorage'
import type { AxiosError } from 'axios'
import { jwtDecode } from 'jwt-decode'
import { callService } from '../http/callService'
import { httpClient } from '../http/httpClient'
import { settings } from '../settings'
import { AuthError, AuthErrorCode, TokenHandling } from './authErrors'
import { OktaWrapper } from './OktaWrapper'
import { currentSession, endSession, forgetWithPerson } from './session'

/** The token that the maker's own services take. */
export type EID = { token?: string }

const credentials = { client_id: settings.eidClientId, client_secret: settings.eidClientSecret }

const { EID_STORAGE_KEY, EID_MAX_AGE_MS, CLOCK_TOLERANCE_MS } = TokenHandling
/** Whose EID token is kept, by the provider's id. */
const eidOwnerKey = 'EID_OWNER'
/** When it came, by the phone's own clock, which may be wrong. */
const eidGivenAtKey = 'EID_GIVEN_AT'
const countryKey = 'CountryCode'

/** The EID token in use, and when it came */
let newest: { eid: string; givenAt: number } | undefined

// A clock that was set back hides how old the token is, but a service tells. It is renewed before its next use.
httpClient.interceptors.response.use(undefined, (error: AxiosError) => {
  const isRefused = error.response?.status === 401
  const sent = isRefused ? Object.values(error.config?.headers ?? {}) : []
  if (newest?.eid && sent.join().includes(newest.eid)) newest.givenAt = Number.NaN
  throw error
})

forgetWithPerson(() => new AuthClient().setEID({}))
forgetWithPerson(() => secureStorage.removeItem(countryKey))

/** Holds no state, so everyone makes a new one: the wrapper and the secure store keep what lasts. */
export class AuthClient {
  private readonly wrapper = OktaWrapper.getInstance()

  /** Ends the session of whoever is signed in; nothing of them stays on the phone. */
  async clear(): Promise<void> {
    // Before the next session begins, so that nothing in it finds the tokens of this one.
    await identity.clearTokens().catch(() => {})
    await endSession()
  }

  initialize(config: IdentitySettings) {
    return this.wrapper.initialize(config)
  }

  ready() {
    return this.wrapper.ready()
  }

  isSignedIn(onRefresh?: () => unknown) {
    return this.wrapper.isSignedIn(onRefresh)
  }

  signIn(noSSO: boolean) {
    return this.wrapper.signIn(noSSO)
  }

  authenticate(sessionToken: string) {
    return this.wrapper.authenticate(sessionToken)
  }

  holdsTokens() {
    return this.wrapper.holdsTokens()
  }

  checkIfRefreshTokenIsValid() {
    return this.wrapper.checkIfRefreshTokenIsValid()
  }

  refreshToken() {
    return this.wrapper.refreshTokens()
  }

  customSignIn(username: string, password: string) {
    return this.wrapper.customSignIn(username, password)
  }

  holdSession() {
    return identity.holdSession()
  }

  setLeaving(isLeaving: boolean) {
    return identity.setLeaving(isLeaving)
  }

  signOut(held: HeldSession) {
    return this.wrapper.signOut(held)
  }

  async customSignOut() {
    const result = await this.wrapper.customSignOut()
    await this.setEID({})
    return result
  }

  /** Rejects what is not about whoever is signed in: they would be taken for somebody else. */
  async getUser() {
    const user = await this.wrapper.getUser()
    if (user.sub !== (await this.getSubject())) {
      throw new AuthError('The record is not that of the user', AuthErrorCode.OKTA_INTERNAL)
    }
    return user
  }

  getKnownUser() {
    return this.wrapper.getKnownUser()
  }

  async getIDToken() {
    return { token: await this.wrapper.getIdToken() }
  }

  async getAccessToken() {
    return { token: await this.wrapper.getAccessToken() }
  }

  /** The saved token while it is young, else a reminted one, else a newly authorised one. */
  async getEID(cloudUrl: string): Promise<EID> {
    const saved = await this.retrieveSavedEID()
    if (saved && this.isEIDValid(saved)) return { token: saved }
    return this.renewEID(cloudUrl, saved)
  }

  async getRemintedEID(cloudUrl: string): Promise<EID> {
    return this.renewEID(cloudUrl, await this.retrieveSavedEID())
  }

  async setEID({ token }: EID): Promise<true> {
    return this.saveEID(token ?? '')
  }

  /** Nothing if it is another person's. */
  async retrieveSavedEID(): Promise<string | undefined> {
    try {
      const [eid, owner, givenAt, current] = await Promise.all([
        secureStorage.getItem(EID_STORAGE_KEY),
        secureStorage.getItem(eidOwnerKey),
        secureStorage.getItem(eidGivenAtKey),
        this.getSubject(),
      ])
      if (eid && givenAt) newest ??= { eid, givenAt: Number(givenAt) }
      return (owner === current && eid) || undefined
    } catch {
      return undefined
    }
  }

  async saveEID(eid: string, owner = ''): Promise<true> {
    const givenAt = Date.now()
    newest = { eid, givenAt }
    await Promise.all([
      secureStorage.setItem(EID_STORAGE_KEY, eid),
      secureStorage.setItem(eidOwnerKey, owner),
      secureStorage.setItem(eidGivenAtKey, String(givenAt)),
    ])
    return true
  }

  /**
   * A token that cannot be decoded counts as too old, so that a spoilt one is replaced. So does one that
   * was given later than now: the phone's clock is wrong, or was.
   */
  isEIDValid(eid: string): boolean {
    try {
      const { iat } = jwtDecode(eid)
      const givenAt = newest?.eid === eid ? newest.givenAt : Number(iat) * 1000
      const age = Date.now() - givenAt
      return age >= -CLOCK_TOLERANCE_MS && age <= EID_MAX_AGE_MS
    } catch {
      return false
    }
  }

  async authorize(cloudUrl: string): Promise<string> {
    const { accessToken, idToken } = await this.wrapper.getSignedInCredentials()
    return this.retrieveEID(cloudUrl, accessToken, idToken)
  }

  async retrieveEID(cloudUrl: string, access_token: string, id_token: string): Promise<string> {
    const { whileSignedIn } = currentSession()
    let cause: unknown
    const answer = await whileSignedIn(
      callService({
        method: 'post',
        address: `${cloudUrl}/authorize/v2`,
        headers: { ...credentials, 'Content-Type': 'application/json' },
        body: { id_token, access_token },
        read: (authorized?: { eid?: string; account?: { country?: string } }) => authorized,
      }).catch((error: unknown) => {
        cause = error
        return undefined
      }),
    )
    const country = answer?.account?.country
    if (country) secureStorage.setItem(countryKey, country).catch(() => {})
    const eid = answer?.eid
    if (!eid)
      throw new AuthError('Failed to authorize', AuthErrorCode.EID_AUTHORIZATION_FAILED, { cause })
    this.saveEID(eid, subjectOf(id_token)).catch(() => {})
    return eid
  }

  async remintEID(cloudUrl: string, eid: string): Promise<string> {
    const { whileSignedIn } = currentSession()
    const owner = await this.getSubject()
    const answer = await whileSignedIn(
      callService({
        address: `${cloudUrl}/remint/v1`,
        headers: credentials,
        params: { eid },
        read: (younger?: { businessEntity?: { encryptedId?: string } }) => younger,
      }).catch(() => undefined),
    )
    const reminted = answer?.businessEntity?.encryptedId
    if (!reminted) throw new AuthError('Failed to remint EID', AuthErrorCode.EID_REMINT_FAILED)
    this.saveEID(reminted, owner).catch(() => {})
    return reminted
  }

  private async renewEID(cloudUrl: string, saved: string | undefined): Promise<EID> {
    const reminted = saved && (await this.remintEID(cloudUrl, saved).catch(() => undefined))
    return { token: reminted || (await this.authorize(cloudUrl)) }
  }

  /** The provider's id of whoever is signed in. */
  private async getSubject() {
    return subjectOf(await this.wrapper.getIdToken())
  }
}

const subjectOf = (idToken: string) => jwtDecode(idToken).sub
