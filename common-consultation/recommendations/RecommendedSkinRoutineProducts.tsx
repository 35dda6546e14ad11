/*
 * Builds the scrolling tab for a routine, with a numbered header and a row of cards for each step
 * that has products. The order is that of the answer, and products are looked up by SKU in
 * `productContent`. Presses are reported under this list's name before or besides reaching
 * `onPressCard`, and the remaining scroll props go to the page.
 */
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { type ScrollViewProps, View } from 'react-native'
import { ProductCardView } from './ProductCardView'
import { RecommendationPage } from './RecommendationPage'
import type {
  FocusArea,
  ProductContentBySku,
  RecommendationAnswer,
  RecommendationTexts,
} from './SkinRecommendations'
import { StepHeader } from './StepHeader'
import { useRecommendedPresses } from './useRecommendedPresses'

type Props = ScrollViewProps & {
  data: RecommendationAnswer
  recommendationProductData?: RecommendationTexts
  productContent: ProductContentBySku
  focusAreaData?: FocusArea[]
  productFeedCSData?: CardLabels
  /** Wholesale prices */
  showWWHL?: boolean
  onPressCard: (sku: string) => void
}

/** What to buy for each step of a routine */
export function RecommendedSkinRoutineProducts({
  data,
  recommendationProductData: texts,
  productContent,
  focusAreaData,
  productFeedCSData,
  showWWHL,
  onPressCard,
  ...scroll
}: Props) {
  const presses = useRecommendedPresses('RecommendedSkinRoutineProducts', onPressCard)
  // Numbers are given after steps without products are dropped. With an empty "tone" before
  // "cleanse" and "treat", "cleanse" becomes 1 and "treat" 2. A step whose SKUs have no content
  // still counts and keeps its header.
  const steps = data.result?.recommendations?.mySkinRoutine?.results ?? []
  // Ranking banners are always on here, whereas the focus list leaves them to the settings.
  return (
    <RecommendationPage
      label="recommended-skin-routine-products-container"
      footnote={texts?.recommendation_text}
      parts={steps
        .filter(({ products }) => products?.length)
        .map((step, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the steps keep their places
          <View key={index}>
            <StepHeader number={index + 1} title={texts?.routine_steps?.[step.step ?? '']} />
            <ProductCardView
              value={step}
              productsData={productContent}
              recommendationProductData={texts}
              focusAreaData={focusAreaData}
              showWWHL={showWWHL}
              showRankingBanner
              productFeedCSData={productFeedCSData}
              {...presses}
            />
          </View>
        ))}
      {...scroll}
    />
  )
}
