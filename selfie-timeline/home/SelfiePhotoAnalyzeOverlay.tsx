/*
 * Stacks a heading, a line of text and a picture in the middle of a tinted box. It holds no state
 * and runs no timer: what it shows is handed in, and it stays for as long as its parent draws it.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import { Color } from '../selfies/Color'

type Props = {
  compareAnimationTitle?: string
  compareAnimationSubtitle?: string
  /**
   * Undefined where the page's content has no such picture. The style fixes 180 by 180 points all
   * the same.
   */
  compareAnimatedImage?: string
}

/** Fills its box while two selfies are got ready for the comparison. */
export const SelfiePhotoAnalyzeOverlay = ({
  compareAnimationTitle,
  compareAnimationSubtitle,
  compareAnimatedImage,
}: Props) => (
  <View style={styles.column}>
    <Heading style={[textStyles.bodyLargeBold, styles.text]}>{compareAnimationTitle}</Heading>
    <Text style={[textStyles.bodyMedium, styles.text]}>{compareAnimationSubtitle}</Text>
    <Image source={compareAnimatedImage} contentFit="contain" style={styles.picture} />
  </View>
)

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.PRIMARY_GHOST,
  },
  text: { textAlign: 'center', color: Color.PRIMARY_BLACK },
  picture: { width: 180, height: 180 },
})
