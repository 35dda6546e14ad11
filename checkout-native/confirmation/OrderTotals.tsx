/*
 * Lists the sums of a placed order as rows of label and value. The table `orderSums` says which
 * sums exist, how each is labelled and where a confirmation puts it, while `orderTotals` supplies
 * the values. The place found for a row serves twice: `inOrder` sorts by it, and `looks` picks its
 * text style from it.
 */
import { accessibility } from '@qv/services/accessibility'
import { Fragment } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { layout } from '../look/theme'
import { inOrder, orderSums, type Place } from '../review/orderSums'
import { useStringsStore } from '../services/strings/stringsStore'
import { usePsvLabel } from '../services/strings/usePsvLabel'
import type { ConfirmationTotals } from './placedOrder'
import { styles } from './styles'

export function OrderTotals({ orderTotals }: { orderTotals?: ConfirmationTotals }) {
  const texts = useStringsStore(s => s.review)
  const psvLabel = usePsvLabel()
  if (!orderTotals) return null
  const { totalQuantity: quantity, shippingLabel, taxInclusive } = orderTotals
  const words = { texts, quantity, shippingLabel, psvLabel }
  // Returning an empty list drops a sum. The check is for undefined, so a value of zero or an
  // empty text still gets its row.
  const rows = orderSums.flatMap(([name, { testId, label, confirmation }]) => {
    const value = orderTotals[name]
    if (confirmation === 'nowhere' || value === undefined) return []
    const { placeIfTaxIsIncluded } = confirmation
    // With tax included, a sum that has a `placeIfTaxIsIncluded` moves there. In all other cases
    // its usual place holds.
    const place = (taxInclusive && placeIfTaxIsIncluded) || confirmation.place
    return { name, testId: `confirmation-${testId}`, label: label(words), value, place }
  })
  return (
    <View style={[styles.section, own.rows]} {...accessibility('confirmation-totals')}>
      {inOrder(rows).map(({ name, testId, label, value, place }) => (
        <Fragment key={name}>
          {place === 'total' && <View style={layout.horizontalLine} />}
          <View style={styles.row} {...accessibility(testId)}>
            <Text style={[looks[place], styles.label]}>{label}</Text>
            <Text style={[looks[place], styles.value]}>{value}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  )
}

const own = StyleSheet.create({ rows: { gap: 8 } })

const normal = [styles.text, styles.bold]
const looks: Record<Place, object> = {
  'above total': normal,
  total: styles.large,
  'below total': normal,
  last: styles.large,
}
