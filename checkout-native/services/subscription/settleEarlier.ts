import { useAuthStore } from '@qv/services/signIn/authStore'
import type { OrderClient } from '../order/OrderClient'
import { openOrders } from '../order/openOrders'
import { type Placing, settleOrder } from '../order/settleOrder'
import { openSubscriptions, placeOf } from './openSubscriptions'
import type { SubscriptionClient } from './SubscriptionClient'
import { type Added, openAdditions, settleAddition } from './settleAddition'
import { settleSubscription } from './settleSubscription'

export type OrderClients = { orderClient: OrderClient; subscriptionClient: SubscriptionClient }

/** `isEarlier`: it is the answer to a former try, with choices of its own. */
export type Placed = Extract<Placing, { outcome: 'placed' }> & { isEarlier?: boolean }

/** Whether this person has sent something of which nobody knows yet what has come of it */
async function hasOpen({ subscriptionClient }: OrderClients): Promise<boolean> {
  const accountNumber = String(useAuthStore.getState().user?.user_profile?.sapId)
  const place = placeOf(accountNumber, subscriptionClient)
  const open = [
    openOrders.get(accountNumber),
    openSubscriptions.get(place),
    openAdditions.get(place),
  ]
  return (await Promise.all(open)).some(Boolean)
}

/**
 * What has come of that which this person has sent last, on whatever way; undefined where nothing is
 * against sending a cart. The same products may have been ordered by it already, so whoever sends
 * some asks this first.
 */
export async function settleEarlier(
  clients: OrderClients,
): Promise<Placed | Added | { outcome: 'unknown' } | undefined> {
  const { orderClient, subscriptionClient } = clients
  const questions = [
    () => settleSubscription(subscriptionClient),
    () => settleOrder(orderClient),
    () => settleAddition(subscriptionClient),
  ]
  try {
    for (const ask of questions) {
      const found = await ask()
      if (found?.outcome === 'placed') return { ...found, isEarlier: true }
      if (found?.outcome === 'added' || found?.outcome === 'unknown') return found
    }
    return undefined
  } catch (error) {
    // Without a connection the person's tokens may not be had, and so nobody can ask.
    if (await hasOpen(clients)) return { outcome: 'unknown' }
    throw error
  }
}
