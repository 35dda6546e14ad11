/*
 * Puts together what lies on the live picture: the engine's checks at the top, the oval in the
 * middle and an instruction at the bottom. The feedback goes to the bar for its colours and to the
 * oval for its words. The bar's measured height comes back through state, and the oval uses it to
 * stay clear.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { CameraContent } from '../cameraContent'
import type { Feedback } from '../steps/feedbackOf'
import { FocusArea } from './FocusArea'
import { onPicture } from './onPicture'
import { TopBar } from './TopBar'
import { useLowerEdge } from './useLowerEdge'

type Props = {
  onCountdown: () => void
  feedback: Feedback
  countdown: boolean
  content: CameraContent
}

export function PreviewOverlay({ onCountdown, feedback, countdown, content }: Props) {
  const paddingBottom = useLowerEdge()
  // Stays 0 until the bar's first layout, so the oval may be placed once more just after the first
  // draw.
  const [barHeight, setBarHeight] = useState(0)
  return (
    <Arrival style={styles.layer} pointerEvents="none">
      <FocusArea
        above={barHeight}
        countdown={countdown}
        onCountdown={onCountdown}
        content={content}
        feedback={feedback}
      />
      <TopBar
        feedback={feedback}
        content={content}
        onLayout={({ nativeEvent: { layout } }) => setBarHeight(layout.height)}
      />
      {!countdown && (
        <ContentText
          numberOfLines={5}
          style={[styles.instruction, { marginBottom: paddingBottom }]}
        >
          {content.instruction}
        </ContentText>
      )}
    </Arrival>
  )
}

/**
 * The oval is positioned absolutely and takes no part in `space-between`: that sends the bar to
 * the top and the instruction to the bottom. During the countdown the instruction goes and the bar
 * stays where it is.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'space-between' },
  instruction: {
    ...textStyles.bodyLargeBold,
    ...onPicture,
    marginHorizontal: 24,
    textAlign: 'center',
  },
})
