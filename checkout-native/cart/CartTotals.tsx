/*
 * Turns the computed totals into up to three rows: the order, the subscription and a points sum
 * over both. Each row appears on its own condition, so an empty cart may show none. Nothing but
 * that last sum is calculated here; the two prices arrive already formatted.
 */
import { fontFamily, fontSize } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { layout, themes } from '../look/theme'
import type { CartTotalsResult } from '../services/cart/Cart'
import { useCartStore } from '../services/cart/cartStore'
import { formatAmount } from '../services/cart/formatAmount'
import { useStringsStore } from '../services/strings/stringsStore'
import { usePsvLabel } from '../services/strings/usePsvLabel'

type RowProps = { label: string; value: string; isBold?: boolean; testId: string }

const Row = ({ label, value, isBold = false, testId }: RowProps) => (
  <View style={[layout.row, styles.row]} {...accessibility(testId)}>
    <Text style={[styles.text, styles.label, isBold && styles.bold]}>{label}</Text>
    <Text style={[styles.text, isBold && styles.bold]}>{value}</Text>
  </View>
)

/** What is bought now and what comes every month, each with its sum */
export function CartTotals({ cartTotals }: { cartTotals: CartTotalsResult }) {
  const texts = useStringsStore(s => s.general)
  const showPsv = useCartStore(s => s.showPsv)
  const psvLabel = usePsvLabel()
  // With the label "Total", the text "({0} items)" and a count of 3 this gives "Total (3 items)".
  // The space is a non-breaking one, so the count isn't parted from the label's last word. Missing
  // texts count as empty.
  const labelOf = (label: string | undefined, count: number) =>
    `${label ?? ''}\u00a0${(texts.subtotalItemCount ?? '').replace('{0}', String(count))}`
  // The item numbers decide whether a row is drawn; the label shows the quantity instead, which is
  // a separate field.
  const { numberOrderItems, numberZrmItems, orderPv, zrmPv } = cartTotals
  return (
    <View>
      {numberOrderItems > 0 && (
        <Row
          isBold
          label={labelOf(texts.orderTotalLabel, cartTotals.totalOrderQuantity)}
          value={cartTotals.formattedOrderSubtotal}
          testId="cart-order-total"
        />
      )}
      {numberZrmItems > 0 && (
        <Row
          isBold
          label={labelOf(texts.subscriptionTotalLabel, cartTotals.totalZrmQuantity)}
          value={cartTotals.formattedZrmSubtotal}
          testId="cart-recurring-total"
        />
      )}
      {showPsv && psvLabel && (
        <Row label={psvLabel} value={formatAmount(orderPv + zrmPv)} testId="cart-psv-total" />
      )}
    </View>
  )
}

/**
 * The label may shrink and wrap, so a long one doesn't push the value out of the row.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'space-between', gap: 12, marginVertical: 5 },
  label: { flexShrink: 1 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.h5,
    lineHeight: 22,
    color: themes.colors.eerieBlack,
  },
  bold: { fontFamily: fontFamily.bold },
})
