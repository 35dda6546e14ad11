/*
 * Picks the five latest earned awards out of all categories and shows them as tiles in a row that
 * scrolls sideways. Each tile handles its own press, so nothing is passed back up from here.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useMemo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { AwardCategory } from '../records/Award'
import { awardsOf, earnedAwards } from './awardFacts'
import { LatestAwardCard } from './LatestAwardCard'

type Props = { headerText?: string; awardCategories: AwardCategory[] }

/** What the person has earned last, side by side; nothing before their first award. */
export function LatestAwardsSummaryView({ headerText, awardCategories }: Props) {
  // The sort runs again only when the caller passes another array, so a caller that builds a new
  // one on each render gains nothing from the memo.
  const latest = useMemo(
    () => earnedAwards(awardsOf(awardCategories)).slice(0, 5),
    [awardCategories],
  )
  // Has to stay below useMemo: React needs the same hooks in the same order on every render.
  if (latest.length === 0) return null
  return (
    <View style={!headerText && styles.headless}>
      <Heading style={styles.header}>{headerText}</Heading>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tiles}
      >
        {latest.map(award => (
          <LatestAwardCard key={award.id} award={award} />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  headless: { paddingTop: 16 },
  header: { ...textStyles.headlineMedium_H5, padding: 16, color: colors.primaryBlack },
  tiles: { gap: 15, paddingHorizontal: 20 },
})
