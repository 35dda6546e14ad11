import { describeError } from '@qv/services/logging/describeError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { removeUserCart } from '../services/cart/checkoutCart'
import { getOrdered } from '../services/cart/orderedCarts'
import { getCartCountry } from '../services/configuration/market'
import { clearUserOrder } from '../services/order/checkoutStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/**
 * What was sent, with an order or to a recurring one, is neither in the cart nor in the next order. A
 * cart of which nothing was ordered stays, such as that of another country.
 */
export async function beginAnew() {
  clearUserOrder()
  useSubscriptionStore.getState().clearSubscriptionState()
  try {
    const { accountNumber } = await signedIn()
    if (await getOrdered(accountNumber, getCartCountry())) await removeUserCart()
  } catch (error) {
    console.error('It is not known whether the cart was ordered', describeError(error))
  }
}
