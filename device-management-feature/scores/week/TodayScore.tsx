/*
 * Draws today's use as a small ring with the minutes in its middle and a sentence beside it. All
 * numbers come from `todaysUse`, and whether something is left decides between the two sets of
 * texts. The hosting panel shows it for weeks that have a score.
 */
import { unitBeside } from '@qv/device-records/formats/duration'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { CircularProgress } from '../../widgets/CircularProgress'
import type { WeekScorePart } from './WeekScorePart'
import { todaysUse } from './weekScore'

/**
 * The disc sits (60 - 50) / 2 = 5 from each edge, which is also the stroke width of the ring.
 * Change one of the three and the disc overlaps the ring or leaves a gap.
 */
const size = 60
const discSize = 50

/** How far the day's own goal is reached. */
export function TodayScore({
  deviceColors,
  week,
  texts,
}: Pick<WeekScorePart, 'deviceColors' | 'week' | 'texts'>) {
  const { today, goal, left, percent } = todaysUse(week)
  // Exactly 0 left already counts as completed.
  const kind = left > 0 ? 'progress' : 'completed'
  // The sentence comes in three parts so that the middle one can be bold. Each part is offered the
  // same numbers in the same order, today, goal and left, whichever of them it uses. `as const`
  // keeps the places as 1, 2 and 3 in the type, so the built keys can be checked against the
  // texts.
  const [before, bold, after] = ([1, 2, 3] as const).map(place =>
    fillIn(
      texts[`routine_daily_goal_${kind}_text_${place}`],
      String(today),
      String(goal),
      String(left),
    ),
  )
  const inPrimary = { color: deviceColors.primaryA }
  // The ring is given what is still missing: with 25 percent reached, it gets 75. The disc comes
  // after the ring and is positioned absolutely, so it lies on top. The outer `Text` joins the
  // three parts into one flowing sentence.
  return (
    <View style={styles.row}>
      <View>
        <CircularProgress
          size={size}
          strokeWidth={5}
          blockingSize={0}
          rotation={90}
          backgroundColor={addAlpha(colors.white, 0.35)}
          progressColor={deviceColors.progress}
          progressPercent={100 - percent}
        />
        <View style={styles.disc}>
          <FittingText fits style={[styles.minutes, inPrimary]}>
            {today}
          </FittingText>
          <FittingText fits style={[styles.unit, inPrimary]}>
            {unitBeside(texts.minutes_short_string)}
          </FittingText>
        </View>
      </View>
      <Text style={styles.text}>
        {before}
        <Text style={styles.bold}>{bold}</Text>
        {after}
      </Text>
    </View>
  )
}

/**
 * `maxWidth` keeps the number and its unit within the disc, and `flex` gives the sentence the rest
 * of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  disc: {
    position: 'absolute',
    top: (size - discSize) / 2,
    left: (size - discSize) / 2,
    width: discSize,
    height: discSize,
    borderRadius: discSize / 2,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  minutes: { ...textStyles.bodyLargeBold, lineHeight: 18, maxWidth: '100%' },
  unit: { ...textStyles.bodyXSmall, maxWidth: '100%' },
  text: { ...textStyles.bodyMedium, flex: 1, color: colors.white },
  bold: textStyles.bodyMediumBold,
})
