import type { ProductVariant } from '@qv/dralm-api/products/Product'
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { ProductCardWide } from './ProductCardWide'
import type {
  ConcernedProduct,
  FocusArea,
  ProductContentBySku,
  RecommendationTexts,
} from './SkinRecommendations'

type Props = {
  data?: ConcernedProduct[] | null
  productsData: ProductContentBySku
  showWWHL?: boolean
  /** These two only where its cards say what a product is good for */
  focusAreaData?: FocusArea[]
  recommendationProductData?: RecommendationTexts
  productFeedCSData?: CardLabels
  handleAddToCart: (variant: ProductVariant) => void
  onPressCard: (sku: string) => void
}

/** The cards of further products, for a list that draws only those near the view */
export const moreRecommendedCards = ({ data, productsData, ...props }: Props) =>
  (data ?? []).map((entry, index) => (
    <ProductCardWide
      // biome-ignore lint/suspicious/noArrayIndexKey: the products keep their places
      key={`more ${index}`}
      index={index}
      product={productsData[entry.sku]}
      element={entry}
      accessibilityId="skin-more-recommended-product"
      {...props}
    />
  ))

/** What else may do somebody good, one below the other */
export const MoreRecommendedProducts = (props: Props) => <>{moreRecommendedCards(props)}</>
