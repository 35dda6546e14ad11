/*
 * Draws a press button that swaps its label for a spinner while its own press is being handled.
 * The one piece of state, `isBusy`, is set before `onPress` is awaited and cleared after it; the
 * guard in `press` and the drawing both read it.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { useState } from 'react'
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { LightTheme } from '../look/feedTheme'

type Props = {
  label: string
  disabled?: boolean
  /** Until the promise that it may give back ends, the button is busy, and another press does nothing. */
  onPress: () => unknown
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** Puts a card's product into the cart. */
export function CartButton({ label, disabled, onPress, style, textStyle }: Props) {
  const [isBusy, setIsBusy] = useState(false)

  async function press() {
    if (isBusy) return
    setIsBusy(true)
    try {
      // A plain value can be awaited too, and then the button is free again almost at once. If
      // `onPress` throws or its promise is rejected, `finally` still frees the button.
      await onPress()
    } finally {
      setIsBusy(false)
    }
  }

  // Being busy does not set `disabled`, so the button keeps its full opacity then. The
  // accessibility label stays while the spinner replaces the text.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={isBusy}
      disabled={disabled}
      onPress={press}
      style={[styles.button, disabled && styles.disabled, style]}
      {...accessibility('product-add-to-cart-button')}
    >
      {isBusy ? (
        <ActivityIndicator color={LightTheme.colors.white} />
      ) : (
        <Text style={[styles.text, textStyle]}>{label}</Text>
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 12,
    padding: 8,
    backgroundColor: LightTheme.colors.primaryBlack,
  },
  text: {
    fontFamily: FontFamily.primary_bold,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: LightTheme.colors.white,
  },
  disabled: { opacity: 0.4 },
})
