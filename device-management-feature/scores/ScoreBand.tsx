/*
 * Draws a coloured strip with centred white text and whatever extra parts the caller puts under
 * it, or nothing at all when it gets neither.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/**
 * An empty text counts as none, so a caller can pass a message that may be missing without
 * checking it first.
 */
type Props = { color: string; text?: string; children?: ReactNode }

/** Below a score: what the person can do next. */
export const ScoreBand = ({ color, text, children }: Props) =>
  text || children ? (
    <View style={[styles.band, { backgroundColor: color }]}>
      <ContentText style={styles.text}>{text}</ContentText>
      {children}
    </View>
  ) : null

const styles = StyleSheet.create({
  band: { gap: 8, paddingVertical: 14, paddingHorizontal: 20, alignItems: 'center' },
  text: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.white },
})
