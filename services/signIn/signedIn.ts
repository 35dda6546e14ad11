import { AuthError, AuthErrorCode } from './authErrors'
import { useAuthStore } from './authStore'
import { currentSession, type Session } from './session'

type SignedIn = Session & {
  accountNumber: string
  personId: string
  /** The token that the maker's own services take. */
  eid: string
  accessToken: string
}

const nobody = (message: string) => new AuthError(message, AuthErrorCode.NOT_AUTHENTICATED)

/**
 * The signed-in person, for requests to the maker's services. It rejects for a visitor, and a chain
 * of requests ends when the person leaves:
 *
 *   const { accountNumber, eid, whileSignedIn } = await signedIn()
 *   const address = await whileSignedIn(getAddress(accountNumber, eid))
 *   await whileSignedIn(saveAddress(accountNumber, eid, { ...address, city }))
 *
 * Where a failure would be shown, `isCurrent()` tells whether there is still somebody to tell.
 */
export async function signedIn(): Promise<SignedIn> {
  const { getUser, getEid } = useAuthStore.getState()
  const person = await signedInCustomer()
  const [user, eid] = await person.whileSignedIn(Promise.all([getUser(), getEid()]))
  const { sapId: accountNumber, personId } = user?.user_profile ?? {}
  if (!accountNumber || !eid?.token) {
    throw nobody('The account number or the EID token of the signed-in person is missing')
  }
  return { ...person, accountNumber, personId: personId ?? user?.person_id ?? '', eid: eid.token }
}

/** The same for requests to the commerce platform, which need the access token alone. */
export async function signedInCustomer(): Promise<Session & { accessToken: string }> {
  const session = currentSession()
  const access = await session.whileSignedIn(useAuthStore.getState().getAccessToken())
  if (!access?.token) throw nobody('Nobody is signed in')
  return { ...session, accessToken: access.token }
}
