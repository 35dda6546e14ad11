/*
 * Draws the week as seven bars with weekday letters below them, a scale on one side and the daily
 * goal on the other. weekGraph supplies the figures in seconds, and this component divides them by
 * one shared scale, so that the bars and the goal line are fractions of the same height. The same
 * days also become one spoken description, because the row is a single accessible image. Nothing
 * here depends on the state of the week: without a score the bars are zero, and without a goal the
 * line and its label are left out.
 */
import { unitBeside } from '@qv/device-records/formats/duration'
import { computeTextColor } from '@qv/device-records/palette/color'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { DateLength, formatVisibleDate, weekdayLetter } from '@qv/services/localization/formatDate'
import { StyleSheet, Text, View } from 'react-native'
import { CalendarIcon } from '../../goals/goalIcons'
import { BarPlot, PlotScale, plotHeight } from '../BarPlot'
import type { WeekScorePart } from './WeekScorePart'
import { minutes, weekGraph } from './weekScore'

/**
 * Used twice: half of it lifts the goal label so that its middle, not its top edge, meets the
 * goal's height, and half of it is the gap above the unit.
 */
const lineHeight = textStyles.bodyXSmall.lineHeight

/** How long the device was used on each day of the week. */
export function WeekGraph({ deviceColors, week, texts }: WeekScorePart) {
  // No time is passed, so the week is the one at the moment of rendering. Here today is an index
  // from 0 for Monday to 6 for Sunday, to be compared with a place in days.
  const { days, today, scale, topLabel, goalLabel } = weekGraph(week)
  const unit = unitBeside(texts.minutes_short_string)
  // A fraction of the plot's height. With a goal of 1020 s and a scale of 1800 s it is about 0.57,
  // so the label sits 43 % of the way down. It can't exceed 1, since the scale is at least the
  // daily goal. A goal of 0 becomes undefined, or a line would be drawn at the bottom.
  const goal = week.dailyGoal > 0 ? week.dailyGoal / scale : undefined
  // Days without use are read out too, with 0 minutes.
  const heard = days.map(
    ({ day, duration }) =>
      `${formatVisibleDate(day, DateLength.short)}: ${minutes(duration)} ${unit}`,
  )
  const { secondaryA } = deviceColors
  return (
    <View style={styles.panel} {...accessibility('corvessa-kexi-score-graph')}>
      <DataHeader icon={CalendarIcon} title={texts.weekly_breakdown_title} showExpand={false} />
      <View
        style={styles.row}
        accessible
        role="img"
        aria-label={[texts.weekly_breakdown_title, ...heard].filter(Boolean).join(', ')}
      >
        <View style={styles.scale}>
          <PlotScale top={topLabel} />
          <Text style={[styles.mark, styles.unit]}>{unit}</Text>
        </View>
        <View style={styles.plot}>
          <BarPlot
            bars={days.map(it => it.duration / scale)}
            color={deviceColors.primaryA}
            line={goal}
          />
          <View style={styles.letters}>
            {days.map(({ day }, place) => (
              <View key={day} style={styles.column}>
                <View
                  style={[styles.letterBox, place === today && { backgroundColor: secondaryA }]}
                >
                  <Text
                    style={[
                      styles.letter,
                      place === today && [styles.today, { color: computeTextColor(secondaryA) }],
                    ]}
                  >
                    {weekdayLetter(day)}
                  </Text>
                </View>
              </View>
            ))}
          </View>
        </View>
        <View style={styles.goal}>
          {goal !== undefined && (
            <Text style={[styles.mark, { top: plotHeight * (1 - goal) - lineHeight / 2 }]}>
              {`${goalLabel} ${unit}`}
            </Text>
          )}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: colors.white },
  row: { flexDirection: 'row', gap: 8, paddingVertical: 20, paddingHorizontal: 16 },
  scale: { alignItems: 'flex-end' },
  mark: { ...textStyles.bodyXSmall, color: colors.neutral70 },
  unit: { marginTop: lineHeight / 2 },
  plot: { flex: 1 },
  letters: { flexDirection: 'row', marginTop: 6 },
  column: { flex: 1, alignItems: 'center' },
  letterBox: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  letter: { ...textStyles.bodySmall, color: colors.black },
  today: textStyles.bodySmallBold,
  goal: { minWidth: 32 },
})
