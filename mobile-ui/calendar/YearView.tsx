/*
 * Lists the years of `payload.calendar` as radio buttons and hands the pressed year to `onPick`.
 * It keeps no state: the marked row follows `view.year`, so a press shows only once the parent
 * passes a new `view`. The rows keep the order of the calendar.
 */
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native'
import { accessibility } from '../accessibility'
import { fonts } from '../tokens/typography'
import type { GridProps } from './gridProps'

type Props = Pick<GridProps, 'payload' | 'view' | 'look'> & { onPick: (year: number) => void }

/** The years of the range, the latest first. */
export const YearView = ({ payload, view, look, onPick }: Props) => (
  <ScrollView role="radiogroup" bounces={false} showsVerticalScrollIndicator={false}>
    {payload.calendar.map(({ year }, index) => {
      // Compared with `view.year`, not `view.month.year`: in the month grid the arrows change only
      // the former, so the two can differ.
      const isSelected = year === view.year
      return (
        <Pressable
          key={year}
          role="radio"
          aria-checked={isSelected}
          onPress={() => onPick(year)}
          style={
            isSelected
              ? [styles.selected, { backgroundColor: look.selectedOptionColor }]
              : styles.row
          }
          {...accessibility(`year-picker-btn-${index}`)}
        >
          <Text style={[styles.year, { color: look.enabledTextColor }]}>{year}</Text>
        </Pressable>
      )
    })}
  </ScrollView>
)

const styles = StyleSheet.create({
  row: { marginVertical: 10 },
  selected: { paddingVertical: 10, borderEndWidth: 1 },
  year: { marginStart: 17, fontFamily: fonts.families.primary, fontSize: fonts.fontSize.md },
})
