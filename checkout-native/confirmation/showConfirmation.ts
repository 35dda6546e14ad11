import type { NavigationProp } from '@react-navigation/native'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Order } from '../services/order/Order'

/** Thanks for an order that stands. No summary stays below: it would still have its button. */
export function showConfirmation(
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  order: Order,
) {
  useCheckoutStore.getState().setOrder(order)
  openOverCart(navigation, 'Order Confirmation')
}
