/*
 * Sets the daily minutes for legs, torso and arms, one card each, and shows their total. The
 * wishes in the goal decide the kind of routine, and that kind decides the upper bound of each
 * card. Cards report changes to the edit store, whose new goal flows back into them and into the
 * total. When a change of wishes brings a lower bound, the cards themselves lower what lies above
 * it.
 */
import { unitBeside } from '@qv/device-records/formats/duration'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { CorvessaAreaCategoryType } from '@qv/device-records/routines/Routine'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { TextLink } from '@qv/mobile-ui/alerts/TextLink'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useCorvessaEditGoalStore } from '../goalStores'
import { minutesOfGoal } from '../minutesOfGoal'
import { maximumMinutes } from '../minutesWithinReach'
import { getRecommendedRoutineTypesFromConcerns } from '../routineTypesOfGoal'
import { DefaultDailyCategoryGoals } from '../WeeklyGoal'
import { CorvessaCustomizeAreaListCard } from './CorvessaCustomizeAreaListCard'
import { FETCH_GOAL_MINUTES, minutesTexts } from './perDayContent'

const { legs, torso, arms } = CorvessaAreaCategoryType
/**
 * The region serves as card id, as key and as position in the goal's list and in the list of
 * bounds. The values of the enum must therefore agree with the order legs, torso, arms.
 */
const regions = [
  { region: legs, text: 'legs_text' },
  { region: torso, text: 'torso_text' },
  { region: arms, text: 'arms_text' },
] as const

/** Of the goal that is being set */
function changeMinutes(region: number, duration: number) {
  // Several cards may lower their minutes one after the other when the bounds change. Each must
  // start from the goal the one before it has written; with the goal of the render, the last would
  // undo the others.
  const { goal, setGoal } = useCorvessaEditGoalStore.getState()
  if (!goal) return
  // Makes a new list with a new entry for this region. The reset link puts the shared default list
  // into the goal, and changing that in place would alter the defaults.
  const dailyCategoryGoals = goal.dailyCategoryGoals.map((it, index) =>
    index === region ? { ...it, duration } : it,
  )
  setGoal({ ...goal, dailyCategoryGoals })
}

type Props = { deviceColors: DeviceColors }

/** How long each region of the body shall be treated a day. */
export function CorvessaGoalsMinutesPerWeekWidget({ deviceColors }: Props) {
  const goal = useCorvessaEditGoalStore(s => s.goal)
  const content = useContent(FETCH_GOAL_MINUTES, 'CorvessaGoalsMinutesPerWeekWidget')
  const texts = minutesTexts(content)
  const unit = unitBeside(texts.minutes_short_string)

  // Without any wish the former bounds stay.
  const [type, setType] = useState<CorvessaRoutineType>(CorvessaRoutineType.revitalize)
  // Only the first recommended type counts. If the list is empty, the type kept in the state steps
  // in, so clearing the last wish does not move the bounds.
  const [wanted = type] = getRecommendedRoutineTypesFromConcerns(goal)
  // Setting state while rendering makes React render again at once with the new type. The
  // comparison is what ends this: the next time both are equal.
  if (wanted !== type) setType(wanted)

  // Covers a missing goal too, as undefined is not 3. It stands after the hooks, because React
  // needs the same ones to run in each render.
  if (goal?.dailyCategoryGoals.length !== 3) return null
  // Read without subscribing: a change of the categories alone does not draw the panel again.
  const { orvantaAreaCategories } = useOrvantaCorvessaRoutineStore.getState()
  return (
    <View style={styles.panel}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Heading style={styles.headline}>
          {texts.headline_text_pre_bold}{' '}
          <Text style={styles.bold}>{texts.headline_text_bold} </Text>
          {texts.headline_text_post_bold}
        </Heading>
        <ContentText style={styles.note}>{texts.sub_headline_text}</ContentText>
        {regions.map(({ region, text }) => (
          <CorvessaCustomizeAreaListCard
            key={region}
            id={region}
            deviceColors={deviceColors}
            title={texts[text]}
            unit={unit}
            areaIconUrl={orvantaAreaCategories.find(it => it.type === region)?.iconUrl}
            startingValue={goal.dailyCategoryGoals[region]?.duration ?? 0}
            maxValue={maximumMinutes[wanted][region]?.duration ?? 0}
            onValueChanged={changeMinutes}
          />
        ))}
        <View style={styles.reset}>
          <TextLink
            text={texts.reset_all_button_text}
            textStyle={textStyles.bodyMedium}
            label="corvessa-goal-reset-minutes"
            onPress={() =>
              useCorvessaEditGoalStore
                .getState()
                .setGoal({ ...goal, dailyCategoryGoals: DefaultDailyCategoryGoals })
            }
          />
        </View>
        <View style={styles.total}>
          <Text style={styles.text}>{texts.total_minutes_text}</Text>
          <Text style={[styles.text, styles.bold]} {...accessibility('corvessa-goal-total')}>
            {`${minutesOfGoal(goal).total} ${unit}`}
          </Text>
        </View>
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, backgroundColor: colors.white },
  content: { gap: 8, padding: 16 },
  headline: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  bold: { fontFamily: textStyles.bodyLargeBold.fontFamily },
  note: {
    ...textStyles.bodyMedium,
    marginBottom: 8,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  reset: { alignItems: 'flex-end' },
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: colors.neutral40,
  },
  text: { ...textStyles.bodyLarge, flexShrink: 1, color: colors.primaryBlack },
})
