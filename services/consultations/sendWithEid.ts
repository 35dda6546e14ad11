import { isFailure } from '../http/ServiceError'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'

/**
 * Sends a request with the EID token, and once more after a 401. `toFailure` makes the caller's own
 * record of what went wrong. It rejects only when there is no getting at the token, also since the
 * person has left meanwhile. A visitor has none, and the request goes out all the same.
 */
export async function sendWithEid<Answer, Failure>(
  send: (token: string | undefined) => Promise<Answer>,
  toFailure: (error: unknown) => Failure,
): Promise<Answer | Failure> {
  const { whileSignedIn } = currentSession()
  const getToken = async () => (await whileSignedIn(useAuthStore.getState().getEid()))?.token
  const token = await getToken()
  try {
    return await send(token)
  } catch (error) {
    const isRefused = isFailure(error, 'refused') && error.status === 401
    const nextToken = isRefused && (await getToken())
    return nextToken ? send(nextToken).catch(toFailure) : toFailure(error)
  }
}
