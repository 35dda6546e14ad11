/*
 * Draws the headline numbers of the last 30 days, with one block for a facial device and another
 * for a body device. Both blocks read their summary straight from the achievements store and take
 * only words and the device's sub type as props, so they redraw when the stored summary changes.
 * Without a summary the facial block keeps its layout and fills it with placeholders, while the
 * body block draws nothing. Both pass their signed change to the same component, which splits it
 * into an arrow and an amount.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { type DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { StyleSheet, View } from 'react-native'
import { useAchievementsStore } from '../achievementsStore'
import { onHighlight } from './onHighlight'
import type { SummaryTexts } from './summaryPage'
import { FullArrowDownIcon, FullArrowUpIcon } from './usageIcons'

/** Shown for a number that the service has not sent yet */
export const unknown = '--'

/** What the last 30 days with a facial device come to. */
export function FacialUsageFigures({ texts }: { texts: SummaryTexts }) {
  // Undefined while there is no summary, which is why each read below goes through "?." and leaves
  // the placeholder to the parts that draw it.
  const summary = useAchievementsStore(s => s.usageSummary)
  return (
    <View style={styles.figures}>
      <View style={styles.row}>
        <Figure
          value={summary?.totalTreatmentCount}
          label={texts.total_header}
          color={colors.glisanePrimaryB}
        />
        <Figure
          value={summary?.regularTreatmentCount}
          label={texts.regular_header}
          color={colors.glisaneRegularPurple}
        />
        <Figure
          value={summary?.accentTreatmentCount}
          label={texts.accent_header}
          color={colors.glisaneAccentPink}
        />
      </View>
      <View style={styles.row}>
        <Change
          change={summary?.change}
          header={texts.treatment_difference_header}
          subHeader={texts.treatment_difference_sub_header}
        />
        <View style={styles.streak}>
          <Figure
            value={summary?.weekStreak}
            label={texts.week_streak_header}
            color={colors.glisanePrimaryB}
          />
        </View>
      </View>
    </View>
  )
}

type BodyProps = { deviceSubType: DeviceSubType; texts: SummaryTexts }

/** What the last 30 days with a body device come to; nothing until the service has sent it. */
export function BodyUsageFigures({ deviceSubType, texts }: BodyProps) {
  // The hook has to stay above the early return, since React needs the same hooks to run on each
  // render.
  const summary = useAchievementsStore(s => s.corvessaUsageSummary)
  if (!summary) return null
  // The kind of device is fixed here, so only the sub type can vary the colour of the circle.
  const { usageHighlight } = getDeviceColors(DeviceType.Corvessa, deviceSubType)
  return (
    <View style={[styles.figures, styles.row]}>
      <View accessible style={[styles.circle, { backgroundColor: usageHighlight }]}>
        <FittingText fits style={styles.days}>
          {summary.activeDays || unknown}
        </FittingText>
        <FittingText fits style={styles.daysLabel}>
          {texts.corvessa_days_label}
        </FittingText>
      </View>
      <Change
        change={summary.change}
        header={texts.corvessa_usage_difference_header}
        subHeader={texts.corvessa_usage_difference_sub_header}
      />
    </View>
  )
}

type FigureProps = { value?: number; label?: string; color: string }

/**
 * A missing value becomes NaN through the default, and NaN is what selects the placeholder. A real
 * 0 therefore still prints as 0, which a plain truth test on the value would turn into "--".
 */
const Figure = ({ value = Number.NaN, label, color }: FigureProps) => (
  <View accessible style={styles.figure}>
    <FittingText fits style={[styles.value, { color }]}>
      {Number.isNaN(value) ? unknown : value}
    </FittingText>
    <FittingText fits numberOfLines={2} style={styles.label}>
      {label}
    </FittingText>
  </View>
)

/**
 * The change is signed, with less use below zero. The header carries the "$1" that the amount
 * replaces.
 */
type ChangeProps = { change?: number; header?: string; subHeader?: string }

/** By how much the use has changed, and which way, if it has */
function Change({ change, header, subHeader }: ChangeProps) {
  // For 0 or a missing change this picks the upward arrow, but that arrow is not drawn, because
  // the JSX below asks for a change other than 0 first.
  const Way = (change ?? 0) < 0 ? FullArrowDownIcon : FullArrowUpIcon
  // One header is filled twice. With "Change: $1" and a change of -5, a screen reader gets
  // "Change: -5", while the page shows "Change: 5" beside the downward arrow. Dropping the sign
  // from the spoken text would lose the direction.
  const say = (amount: string | number) => fillIn(header, String(amount))
  return (
    <View
      accessible
      // The arrow's direction is the sign for those who do not see it.
      accessibilityLabel={[say(change ?? unknown), subHeader].filter(Boolean).join(' ')}
      style={styles.change}
    >
      {Boolean(change) && <Way size={36} color={colors.neutral60} />}
      <View style={styles.changeTexts}>
        <ContentText style={styles.changeHeader}>
          {say(change === undefined ? unknown : Math.abs(change))}
        </ContentText>
        <ContentText style={styles.changeSubHeader}>{subHeader}</ContentText>
      </View>
    </View>
  )
}

/**
 * The circle's radius of 46 is half its side of 92, so the two must change together. The streak
 * takes 32% of its row, near the width of one of the three columns above it, and the change takes
 * what is left. The body block lays "row" over "figures", so the row's gap of 12 wins over 20
 * while the padding of 16 stays.
 */
const styles = StyleSheet.create({
  figures: { gap: 20, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  figure: { flex: 1, minWidth: 0, alignItems: 'center' },
  value: textStyles.displayMedium_H2,
  label: {
    ...textStyles.bodySmall,
    alignSelf: 'stretch',
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  streak: { flexDirection: 'row', width: '32%' },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 92,
    height: 92,
    padding: 8,
    borderRadius: 46,
  },
  days: { ...textStyles.displayMedium_H2, ...onHighlight },
  daysLabel: {
    ...textStyles.bodySmallBold,
    ...onHighlight,
    alignSelf: 'stretch',
    textAlign: 'center',
  },
  change: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  changeTexts: { flex: 1 },
  changeHeader: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  changeSubHeader: { ...textStyles.bodySmall, color: colors.neutral60 },
})
