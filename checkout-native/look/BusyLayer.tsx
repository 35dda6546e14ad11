/*
 * Lays a faint grey sheet with a spinner, and a text if there is one, over its parent. It fills
 * the parent rather than the window, so it belongs in the outermost view of a screen, after the
 * content that it is to cover.
 */
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { Spinner } from '@qv/mobile-ui/base/Spinner'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { themes } from './theme'

type Props = {
  testId: string
  /** Why that takes so long */
  text?: string
}

/** Over a whole screen while a service is asked: nothing below can be touched. */
export const BusyLayer = ({ testId, text }: Props) => (
  <View style={styles.layer} {...accessibility(testId)}>
    <Spinner size="xl" style={styles.spinner} />
    {text && <AlertText style={styles.text}>{text}</AlertText>}
  </View>
)

/**
 * The spinner must not grow, or it would push the text away from the middle. The text has a white
 * box because the screen shows through the sheet.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: 'rgba(52, 52, 52, 0.1)',
  },
  spinner: { flexGrow: 0 },
  text: {
    ...textStyles.bodyMedium,
    marginHorizontal: 24,
    padding: 16,
    borderRadius: 4,
    textAlign: 'center',
    backgroundColor: themes.colors.white,
  },
})
