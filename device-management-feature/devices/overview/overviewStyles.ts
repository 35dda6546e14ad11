import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'

/** Of both kinds of devices */
export const overviewStyles = StyleSheet.create({
  follow: { paddingHorizontal: 16 },
  section: { gap: 12 },
  title: { ...textStyles.headlineSmall_H6, paddingHorizontal: 16, color: colors.primaryBlack },
  /** As far from the edge as the cards of treatments */
  aboveWideCards: { paddingHorizontal: 32 },
})
