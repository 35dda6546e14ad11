/*
 * Draws one slide of the onboarding: a picture, the dots that show the place among the slides, and
 * a title with a description. The parent holds `activeIndex`; each slide compares it with its own
 * `index` and fades its texts in or out when the outcome changes. Picture and dots stay outside
 * the fade, so they keep their full strength while the slide is moved. A slide without a picture
 * gets space above the dots instead.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import type { OnboardingPage } from '../content/consultationPages'

/**
 * `slides` may be missing from a page, so that case is taken off the type before `[number]` picks
 * the type of one entry.
 */
type SlideContent = NonNullable<OnboardingPage['slides']>[number]

type Props = {
  item: SlideContent
  index: number
  /** The slide in view */
  activeIndex: number
  slides: SlideContent[]
}

/** In milliseconds */
const fade = { in: 700, out: 500 }
/** Of the height of the screen */
const pictureShare = 0.43

/** A picture, and what there is to say to it while the slide is in view */
export function OnboardingSlide({ item, index, activeIndex, slides }: Props) {
  // The hook renders again when the window changes size, so the picture keeps its share of the
  // height: 800 gives 0.43 × 800 = 344.
  const { height } = useWindowDimensions()
  const picture = pictureSource(item.imageConnection)
  const isActive = index === activeIndex
  // Only the first render uses this start value. A slide that is mounted in view therefore shows
  // its texts at once, and one mounted out of view does not flash them.
  const opacity = useSharedValue(isActive ? 1 : 0)
  useEffect(() => {
    const duration = isActive ? fade.in : fade.out
    // The timing starts from the present opacity, so a swipe back halfway turns the fade round
    // without a jump.
    opacity.set(withTiming(isActive ? 1 : 0, { duration }))
  }, [opacity, isActive])
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <ScrollView
      nestedScrollEnabled
      alwaysBounceVertical={false}
      contentContainerStyle={[styles.slide, !picture && styles.textsAlone]}
    >
      {picture && (
        <Image
          source={picture}
          contentFit="cover"
          accessibilityLabel=""
          style={{ width: '100%', height: pictureShare * height }}
          {...accessibility(`onboarding-slide-image-${index}`)}
        />
      )}
      <PageDots count={slides.length} current={activeIndex} looks={dots} />
      <Animated.View style={[styles.texts, fading]}>
        <Heading style={styles.title} {...accessibility(`onboarding-slide-title-${index}`)}>
          {item.title}
        </Heading>
        <ContentText
          style={styles.text}
          {...accessibility(`onboarding-slide-description-${index}`)}
        >
          {item.description}
        </ContentText>
      </Animated.View>
    </ScrollView>
  )
}

const dot = { width: 8, height: 8 }
const dots = {
  current: { ...dot, backgroundColor: colors.primaryBlack },
  other: { ...dot, backgroundColor: colors.neutral30, opacity: 0.8 },
}

const centred = { textAlign: 'center', color: colors.primaryBlack } as const

const styles = StyleSheet.create({
  slide: { gap: 20, paddingBottom: 20 },
  textsAlone: { paddingTop: 20 },
  texts: { gap: 12, paddingHorizontal: 20 },
  title: { ...textStyles.headlineLarge_H4, ...centred },
  text: { ...textStyles.bodyMedium, ...centred },
})
