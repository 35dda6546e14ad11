/*
 * Lays the onboarding slides out as pages to turn. The nested slides are first made into one flat
 * list, whose length sets the number of pages and dots. The page turned to is kept here and handed
 * to both pager and dots, so the two agree. Background, logo and headline belong to the whole
 * onboarding and are repeated on each page, while the texts and the picture between them come from
 * the slide.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { Entry } from '@qv/services/content/contentQuery'
import type { Answer } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { KexiScoreLogo, type logoFields } from '../KexiScoreLogo'
import type { OnboardingPage, OnboardingSlide } from './kexiScoreOnboardingPage'

type Props = { page: OnboardingPage; logo: Entry<Answer<typeof logoFields>> }

export function OnboardingPager({ page, logo }: Props) {
  // Groups of slides become one list in their order: a group of A and B, one with null and one
  // with C give A, B, C. Without any groups the list is empty.
  const slides = (page.views ?? []).flatMap(it => it.view ?? [])
  const [current, setCurrent] = useState(0)
  return (
    <Pager
      count={slides.length}
      page={current}
      onTurn={setCurrent}
      renderPage={index => {
        // An index without a slide yields blank texts and no picture instead of an error. What is
        // left after the three texts goes to `SlidePicture`, which takes its two pictures from it.
        const { pre_text, title, post_text, ...pictures } = slides[index] ?? {}
        // The background comes first and fills the page, so that the scrolled content and the dots
        // are drawn over it. The dots stand outside the scroll view and stay in place while a long
        // slide moves.
        return (
          <>
            <Image
              source={pictureSource(page.background_imageConnection)}
              contentFit="cover"
              contentPosition="top"
              style={StyleSheet.absoluteFill}
            />
            <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.slide}>
              <KexiScoreLogo
                pictures={logo}
                badgeColor={colors.glisanePrimaryB}
                wordColor={colors.secondaryA80}
              />
              <Heading style={styles.headline}>{page.headline}</Heading>
              <ContentText style={styles.text}>{pre_text}</ContentText>
              <SlidePicture {...pictures} />
              <Heading level={3} style={styles.title}>
                {title}
              </Heading>
              <ContentText style={styles.text}>{post_text}</ContentText>
            </ScrollView>
            <View style={styles.dots}>
              <PageDots count={slides.length} current={current} looks={dots} />
            </View>
          </>
        )
      }}
    />
  )
}

/**
 * An icon goes before an image if a slide has both, and sits on a round badge; an image stands
 * alone. With neither, nothing is drawn.
 */
function SlidePicture({
  iconConnection,
  imageConnection,
}: Pick<OnboardingSlide, 'iconConnection' | 'imageConnection'>) {
  const icon = pictureSource(iconConnection)
  const image = pictureSource(imageConnection)
  if (icon)
    return (
      <View style={styles.badge}>
        <Image source={icon} contentFit="contain" style={styles.icon} />
      </View>
    )
  return image ? <Image source={image} contentFit="contain" style={styles.image} /> : null
}

const dots = {
  current: { backgroundColor: colors.white },
  other: { backgroundColor: colors.glisaneSecondaryGray },
}

/**
 * `as const` keeps 'center' from widening to a plain string, which the text styles below would not
 * accept.
 */
const centred = { textAlign: 'center', color: colors.white } as const

/**
 * Badge and image are both 100 wide and high, so the texts below do not shift between slides with
 * one or the other. The icon of 56 leaves 22 free on each side of the badge.
 */
const styles = StyleSheet.create({
  slide: { flexGrow: 1, alignItems: 'center', gap: 20, padding: 20 },
  headline: { ...textStyles.headlineLarge_H4, ...centred, marginTop: 24 },
  title: { ...textStyles.bodyLargeBold, ...centred },
  text: { ...textStyles.bodyMediumBold, ...centred },
  badge: {
    width: 100,
    height: 100,
    borderRadius: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.glisanePrimaryA,
  },
  icon: { width: 56, height: 56 },
  image: { width: 100, height: 100 },
  dots: { paddingVertical: 16 },
})
