import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { useLive } from '@qv/mobile-ui/base/useAnnounced'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

type Props = {
  headline?: string
  subHeadline?: string
  /** Between the texts and the picture, such as a `FlashProgress` */
  middle?: ReactNode
  picture?: Picture
  /** Below the picture */
  note?: string
  /** Below the note */
  children?: ReactNode
}

/** How far the work on a device has come, in white on the page's strong colour. */
export function FlashLayout({ headline, subHeadline, middle, picture, note, children }: Props) {
  const { height } = useWindowDimensions()
  const live = useLive([headline, subHeadline].filter(Boolean).join('\n'))
  return (
    <FormScroll contentContainerStyle={styles.content}>
      <View {...live} style={styles.texts}>
        <Heading style={styles.headline}>{headline}</Heading>
        <ContentText style={styles.subHeadline}>{subHeadline}</ContentText>
      </View>
      {middle}
      {picture && (
        <Image
          source={pictureSource(picture)}
          contentFit="contain"
          // On a short phone the note would lie out of sight.
          style={[styles.picture, { width: height < 700 ? '55%' : '80%' }]}
        />
      )}
      <ContentText style={styles.note}>{note}</ContentText>
      {children}
    </FormScroll>
  )
}

const centred = { color: colors.white, textAlign: 'center' } as const

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 20,
    paddingVertical: 24,
    paddingHorizontal: 20,
  },
  texts: { alignSelf: 'stretch', gap: 12 },
  headline: { ...textStyles.headlineLarge_H4, ...centred },
  subHeadline: { ...textStyles.bodyMediumBold, ...centred },
  picture: { maxWidth: 320, aspectRatio: 125 / 134 },
  note: { ...textStyles.bodyMedium, ...centred },
})
