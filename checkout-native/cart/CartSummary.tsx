/*
 * Draws the foot of the cart: a link for scan cards, the sums, and buttons for checkout, PayPal
 * and adding to a subscription. The totals come in from the parent, while texts, switches and the
 * item count are read from stores. It decides which ways are offered and leaves to the parent's
 * callbacks what a press does.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { FormButton, PayPalButton } from '../form'
import { layout, themes } from '../look/theme'
import type { CartTotalsResult } from '../services/cart/Cart'
import { useCartStore, useGetCartUser } from '../services/cart/cartStore'
import { useConfigStore } from '../services/configuration/configStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { CartTotals } from './CartTotals'
import { usePayPalPresentment } from './usePayPalPresentment'

type Props = {
  cartTotals: CartTotalsResult
  onPressGoToCheckout: () => void
  onPressPayPal: () => void
  onPressScanCard: () => void
  onPressAddToSubscription: () => void
}

/** What the cart comes to, and the ways on from there */
export function CartSummary({ cartTotals, ...ways }: Props) {
  const { orderContinueTxt, zrmExistingTxt } = useStringsStore(s => s.general)
  const { scanCardLabel } = useStringsStore(s => s.scanCard)
  // Until there is a configuration each switch is undefined. That hides the PayPal and
  // subscription buttons, but not the scan link, which is held back by the exact value 'no'.
  const { scanCardMkt, enablePayPalButton, showEventZrmFlow } = useConfigStore(s => s.cart) ?? {}
  // Emptiness comes from the store's count, not from the totals passed in. It disables the
  // checkout and subscription buttons, whereas PayPal is left out altogether.
  const isEmpty = useCartStore(s => s.itemCount < 1)
  const isSignedIn = useGetCartUser() !== null
  // This is the number in brackets on the link, while scanQualifiedCount decides whether the link
  // is there. With 3 qualified and no cards yet, it ends in "(0)".
  const scanCards = useCartStore(s => s.cart.scanCards?.length ?? 0)
  // Called on every render, even when no PayPal button is drawn, because hooks may not be called
  // conditionally.
  const presentment = usePayPalPresentment(cartTotals.orderTotal)
  const checkout = useSharedText('checkout', 'Checkout')
  return (
    <View style={styles.summary}>
      <View style={styles.sums}>
        {scanCardLabel && scanCardMkt !== 'no' && cartTotals.scanQualifiedCount > 0 && (
          <Pressable
            accessibilityRole="link"
            onPress={ways.onPressScanCard}
            style={styles.link}
            {...accessibility('cart-scan-cards')}
          >
            <Text style={[layout.href, styles.linkText]}>{`${scanCardLabel} (${scanCards})`}</Text>
          </Pressable>
        )}
        <CartTotals cartTotals={cartTotals} />
      </View>
      <FormButton
        label={orderContinueTxt || checkout}
        disable={isEmpty}
        onPress={ways.onPressGoToCheckout}
        testId="cart-continue"
      />
      {!isEmpty && enablePayPalButton && (
        <>
          <PayPalButton color="white" onPress={ways.onPressPayPal} testId="cart-paypal" />
          {presentment.text !== '' && (
            <Text
              aria-hidden={presentment.isOld}
              style={[styles.presentment, presentment.isOld && styles.old]}
              {...accessibility('cart-paypal-offer')}
            >
              {presentment.text}
            </Text>
          )}
        </>
      )}
      {zrmExistingTxt && isSignedIn && showEventZrmFlow && (
        <FormButton
          label={zrmExistingTxt}
          disable={isEmpty}
          onPress={ways.onPressAddToSubscription}
          testId="cart-add-to-recurring"
        />
      )}
    </View>
  )
}

const { colors, fontSize } = themes

/**
 * An outdated offer gets opacity 0 instead of being removed: it keeps its room, so the button
 * below doesn't jump when the text is replaced.
 */
const styles = StyleSheet.create({
  summary: { marginTop: 8, paddingTop: 12, paddingBottom: 8, backgroundColor: colors.white },
  sums: { marginBottom: 16, marginHorizontal: 20 },
  link: { alignSelf: 'flex-start', paddingVertical: 10 },
  linkText: { fontFamily: fontFamily.regular, fontSize: fontSize.md },
  presentment: {
    marginBottom: 16,
    marginHorizontal: 20,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.sm,
    lineHeight: 18,
    textAlign: 'center',
    color: colors.darkPrimary,
  },
  old: { opacity: 0 },
})
