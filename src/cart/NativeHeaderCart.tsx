/*
 * Fills the general cart button with the header's pictures, size and checkout route.
 */
import { accessibility } from '@pelto/accessibility'
import type { RootRoutes } from '@pelto/navigation/routes'
import { CartImage, CartOpenImage } from '@qv/mobile-ui/artwork/headerIcons'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { CartButton } from './CartButton'

type Props = { goToCheckout?: () => void; iconSize?: number }

/** The header's button of the cart that is part of the app. */
export function NativeHeaderCart({ goToCheckout, iconSize = 27 }: Props) {
  // With the default icon of 27 and 12.5 of padding on either side, the button measures 52 points
  // across.
  const navigation = useNavigation<NavigationProp<RootRoutes>>()
  return (
    <CartButton
      onPress={goToCheckout ?? (() => navigation.navigate('Native Checkout'))}
      cartOpenImg={CartOpenImage}
      cartImg={CartImage}
      width={iconSize}
      height={iconSize}
      style={{ padding: 12.5 }}
      {...accessibility('native-header-cart-btn')}
    />
  )
}
