/*
 * Draws one wide card for each routine step that has a product to show. `topProducts` first
 * reduces the answer to pairs of step and entry, and the component then numbers them and looks up
 * the CMS titles. Presses are reported under this list's own name.
 */
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { accessibility } from '@qv/services/accessibility'
import { View } from 'react-native'
import { ProductCardWide } from './ProductCardWide'
import type {
  FocusArea,
  ProductContentBySku,
  RecommendationAnswer,
  RecommendationTexts,
} from './SkinRecommendations'
import { StepHeader } from './StepHeader'
import { useRecommendedPresses } from './useRecommendedPresses'

/**
 * Exported because the landing takes the same props and spreads them onto this list.
 */
export type TopProducts = {
  data: RecommendationAnswer
  skinRecommendationData?: RecommendationTexts
  productContent: ProductContentBySku
  focusAreaData?: FocusArea[]
  productFeedCSData?: CardLabels
  /** Wholesale prices */
  showWWHL?: boolean
  onPressCard: (sku: string) => void
}

type Props = TopProducts & {
  /** Stands on what is folded up below a card. */
  focusAreasAddressedText?: string | null
}

/** For each step of the routine the best product that there is something to show of */
const topProducts = ({ result }: RecommendationAnswer, content: ProductContentBySku) =>
  (result?.recommendations?.mySkinRoutine?.results ?? []).flatMap(({ step = '', products }) => {
    // Takes the first entry in the answer's order that has content. For "unknown", serum, mask
    // that is the serum.
    const entry = products?.find(({ sku }) => content[sku])
    // An empty array makes `flatMap` drop the step, header included.
    return entry ? [{ step, entry }] : []
  })

/** One product for each step of the routine */
export function TopRecommendedProducts({
  data,
  skinRecommendationData: texts,
  productContent,
  onPressCard,
  ...card
}: Props) {
  const presses = useRecommendedPresses('TopRecommendedProducts', onPressCard)
  // Numbers are counted after steps were dropped, so they run without gaps and can differ from
  // those of the full routine.
  return (
    <View {...accessibility('recommended-skin-top-products-container')}>
      {topProducts(data, productContent).map(({ step, entry }, index) => (
        <View key={entry.sku}>
          <StepHeader number={index + 1} title={texts?.routine_steps?.[step]} />
          <ProductCardWide
            index={index + 1}
            product={productContent[entry.sku]}
            element={entry}
            showFocusAreas
            recommendationProductData={texts}
            accessibilityId="skin-top-recommended-product"
            {...card}
            {...presses}
          />
        </View>
      ))}
    </View>
  )
}
