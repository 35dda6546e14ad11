/*
 * Builds a scrolling tab with a block for each focus area that has products, followed by further
 * recommendations under a title of their own. The answer sets the order, `productContent` turns
 * SKUs into products, and the CMS texts and `focusAreaData` supply the wording. One bundle of
 * props, `cards`, goes to both kinds of lists, so presses in either take the same way.
 * RecommendationPage gets it all as one flat array of keyed elements and draws them as rows.
 */
import type { CardLabels } from '@qv/dralm-product-feed/card/cardLabels'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContext, useMemo } from 'react'
import { type ScrollViewProps, StyleSheet, View } from 'react-native'
import { moreRecommendedCards } from './MoreRecommendedProducts'
import { NamedIcon } from './NamedIcon'
import { ProductCardView } from './ProductCardView'
import { RecommendationPage } from './RecommendationPage'
import { RecommendationSettingsContext } from './recommendationSettings'
import type {
  FocusArea,
  ProductContentBySku,
  RecommendationAnswer,
  RecommendationTexts,
} from './SkinRecommendations'
import { focusNames } from './shownProducts'
import { useRecommendedPresses } from './useRecommendedPresses'

/**
 * Scroll props that are not named here go on to the page's list, after its own defaults, so a
 * surrounding list can take over the scrolling.
 */
type Props = ScrollViewProps & {
  data: RecommendationAnswer
  skinRecommendationData?: RecommendationTexts
  productContent: ProductContentBySku
  focusAreaData?: FocusArea[]
  productFeedCSData?: CardLabels
  /** Wholesale prices */
  showWWHL?: boolean
  /** The keys of the focus areas that the person needs most */
  skinConcern?: string[]
  onPressCard: (sku: string) => void
}

/** What to buy for each focus area, and what else may do good */
export function RecommendedFocusProducts({
  data,
  skinRecommendationData: texts,
  productContent,
  focusAreaData,
  productFeedCSData,
  showWWHL,
  skinConcern = [],
  onPressCard,
  ...scroll
}: Props) {
  // Without `icons` in the settings, the concern icon has just the CMS picture to go by.
  // `ranksByFocus` decides whether the cards of an area carry a ranking banner.
  const { icons, ranksByFocus } = useContext(RecommendationSettingsContext)
  const presses = useRecommendedPresses('RecommendedFocusProducts', onPressCard)
  // Maps the key of an area to its name. An area that is missing there still gets its band and
  // cards, but no text in the heading.
  const names = useMemo(() => focusNames(focusAreaData), [focusAreaData])
  const ownConcern = useSharedText('ownConcern', 'One of your concerns')
  // Both levels may be null. The empty object then leaves both groups undefined, `parts` stays
  // empty, and the page shows NoProducts.
  const { byFocus, otherRecommendations } = data.result?.recommendations ?? {}
  // This is spread after `value`, `showRankingBanner` and `data` below, so a key of one of those
  // names added here would override them.
  const cards = {
    productsData: productContent,
    recommendationProductData: texts,
    focusAreaData,
    showWWHL,
    productFeedCSData,
    ...presses,
  }
  // The title and the cards appear together, and only if at least one of these has a product with
  // an id in `productContent`.
  const others = otherRecommendations?.results ?? []

  // Areas without products are dropped before the index is taken as key: of three areas with an
  // empty second one, the others get 0 and 1. The filter looks at the answer alone, so an area
  // whose SKUs have no content keeps its band.
  return (
    <RecommendationPage
      label="recommended-focus-products-container"
      footnote={texts?.recommendation_text}
      parts={[
        ...(byFocus?.results ?? [])
          .filter(({ products }) => products?.length)
          .map((group, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the areas keep their places
            <View key={index} style={styles.group}>
              <View style={styles.band}>
                {skinConcern.includes(group.focus ?? '') && (
                  <NamedIcon
                    name={ownConcern}
                    size={30}
                    icon={icons?.concern}
                    picture={texts?.goal_concern_iconConnection}
                  />
                )}
                <Heading style={styles.name}>{names.get(group.focus ?? '')}</Heading>
              </View>
              <ProductCardView value={group} showRankingBanner={ranksByFocus} {...cards} />
            </View>
          )),
        ...(others.some(({ sku }) => productContent[sku]?.id)
          ? [
              <Heading key="title" style={styles.title}>
                {texts?.more_recommendation_title}
              </Heading>,
              ...moreRecommendedCards({ data: others, ...cards }),
            ]
          : []),
      ]}
      {...scroll}
    />
  )
}

/**
 * An icon of 30 with a padding of 8 above and below makes 46, the band's `minHeight`, so a
 * one-line band is as tall without the icon as with it.
 */
const styles = StyleSheet.create({
  group: { marginBottom: 20 },
  band: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: colors.accentAA10,
  },
  name: { ...textStyles.bodyLarge, flex: 1, color: colors.primaryBlack },
  title: { ...textStyles.bodyLargeBold, padding: 16, color: colors.primaryBlack },
})
