/*
 * Draws the button of a slide in the colours of the given look, or nothing where the text is
 * missing or empty.
 */
import { textStyles } from '@qv/mobile-ui'
import { Pressable, type PressableProps, StyleSheet, Text, type ViewStyle } from 'react-native'
import type { Look } from './look'

type Props = Omit<PressableProps, 'style' | 'children'> & {
  look: Look
  /** Without a text there is no button. */
  text: string | undefined
  style: ViewStyle
}

/**
 * The caller's style comes last and wins over the shared one. The other props are spread after the
 * role and may replace it, but their type leaves out style and children.
 */
export const SlideButton = ({ look, text, style, ...props }: Props) =>
  text ? (
    <Pressable
      accessibilityRole="button"
      style={[styles.button, { backgroundColor: look.button }, style]}
      {...props}
    >
      <Text numberOfLines={1} style={[textStyles.labelSmall, { color: look.label }]}>
        {text}
      </Text>
    </Pressable>
  ) : null

const styles = StyleSheet.create({
  button: { height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
})
