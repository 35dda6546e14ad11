import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { bandHeight, ConcernBand } from './ConcernBand'
import { RecommendedCard } from './RecommendedCard'
import type { ConcernedProduct, RecommendationTexts } from './SkinRecommendations'
import { concernLine, type FocusNames } from './shownProducts'

type Props = {
  /** What was recommended: an SKU, or one with what it is good for */
  item: string | ConcernedProduct
  /** Ends the test identifier */
  index: string
  product: Product
  focusText: FocusNames
  showWholeSalePrice?: boolean
  rankingLabel?: string
  recommendationProductData?: RecommendationTexts
  productFeedCSData?: CardLabels
  handleProductAddToCart: (variant: ProductVariant) => void
  onPressCard: (sku: string) => void
}

/** A card in a row of recommended products */
export function Item({ item, index, product, focusText, ...props }: Props) {
  const concerns = typeof item === 'string' ? undefined : item.concerns
  const line = concernLine(concerns, focusText)
  return (
    <View style={styles.item} {...accessibility(`product-card-list-item-${index}`)}>
      {line && <ConcernBand text={line} texts={props.recommendationProductData} />}
      {/* So that all cards of the row begin at the same height */}
      {concerns && !line && <View style={styles.space} />}
      <RecommendedCard
        product={product}
        showWholeSalePrice={props.showWholeSalePrice}
        banner={props.rankingLabel}
        labels={props.productFeedCSData}
        onAdd={props.handleProductAddToCart}
        onPress={props.onPressCard}
        productTitleLines={3}
        productImageStyle={styles.picture}
        productAmountStyle={styles.price}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  item: { width: 272 },
  space: { height: bandHeight },
  picture: { width: 130, alignSelf: 'center' },
  // In line with those of the cards beside it
  price: { marginTop: 'auto' },
})
