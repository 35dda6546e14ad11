import { colors, textStyles } from '@qv/mobile-ui'
import { StyleSheet } from 'react-native'

/** What the list and a routine's own page have in common. */
export const routineStyles = StyleSheet.create({
  title: { ...textStyles.bodyXLargeBold, color: colors.primaryBlack },
  label: { ...textStyles.overline, color: colors.primaryBlack },
  /** Keeps the room of a picture that is on its way. */
  picture: { width: '100%', minHeight: 160, backgroundColor: colors.neutral30 },
  productPicture: {
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.neutral30,
  },
})
