/*
 * Draws a button with a label and an optional icon, either filled or outlined. The label goes
 * through `capitalize`, unless that is turned off, and then to `FittingText`, which may shrink it
 * to the width that is left. Styles are laid in a fixed order: the base, the variant, the
 * caller's, and for a disabled button the fading.
 */
import type { ReactElement } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native'
import { accessibility } from '../accessibility'
import { colors } from '../tokens/colors'
import { fontFamily } from '../tokens/typography'
import { capitalize } from './capitalize'
import { FittingText } from './FittingText'

type Props = {
  onPress?: (event: GestureResponderEvent) => void
  /**
   * "SAVE Changes" is shown as "Save changes"; in German only the first letter is touched, so
   * capitals further on stay.
   */
  btnText?: string
  variant?: 'contained' | 'outlined'
  /** Stretches across the parent's width */
  block?: boolean
  icon?: ReactElement
  /**
   * Anything but 'right', also nothing at all, puts the icon on the left.
   */
  iconPosition?: 'left' | 'right'
  disabled?: boolean
  /** Shrinks a long text instead of cutting it */
  adjustsFontSizeToFit?: boolean
  /** Shows the text as it is; else it gets one capital at its start and none after */
  disableAutoCapitalize?: boolean
  /**
   * Can change all of the look except the opacity of a disabled button, which is set after it.
   */
  btnStyles?: StyleProp<ViewStyle>
  /**
   * Comes last on the label. A `fontSize` given here is also the size from which the text starts
   * to shrink.
   */
  btnTextStyles?: StyleProp<TextStyle>
  btnAccessibilityLabel?: string
  btnTextAccessibilityLabel?: string
}

/** The app's standard button. */
export function QVButton({
  onPress,
  btnText = '',
  variant = 'contained',
  block = false,
  icon,
  iconPosition,
  disabled = false,
  adjustsFontSizeToFit = true,
  disableAutoCapitalize = false,
  btnStyles,
  btnTextStyles,
  btnAccessibilityLabel,
  btnTextAccessibilityLabel,
}: Props) {
  const look = looks[variant] ?? looks.outlined
  // The icon stays the first child and the row is reversed instead, which is why its margin then
  // belongs on its left.
  const iconLast = iconPosition === 'right'
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        iconLast && styles.iconLast,
        look.button,
        block && styles.block,
        btnStyles,
        disabled && styles.disabled,
      ]}
      {...accessibility(btnAccessibilityLabel)}
    >
      {icon && <View style={iconLast ? styles.iconAfter : styles.iconBefore}>{icon}</View>}
      <FittingText
        fits={adjustsFontSizeToFit}
        style={[styles.label, look.label, block && !icon && styles.stretched, btnTextStyles]}
        {...accessibility(btnTextAccessibilityLabel)}
      >
        {disableAutoCapitalize ? btnText : capitalize(btnText)}
      </FittingText>
    </TouchableOpacity>
  )
}

/**
 * The outlined button keeps the base padding of 16 and adds a border of 1; the filled one has no
 * border and takes 17. Both thus come to the same height, so change these numbers together.
 */
const looks = {
  contained: {
    button: { backgroundColor: colors.primaryBlack, paddingVertical: 17 },
    label: { color: colors.white },
  },
  outlined: {
    button: { backgroundColor: 'transparent', borderColor: colors.primaryBlack, borderWidth: 1 },
    label: { color: colors.primaryBlack },
  },
} satisfies Record<string, { button: ViewStyle; label: TextStyle }>

/**
 * `flexShrink` lets a long label give way beside an icon; without it the text would push past the
 * button's edge.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 16,
    paddingHorizontal: 14,
    borderRadius: 4,
    minHeight: 50,
  },
  iconLast: { flexDirection: 'row-reverse' },
  block: { alignSelf: 'stretch', width: '100%' },
  disabled: { opacity: 0.5 },
  iconBefore: { marginRight: 8 },
  iconAfter: { marginLeft: 8 },
  label: {
    flexShrink: 1,
    fontFamily: fontFamily.bold,
    fontSize: 14,
    letterSpacing: 0.5,
    textAlign: 'center',
  },
  stretched: { alignSelf: 'stretch' },
})
