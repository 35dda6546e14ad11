/*
 * Draws underlined text in a touch area at least as tall as a default button, and calls `onPress`
 * without the press event.
 */
import { accessibility } from '@qv/services/accessibility'
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity } from 'react-native'
import { Layout } from '../page/layout'
import { colors } from '../tokens/colors'

/**
 * `textStyle` is applied after the link's own text style, so it wins where both set the same
 * property.
 */
type Props = { text?: string; onPress: () => void; textStyle: StyleProp<TextStyle>; label: string }

/** An underlined text that is pressed, below the buttons of an alert. */
export const TextLink = ({ text, onPress, textStyle, label }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={() => onPress()}
    style={styles.target}
    {...accessibility(label)}
  >
    <Text style={[styles.text, textStyle]}>{text}</Text>
  </TouchableOpacity>
)

/**
 * A minimum height, not a fixed one, lets text of several lines grow.
 */
const styles = StyleSheet.create({
  target: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    marginTop: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { color: colors.primaryBlack, textAlign: 'center', textDecorationLine: 'underline' },
})
