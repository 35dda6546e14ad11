/*
 * Draws a round icon button that is announced as a plain button or as a switch, depending on isOn.
 */
import type { VectorIconProps } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { ComponentType } from 'react'
import { Pressable, StyleSheet } from 'react-native'

type Props = {
  /** Its test identifier */
  label: string
  /** What a screen reader says */
  name?: string
  icon: ComponentType<VectorIconProps>
  /**
   * The diameter; half of it is the corner radius. The icon stays at 24 whatever the size.
   */
  size?: number
  /**
   * Of the icon, and ignored while the button is disabled.
   */
  color?: string
  backgroundColor?: string
  disabled?: boolean
  /** For one that switches something on and off */
  isOn?: boolean
  onPress: () => void
}

/**
 * Undefined and false differ for isOn: without it this is a button, with false a switch that is
 * off. The press event is dropped, so a handler such as insights.open is called without arguments.
 */
export const RoundButton = ({
  label,
  name,
  icon: Icon,
  size = 50,
  color = colors.primaryBlack,
  backgroundColor = colors.neutral40,
  disabled = false,
  isOn,
  onPress,
}: Props) => (
  <Pressable
    accessibilityRole={isOn === undefined ? 'button' : 'switch'}
    aria-checked={isOn}
    accessibilityLabel={name}
    disabled={disabled}
    onPress={() => onPress()}
    style={({ pressed }) => [
      styles.button,
      { width: size, height: size, borderRadius: size / 2, backgroundColor },
      pressed && styles.pressed,
    ]}
    {...accessibility(label)}
  >
    <Icon size={24} color={disabled ? colors.neutral60 : color} />
  </Pressable>
)

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
})
