import { useClient } from '../client/useClient'
import { SubscriptionClient } from './SubscriptionClient'

/** What screens need for monthly orders, each undefined until it can be had */
export function useSubscriptionClients() {
  return { subscriptionClient: useClient(SubscriptionClient), optionsClient: undefined }
}
