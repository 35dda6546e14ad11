import { accessTokenOrThrow } from '@qv/services/signIn/accessTokenOrThrow'

/** Nobody is signed in, or no token could be had. Screens then offer to sign in again. */
export class DMAccessTokenError extends Error {
  override name = 'DMAccessTokenError'
}

export const getAccessToken = () => accessTokenOrThrow(DMAccessTokenError)
