import { describeError } from '@qv/services/logging/describeError'
import { signedIn } from '@qv/services/signIn/signedIn'
import { removeUserCart } from '../services/cart/checkoutCart'
import { orderedCarts } from '../services/cart/orderedCarts'
import { clearUserOrder } from '../services/order/checkoutStore'
import type { OrderRecord } from '../services/order/orderFields'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'

/** An order that waits for its payment may have no number yet. Then its cart says that it stands. */
async function isPlaced({ orderId }: Pick<OrderRecord, 'orderId'>) {
  if (orderId) return true
  const { accountNumber } = await signedIn()
  return (await orderedCarts.get(accountNumber)) !== undefined
}

/**
 * What was sent, with an order or to a recurring one, is neither in the cart nor in the next order.
 */
export async function beginAnew(placed: Pick<OrderRecord, 'orderId'>) {
  clearUserOrder()
  useSubscriptionStore.getState().clearSubscriptionState()
  try {
    if (await isPlaced(placed)) await removeUserCart()
  } catch (error) {
    console.error('It is not known whether the cart was ordered', describeError(error))
  }
}
