/*
 * Lays out the days around a month as radio buttons, seven to a row, under the short names of the
 * weekdays. Days are handled as plain "2024-05-01" strings throughout: they serve as keys, are
 * compared with the selected one and go to `onPick` unchanged. The component keeps no state, so a
 * new selection shows once the parent passes it in.
 */
import {
  DateLength,
  formatDate,
  getVisibleDateFormat,
  timeIn,
} from '@qv/services/localization/formatDate'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { colors } from '../tokens/colors'
import { fonts } from '../tokens/typography'
import { daysAround, isDayOpen } from './calendarView'
import type { GridProps } from './gridProps'
import { capitalizeFirstLetter } from './localeText'

type Props = Omit<GridProps, 'onView'> & {
  /** Such as "2024-05-01" */
  selected: string
  /** Days outside of the range cannot be picked. */
  isStrict: boolean
  onPick: (day: string) => void
}

/** The days of a month, in weeks that begin on Sunday. */
export function DayView({ payload, view, language, look, selected, isStrict, onPick }: Props) {
  // The first seven also supply the weekday names, so the list must begin with a whole week. For
  // February 2024 it starts on Sunday, 28 January, which puts 1 February at index 4. The number in
  // a cell is the end of the string: "01" becomes 1.
  const days = daysAround(view.month)
  const format = getVisibleDateFormat(language, DateLength.long)
  return (
    <>
      <View aria-hidden style={styles.weekdays}>
        {days.slice(0, 7).map(day => (
          <Text key={day} style={styles.weekday} {...accessibility('weekday-text')}>
            {capitalizeFirstLetter(timeIn(language, day).format('dd'))}
          </Text>
        ))}
      </View>
      <View role="radiogroup" style={styles.days}>
        {days.map((day, index) => {
          // Compares text, so both must be written alike, with leading zeros. An empty `selected`
          // marks no day.
          const isSelected = day === selected
          // Without the payload the check knows no range, so only a strict calendar is limited by
          // it.
          const isOpen = isDayOpen(day, view.month, isStrict ? payload : undefined)
          return (
            <Pressable
              key={day}
              role="radio"
              aria-checked={isSelected}
              accessibilityLabel={formatDate(day, format, language)}
              disabled={!isOpen}
              onPress={() => onPick(day)}
              style={[styles.cell, isSelected && { backgroundColor: look.selectedOptionColor }]}
              {...accessibility(`onDateClick-${index}`)}
            >
              <Text
                style={[
                  styles.day,
                  isSelected && styles.selected,
                  { color: isOpen ? look.neutralTextColor : look.disabledTextColor },
                ]}
                {...accessibility('day-text')}
              >
                {Number(day.slice(-2))}
              </Text>
            </Pressable>
          )
        })}
      </View>
    </>
  )
}

/**
 * The width of a seventh is what breaks the row after each week. Six weeks take 44 + 6 × 30 = 224,
 * which has to fit into the pop-up together with the header.
 */
const styles = StyleSheet.create({
  weekdays: { flexDirection: 'row', alignItems: 'center', height: 44 },
  weekday: {
    flex: 1,
    textAlign: 'center',
    fontFamily: fonts.families.primary,
    fontSize: 14,
    color: colors.neutral600,
  },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, height: 30, alignItems: 'center', justifyContent: 'center' },
  day: { fontFamily: fonts.families.primary, fontSize: 13 },
  selected: { fontFamily: fonts.families.primaryBold },
})
