/*
 * Draws the bar at the foot of a page: a View whose background runs down to the phone's edge, a
 * safe area inside it that pads the bottom alone, and in that a full-width button with the
 * caller's children under it. It holds no state: the page gives it the press handler, the colours
 * and whether it is disabled. What it looks up itself is the shared text that stands in for a
 * missing label.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { ComponentRef, ReactElement, ReactNode, Ref } from 'react'
import { StyleSheet, type TextStyle, View } from 'react-native'

type Props = {
  /**
   * Undefined and an empty string both fall back to the shared text, since `||` decides, so the
   * button still says something while a page's content lacks its label.
   */
  text: string | undefined
  onPress: () => void
  bgColor?: string
  /**
   * Colours the border too, so a border has the tone of the text.
   */
  textColor?: string
  /** Of the bar around the button */
  containerBg?: string
  borderWidth?: number
  /**
   * Setting it, even to 'none', lowers the line height of the text from 20 to 16.
   */
  textDecorationLine?: TextStyle['textDecorationLine']
  /** At the right of the text */
  icon?: ReactElement
  disabled?: boolean
  /** Below the button, in the same bar */
  children?: ReactNode
  /** The bar */
  ref?: Ref<ComponentRef<typeof View>>
}

/** The last element of a page: one wide button, in a bar that reaches the phone's edge */
export function CommonFooter({
  text,
  onPress,
  bgColor = colors.primaryBlack,
  textColor = colors.white,
  containerBg = colors.white,
  borderWidth,
  textDecorationLine,
  icon,
  disabled,
  children,
  ref,
}: Props) {
  // Read even when `text` is given, because a hook must not be called conditionally.
  const goOn = useSharedText('continue', 'Continue')
  return (
    <View
      ref={ref}
      style={[styles.bar, { backgroundColor: containerBg }]}
      {...accessibility('skin-common-footer-container')}
    >
      <SafeArea edges={['bottom']}>
        <View style={styles.content}>
          <QVButton
            block
            btnText={text || goOn}
            onPress={onPress}
            disabled={disabled}
            icon={icon}
            iconPosition="right"
            adjustsFontSizeToFit={false}
            btnStyles={{ backgroundColor: bgColor, borderWidth, borderColor: textColor }}
            btnTextStyles={[
              textStyles.labelSmall,
              { color: textColor, textDecorationLine, lineHeight: textDecorationLine ? 16 : 20 },
            ]}
            btnAccessibilityLabel="skin-footer-right-btn"
            btnTextAccessibilityLabel="skin-common-footer-text"
          />
          {children}
        </View>
      </SafeArea>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { boxShadow: '0 -2px 4px rgba(23, 23, 23, 0.1)' },
  content: { gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
})
