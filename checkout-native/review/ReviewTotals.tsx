/*
 * Lists the sums of the order as rows of label and amount. `orderSums` decides which sums the
 * review has, how each is written and where it stands; `inOrder` then sorts the rows from top to
 * bottom. Until there is a grand total, the rows keep their labels but show a placeholder for the
 * amount.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../look/theme'
import { useItemCount } from '../services/cart/cartStore'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { usePsvLabel } from '../services/strings/usePsvLabel'
import { inOrder, orderSums, type Place } from './orderSums'
import { unknownAmount } from './unknownAmount'
import { useCurrencyFormatter } from './useCurrencyFormatter'

/** What the order comes to, as far as it has a price yet */
export function ReviewTotals() {
  const texts = useStringsStore(s => s.review)
  const { currencyCode, orderTotals } = useCheckoutStore(s => s.order)
  const format = useCurrencyFormatter(currencyCode)
  // Counted from the cart and not from the order, so the subtotal's label has its number before
  // any price is there.
  const quantity = useItemCount()
  const psvLabel = usePsvLabel()
  const words = { texts, quantity, shippingLabel: texts.shippingLabel, psvLabel }
  // The grand total speaks for all sums. A type check is used because a total of 0 is a price too.
  const isPriced = typeof orderTotals?.grandTotal === 'number'
  const rows = orderSums.flatMap(([name, { testId, label, review }]) => {
    if (review === 'nowhere') return []
    // Written even without a price, since undefined here means that the row is left out. Most sums
    // turn a missing amount into a 0, which the next step replaces by the placeholder;
    // `suppTaxOne` has no row until it is known.
    const amount = review.write(orderTotals ?? {}, format)
    if (amount === undefined) return []
    const value = isPriced ? amount : unknownAmount
    return { name, testId: `review-${testId}`, label: label(words), value, place: review.place }
  })
  return (
    <View style={styles.totals}>
      {inOrder(rows).map(({ name, testId, label, value, place }) => (
        <View key={name} style={styles.row} {...accessibility(testId)}>
          <Text style={[styles.text, styles.label, looks[place]]}>{label}</Text>
          <Text style={[styles.text, looks[place]]}>{value}</Text>
        </View>
      ))}
    </View>
  )
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  totals: { marginVertical: 16, gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
  large: { fontFamily: fontFamily.bold, fontSize: fontSize.lg, lineHeight: 24 },
  small: { fontSize: fontSize.sm, lineHeight: 18, color: colors.lightPrimary },
})

/**
 * Has to stay below `styles`, which it reads as the module loads. The `Record` type demands an
 * entry for every `Place`, even one without a look of its own.
 */
const looks: Record<Place, object | undefined> = {
  'above total': undefined,
  total: styles.large,
  'below total': styles.small,
  last: styles.large,
}
