/*
 * Writes the regular price of a variant and, if asked to, the sale price beside it. `pricesOf`
 * picks the pair of amounts, retail or wholesale, and comparing the two tells whether there is a
 * sale. What is not taken out of the props, such as the market and the currency symbol, travels on
 * to `formatPrice` for both amounts.
 */
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { accessibility } from '@qv/mobile-ui/accessibility'
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { feedColors } from '../look/feedTheme'
import { formatPrice } from './formatPrice'
import { pricesOf } from './labelsOf'

export type PriceProps = {
  /** Upper-case country code; it decides how prices are written. */
  market?: string
  /** The currency's symbol */
  currencyVal?: string
  /** Wholesale prices instead of retail ones */
  showWholeSalePrice?: boolean
  /** A sale price stands beside the regular one. */
  showDiscountedPrices?: boolean
  productAmountStyle?: StyleProp<ViewStyle>
  /**
   * Goes on the regular price, also when that is a wholesale one.
   */
  ProductRetailPriceStyle?: StyleProp<TextStyle>
  /**
   * Goes on the sale price, also when that is a retail one.
   */
  ProductWholeSalePriceStyle?: StyleProp<TextStyle>
}

const testIds = {
  wholesale: { regular: 'product-card-price', sale: 'productPrice' },
  retail: { regular: 'product-RetailPrice', sale: 'product-Card-WholeSalePrice' },
}

type Props = PriceProps & { variant: ProductVariant | undefined; isLightTheme?: boolean }

/** The regular price, and in a sale the one that counts. */
export function Prices({ variant, isLightTheme, showWholeSalePrice, ...props }: Props) {
  const colors = feedColors(isLightTheme)
  const { price, regular } = pricesOf(variant, showWholeSalePrice)
  const isOnSale = price !== regular
  // A retail price of 45 against a regular 50 gives two texts with the switch on, the 50 struck
  // through and the 45 after it. With the switch off, just the 50 is written. Two equal prices
  // give one text in either case.
  const showsSale = isOnSale && props.showDiscountedPrices
  const ids = testIds[showWholeSalePrice ? 'wholesale' : 'retail']
  return (
    <View style={[styles.row, props.productAmountStyle]}>
      <Text
        numberOfLines={1}
        style={[
          styles.price,
          { color: colors.primaryText },
          (showsSale || (isOnSale && showWholeSalePrice)) && styles.struck,
          props.ProductRetailPriceStyle,
        ]}
        {...accessibility(ids.regular)}
      >
        {formatPrice(regular, props)}
      </Text>
      {showsSale && (
        <Text
          numberOfLines={1}
          style={[styles.sale, { color: colors.lightRed }, props.ProductWholeSalePriceStyle]}
          {...accessibility(ids.sale)}
        >
          {formatPrice(price, props)}
        </Text>
      )}
    </View>
  )
}

/**
 * The row wraps, so in a narrow card the sale price can move below the regular one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  price: { fontFamily: FontFamily.primary_normal, fontSize: 14, lineHeight: 19 },
  struck: { textDecorationLine: 'line-through' },
  sale: { fontFamily: FontFamily.primary_bold, fontSize: 14, lineHeight: 19 },
})
