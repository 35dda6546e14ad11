/*
 * Shows one row of recommended products as a list that scrolls sideways. shownProducts picks the
 * entries for the row and pairs them with their product data, focusNames prepares the names that
 * each card needs for its line, and Item draws the card. Presses on a card or its button go
 * straight to the caller's handlers.
 */
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { accessibility } from '@qv/services/accessibility'
import { useMemo } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Item } from './Item'
import type {
  FocusArea,
  ProductContentBySku,
  ProductRow,
  RecommendationTexts,
} from './SkinRecommendations'
import { focusNames, shownProducts } from './shownProducts'

type Props = {
  /** A step of the routine, or a focus area */
  value: ProductRow
  productsData: ProductContentBySku
  recommendationProductData?: RecommendationTexts
  focusAreaData?: FocusArea[]
  showWWHL?: boolean
  /**
   * Off unless it is set; the cards then get no ranking label.
   */
  showRankingBanner?: boolean
  productFeedCSData?: CardLabels
  handleAddToCart: (variant: ProductVariant) => void
  onPressCard: (sku: string) => void
}

/** Recommended products side by side, the best first. Only those near the view are drawn. */
export function ProductCardView({ value, productsData, focusAreaData, ...props }: Props) {
  // Worked out again when focusAreaData is another array. A caller that builds a new one on each
  // render loses the benefit.
  const names = useMemo(() => focusNames(focusAreaData), [focusAreaData])
  const { recommendationProductData: texts, showRankingBanner = false } = props
  // The key and the test identifier use the place that comes with the entry, while the rank uses
  // the index in the shown list. The first card takes the first ranking label, or "1" where that
  // is missing or empty.
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={shownProducts(value, productsData)}
      keyExtractor={({ place }) => String(place)}
      renderItem={({ item: { entry, product, place }, index }) => (
        <Item
          item={entry}
          index={`${value.step ?? value.focus}-${place}`}
          product={product}
          focusText={names}
          showWholeSalePrice={props.showWWHL}
          rankingLabel={
            showRankingBanner ? texts?.ranking_labels?.[index] || String(index + 1) : undefined
          }
          recommendationProductData={texts}
          productFeedCSData={props.productFeedCSData}
          handleProductAddToCart={props.handleAddToCart}
          onPressCard={props.onPressCard}
        />
      )}
      ItemSeparatorComponent={Gap}
      contentContainerStyle={styles.row}
      {...accessibility('product-card-list')}
    />
  )
}

/**
 * Defined outside the component so that it stays the same component type between renders and the
 * separators are not mounted anew. The list puts it between cards, not before the first or after
 * the last.
 */
const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  gap: { width: 12 },
})
