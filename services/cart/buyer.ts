import { inTime } from '../inTime'
import { knownAccountNumber } from '../signIn/accountNumber'
import { useAuthStore } from '../signIn/authStore'
import { currentSession } from '../signIn/session'

/** Who buys: the signed-in person, or a visitor */
export type Buyer = {
  /** Empty for a visitor */
  accountNumber: string
  /** False once somebody else is there */
  isCurrent: () => boolean
  /** The tokens of the signed-in person. They reject once that person has left. */
  getAccessToken: () => Promise<string>
  getEidToken: () => Promise<string>
}

/** Undefined while somebody is signed in whose account number is not known. */
export async function findBuyer(): Promise<Buyer | undefined> {
  const { getUser, getAccessToken, getEid } = useAuthStore.getState()
  await getUser().catch(() => {})
  const accountNumber = knownAccountNumber()
  if (useAuthStore.getState().isAuthenticated !== Boolean(accountNumber)) return undefined

  const { isCurrent, whileSignedIn } = currentSession()
  const need = async (ask: () => Promise<{ token?: string } | undefined>) => {
    const answer = await whileSignedIn(inTime(ask()))
    if (answer?.token) return answer.token
    throw new Error('There is no token of the signed-in person')
  }
  return {
    accountNumber,
    isCurrent: () =>
      isCurrent() &&
      knownAccountNumber() === accountNumber &&
      // The number of who has signed in may come long after.
      useAuthStore.getState().isAuthenticated === Boolean(accountNumber),
    getAccessToken: () => need(getAccessToken),
    getEidToken: () => need(getEid),
  }
}
