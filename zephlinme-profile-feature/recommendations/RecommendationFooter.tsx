/*
 * Shows a bar with a button to the cart that follows the number of items in it. The button stays
 * visible but cannot be pressed while the cart is empty, and changes its look to match.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CartClosedIcon } from '@qv/mobile-ui/icons/cartIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useCartCount } from '@qv/services/cart/cartInUse'
import { StyleSheet } from 'react-native'
import { FootBar } from '../widgets/FootBar'

type Props = { text: string; onPress: () => void }

/** The way to the cart, once there is something in it */
export function RecommendationFooter({ text, onPress }: Props) {
  // The count comes from a hook, so the button is enabled as soon as a first product is added,
  // without leaving the page.
  const isEmpty = useCartCount() === 0
  // One colour for text and icon, so the two cannot differ.
  const color = isEmpty ? colors.neutral600 : colors.primaryBlack
  return (
    <FootBar {...accessibility('sc-recommendation-footer')}>
      <QVButton
        block
        variant="outlined"
        btnText={text}
        onPress={onPress}
        disabled={isEmpty}
        icon={
          <CartClosedIcon
            size={24}
            color={color}
            {...accessibility('sc-recommendation-footer-cart-icon')}
          />
        }
        iconPosition="right"
        adjustsFontSizeToFit={false}
        btnStyles={isEmpty && styles.empty}
        btnTextStyles={{ color }}
        btnAccessibilityLabel="sc-recommendation-proceed-cart-button"
      />
    </FootBar>
  )
}

/**
 * Replaces the outline with a grey fill, and applies only while the cart is empty.
 */
const styles = StyleSheet.create({ empty: { borderWidth: 0, backgroundColor: colors.neutral400 } })
