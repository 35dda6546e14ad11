/*
 * Draws a button in one of two looks, filled or outlined, with an optional icon before its text.
 * The look is chosen once and gives the frame, the text and the icon their colours, so these
 * match. Everything else a touchable takes is passed on to it.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, Text, TouchableOpacity, type TouchableOpacityProps } from 'react-native'

/**
 * `style` and `children` are left out because the button sets both itself.
 */
type Props = Omit<TouchableOpacityProps, 'style' | 'children'> & {
  text: string
  /** The test identifier of the text */
  textLabel: string
  icon?: Picture | null
  /**
   * Filled unless this is set.
   */
  isOutlined?: boolean
}

export function ShareButton({ text, textLabel, icon, isOutlined = false, ...touch }: Props) {
  // A null icon becomes undefined first. Where no source results, no image is drawn and the text
  // stands alone.
  const source = pictureSource(icon ?? undefined)
  // The icon is tinted with the text colour of the look: white on the filled button, black on the
  // outlined one.
  const look = isOutlined ? outlined : filled
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      style={[styles.button, look.button, touch.disabled && styles.disabled]}
      {...touch}
    >
      {source && (
        <Image
          source={source}
          contentFit="contain"
          tintColor={look.text.color}
          style={styles.icon}
        />
      )}
      <Text style={[styles.text, look.text]} {...accessibility(textLabel)}>
        {text}
      </Text>
    </TouchableOpacity>
  )
}

const filled = {
  button: { backgroundColor: colors.primaryBlack },
  text: { color: colors.white },
}
const outlined = {
  button: { borderWidth: 1, borderColor: colors.primaryBlack },
  text: { color: colors.primaryBlack },
}

/**
 * `disabled` comes after the look in the list of styles, so its grey replaces the black of a
 * filled button.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
  },
  disabled: { backgroundColor: colors.neutral500 },
  icon: { width: 20, height: 20 },
  text: {
    flexShrink: 1,
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.5,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
})
