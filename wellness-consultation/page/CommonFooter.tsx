/*
 * Draws the button at the foot of a wellness page and leaves its wording, colours and action to
 * the caller. The bar adds the bottom safe area around it, so that the button stays clear of the
 * phone's edge.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, Text, type TextStyle, TouchableOpacity } from 'react-native'

type Props = {
  text: string | undefined
  /**
   * Without it the button is still drawn, but disabled.
   */
  onPress?: () => void
  /**
   * Also the colour of the border, which shows only when `borderWidth` is given.
   */
  textColor?: string
  bgColor?: string
  /** Of the bar around the button; transparent when not given */
  containerBg?: string
  borderWidth?: number
  textDecorationLine?: TextStyle['textDecorationLine']
}

/** The last element of a wellness page: one wide button, in a bar that reaches the phone's edge */
export const CommonFooter = ({
  text,
  onPress,
  textColor,
  bgColor,
  containerBg,
  borderWidth,
  textDecorationLine,
}: Props) => (
  <SafeArea
    edges={['bottom']}
    style={{ backgroundColor: containerBg }}
    {...accessibility('wellness-common-footer-container')}
  >
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.button, { backgroundColor: bgColor, borderWidth, borderColor: textColor }]}
      {...accessibility('wellness-common-footer-btn')}
    >
      <Text
        style={[styles.label, { color: textColor, textDecorationLine }]}
        {...accessibility('wellness-common-footer-text')}
      >
        {text}
      </Text>
    </TouchableOpacity>
  </SafeArea>
)

/**
 * At normal text size one line needs 20 + 2 × 12 = 44, so `minHeight` lifts the button to 50; a
 * label of two lines makes it grow to 64.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    justifyContent: 'center',
    marginVertical: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
  },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.5,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
})
