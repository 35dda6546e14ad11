/*
 * Makes the one style sheet from which the parts of a confirmation are put together, out of the
 * theme's colors, sizes and fonts. The entry for bold sets nothing but the font, so in a list of
 * styles it has to come after the text that it changes.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'
import { themes, typography } from '../look/theme'

/**
 * Read once when the module loads, as is the sheet below.
 */
const { colors, fontSize } = themes

/** What the parts of a confirmation share */
export const styles = StyleSheet.create({
  section: {
    gap: 4,
    marginTop: 5,
    paddingVertical: 15,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  heading: { ...typography.h4, lineHeight: 20, color: colors.eerieBlack },
  large: {
    fontFamily: fontFamily.bold,
    fontSize: fontSize.lg,
    lineHeight: 24,
    color: colors.eerieBlack,
  },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
  small: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.sm,
    lineHeight: 18,
    color: colors.lightPrimary,
  },
  bold: { fontFamily: fontFamily.bold },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
  // A long word, such as an address for mail, is broken.
  value: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
})
