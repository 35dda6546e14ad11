/*
 * Lays the toggles and, under them, a white bar with the button that goes on, along the lower edge
 * of the camera. Everything but `onNext` is handed to `AssessmentToggle` unchanged.
 */
import { Arrival } from '@qv/common-consultation/Arrival'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssessmentToggle } from './AssessmentToggle'
import { useLowerEdge } from './useLowerEdge'

type Props = ComponentProps<typeof AssessmentToggle> & { onNext?: () => void }

export function AssessmentToggleOverlay({ onNext, ...toggles }: Props) {
  // Used as padding within the bar and not as a margin, so the white reaches the lower edge while
  // the button stays above it.
  const paddingBottom = useLowerEdge()
  return (
    <Arrival style={styles.foot}>
      <AssessmentToggle {...toggles} />
      <View style={[styles.bar, { paddingBottom }]}>
        <QVButton block btnText={toggles.content.continue || 'Continue'} onPress={onNext} />
      </View>
    </Arrival>
  )
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  bar: { paddingTop: 16, paddingHorizontal: 20, backgroundColor: colors.white },
})
