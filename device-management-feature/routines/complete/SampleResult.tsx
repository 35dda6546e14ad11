/*
 * Shows a headline and a text in white over a picture, which is covered by a layer of the device's
 * colour.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { ImageBackground } from 'expo-image'
import { StyleSheet, View } from 'react-native'

/**
 * All but the colour may be absent, since the page has no defaults for them.
 */
type Props = { picture?: Picture; headline?: string; text?: string; color: string }

/** In place of a score after the first routine, which does not count */
export const SampleResult = ({ picture, headline, text, color }: Props) => (
  <ImageBackground source={pictureSource(picture)} contentFit="cover">
    <View style={[styles.layer, { backgroundColor: addAlpha(color, 0.8) }]}>
      <Heading style={styles.headline}>{headline}</Heading>
      <ContentText style={styles.text}>{text}</ContentText>
    </View>
  </ImageBackground>
)

/**
 * The minimum height keeps the card's shape when texts are missing. The layer lets a fifth of the
 * picture through, which keeps white letters readable on a bright one.
 */
const styles = StyleSheet.create({
  layer: { minHeight: 200, justifyContent: 'center', gap: 12, padding: 24 },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.white },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.white },
})
