/*
 * Shows the recommended products under one head in two tabs, by routine and by focus. Both tabs
 * get the same `products`, so what is left out of one is left out of the other; the focus tab also
 * gets the concerns from the store. A tab whose title is missing in the content falls back to a
 * fixed English label.
 */
import { RecommendedFocusProducts, RecommendedSkinRoutineProducts } from '@qv/common-consultation'
import { RecommendationTabs } from '@qv/common-consultation/recommendations/RecommendationTabs'
import type { TopProducts } from '@qv/common-consultation/recommendations/TopRecommendedProducts'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { StyleSheet, View } from 'react-native'
import { useShallow } from 'zustand/react/shallow'
import type { RecommendationPage } from '../content/recommendationPages'
import { suggestedConcerns } from '../state/skinConcerns'
import { useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'

/**
 * `texts` and `data` are used by name below; whatever else `TopProducts` holds goes to both tabs
 * through `rest`.
 */
type Props = TopProducts & { texts: RecommendationPage }

/**
 * Keyed by the `tab` values below, so that a press finds its event by `events[tab]`. Another tab
 * would need its entry here.
 */
const events = { routine: 'skinV2MySkinRoutine', focus: 'skinV2ByFocus' } as const

/** What is recommended, by the steps of a routine and by what it is good for */
export function RecommendedTabs({ texts, data, ...rest }: Props) {
  // Steps without a single product to show say nothing.
  const products = { data: Utils.isEmpty(rest.productContent) ? {} : data, ...rest }
  // `useShallow` compares the entries and not the list itself, so a list built anew with the same
  // concerns causes no new render.
  const concerns = useSkinStore(useShallow(suggestedConcerns))
  return (
    <RecommendationTabs
      head={<Head texts={texts} />}
      tabs={[
        {
          tab: 'routine',
          label: texts.skin_routine_title || 'My skin routine',
          page: <RecommendedSkinRoutineProducts recommendationProductData={texts} {...products} />,
        },
        {
          tab: 'focus',
          label: texts.focus_title || 'By focus',
          page: (
            <RecommendedFocusProducts
              skinRecommendationData={texts}
              skinConcern={concerns}
              {...products}
            />
          ),
        },
      ]}
      onPress={tab => Logger.event(events[tab], 'SkinRecommendation')}
    />
  )
}

/**
 * Stands outside `RecommendedTabs` so that it stays the same component between renders; declared
 * inside, it would be a new type each time and be mounted anew.
 */
const Head = ({ texts }: Pick<Props, 'texts'>) => (
  <>
    <Heading style={styles.welcome} {...accessibility('recommendation-header-title')}>
      {texts.welcome_title}
    </Heading>
    <View style={styles.details}>
      <Heading style={styles.title} {...accessibility('recommendation-header-details-title')}>
        {texts.recommendation_title}
      </Heading>
      <ContentText
        style={styles.text}
        {...accessibility('recommendation-header-details-description')}
      >
        {texts.recommendation_description}
      </ContentText>
    </View>
  </>
)

/**
 * The text token is spread first and the values of this page follow, as the later key wins in an
 * object literal.
 */
const styles = StyleSheet.create({
  welcome: {
    ...textStyles.labelMedium,
    paddingVertical: 12,
    paddingHorizontal: 16,
    color: colors.primaryBlack,
    backgroundColor: colors.greybackground,
  },
  details: { gap: 4, padding: 16, backgroundColor: colors.white },
  title: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
