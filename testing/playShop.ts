import { useCartStore } from '@qv/checkout-native/services/cart/cartStore'
import { useCheckoutStore } from '@qv/checkout-native/services/order/checkoutStore'
import { playServer } from './playServer'

/**
 * The same as `playServer`, for tests that order: the account has the cart, payments and addresses that
 * the app shows, and requests for them are not in the list.
 */
export function playShop(answer: Parameters<typeof playServer>[0]): ReturnType<typeof playServer> {
  const sent: ReturnType<typeof playServer> = []
  playServer(request => {
    const { cart, version } = useCartStore.getState()
    if (request.url.includes('/cart/v3/')) return { data: { cart: cart.toJSON(), version } }
    const { allPayments, shippingAddressList } = useCheckoutStore.getState()
    if (request.method === 'get' && request.url.includes('/paymentprofile/'))
      return { data: { PaymentList: allPayments } }
    if (request.method === 'get' && request.url.includes('/shippingprofile/'))
      return { data: { ShippingAddressList: shippingAddressList } }
    sent.push(request)
    return answer(request)
  })
  return sent
}
