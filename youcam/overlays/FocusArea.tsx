import { screenReader } from '@qv/platform/screenReader'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { OvalIndicator } from '../artwork/OvalIndicator'
import type { CameraContent } from '../cameraContent'
import type { Feedback } from '../steps/feedbackOf'
import { PhotoViability } from './PhotoViability'
import { Timer } from './Timer'

type Props = {
  countdown: boolean
  onCountdown: () => void
  content: CameraContent
  feedback: Feedback
}

/** The oval for the face and, in it, what to change or how long to hold still */
export function FocusArea({ countdown, onCountdown, content, feedback }: Props) {
  const { width, height } = useWindowDimensions()
  return (
    <View style={styles.area} pointerEvents="none">
      <View style={[styles.guide, { width, height: 0.45 * height }]}>
        <OvalIndicator width={width} height={0.45 * height} />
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
  guide: { position: 'absolute', top: '40%', transform: 'translateY(-50%)' },
  words: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
})
