import type { NavigationProp } from '@react-navigation/native'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Order } from '../services/order/Order'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/**
 * Thanks for an order that stands. No summary stays below: it would still have its button. For an
 * earlier order, the days that are chosen now were not.
 */
export function showConfirmation(
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  order: Order,
  isEarlier = false,
) {
  if (isEarlier) useSubscriptionStore.getState().clearSubscriptionState()
  useCheckoutStore.getState().setOrder(order)
  openOverCart(navigation, 'Order Confirmation')
}
