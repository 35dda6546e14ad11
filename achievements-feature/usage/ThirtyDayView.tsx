/*
 * Draws a grid of days, each with the number of treatments, routines and offline sessions done on
 * it. `dayGrid` turns today into weeks, and the store's daily summaries are matched to the cells
 * by date. A press passes the date up with both ends of the range; this view does not navigate
 * itself.
 */
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { DateLength, formatVisibleDate } from '@qv/services/localization/formatDate'
import { useToday } from '@qv/services/useToday'
import { useMemo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useAchievementsStore } from '../achievementsStore'
import { dayGrid } from './dayGrid'
import type { SummaryTexts } from './summaryPage'
import { UsageTrackingDateCard } from './UsageTrackingDateCard'

/**
 * Strings in the form of the summaries' `formattedDate`, as they come from the same grid.
 * `minDate` is the first of the days and `maxDate` is today.
 */
export type ShownDays = { date: string; minDate: string; maxDate: string }

type Props = {
  deviceType: DeviceType
  deviceSubType: DeviceSubType
  texts: SummaryTexts
  onDay: (days: ShownDays) => void
}

/** The last 30 days as a calendar shows them. */
export function ThirtyDayView({ deviceType, deviceSubType, texts, onDay }: Props) {
  // Either list may be undefined, before its sync or for a device that has none. Both are read
  // whatever the device type, and a missing one counts as zeros below.
  const treatmentDays = useAchievementsStore(s => s.usageSummary?.dailyTreatmentSummaries)
  const routineDays = useAchievementsStore(s => s.corvessaUsageSummary?.dailyUsageSummaries)
  const today = useToday()
  // Depends on `today` alone, so new figures in the store do not rebuild the grid, while a change
  // of day does.
  const { firstDay, weeks } = useMemo(() => dayGrid(today), [today])
  // The first and the last day, joined by ' - ' in the heading.
  const dates = [firstDay, today].map(it => formatVisibleDate(it, DateLength.short))
  // Placed by position alone, Monday first. They stand above the right cells only as long as each
  // week of `weeks` starts on Monday, so the two must change together.
  const weekdays = [
    texts.monday_abbreviation,
    texts.tuesday_abbreviation,
    texts.wednesday_abbreviation,
    texts.thursday_abbreviation,
    texts.friday_abbreviation,
    texts.saturday_abbreviation,
    texts.sunday_abbreviation,
  ]

  // The row of weekdays is hidden from assistive technology. Each week is keyed by its first date,
  // which no other week shares.
  return (
    <View style={styles.view} {...accessibility('usage-thirty-days')}>
      <View style={styles.heading}>
        <View style={styles.titleBox}>
          <FittingText fits role="heading" aria-level={2} style={styles.title}>
            {texts.thirty_day_activity_title}
          </FittingText>
        </View>
        <Text style={styles.dates}>{dates.join(' - ')}</Text>
      </View>
      <View style={styles.week} aria-hidden>
        {weekdays.map((weekday, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a day of the week is its place
          <View key={index} style={styles.day}>
            <FittingText fits style={styles.weekday}>
              {weekday}
            </FittingText>
          </View>
        ))}
      </View>
      {weeks.map(week => (
        <View key={week[0]?.date} style={styles.week}>
          {week.map(({ date, active }) => {
            // Days without an entry are found as undefined, not as an empty entry, and each count
            // falls back to 0. A day with two regular treatments and one accent treatment, but no
            // routine entry, gives 2, 1, 0 and 0. Dates are compared as strings, so both sides
            // must keep the same form.
            const treatments = treatmentDays?.find(it => it.formattedDate === date)
            const routines = routineDays?.find(it => it.formattedDate === date)
            return (
              <View key={date} style={styles.day}>
                <UsageTrackingDateCard
                  deviceType={deviceType}
                  deviceSubType={deviceSubType}
                  date={date}
                  active={active}
                  treatmentLogCount={treatments?.regularTreatmentLogs?.length ?? 0}
                  accentTreatmentLogCount={treatments?.accentTreatmentLogs?.length ?? 0}
                  routineLogCount={routines?.routineLogs?.length ?? 0}
                  offlineSessionLogCount={routines?.offlineSessionLogs?.length ?? 0}
                  onPress={() => onDay({ date, minDate: firstDay, maxDate: today })}
                />
              </View>
            )
          })}
        </View>
      ))}
    </View>
  )
}

/**
 * The weekdays and the dates share `week` and `day`, which keeps the columns in line. `minWidth:
 * 0` lets a column become narrower than its content, so a long abbreviation cannot widen its own
 * column.
 */
const styles = StyleSheet.create({
  view: { paddingVertical: 16, paddingHorizontal: 8 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 8,
    marginBottom: 16,
  },
  titleBox: { flex: 1 },
  title: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  dates: { ...textStyles.bodySmall, color: colors.neutral70 },
  week: { flexDirection: 'row' },
  day: { flex: 1, minWidth: 0 },
  weekday: { ...textStyles.bodySmall, textAlign: 'center', color: colors.neutral70 },
})
