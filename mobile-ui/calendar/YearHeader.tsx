/*
 * Shows a title between two arrows, above the months or the days. It changes nothing itself: each
 * press works out a complete new view and gives it to `onView`, and the header follows when the
 * parent passes that view back. The title can also lead from days to months and from months to
 * years.
 */
import { timeIn } from '@qv/services/localization/formatDate'
import { Pressable, StyleSheet, View } from 'react-native'
import { accessibility } from '../accessibility'
import { LiveText } from '../base/LiveText'
import { Icons } from '../dropdown/Icons'
import { fonts } from '../tokens/typography'
import { CalendarType } from './calendarData'
import { type CalendarView, canLeaf, leaf } from './calendarView'
import type { GridProps } from './gridProps'
import { capitalizeFirstLetter } from './localeText'

type Props = GridProps & {
  /** A press on the year leads to the months, and from them to the years. */
  leadsUp: boolean
}

/** The year or month in view, between the arrows to those beside it. */
export function YearHeader({ payload, view, onView, language, look, leadsUp }: Props) {
  const isDayGrid = view.grid === CalendarType.day
  // Without years in the payload there is nothing to lead to, so the title cannot be pressed even
  // if `leadsUp` is set.
  const isOpen = leadsUp && payload.calendar.length > 0

  // Takes a view as its argument because the arrows use it as well, for the view they lead to.
  // Over the days it gives "Mai 2023", over the months "2023".
  const titleOf = ({ year, month }: CalendarView) =>
    isDayGrid
      ? capitalizeFirstLetter(
          timeIn(language, new Date(month.year, month.month - 1)).format('MMMM YYYY'),
        )
      : String(year)

  // The target is worked out while rendering, so the name a screen reader gives the arrow and the
  // view a press leads to are the same. A blocked arrow stays in place in the disabled colour,
  // which keeps the title in the middle.
  const arrow = (step: 1 | -1, id: string) => {
    const Arrow = step < 0 ? Icons.circleChevLeft : Icons.circleChevRight
    const next = leaf(view, step)
    const disabled = !canLeaf(payload.calendar, view, step)
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={titleOf(next)}
        disabled={disabled}
        hitSlop={10}
        onPress={() => onView(next)}
        {...accessibility(id)}
      >
        <Arrow color={disabled ? look.disabledTextColor : look.neutralTextColor} />
      </Pressable>
    )
  }

  return (
    <View style={styles.header}>
      {arrow(-1, 'year-prev-btn')}
      <Pressable
        accessibilityRole="button"
        disabled={!isOpen}
        hitSlop={10}
        onPress={() =>
          onView({ ...view, grid: isDayGrid ? CalendarType.month : CalendarType.year })
        }
        {...accessibility('year-btn')}
      >
        <LiveText
          style={[
            styles.title,
            { color: isOpen ? look.enabledTextColor : look.disabledTextColor },
            leadsUp && styles.link,
          ]}
          {...accessibility('year-header-text')}
        >
          {titleOf(view)}
        </LiveText>
      </Pressable>
      {arrow(1, 'year-next-btn')}
    </View>
  )
}

/**
 * `space-between` puts the arrows at the edges and the title between them, however long the
 * month's name is.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 10,
  },
  title: { fontFamily: fonts.families.primaryBold, fontSize: fonts.fontSize.lg },
  link: { textDecorationLine: 'underline' },
})
