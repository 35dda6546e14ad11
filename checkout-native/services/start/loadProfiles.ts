import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { getClientMarket } from '../client/clientMarket'

/**
 * Has a person's addresses and payments at hand when they go on from their cart. Where they did not
 * come, the screens that need them ask again and say so.
 */
export async function loadProfiles(): Promise<void> {
  const market = getClientMarket()
  if (!market || !useAuthStore.getState().isAuthenticated) return
  const [{ useCheckoutStore }, { ShippingProfileClient }, { PaymentProfileClient }] =
    await Promise.all([
      import('../order/checkoutStore'),
      import('../profiles/ShippingProfileClient'),
      import('../profiles/PaymentProfileClient'),
    ])
  const { loadShippingAddressList, loadPaymentList } = useCheckoutStore.getState()
  const log = (text: string) => (error: unknown) => console.error(text, describeError(error))
  await Promise.all([
    loadShippingAddressList(new ShippingProfileClient(market)).catch(
      log('Failed to get shipping address list'),
    ),
    loadPaymentList(new PaymentProfileClient(market)).catch(log('Failed to get payment list')),
  ])
}
