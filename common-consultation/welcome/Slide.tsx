/*
 * Draws one page of the onboarding: the picture if there is one, the dots, a title and up to two
 * lines of text. The index decides which dot is marked, what the test identifiers end in and
 * whether linesOf splits the description. The pager's height goes into the limit for the picture,
 * and whatever does not fit scrolls.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'

/**
 * Editors may leave out each of these; a slide with none of them still shows its dots.
 */
export type SlideContent = Fields<{
  title: string
  description: string
  imageConnection: Picture
}>

type Props = SlideContent & {
  /** Its place in the row */
  index: number
  /**
   * The same on each slide of a row, while `index` moves the mark. It counts from 1 and the index
   * from 0, so the last slide of three has index 2.
   */
  dotCount: number
  /** Of the room that it has */
  height: number
}

/**
 * Begins the test identifiers, which end in the index: the first slide's title is
 * "common-onboarding-title-0".
 */
const label = 'common-onboarding'

export function Slide({ title, description, imageConnection, index, dotCount, height }: Props) {
  // Turns null into undefined. Without a picture the texts get padding at the top instead.
  const picture = pictureSource(imageConnection ?? undefined)
  // At index 2, "One. Two. Three." gives "One" and " Two", with the space kept, and the third
  // sentence is dropped. At other places the whole text is `line`, and `subLine` is undefined.
  const [line, subLine] = linesOf(description, index)
  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={[styles.slide, !picture && styles.textsAlone]}
      {...accessibility(`${label}-list-item-${index}`)}
    >
      {picture && (
        <Image
          source={picture}
          contentFit="cover"
          accessibilityLabel=""
          style={[styles.picture, { maxHeight: height / 2 }]}
          {...accessibility(`${label}-image-${index}`)}
        />
      )}
      <View {...accessibility(`${label}-pagination-${index}`)}>
        <PageDots count={dotCount} current={index} looks={dots} />
      </View>
      <View style={styles.texts}>
        <Heading style={styles.title} {...accessibility(`${label}-title-${index}`)}>
          {title}
        </Heading>
        <ContentText style={styles.text} {...accessibility(`${label}-description-${index}`)}>
          {line}
        </ContentText>
        <ContentText style={styles.text} {...accessibility(`${label}-sub-description-${index}`)}>
          {subLine}
        </ContentText>
      </View>
    </ScrollView>
  )
}

/** The first two sentences of the third slide stand on lines of their own, without full stops. */
const linesOf = (description: string | null | undefined, index: number) =>
  index === 2 ? (description ?? '').split('.').slice(0, 2) : [description]

const dots = {
  current: { backgroundColor: colors.primaryBlack },
  other: { backgroundColor: colors.neutral400 },
}

/**
 * Without `as const` the alignment would widen to `string`, which the text styles below do not
 * accept.
 */
const centred = { textAlign: 'center', color: colors.primaryBlack } as const

/**
 * The picture's height follows from its width, up to half the page: 400 wide asks for 400 / 1.25 =
 * 320, but on a page 600 high it is held to 300.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1.25 },
  slide: { gap: 20, paddingBottom: 20 },
  textsAlone: { paddingTop: 20 },
  texts: { gap: 12, paddingHorizontal: 20 },
  title: { ...textStyles.headlineLarge_H4, ...centred },
  text: { ...textStyles.bodyLarge, ...centred },
})
