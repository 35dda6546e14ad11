import type { NavigationProp } from '@react-navigation/native'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Added, Placed } from '../services/sending/placing'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/**
 * Thanks for an order that stands, or shows the recurring order that has got the cart. Nothing stays
 * below that could send it again.
 */
export function showConfirmation(
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  done: Placed | Added,
) {
  const { clearSubscriptionState, setSubscriptionId } = useSubscriptionStore.getState()
  if (done.outcome === 'added') {
    setSubscriptionId(done.orderId)
    return openOverCart(navigation, 'Subscription Confirmation')
  }
  // The days that are chosen now are not those of an earlier order.
  if (done.isEarlier) clearSubscriptionState()
  useCheckoutStore.getState().setOrder(done.order)
  openOverCart(navigation, 'Order Confirmation')
}
