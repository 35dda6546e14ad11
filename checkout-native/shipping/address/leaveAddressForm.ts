import { CommonActions, type NavigationProp } from '@react-navigation/native'
import type { CheckoutRoutes } from '../../navigation/screens'
import { noAddressEntry } from '../../services/order/addressChoice'
import { useCheckoutStore } from '../../services/order/checkoutStore'

const ownScreens: string[] = ['Edit Shipping Address', 'Confirm Shipping Address']

/**
 * Takes the address form and its question away, whatever has opened over the checkout meanwhile. Who
 * had to enter an address before the order goes on to that.
 */
export function leaveAddressForm(navigation: NavigationProp<CheckoutRoutes>) {
  const { isForcedShippingAddressEntry } = useCheckoutStore.getState()
  // The next one begins with an empty form, or with another address.
  useCheckoutStore.setState(noAddressEntry)
  navigation.dispatch(state => {
    const left = state.routes.filter(({ name }) => !ownScreens.includes(name))
    const next = isForcedShippingAddressEntry
      ? [{ name: 'Order Summary' }]
      : left.length === 0
        ? [{ name: 'Select Shipping Address' }]
        : []
    const routes = [...left, ...next]
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
  })
}
