import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'

/** What stands on a device line's strong colour. */
export const pairingStyles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 24, paddingHorizontal: 20 },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.white },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.white },
  picture: { width: '100%', aspectRatio: 125 / 134 },
})
