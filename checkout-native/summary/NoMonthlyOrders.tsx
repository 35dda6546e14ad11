/*
 * Tells that monthly products cannot be ordered here, and offers one button that opens the cart.
 * It holds no state and does not look at the cart itself, so whoever renders it has to know that
 * there are such products.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { NavigationProp } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { FormButton } from '../form'
import { themes } from '../look/theme'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'

/**
 * Only `dispatch` is asked for, so a caller can pass any object that has it.
 */
type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'dispatch'> }

/** What comes every month is never ordered as if it were bought once. */
export function NoMonthlyOrders({ navigation }: Props) {
  const text = useSharedText(
    'noMonthlyOrders',
    'Your cart has products that come every month. They cannot be ordered here yet. Please change them to a single purchase in your cart.',
  )
  // The alert role lets a screen reader announce the text by itself. The label calls a hook within
  // the markup, so the button must not be made conditional.
  return (
    <View style={styles.box}>
      <Text role="alert" style={styles.text} {...accessibility('order-no-monthly')}>
        {text}
      </Text>
      <FormButton
        label={useSharedText('cart', 'Cart')}
        onPress={() => openOverCart(navigation)}
        testId="order-back-to-cart"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center', gap: 24 },
  text: {
    marginHorizontal: 20,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.lg,
    lineHeight: 24,
    textAlign: 'center',
    color: themes.colors.eerieBlack,
  },
})
