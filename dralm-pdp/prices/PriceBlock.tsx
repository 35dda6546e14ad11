/*
 * Draws what one piece costs: in a sale, the sale price and then the regular one struck through,
 * otherwise the regular one in bold. A bundle can add the worth of its parts to the same row, and
 * the points follow below. The amounts come from `pricesOf` already divided by the quantity, so
 * nothing is calculated here.
 */
import { formatPoints, formatPrice } from '@qv/dralm-product-feed/card/formatPrice'
import { accessibility } from '@qv/mobile-ui/accessibility'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'
import type { PageTexts } from '../page/pageTexts'
import { priceText } from './amounts'
import type { Shown } from './priceRules'

type Props = {
  prices: Shown
  texts: PageTexts
  market: string
  currencyVal?: string
  isOutOfStock: boolean
  /**
   * Points of "0.00" are written as well; only this switch leaves the line out.
   */
  showPV: boolean
  /** What the parts of a bundle cost by themselves */
  value?: number
}

/** The price of one piece, in a sale before the regular one, and the points for it */
export function PriceBlock({ prices, texts, isOutOfStock, showPV, value, ...format }: Props) {
  // `format` is what remains of the props, `market` and `currencyVal`, and goes to the formatters
  // as it is.
  const { colors } = useLook()
  // `sale` is undefined rather than 0 outside a sale, so `sale &&` leaves no bare number in a
  // View, which React Native refuses. `regular` can be 0 and goes through `priceText`, which tells
  // free from missing.
  const { regular, sale, points } = prices
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        {sale && (
          <DRALM_Text
            text={formatPrice(sale, format)}
            look="priceTextStyle"
            style={[styles.sale, { color: isOutOfStock ? colors.lightGrey : colors.lightRed }]}
            {...accessibility('wholeSale-price')}
          />
        )}
        <DRALM_Text
          text={priceText(regular, format)}
          look="discountPriceStyle"
          style={sale ? styles.struck : styles.price}
          {...accessibility('retail-price')}
        />
        {value !== undefined && (
          <DRALM_Text
            text={`${formatPrice(value, format)} ${texts.value}`}
            style={[styles.value, { backgroundColor: colors.valueBack }]}
          />
        )}
      </View>
      {showPV && (
        <DRALM_Text
          text={`${texts.pv}: ${formatPoints(points, format.market)}`}
          look="pvTextStyle"
          {...accessibility('SV-value')}
        />
      )}
    </View>
  )
}

const price = { fontSize: 18, lineHeight: 24 }

const styles = StyleSheet.create({
  block: { gap: 4 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10 },
  sale: { ...price, fontFamily: fontFamily.bold },
  price: { ...price, fontFamily: fontFamily.bold },
  struck: { textDecorationLine: 'line-through' },
  value: { paddingHorizontal: 8, paddingVertical: 2 },
})
