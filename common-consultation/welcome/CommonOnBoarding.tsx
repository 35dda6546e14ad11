import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageDots } from '@qv/mobile-ui/pager/PageDots'
import { Pager } from '@qv/mobile-ui/pager/Pager'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'
import { slideLines } from './slideLines'

export type Slide = Fields<{ title: string; description: string; imageConnection: Picture }>

type Props = {
  item?: Slide[] | null
  /** Of the dots on each slide */
  count: number
}

const label = 'common-onboarding'

/** What a consultation is about, as slides that the person turns. */
export function CommonOnBoarding({ item, count }: Props) {
  const slides = item ?? []
  const [page, setPage] = useState(0)
  return (
    <View style={styles.fill} {...accessibility(`${label}-container`)}>
      <Pager
        count={slides.length}
        page={page}
        onTurn={setPage}
        label={`${label}-list`}
        renderPage={(index, height) => {
          const { title, description, imageConnection } = slides[index] ?? {}
          const picture = pictureSource(imageConnection ?? undefined)
          const [line, subLine] = slideLines(description, index)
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
                <PageDots count={count} current={index} looks={dots} />
              </View>
              <View style={styles.texts}>
                <Heading style={styles.title} {...accessibility(`${label}-title-${index}`)}>
                  {title}
                </Heading>
                <ContentText
                  style={styles.text}
                  {...accessibility(`${label}-description-${index}`)}
                >
                  {line}
                </ContentText>
                <ContentText
                  style={styles.text}
                  {...accessibility(`${label}-sub-description-${index}`)}
                >
                  {subLine}
                </ContentText>
              </View>
            </ScrollView>
          )
        }}
      />
    </View>
  )
}

const dots = {
  current: { backgroundColor: colors.primaryBlack },
  other: { backgroundColor: colors.neutral400 },
}

const centred = { textAlign: 'center', color: colors.primaryBlack } as const

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.white },
  picture: { width: '100%', aspectRatio: 1.25 },
  slide: { gap: 20, paddingBottom: 20 },
  textsAlone: { paddingTop: 20 },
  texts: { gap: 12, paddingHorizontal: 20 },
  title: { ...textStyles.headlineLarge_H4, ...centred },
  text: { ...textStyles.bodyLarge, ...centred },
})
