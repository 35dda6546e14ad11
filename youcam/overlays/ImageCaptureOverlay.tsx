/*
 * Offers the two ways on from a photo just taken: take another or have this one analysed. Both
 * buttons only call back, so the photo and the next step belong to the owner.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet } from 'react-native'
import type { CameraContent } from '../cameraContent'
import { useLowerEdge } from './useLowerEdge'

type Props = { onRetake: () => void; onAnalyze: () => void; content: CameraContent }

export function ImageCaptureOverlay({ onRetake, onAnalyze, content }: Props) {
  // A padding below the buttons, since the bar itself is fixed to the very bottom.
  const paddingBottom = useLowerEdge()
  return (
    <Arrival style={[styles.bar, { paddingBottom }]}>
      <QVButton
        btnText={content.retake || 'Retake'}
        btnStyles={[styles.button, styles.retake]}
        btnTextStyles={styles.retakeText}
        onPress={onRetake}
      />
      <QVButton
        btnText={content.analyze || 'Use Photo'}
        btnStyles={styles.button}
        onPress={onAnalyze}
      />
    </Arrival>
  )
}

/**
 * The bar has no background, so the buttons lie on the photo. They share its width evenly: a bar
 * of 390 less 40 of padding and 12 of gap gives each 169.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 20,
  },
  button: { flex: 1 },
  retake: { backgroundColor: colors.white },
  retakeText: { color: colors.black },
})
