/*
 * Draws one award as a pressable tile on a colour taken from the award itself. That same colour
 * decides the colour of the title, and half the window's width sets the size of tile and badge. A
 * press first logs the choice and then opens the details, so the tile must stand inside a
 * navigator that knows AWARD_DETAILS.
 */
import { computeTextColor } from '@qv/device-records/palette/color'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native'
import { logEvent } from '../logEvent'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { Award } from '../records/Award'
import { CountedBadge } from './AwardBadge'
import { tileColor } from './awardFacts'

/** An award that the person has earned, in its own colour. */
export function LatestAwardCard({ award }: { award: Award }) {
  const navigation = useNavigation<NativeStackNavigationProp<AchievementsRoutes>>()
  // Changes with the window, as when the phone is turned. At 400 wide the tile is 200 wide and at
  // least 250 high, and its badge gets about 133.
  const width = useWindowDimensions().width / 2
  // Either a # with six hex digits or white, so computeTextColor below needs no case for a missing
  // or malformed colour.
  const backgroundColor = tileColor(award)

  function open() {
    logEvent('Achievements_Award_Selected', 'LatestAwardCard', { award })
    navigation.push('AWARD_DETAILS', { award })
  }

  return (
    <Pressable
      role="button"
      onPress={open}
      style={({ pressed }) => [
        styles.tile,
        { width, minHeight: width * 1.25, backgroundColor },
        pressed && styles.pressed,
      ]}
      {...accessibility(`latest-award-${award.id}`)}
    >
      <CountedBadge award={award} width={width / 1.5} />
      <ContentText style={[styles.title, { color: computeTextColor(backgroundColor) }]}>
        {award.title}
      </ContentText>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', gap: 20, padding: 12 },
  pressed: { opacity: 0.6 },
  // As wide as the tile, else a long word would leave it.
  title: { ...textStyles.bodyMediumBold, alignSelf: 'stretch', textAlign: 'center' },
})
