import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'

type Props = { picture?: Picture; title: string; text: string }

/** What was done and when, on a picture as wide as the page. */
export function TopPicture({ picture, title, text }: Props) {
  const { width } = useWindowDimensions()
  return (
    // A long name makes it taller.
    <View style={[styles.block, { minHeight: width / 1.8 }]}>
      <Image source={pictureSource(picture)} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Heading style={styles.title}>{title}</Heading>
      <Text style={styles.text}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 20,
    // Until the picture has come, and where there is none
    backgroundColor: colors.neutral70,
  },
  title: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.white },
  text: { ...textStyles.bodyMediumBold, textAlign: 'center', color: colors.white },
})
