/*
 * Draws the panel of one group: its name, a short choice of its awards as pressable cards, and a
 * link to the full list if there is more to see. Pressing a card leads to the award's details,
 * pressing the link to the group's page, and both log the choice before they navigate. The awards
 * are drawn as given; the screen around the panel brings them up to date.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useMemo } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { logEvent } from '../logEvent'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { Award, AwardGroup } from '../records/Award'
import { AwardCard } from './AwardCard'
import { summaryAwards } from './awardFacts'
import { FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_SUMMARY_COMPONENTS } from './awardPages'
import { useAwardTexts } from './useAwardTexts'

/**
 * Tells choices made here from those on the group's page, which logs awards under the same event
 * name.
 */
const source = 'AwardGroupSummary'

type Props = { awardGroup: AwardGroup; deviceType: DeviceType; deviceSubType: DeviceSubType }

/** Two awards of a group, and the way to the others. */
export function AwardGroupSummaryView({ awardGroup, deviceType, deviceSubType }: Props) {
  // The panel is a row in a list and not a screen, so it gets no navigation prop and takes it from
  // the context.
  const navigation = useNavigation<NativeStackNavigationProp<AchievementsRoutes>>()
  const texts = useAwardTexts(FETCH_ALL_ACHIEVEMENTS_AWARD_GROUP_SUMMARY_COMPONENTS, source, {
    view_all_button_text: 'See all',
  })
  // Worked out again only when awardGroup is another object. A parent with changed awards must
  // therefore pass a new group, as AwardSummaryScreen does by copying, and not alter the old one.
  const shown = useMemo(() => summaryAwards(awardGroup.awards), [awardGroup])

  function openAward(award: Award) {
    logEvent('Achievements_Award_Selected', source, { award })
    navigation.push('AWARD_DETAILS', { award })
  }

  // Hands over the whole group, not just the awards shown here, with the device type and subtype
  // from which the next page gets its colours.
  function openGroup() {
    logEvent('Achievements_Award_Group_Selected', source, { awardGroup: awardGroup.name })
    navigation.push('AWARD_GROUP', { awardGroup, deviceType, deviceSubType })
  }

  // The link needs more than two awards: a group of three has it, a group of two is already shown
  // whole. Its visible text is the same in every panel, so the spoken label adds the group, as in
  // "See all: Days". While the text is absent, the empty string keeps the word undefined out of
  // that label.
  return (
    <View style={styles.panel}>
      <Heading level={3} style={styles.name}>
        {awardGroup.name}
      </Heading>
      {shown.map(award => (
        <AwardCard
          key={award.id}
          award={award}
          deviceColors={getDeviceColors(deviceType, deviceSubType)}
          onPress={() => openAward(award)}
        />
      ))}
      {awardGroup.awards.length > 2 && (
        <Pressable
          role="button"
          accessibilityLabel={`${texts.view_all_button_text ?? ''}: ${awardGroup.name}`}
          onPress={openGroup}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          {...accessibility(`award-group-${awardGroup.order}-all-btn`)}
        >
          <Text style={styles.linkText}>{texts.view_all_button_text}</Text>
        </Pressable>
      )}
    </View>
  )
}

/**
 * The link keeps the full height of a button for the finger. Its margin of -8 takes back half of
 * the panel's gap of 16, so it doesn't look too far from the cards.
 */
const styles = StyleSheet.create({
  panel: { gap: 16, padding: 16, backgroundColor: colors.white },
  name: { ...textStyles.titleSmall, color: colors.primaryBlack },
  link: {
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    marginVertical: -8,
    alignSelf: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
  linkText: {
    ...textStyles.bodySmall,
    borderBottomWidth: 1,
    borderColor: colors.primaryBlack,
    color: colors.primaryBlack,
  },
})
