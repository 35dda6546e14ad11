import { Heading } from '@qv/mobile-ui/base/Heading'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { FormButton } from '../form'
import { themes, typography } from '../look/theme'
import { useCart } from '../services/cart/cartStore'
import type { Choices } from '../services/order/checkoutState'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { OrderLineItem } from '../services/order/orderFields'
import { linePrice, pairLines } from '../services/order/orderLines'
import { isReadyToOrder } from '../services/order/orderReadiness'
import { useStringsStore } from '../services/strings/stringsStore'
import { CodePanel } from './CodePanel'
import { ReviewCartItem } from './ReviewCartItem'
import { ReviewTotals } from './ReviewTotals'

type Props = {
  /** Places the order. */
  create: () => unknown
  /** The shown price is not that of the latest choice, or there is none. */
  isPricing?: boolean
  /** Codes that were typed, and of which nobody knows whether they are good */
  unanswered?: Pick<Choices, 'promocode' | 'shippingcode'>
}

const ofAllPieces = (line?: OrderLineItem) => line && { price: linePrice(line), psv: line.psv }

/** The end of an order's summary: its codes, lines and sums, and the button that places it */
export function ReviewSection({ create, isPricing = false, unanswered }: Props) {
  const texts = useStringsStore(s => s.review)
  const cart = useCart()
  const order = useCheckoutStore(s => s.order)
  const promocode = useCheckoutStore(s => s.promocode)
  const shippingcode = useCheckoutStore(s => s.shippingcode)
  const isReady = useCheckoutStore(isReadyToOrder)
  const lines = pairLines(cart.lineItems, order.lineItems ?? [])
  const { isBusy, run } = useOneRun()
  const placeMyOrder = useSharedText('placeMyOrder', 'Place my order')

  return (
    <View style={styles.section} {...accessibility('order-review')}>
      <Heading style={[typography.h4, styles.title]}>{texts.reviewOrder}</Heading>
      <CodePanel
        label={texts.enterAPromotionalCodeLabel}
        applyLabel={texts.applyCodeText}
        code={promocode}
        unanswered={unanswered?.promocode}
        onApply={code => {
          if (code !== promocode) useCheckoutStore.getState().setPromocode(code)
        }}
        testId="review-promotional-code"
      />
      <CodePanel
        label={texts.enterAShippingCodeLabel}
        applyLabel={texts.applyCodeText}
        code={shippingcode}
        unanswered={unanswered?.shippingcode}
        onApply={code => {
          if (code !== shippingcode) useCheckoutStore.getState().setShippingcode(code)
        }}
        testId="review-shipping-code"
      />
      {cart.lineItems.map(cartItem => (
        <ReviewCartItem
          key={`${cartItem.sku} ${cartItem.oneTime}`}
          item={{ cartItem, sapItem: ofAllPieces(lines.get(cartItem)) }}
        />
      ))}
      <ReviewTotals />
      <View style={styles.button}>
        <FormButton
          label={texts.placeMyOrderText || placeMyOrder}
          disable={!isReady || isPricing || isBusy}
          onPress={() => run(async () => create())}
          testId="review-place-order"
        />
      </View>
    </View>
  )
}

const { colors } = themes

const styles = StyleSheet.create({
  section: { marginTop: 5, padding: 20, paddingBottom: 8, backgroundColor: colors.white },
  title: { marginBottom: 8, color: colors.eerieBlack },
  // The button keeps the page's sides free by itself.
  button: { marginHorizontal: -20 },
})
