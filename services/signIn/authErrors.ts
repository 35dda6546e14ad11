/** What the field `code` of a sign-in error can be. */
export const AuthErrorCode = {
  /** The provider reported an error. */
  OKTA_INTERNAL: 'OKTA_INTERNAL',
  /** The user closed or cancelled the sign-in. */
  OKTA_CANCELLED: 'OKTA_CANCELLED',
  /** A sign-in met a running sign-out, or the reverse. */
  OKTA_BUSY: 'OKTA_BUSY',
  /** No usable tokens can be had. */
  NOT_AUTHENTICATED: 'NOT_AUTHENTICATED',
  EID_AUTHORIZATION_FAILED: 'EID_AUTHORIZATION_FAILED',
  EID_REMINT_FAILED: 'EID_REMINT_FAILED',
} as const
export type AuthErrorCode = (typeof AuthErrorCode)[keyof typeof AuthErrorCode]

export const TokenHandling = {
  EID_STORAGE_KEY: 'EID_STORAGE_KEY',
  /** Up to this age the EID token is used again without a call. */
  EID_MAX_AGE_MS: 2_100_000,
  /** How far the clocks of a phone and of a service may be apart. */
  CLOCK_TOLERANCE_MS: 300_000,
} as const

export class AuthError extends Error {
  readonly code: AuthErrorCode

  constructor(message: string, code: AuthErrorCode, options?: ErrorOptions) {
    super(message, options)
    this.name = 'AuthError'
    this.code = code
  }
}
