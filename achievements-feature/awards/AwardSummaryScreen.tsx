/*
 * Shows the latest awards on top, then every category with its groups, and at the foot a way to
 * the challenges. The categories come with the route; each award in them is exchanged for its
 * newer state, and both the header and the rows are built from that one result. Categories and
 * groups are flattened into a single list of rows, so one list scrolls them all.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useMemo } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { AwardCategory, AwardGroup } from '../records/Award'
import { AwardGroupSummaryView } from './AwardGroupSummaryView'
import { AwardPage } from './AwardPage'
import { FETCH_ALL_ACHIEVEMENTS_AWARD_SUMMARY_PAGES } from './awardPages'
import { LatestAwardsSummaryView } from './LatestAwardsSummaryView'
import { useAwardTexts } from './useAwardTexts'
import { useNewerAwards } from './useNewerAwards'

/**
 * One lasting array for a route without categories. A literal [] as the default would be a new
 * array at each drawing, and the memos that depend on it would run every time.
 */
const none: AwardCategory[] = []

/**
 * The two kinds of row are told apart by whether the key category is present, so a group row must
 * not get such a key.
 */
type Row = { category: string } | { group: AwardGroup }

/**
 * A heading row comes first and then one row for each of its groups, in the order given. Three
 * categories with two, one and one groups make seven rows; a category without groups still gives
 * its heading.
 */
const rowsOf = (categories: AwardCategory[]): Row[] =>
  categories.flatMap(({ name, groups }) => [
    { category: name },
    ...groups.map(group => ({ group })),
  ])

/** All that a kind of device lets a person earn, in short. */
export function AwardSummaryScreen({
  navigation,
  route,
}: NativeStackScreenProps<AchievementsRoutes, 'AWARD_SUMMARY'>) {
  const { deviceType, deviceSubType, awardCategories: given = none } = route.params
  const newer = useNewerAwards()
  // Copies each category and group instead of changing the route's params. The new group objects
  // also tell the memo in each group's panel to choose its awards again. Only awards already in
  // the route are exchanged, so the list itself gains none.
  const awardCategories = useMemo(
    () =>
      given.map(category => ({
        ...category,
        groups: category.groups.map(group => ({ ...group, awards: group.awards.map(newer) })),
      })),
    [given, newer],
  )
  const texts = useAwardTexts(FETCH_ALL_ACHIEVEMENTS_AWARD_SUMMARY_PAGES, 'AwardSummaryScreen', {
    title: 'Awards',
    active_challenges_button_text: 'Challenges',
  })
  const rows = useMemo(() => rowsOf(awardCategories), [awardCategories])

  // The group's panel gets the device as well, since it needs it for its colours and passes it on
  // to the group's page.
  const drawRow = (row: Row) =>
    'category' in row ? (
      <Heading style={styles.category}>{row.category}</Heading>
    ) : (
      <View style={styles.group}>
        <AwardGroupSummaryView
          awardGroup={row.group}
          deviceType={deviceType}
          deviceSubType={deviceSubType}
        />
      </View>
    )

  // With no rows the list still draws its header, and the foot lies outside the list, so the way
  // to the challenges is there without any awards and doesn't scroll away. An empty or absent
  // button text leaves out the whole foot.
  return (
    <AwardPage label="award-summary" title={texts.title}>
      <FlatList
        data={rows}
        // Two categories may have groups of the same name.
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => drawRow(item)}
        ListHeaderComponent={
          <LatestAwardsSummaryView
            headerText={texts.latest_awards_header}
            awardCategories={awardCategories}
          />
        }
        style={{ backgroundColor: getDeviceColors(deviceType, deviceSubType).background }}
        contentContainerStyle={styles.content}
      />
      {texts.active_challenges_button_text && (
        <PageFoot>
          <QVButton
            block
            variant="outlined"
            btnText={texts.active_challenges_button_text}
            btnAccessibilityLabel="award-summary-challenges-btn"
            onPress={() =>
              navigation.push('ACTIVE_CHALLENGE_MANAGEMENT', { deviceType, deviceSubType })
            }
          />
        </PageFoot>
      )}
    </AwardPage>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  category: {
    ...textStyles.headlineMedium_H5,
    paddingTop: 16,
    paddingHorizontal: 16,
    color: colors.primaryBlack,
  },
  group: { padding: 16 },
})
