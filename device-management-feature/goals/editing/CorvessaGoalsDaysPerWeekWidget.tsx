/*
 * Lets the person pick from one to seven days on a slider, with a mark and a label for each day.
 * The slider's value comes from the edit store, and each change is written back there, which draws
 * the panel again. Marks, thumb and labels line up only because they share one width and the same
 * spacing.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Slider } from '@qv/mobile-ui/base/Slider'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { phone } from '@qv/platform/phone'
import { useContent } from '@qv/services/content/useContent'
import { StyleSheet, Text, View } from 'react-native'
import { useCorvessaEditGoalStore } from '../goalStores'
import { daysTexts, FETCH_GOAL_DAYS } from './perDayContent'

/**
 * Its length is also the slider's maximum. It starts at 1, as 0 days stands for having no goal.
 */
const days = [1, 2, 3, 4, 5, 6, 7]
const markSize = phone.platform === 'android' ? 10 : 15
/** As wide as the slider's thumb: each mark lies under one of its places. */
const markPlace = 28

type Props = { deviceColors: DeviceColors }

/** On how many days a week the device shall be used. */
export function CorvessaGoalsDaysPerWeekWidget({ deviceColors }: Props) {
  const goal = useCorvessaEditGoalStore(s => s.goal)
  const content = useContent(FETCH_GOAL_DAYS, 'CorvessaGoalsDaysPerWeekWidget')
  // Empty during loading. The slider is there as soon as there is a goal, but the row of labels
  // waits, so that plain digits do not turn into the loaded texts before the person's eyes.
  const texts = daysTexts(content)
  const numbers = texts.usage_per_week_day_numbers
  // The texts start at index 0 for day 1, so day 3 takes numbers[2]. A missing or empty text gives
  // the digit "3" instead.
  const labelOf = (day: number) => numbers?.[day - 1] || String(day)

  return (
    <View style={styles.panel}>
      <Heading style={styles.headline}>{texts.usage_per_week_headline}</Heading>
      <View style={styles.slider}>
        {goal && (
          <>
            <View style={styles.marks}>
              {days.map(day => (
                <View key={day} style={styles.markPlace}>
                  <View style={styles.mark} />
                </View>
              ))}
            </View>
            <Slider
              label="corvessa-goal-days-slider"
              name={texts.usage_per_week_headline ?? ''}
              valueText={labelOf(goal.daysPerWeek)}
              minimum={1}
              maximum={days.length}
              value={goal.daysPerWeek}
              onChange={daysPerWeek => {
                // The goal is read again at the time of the change, so that minutes or wishes set
                // since the last render are not overwritten with old ones.
                const { goal: latest, setGoal } = useCorvessaEditGoalStore.getState()
                if (latest) setGoal({ ...latest, daysPerWeek })
              }}
              colors={{
                filled: colors.neutral40,
                rest: colors.neutral40,
                thumb: deviceColors.primaryA,
              }}
            />
          </>
        )}
        {content.status !== 'loading' && (
          <View style={styles.labels} aria-hidden>
            {days.map(day => (
              <Text key={day} style={styles.label}>
                {labelOf(day)}
              </Text>
            ))}
          </View>
        )}
      </View>
      <ContentText style={styles.note}>{texts.usage_per_week_sub_headine}</ContentText>
    </View>
  )
}

/**
 * The marks are laid out absolutely, so they take no room and the slider lies over them. Places 28
 * wide with equal gaps put the first centre 14 from the left edge: on a slider 280 wide the
 * centres are (280 - 28) / 6 = 42 apart, at 14, 56, 98 and so on to 266.
 */
const styles = StyleSheet.create({
  panel: {
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 16,
    backgroundColor: colors.white,
  },
  headline: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  slider: { width: '80%' },
  marks: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  markPlace: { width: markPlace, alignItems: 'center' },
  mark: {
    width: markSize,
    height: markSize,
    borderRadius: markSize / 2,
    backgroundColor: colors.neutral40,
  },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: {
    ...textStyles.bodySmall,
    width: markPlace,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  note: {
    ...textStyles.bodySmall,
    fontSize: 11,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
})
