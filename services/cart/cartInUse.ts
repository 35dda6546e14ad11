import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { toggles } from '../featureToggles/toggles'
import { canCheckout } from './cartMarket'
import { useCartStore } from './cartStore'
import { useNativeCart } from './nativeCart'

type CartInUse = { route: 'Native Checkout' | 'Checkout'; itemCount: number; canCheckout: boolean }

/**
 * The cart that opens: that of the app's own checkout, or the shop's. Products go into the same one,
 * and messages about them count it.
 */
export function getCartInUse(): CartInUse {
  const isNative = useFeatureFlagStore.getState().isEnabled(toggles.nativeCart)
  if (isNative) return { route: 'Native Checkout', ...useNativeCart.getState() }
  const { itemCount } = useCartStore.getState()
  return { route: 'Checkout', itemCount, canCheckout: canCheckout() }
}

/** Where the way to the cart leads: who may not check out yet gets to the account first. */
export function getCartRoute() {
  const { route, canCheckout } = getCartInUse()
  return canCheckout ? route : 'Account'
}

/** How many items are in the cart that opens */
export function useCartCount(): number {
  const isNative = useFeatureFlagStore(s => s.isEnabled(toggles.nativeCart))
  const native = useNativeCart(s => s.itemCount)
  const shop = useCartStore(s => s.itemCount)
  return isNative ? native : shop
}
