import type { NavigationProp } from '@react-navigation/native'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Added, Placed } from '../services/sending/placing'
import { showSchedule } from '../services/subscription/schedule'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/**
 * Thanks for an order that stands, or shows the recurring order that has got the cart. Nothing stays
 * below that could send it again.
 */
export function showConfirmation(
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  done: Placed | Added,
) {
  if (done.outcome === 'added') {
    useSubscriptionStore.getState().setSubscriptionId(done.orderId)
    return openOverCart(navigation, 'Subscription Confirmation')
  }
  // Other days may have been chosen since it was sent.
  showSchedule(done.schedule)
  useCheckoutStore.getState().setOrder(done.order)
  openOverCart(navigation, 'Order Confirmation')
}
