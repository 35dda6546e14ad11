import { storage } from '@qv/platform/storage'
import { Logger } from '../logging/datadogLogger'
import { AuthError, AuthErrorCode } from './authErrors'

/** The time that one person is signed in on this phone, or that nobody is. */
export type Session = {
  /** Of all since the app's start */
  number: number
  /** False once this person has left, whoever came after them. */
  isCurrent: () => boolean
  /** The answer, if this person is still there when it comes; else it rejects. */
  whileSignedIn: <T>(answer: Promise<T>) => Promise<T>
}

function start(number: number): Session {
  const isCurrent = () => session === current
  const session: Session = {
    number,
    isCurrent,
    async whileSignedIn(answer) {
      const given = await answer
      if (isCurrent()) return given
      throw new AuthError('This person is no longer signed in', AuthErrorCode.NOT_AUTHENTICATED)
    },
  }
  return session
}

let current = start(1)

export const currentSession = (): Session => current

const forgetters: (() => unknown)[] = []

/**
 * Whatever keeps something of the signed-in person names here, where it is made, how to empty it:
 *
 *   forgetWithPerson(() => useSponsorStore.getState().clear())
 */
export function forgetWithPerson(forget: () => unknown) {
  forgetters.push(forget)
}

/** Keys in the phone's storage, emptied here because the code of their stores may not have loaded. */
const storedWithPerson = ['purchased-products-storage']

/**
 * Called at every sign-in and sign-out: answers that are still on their way for the former person are
 * dropped, and nothing that was kept of them is left for the next one.
 */
export function endSession(): Promise<void> {
  current = start(current.number + 1)
  return forgetPerson()
}

/** For a session that had ended before the app started. */
export async function forgetPerson(): Promise<void> {
  const results = await Promise.allSettled([
    ...forgetters.map(async forget => forget()),
    ...storedWithPerson.map(key => storage.removeItem(key)),
  ])
  // Only logged: secrets are stored with their owner's id, so that the next person cannot use them.
  for (const result of results)
    if (result.status === 'rejected')
      Logger.error('Something of a former person was not emptied', 'session', result.reason)
}
