/*
 * Shows a single recommended product as a horizontal card, with what it is good for either in a
 * band above or in a panel that unfolds below. The recommendation settings decide between the two
 * and whether the brand is shown, so the same card fits different consultations. The line of
 * concerns is built from the element and the names of the focus areas; the rest is passed on to
 * RecommendedCard.
 */
import type { Product, ProductVariant } from '@qv/dralm-api/products/Product'
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { accessibility } from '@qv/services/accessibility'
import { useContext, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { ConcernBand } from './ConcernBand'
import { ExpandableComponent } from './ExpandableComponent'
import { RecommendedCard } from './RecommendedCard'
import { RecommendationSettingsContext } from './recommendationSettings'
import type { ConcernedProduct, FocusArea, RecommendationTexts } from './SkinRecommendations'
import { concernLine, focusNames } from './shownProducts'

type Props = {
  /**
   * Ends the test identifiers of the panel, to tell the cards of a list apart.
   */
  index: number
  /** Without one, nothing is shown. */
  product?: Product
  element: ConcernedProduct
  showWWHL?: boolean
  /** What the product is good for can be unfolded below it. */
  showFocusAreas?: boolean
  /** Stands on what is folded up. */
  focusAreasAddressedText?: string | null
  focusAreaData?: FocusArea[]
  recommendationProductData?: RecommendationTexts
  /** Its test identifier */
  accessibilityId: string
  productFeedCSData?: CardLabels
  handleAddToCart: (variant: ProductVariant) => void
  onPressCard: (sku: string) => void
}

/** A recommended product as wide as the page */
export function ProductCardWide({ index, product, element, accessibilityId, ...props }: Props) {
  const { wideCard } = useContext(RecommendationSettingsContext)
  // Both hooks must stay above the early return below: React needs the same hooks in each render,
  // also when the product arrives later.
  const names = useMemo(() => focusNames(props.focusAreaData), [props.focusAreaData])
  // A product without an id counts as missing, so an entry whose product data is not there leaves
  // no gap in the list.
  if (!product?.id) return null
  const concerns = concernLine(element.concerns, names)
  const texts = props.recommendationProductData
  // The panel needs showFocusAreas as well, the band does not. With the identifier "wide" and
  // index 2, the panel's parts are named "wide-focus-addressed-2", "wide-focus-addressed-text-2"
  // and "wide-focus-addressed-concerns-2".
  return (
    <View style={styles.whole} {...accessibility(accessibilityId)}>
      {concerns && wideCard.concerns === 'band' && <ConcernBand text={concerns} texts={texts} />}
      <RecommendedCard
        product={product}
        showWholeSalePrice={props.showWWHL}
        labels={props.productFeedCSData}
        onAdd={props.handleAddToCart}
        onPress={props.onPressCard}
        showProductBrand={wideCard.hasBrand}
        cardType="horizontal"
        cardStyle={styles.card}
      />
      {concerns && wideCard.concerns === 'panel' && props.showFocusAreas && (
        <ExpandableComponent
          title={props.focusAreasAddressedText}
          concerns={concerns}
          texts={texts}
          nameOf={part => `${accessibilityId}-focus-addressed-${part}${index}`}
        />
      )}
    </View>
  )
}

/**
 * The margins belong to the whole, so band, card and panel keep the same edges and stay joined.
 */
const styles = StyleSheet.create({
  whole: { marginHorizontal: 16, marginBottom: 12 },
  card: { width: '100%', backgroundColor: 'white' },
})
