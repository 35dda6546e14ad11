/*
 * Draws one button of the bar under the page, filled when it is the main one and outlined
 * otherwise. The caller decides on its state, and the host's styles go over the button's own.
 * While busy it shows a spinner in place of the label, but its accessibility label still names the
 * action and the price.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { ActivityIndicator, StyleSheet, Text, TouchableOpacity } from 'react-native'
import { useLook } from '../look/LookContext'

type Props = {
  label: string
  /** Behind the label */
  price?: string
  /** The others are outlined. */
  isMain?: boolean
  /** Its last press is still at work, and another one does nothing. */
  isBusy?: boolean
  disabled: boolean
  /**
   * Still called while isBusy, as only disabled stops a press; the caller has to ignore a second
   * one.
   */
  onPress: () => void
  /**
   * The first part of the host's style names: "share" reads shareButtonStyle and
   * shareButtonTextStyle.
   */
  look: 'addToOffer' | 'share' | 'tryOut'
  testId?: string
}

/** A button under the page */
export function PageButton({
  label,
  price,
  isMain,
  isBusy,
  disabled,
  onPress,
  look,
  testId,
}: Props) {
  const { colors, custom } = useLook()
  // Being disabled is asked first, so it greys a main button too. Label and spinner share this
  // colour.
  const color = disabled ? colors.lightGrey : isMain ? colors.icon : colors.primaryText
  const box = isMain
    ? { backgroundColor: disabled ? colors.greyTwo : colors.primary }
    : { borderWidth: 1, borderColor: disabled ? colors.lightGrey : colors.primary }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={price ? `${label} ${price}` : label}
      aria-busy={isBusy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, box, custom[`${look}ButtonStyle`]]}
      {...accessibility(testId)}
    >
      {isBusy ? (
        <ActivityIndicator color={color} />
      ) : (
        <Text style={[styles.label, { color }, custom[`${look}ButtonTextStyle`]]}>
          {label}
          {price && <Text style={styles.price}>{` ${price}`}</Text>}
        </Text>
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.5,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  price: { fontSize: 16 },
})
