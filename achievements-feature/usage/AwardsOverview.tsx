/*
 * Draws a white card with the latest earned awards at the top and, below them, the awards that
 * `awardsToEarn` picks from the same categories. Pressing one of the lower cards passes its award
 * to `onAward`, so the parent decides what opens. The latest awards are given no such callback.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { AwardCard } from '../awards/AwardCard'
import { LatestAwardsSummaryView } from '../awards/LatestAwardsSummaryView'
import type { Award, AwardCategory } from '../records/Award'
import { awardsToEarn } from './awardsToEarn'
import type { SummaryTexts } from './summaryPage'

type Props = {
  /** In their order */
  awardCategories: AwardCategory[]
  /**
   * Used for the cards of the awards to earn, not for the latest ones.
   */
  deviceColors: DeviceColors
  texts: SummaryTexts
  onAward: (award: Award) => void
}

/** What the person has earned last, and what is worth working on. */
export function AwardsOverview({ awardCategories, deviceColors, texts, onAward }: Props) {
  // With nothing left to earn, the lower block goes together with its header. The check compares
  // the length with 0, since a bare 0 would itself be rendered, and React Native does not allow
  // text outside a Text.
  const next = awardsToEarn(awardCategories)
  return (
    <View style={styles.card}>
      <LatestAwardsSummaryView
        headerText={texts.latest_achieved_header}
        awardCategories={awardCategories}
      />
      {next.length > 0 && (
        <View style={styles.next}>
          <Heading style={styles.header}>{texts.award_summary_header}</Heading>
          {next.map(award => (
            <AwardCard
              key={award.id}
              deviceColors={deviceColors}
              award={award}
              onPress={() => onAward(award)}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { paddingBottom: 20, backgroundColor: colors.white },
  next: { gap: 24, paddingTop: 16, paddingHorizontal: 16 },
  header: { ...textStyles.headlineMedium_H5, color: colors.primaryBlack },
})
