/*
 * Holds the styles that the bench's components share; "fill" lets a text shrink and wrap inside a
 * row, which React Native does not do by default.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { radius } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'

export const benchStyles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: radius.xl, backgroundColor: colors.white },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  controls: {
    gap: 10,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.neutral300,
  },
  fill: { flexShrink: 1 },
  muted: { color: colors.neutral800 },
  error: { color: colors.error500 },
})
