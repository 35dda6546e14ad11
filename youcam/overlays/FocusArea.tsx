/*
 * Places the oval on the camera's picture and fills it with either the feedback or the countdown.
 * An empty spacer above the oval sets its height on the screen, so that it does not slide under
 * the bar at the top.
 */
import { screenReader } from '@qv/platform/screenReader'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { OvalIndicator } from '../artwork/OvalIndicator'
import type { CameraContent } from '../cameraContent'
import type { Feedback } from '../steps/feedbackOf'
import { PhotoViability } from './PhotoViability'
import { Timer } from './Timer'

type Props = {
  /** The height of what lies over the picture's upper edge */
  above: number
  /**
   * Switching this on mounts a new `Timer`, which starts from 3 again; switching it off unmounts
   * it, and `onCountdown` is then not called.
   */
  countdown: boolean
  onCountdown: () => void
  content: CameraContent
  feedback: Feedback
}

/** The oval for the face and, in it, what to change or how long to hold still */
export function FocusArea({ above, countdown, onCountdown, content, feedback }: Props) {
  const window = useWindowDimensions()
  const size = { width: window.width, height: 0.45 * window.height }
  // The spacer ends at the oval's middle, because its negative margin pulls the oval up by half.
  // In a window and area 800 high the oval is 360 and its middle lies at 320, from 140 to 500.
  // With 150 above, the minimum of 330 wins and the oval starts at 150, just under the bar.
  const half = size.height / 2
  return (
    <View style={styles.area} pointerEvents="none">
      <View style={[styles.toMiddle, { minHeight: above + half, marginBottom: -half }]} />
      <View style={size}>
        <OvalIndicator {...size} />
        <View {...screenReader.live(true)} style={[StyleSheet.absoluteFill, styles.words]}>
          {countdown ? (
            <Timer seconds={3} onCountdown={onCountdown} content={content} />
          ) : (
            <PhotoViability feedbackText={feedback.text} />
          )}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  toMiddle: { height: '40%' },
  words: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
})
