import { useAuthStore } from '@qv/services/signIn/authStore'
import { getClientMarket } from '../client/clientMarket'

/**
 * Has the payments of recurring orders at hand for somebody whose cart could go into one. Where they
 * did not come, the screen that names them asks again.
 */
export async function loadSubscriptionPayments(): Promise<void> {
  const market = getClientMarket()
  if (!market || !useAuthStore.getState().isAuthenticated) return
  const [{ useSubscriptionStore }, { PaymentProfileClient }] = await Promise.all([
    import('../subscription/subscriptionStore'),
    import('../profiles/PaymentProfileClient'),
  ])
  const { loadSubscriptionPaymentTypes } = useSubscriptionStore.getState()
  // The store has told the log already.
  await loadSubscriptionPaymentTypes(new PaymentProfileClient(market)).catch(() => {})
}
