/*
 * Draws one line of the cart from two sources: picture, title and count come from the cart, price
 * and points from the matching line of the order. Without such a line both amounts stand as
 * unknown, so the cart can be shown before the order is priced. Amounts are only formatted here,
 * in the order's currency, and not calculated.
 */
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, View } from 'react-native'
import { layout, themes } from '../look/theme'
import { formatAmount } from '../services/cart/formatAmount'
import type { LineItem } from '../services/cart/LineItem'
import { useCheckoutStore } from '../services/order/checkoutStore'
import type { OrderLineItem } from '../services/order/orderFields'
import { usePsvLabel } from '../services/strings/usePsvLabel'
import { unknownAmount } from './unknownAmount'
import { useCurrencyFormatter } from './useCurrencyFormatter'

/**
 * Spread into the style `picture`, which sets `aspectRatio` to undefined beside it, so that these
 * two numbers decide the size.
 */
const picture = { width: 40, height: 50 }

/**
 * `price` has to be that of all pieces already, as nothing here multiplies it by `quantity`:
 * `ReviewSection` turns 2 pieces at 12.5 into 25 first. `psv` is passed on as the order has it.
 */
export type ReviewItem = {
  cartItem: Pick<LineItem, 'sku' | 'title' | 'thumbnail' | 'quantity' | 'oneTime'>
  /** What the order says of it, once it has been priced */
  sapItem?: Pick<OrderLineItem, 'price' | 'psv'>
}

/** A line of the cart with its price in the order */
export function ReviewCartItem({ item: { cartItem, sapItem } }: { item: ReviewItem }) {
  // An order without a usable currency code still gets a format, as the hook falls back to the
  // currency of the market.
  const { formatCurrency } = useCurrencyFormatter(useCheckoutStore(s => s.order.currencyCode))
  const psvLabel = usePsvLabel()
  // The two amounts treat 0 differently. A price of 0 is a number and is written as an amount,
  // while points of 0 are shown as unknown, just like missing ones.
  const { price, psv } = sapItem ?? {}
  return (
    <View style={styles.line} {...accessibility(`review-line-${cartItem.sku}`)}>
      <View style={layout.horizontalLine} />
      <View style={styles.row}>
        <ProductPicture
          uri={cartItem.thumbnail}
          iconSize={32}
          style={styles.picture}
          label="review-line-picture"
        />
        <View style={styles.product}>
          <Text style={styles.text}>{cartItem.title}</Text>
          <Text style={styles.psv}>{`x${cartItem.quantity}`}</Text>
        </View>
        <View style={styles.amounts}>
          <Text style={[styles.text, styles.price]} {...accessibility('review-line-price')}>
            {typeof price === 'number' ? formatCurrency(price) : unknownAmount}
          </Text>
          <Text style={styles.psv} {...accessibility('review-line-psv')}>
            {`${psvLabel ?? ''}\u00a0${psv ? formatAmount(psv) : unknownAmount}`}
          </Text>
        </View>
      </View>
      <View style={layout.horizontalLine} />
    </View>
  )
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  // Two neighbours share the rule between them.
  line: { marginTop: -1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 10 },
  picture: { ...picture, aspectRatio: undefined },
  product: { flex: 1, gap: 2 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
  amounts: { alignItems: 'flex-end' },
  price: { fontFamily: fontFamily.bold },
  psv: { fontFamily: fontFamily.regular, fontSize: fontSize.sm, color: colors.lightPrimary },
})
