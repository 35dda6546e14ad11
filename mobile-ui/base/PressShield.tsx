import { phone } from '@qv/platform/phone'
import { StyleSheet, View } from 'react-native'
import { useIsScreenInView, useIsScreenSliding } from '../navigation'
import { usePressPause } from './PressPause'

type Props = { isInView?: boolean; ms?: number }

/**
 * Lies unseen over what has just come into view, as its last neighbour, and takes the first presses:
 * the second one of a double press would act on what nobody has read yet. The keyboard and the back
 * key work at once. So do screen readers, which on iPhones press where an element lies.
 */
export const PressShield = ({ isInView = true, ms }: Props) =>
  usePressPause(isInView, ms) &&
  !phone.screenReader && <View aria-hidden collapsable={false} style={styles.shield} />

/** The one of questions, sheets and panels, which take longer to notice than a page. */
export const QuestionShield = ({ isInView }: Props) => <PressShield isInView={isInView} ms={600} />

/** The one of a screen. It waits for the end of its slide, if the phone tells of that in time. */
export function PageShield() {
  const isInView = useIsScreenInView()
  const isSliding = useIsScreenSliding()
  return <PressShield key={`${isSliding}`} isInView={isInView} ms={isSliding ? 1000 : undefined} />
}

const styles = StyleSheet.create({
  // Above floating headers, too
  shield: { ...StyleSheet.absoluteFill, zIndex: 9999, elevation: 9999 },
})
