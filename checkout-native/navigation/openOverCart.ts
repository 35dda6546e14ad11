import { CommonActions, type NavigationProp } from '@react-navigation/native'
import type { CheckoutRoutes } from './screens'

/**
 * Leads back to the cart, or to a screen right above it: nothing between the two can be used any more.
 * It leaves alone what has opened over the checkout meanwhile.
 */
export const openOverCart = (
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'>,
  name?: 'Fatal Error' | 'Order Confirmation' | 'Subscription Confirmation',
) =>
  navigation.dispatch(state => {
    const cart = state.routes.find(route => route.name === 'Cart') ?? { name: 'Cart' as const }
    const routes = name ? [cart, { name }] : [cart]
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })
