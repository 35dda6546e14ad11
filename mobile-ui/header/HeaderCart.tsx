import { CartButton } from '@pelto/cart/CartButton'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { StyleSheet } from 'react-native'
import { accessibility } from '../accessibility'
import { CartImage, CartOpenImage } from '../artwork/headerIcons'
import { useAnyNavigation } from '../navigation'

type Props = { goToCheckout?: () => void; iconSize?: number; accessibilityLabel?: string }

/** The cart with its number of items; it opens the app's own checkout or the shop's pages. */
export function HeaderCart({ goToCheckout, iconSize = 27, accessibilityLabel }: Props) {
  const navigation = useAnyNavigation()
  const isNative = useFeatureFlagStore(s => s.isEnabled('cx16_8118'))
  const openCart = () => navigation?.navigate(isNative ? 'Native Checkout' : 'Checkout')
  return (
    <CartButton
      onPress={() => (goToCheckout ?? openCart)()}
      cartOpenImg={CartOpenImage}
      cartImg={CartImage}
      width={iconSize}
      height={iconSize}
      style={styles.button}
      {...accessibility(accessibilityLabel || 'pelto-header-cart-btn')}
    />
  )
}

const styles = StyleSheet.create({ button: { padding: 12.5 } })
