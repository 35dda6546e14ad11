import { Logger } from '@qv/services/logging/Logger'
import { knownAccountNumber } from '@qv/services/signIn/accountNumber'
import { currentSession } from '@qv/services/signIn/session'
import { signedIn } from '@qv/services/signIn/signedIn'
import { useCartStore } from '../services/cart/cartStore'
import { removeUserCart } from '../services/cart/checkoutCart'
import { getCartCountry } from '../services/configuration/market'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { hasMoreThan } from '../services/sending/orderedCart'
import { findOrdered, getOrdered } from '../services/sending/orderedCarts'
import { readSchedule } from '../services/subscription/schedule'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/**
 * What was sent, with an order or to a recurring one, is neither in the cart nor in the next order. A
 * cart of which nothing was ordered stays, such as that of another country, and so does what was chosen
 * since: thanks can come late. The confirmation has put the days of its order in place of those that were
 * chosen, so that they end with it; without one they can be others by now.
 */
export async function beginAnew({ isConfirmed = true } = {}) {
  const { sentChoices: sent, endPlacedOrder, endPayment } = useCheckoutStore.getState()
  endPlacedOrder()
  const ordered = findOrdered(knownAccountNumber(), getCartCountry())
  // A bank account that was pressed since was for the same products, unless others have joined them.
  if (!hasMoreThan(useCartStore.getState().cart, ordered)) endPayment()
  const isSame = JSON.stringify(sent?.schedule) === JSON.stringify(readSchedule())
  if (isConfirmed || !sent || isSame) useSubscriptionStore.getState().clearSubscriptionState()
  const { isCurrent } = currentSession()
  try {
    const { accountNumber } = await signedIn()
    if (await getOrdered(accountNumber, getCartCountry())) await removeUserCart()
  } catch (error) {
    if (isCurrent()) Logger.error('A cart that was ordered may still be there', 'beginAnew', error)
  }
}
