import { describeError } from '../logging/describeError'
import { AuthClient } from './AuthClient'
import { useAuthStore } from './authStore'
import { renewRecords } from './biometrics/proof'
import { holdNextGenSession } from './maraltSession'

/**
 * For whatever comes between the press on "Sign out" and its end, such as a question: if the app is closed
 * meanwhile, its next start finds nobody signed in.
 */
export const setLeaving = (isLeaving: boolean): Promise<void> =>
  new AuthClient()
    .setLeaving(isLeaving)
    .catch((error: unknown) => console.log('The sign-out was not noted', describeError(error)))

/**
 * Signs out on this phone, and rejects when it does not give the session up. What it gives ends the
 * session with the services, which may be slow or fail. They need its tokens, which are in memory
 * alone by then.
 */
export async function signOutOnPhone(): Promise<() => Promise<void>> {
  const client = new AuthClient()
  const held = await client.holdSession()
  const invalidateNextGenSession = await holdNextGenSession(held)
  const { customSignOut, getUser } = useAuthStore.getState()
  await customSignOut()
  if (await client.holdsTokens()) {
    // Shows the person as signed in again, as the next start of the app would.
    await getUser().catch(() => {})
    throw new Error('The phone still holds the session')
  }
  renewRecords(false)

  return async function tellServices() {
    await invalidateNextGenSession()
    await client.signOut(held)
  }
}
