import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FormButton } from '../form'
import { themes, typography } from '../look/theme'
import { useCart } from '../services/cart/cartStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { OrderLineItem } from '../services/order/orderFields'
import { linePrice, pairLines } from '../services/order/orderLines'
import { isReadyToOrder } from '../services/order/orderReadiness'
import { useStringsStore } from '../services/strings/stringsStore'
import type { Codes } from '../summary/orderInputs'
import { CodePanel } from './CodePanel'
import { ReviewCartItem } from './ReviewCartItem'
import { ReviewTotals } from './ReviewTotals'
import { useCodeFields } from './useCodeFields'
import { useTold } from './useTold'

type Props = {
  /** Places the order. */
  create: () => unknown
  /** The shown price is not that of the latest choice, or there is none. */
  isPricing?: boolean
  /** The codes that the shown price has */
  priced?: Codes
  /** Codes that were typed, and of which nobody knows whether they are good */
  unanswered?: Codes
}

const ofAllPieces = (line?: OrderLineItem) => line && { price: linePrice(line), psv: line.psv }

/** The end of an order's summary: its codes, lines and sums, and the button that places it */
export function ReviewSection({ create, isPricing = false, priced, unanswered }: Props) {
  const texts = useStringsStore(s => s.review)
  const cart = useCart()
  const order = useCheckoutStore(s => s.order)
  const isReady = useCheckoutStore(isReadyToOrder)
  const lines = pairLines(cart.lineItems, order.lineItems ?? [])
  const { isBusy, run } = useOneRun()
  const [promotion, shipping] = useCodeFields(unanswered)
  /** Applied by a press on the button, which has ordered nothing then */
  const [pressed, setPressed] = useState<Pick<typeof promotion, 'name' | 'code'>>()
  const outcome = useOutcome(
    pressed && priced?.[pressed.name] === pressed.code ? pressed : undefined,
  )
  const place = useTold(outcome)
  const placeMyOrder = useSharedText('placeMyOrder', 'Place my order')

  function press() {
    const left = [promotion, shipping].find(({ isLeft }) => isLeft)
    setPressed(left)
    if (left) left.apply()
    else void run(async () => create())
  }

  const panel = ({ apply, ...field }: typeof promotion) => ({
    ...field,
    applyLabel: texts.applyCodeText,
    onApply() {
      setPressed(undefined)
      apply()
    },
  })

  return (
    <View style={styles.section} {...accessibility('order-review')}>
      <Heading style={[typography.h4, styles.title]}>{texts.reviewOrder}</Heading>
      <CodePanel
        {...panel(promotion)}
        label={texts.enterAPromotionalCodeLabel}
        testId="review-promotional-code"
      />
      <CodePanel
        {...panel(shipping)}
        label={texts.enterAShippingCodeLabel}
        testId="review-shipping-code"
      />
      {cart.lineItems.map(cartItem => (
        <ReviewCartItem
          key={`${cartItem.sku} ${cartItem.oneTime}`}
          item={{ cartItem, sapItem: ofAllPieces(lines.get(cartItem)) }}
        />
      ))}
      <ReviewTotals />
      {outcome && (
        <View ref={place} role="alert" style={styles.outcome}>
          <Text style={styles.outcomeText} {...accessibility('review-code-outcome')}>
            {outcome}
          </Text>
        </View>
      )}
      {/* The second of a double press orders nothing at a price that nobody has seen. */}
      <PressPause isInView={!isPricing} style={styles.button}>
        <FormButton
          label={texts.placeMyOrderText || placeMyOrder}
          disable={!isReady || isPricing || isBusy}
          onPress={press}
          testId="review-place-order"
        />
      </PressPause>
    </View>
  )
}

/** What has come of a code that was typed, or taken away, and applied by a press on the button */
function useOutcome(applied: { code: string } | undefined) {
  const isApplied = useSharedText(
    'codeApplied',
    'The code $1 was applied. Please look at the total, and then place your order.',
  )
  const isRemoved = useSharedText(
    'codeRemoved',
    'The code was removed. Please look at the total, and then place your order.',
  )
  return applied && (applied.code ? fillIn(isApplied, applied.code) : isRemoved)
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  section: { marginTop: 5, padding: 20, paddingBottom: 8, backgroundColor: colors.white },
  title: { marginBottom: 8, color: colors.eerieBlack },
  // The button keeps the page's sides free by itself.
  button: { marginHorizontal: -20 },
  outcome: { marginBottom: 16, padding: 12, borderRadius: 8, backgroundColor: colors.whiteSmoke },
  outcomeText: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
})
