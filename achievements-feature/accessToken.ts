import { accessTokenOrThrow } from '@qv/services/signIn/accessTokenOrThrow'

/** Nobody is signed in, or no token could be had. Screens then offer to sign in again. */
export class ACHAccessTokenError extends Error {
  override name = 'ACHAccessTokenError'
}

export const getAccessToken = () => accessTokenOrThrow(ACHAccessTokenError)
