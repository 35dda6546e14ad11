/*
 * Covers the camera's page while a photo is analysed: a half-transparent black layer with a white
 * box in its middle, which holds two texts from the content and a moving picture. It keeps no
 * state and takes no presses of its own; its owner decides how long it stays.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { AnalyzingLoading } from '../artwork/AnalyzingLoading'
import type { CameraContent } from '../cameraContent'

export const AnalyzeOverlay = ({ content }: { content: CameraContent }) => (
  <View style={styles.dimmed}>
    <Arrival style={styles.box}>
      <ContentText style={[textStyles.labelMedium, styles.text]}>{content.analyzing}</ContentText>
      <ContentText style={[textStyles.bodyMedium, styles.text]}>{content.wait}</ContentText>
      <AnalyzingLoading size={120} />
    </Arrival>
  </View>
)

/**
 * The box's padding counts towards its width, so 262 less twice 24 leaves 214 for the texts and
 * the picture of 120.
 */
const styles = StyleSheet.create({
  dimmed: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  box: {
    width: 262,
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
  text: { textAlign: 'center', color: colors.primaryBlack },
})
