/*
 * Draws one pressable row: a coloured bar, an optional icon beside the title, two further lines of
 * text and a chevron. It keeps no state and loads nothing, so the caller supplies the words and
 * the press handler. Title, subtitle and summary may be undefined while the caller's texts load,
 * and the row is drawn all the same.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactElement } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  /**
   * Goes to `accessibility` and is not drawn as text.
   */
  label: string
  /** Of the bar at its left edge */
  color: string
  icon?: ReactElement
  title?: string
  subtitle?: string
  summary?: string
  onPress: () => void
}

/** Something that a person has done with a device. */
export const LogCard = ({ label, color, icon, title, subtitle, summary, onPress }: Props) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, { borderColor: color }, pressed && styles.pressed]}
    {...accessibility(label)}
  >
    <View style={styles.texts}>
      <View style={styles.titleRow}>
        {icon}
        <Text style={styles.title}>{title}</Text>
      </View>
      <ContentText style={styles.subtitle}>{subtitle}</ContentText>
      <Text style={styles.summary}>{summary}</Text>
    </View>
    <ChevronRightIcon size={24} color={colors.primaryBlack} />
  </Pressable>
)

/**
 * `card` gives a width to the left border alone, so the `borderColor` set for each card shows as
 * that bar. `flex: 1` on `texts` takes the width left over and keeps the chevron at the right
 * edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderLeftWidth: 4,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...textStyles.bodyLargeBold, flex: 1, color: colors.primaryBlack },
  subtitle: { ...textStyles.bodySmallBold, color: colors.neutral60 },
  // Keeps its line until the words have come.
  summary: { ...textStyles.bodyMedium, minHeight: 20, color: colors.primaryBlack },
})
