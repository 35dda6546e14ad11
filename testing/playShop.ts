import { useCartStore } from '@qv/checkout-native/services/cart/cartStore'
import { playServer } from './playServer'

/**
 * The same as `playServer`, for tests that order: the account's cart has what the app shows of it, and
 * requests to it are not in the list.
 */
export function playShop(answer: Parameters<typeof playServer>[0]): ReturnType<typeof playServer> {
  const sent: ReturnType<typeof playServer> = []
  playServer(request => {
    const { cart, version } = useCartStore.getState()
    if (request.url.includes('/cart/v3/')) return { data: { cart: cart.toJSON(), version } }
    sent.push(request)
    return answer(request)
  })
  return sent
}
