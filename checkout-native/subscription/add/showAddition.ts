import type { NavigationProp } from '@react-navigation/native'
import { openOverCart } from '../../navigation/openOverCart'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useSubscriptionStore } from '../../services/subscription/subscriptionStore'

/** Shows the recurring order that has got the cart. Nothing below can add that again. */
export function showAddition(
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  orderId: string,
) {
  useSubscriptionStore.getState().setSubscriptionId(orderId)
  openOverCart(navigation, 'Subscription Confirmation')
}
