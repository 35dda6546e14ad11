import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { layout } from '../look/theme'
import { useConfigStore } from '../services/configuration/configStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { usePsvLabel } from '../services/strings/usePsvLabel'
import type { ConfirmationTotals } from './placedOrder'
import { styles } from './styles'

export function OrderTotals({ orderTotals }: { orderTotals?: ConfirmationTotals }) {
  const texts = useStringsStore(s => s.review)
  const hideTaxes = useConfigStore(s => s.checkout?.hideTaxes)
  const psvLabel = usePsvLabel()
  if (!orderTotals) return null
  const { totalQuantity, suppTaxOne, tax, taxInclusive, grandPsvTotal } = orderTotals
  const taxRow = tax !== undefined && !hideTaxes && (
    <Row label={texts.taxLabel} value={tax} testId="confirmation-tax" />
  )
  return (
    <View style={[styles.section, own.rows]} {...accessibility('confirmation-totals')}>
      <Row
        label={`${texts.orderSubtotalLabel ?? ''} (${totalQuantity})`}
        value={orderTotals.itemSubtotal}
        testId="confirmation-subtotal"
      />
      <Row
        label={orderTotals.shippingLabel}
        value={orderTotals.shipping}
        testId="confirmation-shipping"
      />
      {suppTaxOne !== undefined && (
        <Row label={texts.suppTaxOneLabel} value={suppTaxOne} testId="confirmation-second-tax" />
      )}
      {!taxInclusive && taxRow}
      <View style={layout.horizontalLine} />
      <Row
        isLarge
        label={texts.orderTotalLabel}
        value={orderTotals.grandTotal}
        testId="confirmation-total"
      />
      {taxInclusive && taxRow}
      {grandPsvTotal !== undefined && (
        <Row isLarge label={psvLabel} value={grandPsvTotal} testId="confirmation-psv" />
      )}
    </View>
  )
}

type RowProps = { label: string | undefined; value: string; isLarge?: boolean; testId: string }

function Row({ label, value, isLarge = false, testId }: RowProps) {
  const look = isLarge ? styles.large : [styles.text, styles.bold]
  return (
    <View style={styles.row} {...accessibility(testId)}>
      <Text style={[look, styles.label]}>{label}</Text>
      <Text style={[look, styles.value]}>{value}</Text>
    </View>
  )
}

const own = StyleSheet.create({ rows: { gap: 8 } })
