/*
 * Lists the ordered products, each with picture, title and quantity on the left and price and psv
 * on the right, with a rule above each row and one below the last. Figures that are undefined are
 * left out, while a zero is still shown.
 */
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { layout } from '../look/theme'
import { useCurrencyFormatter } from '../review/useCurrencyFormatter'
import { formatAmount } from '../services/cart/formatAmount'
import { usePsvLabel } from '../services/strings/usePsvLabel'
import type { ConfirmationLine } from './placedOrder'
import { styles } from './styles'

type Props = {
  lineItems: ConfirmationLine[]
  /** That of the order; without it the market's */
  currencyCode?: string | null
}

/**
 * The key of a row joins sku and oneTime, since the same product can stand in an order both as a
 * single purchase and as a recurring one; two lines alike in both would clash.
 */
export function OrderItems({ lineItems, currencyCode }: Props) {
  const { formatCurrency } = useCurrencyFormatter(currencyCode)
  // Falls back to an empty string, as it goes into a template. The space after it there does not
  // break, which keeps label and figure on one line.
  const psvLabel = usePsvLabel() ?? ''
  return (
    <View style={styles.section} {...accessibility('confirmation-items')}>
      {lineItems.map(({ sku, oneTime, title, thumbNail, quantity, price, psv }) => (
        <View key={`${sku} ${oneTime}`} {...accessibility(`confirmation-line-${sku}`)}>
          <View style={layout.horizontalLine} />
          <View style={own.row}>
            <ProductPicture
              uri={thumbNail}
              iconSize={32}
              style={own.picture}
              label="confirmation-line-picture"
            />
            <View style={own.product}>
              <Text style={styles.text}>{title}</Text>
              {quantity !== undefined && <Text style={styles.small}>{`x${quantity}`}</Text>}
            </View>
            <View style={own.amounts}>
              <Text style={[styles.text, styles.bold, styles.value]}>
                {price === undefined ? '' : formatCurrency(price)}
              </Text>
              <Text style={[styles.small, styles.value]}>
                {psv === undefined ? '' : `${psvLabel}\u00a0${formatAmount(psv)}`}
              </Text>
            </View>
          </View>
        </View>
      ))}
      <View style={layout.horizontalLine} />
    </View>
  )
}

/**
 * The product column takes the room that picture and amounts leave; the 40% limit keeps long
 * amounts from squeezing out the title.
 */
const own = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  picture: { width: 40, height: 50, aspectRatio: undefined },
  product: { flex: 1, gap: 2 },
  amounts: { maxWidth: '40%', alignItems: 'flex-end' },
})
