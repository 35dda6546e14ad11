import { useCart } from '@qv/services/cart/CartProvider'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAnyNavigation } from '../navigation'
import { CartButton } from './CartButton'

type Props = { goToCheckout?: () => void; iconSize?: number; accessibilityLabel?: string }

/** The count and the press of a cart button. Who may not check out yet gets to the account first. */
function useCartWay(goToCheckout: (() => void) | undefined, route: string) {
  const { itemCount, canCheckout } = useCart()
  const navigation = useAnyNavigation()
  const checkout = () => (goToCheckout ? goToCheckout() : navigation?.navigate(route))
  const onPress = () => (canCheckout() ? checkout() : navigation?.navigate('Account'))
  return { itemCount, onPress }
}

/** The way to the cart; it opens the app's own checkout or the shop's pages. */
export function HeaderCart({ goToCheckout, iconSize, accessibilityLabel }: Props) {
  const isNative = useFeatureFlagStore(s => s.isEnabled(toggles.nativeCart))
  return (
    <CartButton
      {...useCartWay(goToCheckout, isNative ? 'Native Checkout' : 'Checkout')}
      iconSize={iconSize}
      testId={accessibilityLabel || 'pelto-header-cart-btn'}
    />
  )
}

/** The way to the cart that is part of the app. */
export const NativeHeaderCart = ({ goToCheckout, iconSize }: Props) => (
  <CartButton
    {...useCartWay(goToCheckout, 'Native Checkout')}
    iconSize={iconSize}
    testId="native-header-cart-btn"
  />
)
