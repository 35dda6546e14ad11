/*
 * Draws one row with the error text and a round close button. It keeps no state: pressing the
 * button calls `hideError`, and the row goes when the owner of the message stops rendering it.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { texts } from './texts'

type Props = { errorMessage: string; hideError: () => void }

/** Says under a section that it was not saved, until it is closed. */
export const ErrorMessage = ({ errorMessage, hideError }: Props) => (
  <View style={styles.row}>
    <AlertText style={styles.message}>{errorMessage}</AlertText>
    <Pressable
      accessibilityRole="button"
      aria-label={texts.close}
      hitSlop={12}
      style={styles.close}
      onPress={hideError}
    >
      <Text style={styles.cross}>X</Text>
    </Pressable>
  </View>
)

/**
 * The message may shrink, so a long text wraps instead of pushing the button out. The button is 20
 * wide with a radius of 10, which makes it a circle; the hit slop of 12 on each side brings its
 * touch area to 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  message: { flexShrink: 1, ...textStyles.bodyMedium, color: colors.errorMain },
  close: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.errorMain,
  },
  cross: { ...textStyles.bodyXSmallBold, letterSpacing: 0, color: colors.errorMain },
})
