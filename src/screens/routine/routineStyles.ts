import { colors, fontFamily } from '@qv/mobile-ui'
import { StyleSheet } from 'react-native'

/** What the list and a routine's own page have in common. */
export const routineStyles = StyleSheet.create({
  title: {
    fontFamily: fontFamily.semiBold,
    fontSize: 18,
    lineHeight: 24,
    color: colors.primaryBlack,
  },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.4,
    textTransform: 'uppercase',
    color: colors.primaryBlack,
  },
  productPicture: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.neutral30,
  },
})
