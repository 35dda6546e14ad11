/*
 * Shows the twelve months of `view.year` as radio buttons, four rows of three. Which of them can
 * be pressed depends on that year's entry in the payload; which is marked depends on `view.month`,
 * whose year may be another. A press hands the month with its year to `onPick`, and the parent
 * decides what follows.
 */
import { timeIn } from '@qv/services/localization/formatDate'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { fonts } from '../tokens/typography'
import { type Month, placeOf } from './calendarData'
import { isMonthOpen } from './calendarView'
import type { GridProps } from './gridProps'

type Props = Omit<GridProps, 'onView'> & {
  /** Has a colour of its own while another month is selected */
  reference: Month | undefined
  onPick: (month: Month) => void
}

/**
 * Indexes from 0 to 11: [0, 1, 2] is January to March.
 */
const rows = [0, 3, 6, 9].map(first => [first, first + 1, first + 2])

/** The months of a year. */
export function MonthView({ payload, view, language, look, reference, onPick }: Props) {
  // Undefined for a year that the payload does not have; all its months are then disabled.
  const entry = payload.calendar.find(({ year }) => year === view.year)

  // The reference stands out only while another month is selected, and then even if it cannot be
  // pressed. Once selected itself, it has the usual text colour on the selected background.
  function colorOf(month: Month, isOpen: boolean) {
    const isReference = reference && placeOf(month) === placeOf(reference)
    if (isReference && placeOf(view.month) !== placeOf(reference)) return look.selectedTextColor
    return isOpen ? look.neutralTextColor : look.disabledTextColor
  }

  return (
    <View role="radiogroup" aria-label={String(view.year)} style={styles.grid}>
      {rows.map(row => (
        <View key={row[0]} style={styles.row}>
          {row.map(index => {
            // `index` counts from 0, as `Date` does, and `Month` from 1: index 2 is month 3,
            // March, in both lines.
            const month = { year: view.year, month: index + 1 }
            const time = timeIn(language, new Date(month.year, index))
            // The year counts too: with February 2024 selected, the grid of 2023 marks nothing.
            const isSelected = placeOf(month) === placeOf(view.month)
            const isOpen = entry !== undefined && isMonthOpen(entry, month.month)
            return (
              <Pressable
                key={index}
                role="radio"
                aria-checked={isSelected}
                accessibilityLabel={time.format('MMMM')}
                disabled={!isOpen}
                onPress={() => onPick(month)}
                style={[styles.cell, isSelected && { backgroundColor: look.selectedOptionColor }]}
                {...accessibility(`month-${index}`)}
              >
                <Text
                  style={[styles.text, { color: colorOf(month, isOpen) }]}
                  {...accessibility('month-text')}
                >
                  {time.format('MMM')}
                </Text>
              </Pressable>
            )
          })}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flex: 1 },
  row: { flex: 1, flexDirection: 'row' },
  cell: { flex: 1, marginVertical: 8, alignItems: 'center', justifyContent: 'center' },
  text: {
    fontFamily: fonts.families.primary,
    fontSize: fonts.fontSize.md,
    textTransform: 'uppercase',
  },
})
