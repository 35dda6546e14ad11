import { useClient } from '../client/useClient'
import { SubscriptionClient } from './SubscriptionClient'
import { useOptionsClient } from './useOptionsClient'

/** What screens need for monthly orders, each undefined until it can be had */
export const useSubscriptionClients = () => ({
  subscriptionClient: useClient(SubscriptionClient),
  optionsClient: useOptionsClient(),
})
