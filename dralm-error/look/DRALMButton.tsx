/*
 * Draws a touchable label whose box and text styles are both looked up by type: 'card' takes
 * `cardButton` and `cardButtonTitle`. The caller's `style` and `textStyle` come last in their
 * lists, so they win where both set a property.
 */
import {
  Keyboard,
  type StyleProp,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native'
import { DRALM_Text } from './DRALM_Text'
import type { ErrorTheme } from './palettes'
import { STYLES } from './styles'

/**
 * `onPress` is typed anew without an argument, because the handler does not pass the touch event
 * on.
 */
type Props = Omit<TouchableOpacityProps, 'onPress'> & {
  label: string
  type?: 'primary' | 'secondary' | 'card'
  onPress?: () => void
  textStyle?: StyleProp<TextStyle>
  theme: ErrorTheme
}

/** A button of the error views. It takes the keyboard away first. */
export function DRALMButton({
  label,
  type = 'primary',
  onPress,
  style,
  textStyle,
  theme,
  ...props
}: Props) {
  const styles = STYLES(theme)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={() => {
        Keyboard.dismiss()
        onPress?.()
      }}
      style={[styles[`${type}Button`], style]}
      {...props}
    >
      <DRALM_Text text={label} theme={theme} style={[styles[`${type}ButtonTitle`], textStyle]} />
    </TouchableOpacity>
  )
}
