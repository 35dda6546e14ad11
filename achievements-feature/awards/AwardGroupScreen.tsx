/*
 * Lists all awards of the group that came with the route, on a background in the colours of the
 * device. Each award is first exchanged for its newer state and the result is then sorted.
 * Pressing a card logs the choice and pushes the details page.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useMemo } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { logEvent } from '../logEvent'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { Award } from '../records/Award'
import { AwardCard } from './AwardCard'
import { AwardPage } from './AwardPage'
import { inOrder } from './awardFacts'
import { FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_PAGES } from './awardPages'
import { useAwardTexts } from './useAwardTexts'
import { useNewerAwards } from './useNewerAwards'

/**
 * Goes with both the text request and the logged event, so the two name the same origin.
 */
const source = 'AwardGroupScreen'

/** Every award of a group. */
export function AwardGroupScreen({
  navigation,
  route,
}: NativeStackScreenProps<AchievementsRoutes, 'AWARD_GROUP'>) {
  const { awardGroup, deviceType, deviceSubType } = route.params
  const deviceColors = getDeviceColors(deviceType, deviceSubType)
  const texts = useAwardTexts(FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_PAGES, source, {
    title: 'Awards',
  })
  const newer = useNewerAwards()
  // The exchange comes before the sorting, so the order rests on current values. Since map makes a
  // new array, the one in the route's params stays as it is. Awards of order 3, 1 and 2 come out
  // as 1, 2 and 3.
  const awards = useMemo(() => inOrder(awardGroup.awards.map(newer)), [awardGroup, newer])

  // Passes on the award as shown, already the newer one; the details page looks again for itself.
  function open(award: Award) {
    logEvent('Achievements_Award_Selected', source, { award })
    navigation.push('AWARD_DETAILS', { award })
  }

  return (
    <AwardPage label="award-group" title={texts.title}>
      <FlatList
        alwaysBounceVertical={false}
        data={awards}
        keyExtractor={award => award.id}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }) => (
          <AwardCard award={item} deviceColors={deviceColors} onPress={() => open(item)} />
        )}
        style={{ backgroundColor: deviceColors.background }}
        contentContainerStyle={styles.panel}
      />
    </AwardPage>
  )
}

/**
 * Declared outside the screen so that it stays the same component from one drawing to the next;
 * otherwise React would mount each gap anew. The list puts it between cards only, not before the
 * first or after the last.
 */
const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  panel: { margin: 16, padding: 16, backgroundColor: colors.primaryWhite },
  gap: { height: 30 },
})
