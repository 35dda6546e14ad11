import { getCartRoute, useCartCount } from '@qv/services/cart/cartInUse'
import { useAnyNavigation } from '../navigation'
import { CartButton } from './CartButton'

type Props = { goToCheckout?: () => void; iconSize?: number; accessibilityLabel?: string }

/** The way to the cart: to the app's own checkout, or to the shop's pages. */
export function HeaderCart({ goToCheckout, iconSize, accessibilityLabel }: Props) {
  const itemCount = useCartCount()
  const navigation = useAnyNavigation()
  function open() {
    const route = getCartRoute()
    if (goToCheckout && route !== 'Account') goToCheckout()
    else navigation?.navigate(route)
  }
  return (
    <CartButton
      itemCount={itemCount}
      onPress={open}
      iconSize={iconSize}
      testId={accessibilityLabel || 'pelto-header-cart-btn'}
    />
  )
}

/** The same button with the test identifier that it has while the app's own checkout is in use. */
export const NativeHeaderCart = (props: Props) => (
  <HeaderCart {...props} accessibilityLabel="native-header-cart-btn" />
)
