import { inTime } from '../inTime'
import { describeError } from '../logging/describeError'
import { useAuthStore } from './authStore'

const patienceMs = 5000

/**
 * The signed-in person's access token. A feature gives the error by whose class its screens tell a
 * missing sign-in from a failed service.
 */
export async function accessTokenOrThrow(
  TokenError: new (message: string, options: ErrorOptions) => Error,
): Promise<string> {
  async function ask() {
    const access = await useAuthStore
      .getState()
      .getAccessToken()
      .catch((error: unknown) => {
        throw new TokenError(describeError(error).message, { cause: error })
      })
    if (access?.token) return access.token
    throw new TokenError('No access token', {})
  }
  return inTime(ask(), patienceMs).catch((error: unknown) => {
    if (error instanceof TokenError) throw error
    throw new TokenError('Timeout getting access token', { cause: error })
  })
}
