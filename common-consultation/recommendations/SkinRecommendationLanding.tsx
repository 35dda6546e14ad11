/*
 * Shows the first view of the recommendations: a head with picture and texts from the CMS, the top
 * product of the routine steps, and a button that leads on to the rest. Product props pass through
 * to TopRecommendedProducts, while the settings context chooses the event name and the look of the
 * button. It keeps no state of its own. The button calls `setIsMore(true)`, and what is shown next
 * is up to the parent.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import { Logger } from '@qv/services/logging/Logger'
import { Image } from 'expo-image'
import { useContext, useEffect } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Arrival } from '../Arrival'
import { RecommendationSettingsContext } from './recommendationSettings'
import { type TopProducts, TopRecommendedProducts } from './TopRecommendedProducts'

type Props = TopProducts & {
  /** Told true when the person wants to see everything */
  setIsMore: (isMore: boolean) => void
}

/**
 * Goes into the event and into `actionOf`, whose type accepts this exact string, so renaming it
 * changes what analytics receives.
 */
const component = 'SkinRecommendationLanding'
/**
 * Prefix of the accessibility labels below, which the tests use to find elements, as in
 * "skin-recommendation-landing-view-more-btn".
 */
const label = 'skin-recommendation-landing'

/** The best products by themselves, before all others */
export function SkinRecommendationLanding({ setIsMore, ...products }: Props) {
  const { events, actionOf, moreButton } = useContext(RecommendationSettingsContext)
  const { width } = useWindowDimensions()
  // Steps in when the CMS has no button text. Because of `||`, an empty text counts as none too.
  const goOn = useSharedText('continue', 'Continue')
  // Null or missing landing texts become an empty object, so the single texts below are simply
  // undefined.
  const texts = products.skinRecommendationData?.recommendation_landing ?? {}
  const picture = pictureSource(texts.imageConnection ?? undefined)
  // Whenever it is drawn: this is what analytics counts.
  useEffect(() => {
    // The default settings have no `actionOf`, so `action` is undefined for them. The effect has
    // no dependency list and runs after each render, so a state change that draws the landing
    // again sends another event.
    const action = actionOf?.(component, 'Visited')
    Logger.event(`${events}TopRecommendedProducts`, component, {}, action)
  })
  // With a picture the head is at least the window's width divided by 2.1, so 200 high at a width
  // of 420. The image is laid absolutely behind the texts and adds no height itself; without a
  // source the head is as tall as its texts and padding.
  return (
    <ScrollView style={styles.page}>
      <Arrival style={[styles.head, picture && { minHeight: width / 2.1 }]}>
        <Image
          source={picture}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          {...accessibility(`${label}-top-image`)}
        />
        <Heading style={styles.title} {...accessibility(`${label}-top-title`)}>
          {texts.recommendation_landing_title}
        </Heading>
        <ContentText style={styles.description} {...accessibility(`${label}-top-description`)}>
          {texts.recommendation_landing_description}
        </ContentText>
      </Arrival>
      <TopRecommendedProducts focusAreasAddressedText={texts.focus_areas_addressed} {...products} />
      <View style={styles.more} {...accessibility(`${label}-view-more`)}>
        <ContentText style={styles.moreText} {...accessibility(`${label}-view-more-text`)}>
          {texts.more_recommendations_text}
        </ContentText>
        <QVButton
          block
          variant={moreButton}
          btnText={texts.more_recommendations_button || goOn}
          onPress={() => setIsMore(true)}
          btnTextStyles={moreButton === 'contained' && styles.button}
          btnAccessibilityLabel={`${label}-view-more-btn`}
          btnTextAccessibilityLabel={`${label}-view-more-btn-text`}
        />
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  head: { gap: 4, padding: 20 },
  title: {
    fontFamily: fontFamily.bold,
    fontSize: 20,
    lineHeight: 26,
    color: colors.primaryBlack,
  },
  // Leaves the picture's right side free.
  description: {
    marginRight: 130,
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 20,
    color: colors.primaryBlack,
  },
  more: { alignItems: 'center', gap: 16, padding: 20, backgroundColor: colors.white },
  moreText: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  button: { textTransform: 'uppercase' },
})
