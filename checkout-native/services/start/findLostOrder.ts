import { describeError } from '@qv/services/logging/describeError'
import { tabs } from '@qv/services/navigation/firstPage'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { currentSession } from '@qv/services/signIn/session'
import { getClientMarket } from '../client/clientMarket'
import { hasOpen } from '../sending/hasOpen'

/** Somebody whose order was still under way when the app was closed learns what has come of it. */
export async function findLostOrder(): Promise<void> {
  await tabs
  const market = getClientMarket()
  const { sapId } = useAuthStore.getState().user?.user_profile ?? {}
  if (!market || !sapId || !(await hasOpen(sapId, market.country))) return
  const { whileSignedIn } = currentSession()
  const [{ OrderClient }, { SubscriptionClient }, { settleEarlier }, { tellEnd }] =
    await Promise.all([
      import('../order/OrderClient'),
      import('../subscription/SubscriptionClient'),
      import('../sending/settleEarlier'),
      import('../../confirmation/thank'),
    ])
  const clients = {
    orderClient: new OrderClient(market),
    subscriptionClient: new SubscriptionClient(market),
  }
  try {
    const found = await whileSignedIn(settleEarlier(clients))
    // What is still to be paid or not known is asked for again before the next order.
    if (found && found.outcome !== 'toPay' && found.outcome !== 'unknown') tellEnd(found)
  } catch (error) {
    console.warn('The last order could not be asked for', describeError(error))
  }
}
