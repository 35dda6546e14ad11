import { describeError } from '@qv/services/logging/describeError'
import { tabs } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { getClientMarket } from '../client/clientMarket'
import { hasOpen } from '../sending/hasOpen'
import { countriesOf, readSent } from '../sending/sentCarts'

/**
 * Somebody whose order was still under way when the app was closed learns what has come of it, and so
 * does whoever has not read yet that it was placed.
 */
export async function findLostOrder(): Promise<void> {
  await tabs
  const market = getClientMarket()
  const { sapId: accountNumber } = useAuthStore.getState().user?.user_profile ?? {}
  if (!market || !accountNumber) return
  const { whileSignedIn } = currentSession()
  const countries = new Set([market.country, ...(await countriesOf(accountNumber))])
  for (const country of countries) {
    const isAsked = await hasOpen(accountNumber, country)
    const { ends } = await readSent({ accountNumber, country })
    if (!isAsked && !ends.some(({ isTold }) => !isTold)) continue
    const { tellLostOrder } = await import('./tellLostOrder')
    try {
      await whileSignedIn(tellLostOrder(market, { accountNumber, country }, isAsked))
    } catch (error) {
      console.warn('The last order could not be asked for', describeError(error))
    }
  }
}
