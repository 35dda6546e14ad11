/*
 * Shows a promotion's products as cards in two columns that scroll together with a line giving
 * their number. The prices go through withMemberPrices first, and presses and cart additions are
 * left to the caller's handlers. The card width is worked out from the window, so the columns
 * adapt when it changes size.
 */
import { getCurrencySymbol, isBuyable, type Product, type ProductVariant } from '@qv/dralm-api'
import { withMemberPrices } from '@qv/dralm-api/products/withMemberPrices'
import { ProductCard } from '@qv/dralm-product-feed'
import { toCardTexts } from '@qv/dralm-product-feed/card/cardLabels'
import { colors, textStyles } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { useMemo } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import type { PromotionCardLabels } from './promotionPage'

type Props = {
  products: Product[]
  /** Upper-case code; it decides about the currency, and how prices are written. */
  country: string
  onPressCard: (sku: string) => void
  /**
   * Gets the chosen variant; the button is disabled for variants that isBuyable turns down.
   */
  handleProductAddToCart: (variant: ProductVariant) => void
  contentStackProductsData?: PromotionCardLabels
  /**
   * Off unless the caller asks for it, while discounted prices are shown in any case.
   */
  showWholeSalePrice?: boolean
  /** Behind their number */
  productCountLabel?: string
  /**
   * Takes the place of the whole count line when there are no products.
   */
  noProductsLabel?: string
  testID?: string
}

/** Some products in two columns, under their number. */
export function ProductCardList({
  products,
  country,
  onPressCard,
  handleProductAddToCart,
  contentStackProductsData: labels = {},
  showWholeSalePrice = false,
  productCountLabel = '',
  noProductsLabel = '',
  testID = 'productCard-list',
}: Props) {
  const { width } = useWindowDimensions()
  // Worked out again only when the array itself is another one, so a caller that builds a new
  // array on every render loses the benefit.
  const priced = useMemo(() => withMemberPrices(products), [products])
  // In a window 390 wide this gives (390 - 30 - 12) / 2 = 174. Two cards and the gap then fill the
  // 360 between the side paddings, and the third card wraps.
  const cardWidth = (width - 2 * gaps.side - gaps.middle) / 2
  // Twelve products with the label "items" read "12 items".
  const count = `${products.length} ${productCountLabel}`
  return (
    <ScrollView
      testID={`${testID}-scroll-container`}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <Text
        style={[styles.count, products.length === 0 && styles.nothing]}
        {...accessibility('product-count-label')}
      >
        {products.length > 0 ? count : noProductsLabel}
      </Text>
      <View testID={testID} style={styles.cards}>
        {priced.map(product => (
          <View key={product.id} testID="product-card-wrapper" style={{ width: cardWidth }}>
            <ProductCard
              product={product}
              market={country}
              currencyVal={getCurrencySymbol(country)}
              cardOnPress={onPressCard}
              handleProductAddToCart={handleProductAddToCart}
              disabledAddToCart={variant => !isBuyable(variant)}
              showWholeSalePrice={showWholeSalePrice}
              showDiscountedPrices
              showIcon={false}
              showPV={false}
              showProductBrand={false}
              showBackorderedLabel
              showOosLabel
              showSaleLabel
              productTitleLines={3}
              productAmountStyle={styles.price}
              {...toCardTexts(labels)}
              testID="product-card"
            />
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * Used by both the width calculation and the styles. If the two used different numbers, the second
 * card could wrap or the columns miss the edge. It has to stand above the styles, which read it as
 * soon as the module loads.
 */
const gaps = { side: 15, middle: 12 }

/**
 * The style for an empty list comes after the count's in the array, so its vertical padding of 80
 * replaces the 12. The row gap plays no part in the card width and can be changed freely.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.primaryGray },
  content: { paddingHorizontal: gaps.side, paddingBottom: 24 },
  count: { ...textStyles.bodyMedium, paddingVertical: 12, color: colors.neutral70 },
  nothing: { paddingVertical: 80, textAlign: 'center' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', columnGap: gaps.middle, rowGap: 14 },
  // In line with that of the card beside it
  price: { marginTop: 'auto' },
})
