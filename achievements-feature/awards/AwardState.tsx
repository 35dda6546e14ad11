/*
 * Chooses the one line that tells where a person stands with an award: a progress bar, the date it
 * was last earned, its description, or nothing. The bar is also exported for pages that show it
 * beside the date.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DateLength, formatVisibleDate } from '@qv/services/localization/formatDate'
import { StyleSheet, Text, View } from 'react-native'
import type { Award } from '../records/Award'
import { isInProgress } from './awardFacts'

/** How far a person is on the way to an award, or when they last earned it, or what it is for. */
export function AwardState({ award, color }: { award: Award; color: string }) {
  // Comes before the date on purpose: an award earned earlier and now at 3 of 10 shows 3/10, not
  // the old date.
  if (isInProgress(award)) return <AwardProgress award={award} color={color} />
  if (award.lastAwarded)
    return <Text style={styles.date}>{formatVisibleDate(award.lastAwarded, DateLength.long)}</Text>
  // The subtitle already stands above this line on the card, so the description fills in only
  // where there is none.
  if (!award.description || award.subtitle) return null
  return (
    <Text numberOfLines={2} style={styles.description}>
      {award.description}
    </Text>
  )
}

/**
 * For 3 of 10 the bar takes 30% of its track. The division needs a targetCount above 0, and
 * nothing here keeps the bar within the track, so callers ask isInProgress first.
 */
export const AwardProgress = ({
  award: { progressCount, targetCount },
  color,
}: {
  award: Award
  color: string
}) => (
  <View style={styles.progress}>
    <View style={styles.track}>
      <View
        style={[
          styles.bar,
          { width: `${(progressCount / targetCount) * 100}%`, backgroundColor: color },
        ]}
      />
    </View>
    <Text style={styles.count}>{`${progressCount}/${targetCount}`}</Text>
  </View>
)

const styles = StyleSheet.create({
  progress: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  track: { flex: 1, height: 6, backgroundColor: colors.neutral40 },
  bar: { height: '100%' },
  count: { ...textStyles.bodyMediumBold, color: colors.neutral60 },
  date: { ...textStyles.bodyXSmallBold, color: colors.neutral60 },
  description: { ...textStyles.bodySmall, color: colors.primaryBlack },
})
