import { useMemo } from 'react'
import { useClient } from '../client/useClient'
import { useOrderClient } from '../order/useOrderClient'
import { SubscriptionClient } from '../subscription/SubscriptionClient'
import type { OrderClients } from './placing'

/** What orders of all roads need, as soon as it is there */
export function useOrderClients(): OrderClients | undefined {
  const orderClient = useOrderClient()
  const subscriptionClient = useClient(SubscriptionClient)
  return useMemo(
    () => orderClient && subscriptionClient && { orderClient, subscriptionClient },
    [orderClient, subscriptionClient],
  )
}
