import { CommonActions, type NavigationProp } from '@react-navigation/native'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { Order } from '../services/order/Order'

/**
 * Thanks for an order that stands. Of the way there only the cart stays below: a summary would still
 * have its button.
 */
export function showConfirmation(navigation: NavigationProp<CheckoutRoutes>, order: Order) {
  useCheckoutStore.getState().setOrder(order)
  navigation.dispatch(state => {
    const cart = state.routes.filter(({ name }) => name === 'Cart').slice(0, 1)
    const routes = [...cart, { name: 'Order Confirmation' }]
    return CommonActions.reset({ ...state, index: routes.length - 1, routes })
  })
}
