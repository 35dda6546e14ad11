/*
 * Shows a date in a field and, in a pop-up, one of three grids to pick another. `useCalendar`
 * holds the view, meaning the grid, year and month on show, and separately the picked day. A pick
 * either leads on to the next finer grid or, once it is as fine as `type` asks, closes the pop-up
 * and tells the caller. The label is worked out from that same state at each render, so it needs
 * no updating of its own.
 */
import { type Motion, MovingView } from '@qv/platform/motion'
import { timeIn } from '@qv/services/localization/formatDate'
import { type ComponentRef, useRef, useState } from 'react'
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { accessibility } from '../accessibility'
import { Icons } from '../dropdown/Icons'
import { Popup } from '../dropdown/Popup'
import { colors } from '../tokens/colors'
import { fonts } from '../tokens/typography'
import { type CalendarData, CalendarType, type Month, readMonth } from './calendarData'
import { DayView } from './DayView'
import type { CalendarColors } from './gridProps'
import { dateLanguage } from './localeText'
import { MonthView } from './MonthView'
import { useCalendar } from './useCalendar'
import { YearHeader } from './YearHeader'
import { YearView } from './YearView'

/**
 * Height of the month and day grids; the year grid may grow to whatever room is left.
 */
const popupHeight = 280

type CalendarProps = Partial<CalendarColors> & {
  payload: CalendarData
  /** What it picks */
  type: CalendarType
  /** Language and country, such as "en-US" */
  locale: string
  /** It picks the start of the range, not its end. */
  forStartDate?: boolean
  /** How the field shows what is picked */
  preferredLabelFormat?: string
  /** How `selectedMonthCallback` hears of a month */
  preferredCallbackFormat?: string
  /** The year over the months and days leads to other years. */
  allowYearDropdown?: boolean
  strictDayLimit?: boolean
  /** A change of it opens or closes the pop-up. */
  isCalendarOpen?: boolean
  /**
   * Hears of presses on the field only. A pick, a close by the pop-up itself or a change of
   * `isCalendarOpen` does not call it.
   */
  onCalendarOpen?: (isOpen: boolean) => void
  selectedYearCallback?: (year: number) => void
  selectedMonthCallback?: (month: string, payload: CalendarData) => void
  /** Hears of "2024-05-01". */
  selectedDayCallback?: (day: string) => void
  /** Raises the pop-up */
  modalTopPaddingAdjustment?: number
  /** Ends the field's test identifier */
  accId?: string
  calendarOpenContainerStyles?: StyleProp<ViewStyle>
  calendarClosedContainerStyles?: StyleProp<ViewStyle>
  calendarLabelTextStyles?: StyleProp<TextStyle>
  dropdownStyles?: StyleProp<ViewStyle>
  popUpContainerStyles?: StyleProp<ViewStyle>
  popUpStyles?: StyleProp<ViewStyle>
  /**
   * Comes after the computed top padding, so a `paddingTop` in here moves the pop-up.
   */
  modalStyles?: StyleProp<ViewStyle>
}

/** A field with a date of a range, which opens a pop-up to pick another year, month or day. */
export function Calendar({
  payload,
  type,
  locale,
  forStartDate = false,
  preferredLabelFormat = 'MMMM YYYY',
  preferredCallbackFormat = 'YYYY-MM',
  allowYearDropdown = false,
  strictDayLimit = false,
  isCalendarOpen = false,
  onCalendarOpen,
  selectedYearCallback,
  selectedMonthCallback,
  selectedDayCallback,
  modalTopPaddingAdjustment = 0,
  accId = '',
  calendarOpenContainerStyles,
  calendarClosedContainerStyles,
  calendarLabelTextStyles,
  dropdownStyles,
  popUpContainerStyles,
  popUpStyles,
  modalStyles,
  ...ownColors
}: CalendarProps) {
  const { view, setView, day, setDay } = useCalendar(payload, type, forStartDate)
  const [isOpen, setIsOpen] = useState(isCalendarOpen)
  // Remembers the last `isCalendarOpen`, so that only a change of it counts. If it stays false and
  // a press opens the pop-up, the next render finds both equal and leaves the pop-up open. Setting
  // state while rendering makes React start over before it shows the outdated state.
  const [asked, setAsked] = useState(isCalendarOpen)
  if (asked !== isCalendarOpen) {
    setAsked(isCalendarOpen)
    setIsOpen(isCalendarOpen)
  }
  const field = useRef<ComponentRef<typeof View>>(null)
  // `ownColors` is whatever the component does not take out by name, so a new property has to be
  // named above or it ends up among the colours.
  const look = { ...defaultColors, ...ownColors }
  const language = dateLanguage(locale)

  // A `Month` counts from 1 and the time library from 0: March is 3 in the one and 2 in the other.
  const timeOf = ({ year, month }: Month) =>
    timeIn(language)
      .year(year)
      .month(month - 1)
  // A day calendar shows the picked day, not the month in view, so its label stays put while
  // someone moves through the months. With no day picked the label is empty.
  const pickedTime = type === CalendarType.day ? day && timeIn(language, day) : timeOf(view.month)
  const label = pickedTime ? pickedTime.format(preferredLabelFormat) : ''

  const close = () => setIsOpen(false)
  function toggle() {
    setIsOpen(!isOpen)
    onCalendarOpen?.(!isOpen)
  }

  // For months and days a year is only a step on the way: `view.month` keeps its old year, and
  // with it the label, until a month is picked. In a year calendar the month has to move along,
  // because the label reads it: from February 2024, picking 2023 gives February 2023, shown as
  // "2023" with the format 'YYYY'.
  function pickYear(year: number) {
    if (type !== CalendarType.year) return setView({ ...view, year, grid: CalendarType.month })
    setView({ ...view, year, month: { ...view.month, year } })
    close()
    selectedYearCallback?.(year)
  }
  // The month comes from the grid of `view.year` and carries that year, so `year` needs no change
  // here. In a day calendar this just opens the days, and the callback is not called.
  function pickMonth(month: Month) {
    if (type === CalendarType.day) return setView({ ...view, month, grid: CalendarType.day })
    setView({ ...view, month })
    close()
    selectedMonthCallback?.(timeOf(month).format(preferredCallbackFormat), payload)
  }
  function pickDay(picked: string) {
    setDay(picked)
    close()
    selectedDayCallback?.(picked)
  }

  const grid = { payload, view, language, look }
  // All three elements are made at each render, but React runs only the one put on the page, the
  // one that `view.grid` names.
  const grids = {
    year: <YearView {...grid} onPick={pickYear} />,
    month: (
      <MonthView
        {...grid}
        reference={readMonth(
          payload.defaultDate || (forStartDate ? payload.beginDate : payload.endDate),
        )}
        onPick={pickMonth}
      />
    ),
    day: <DayView {...grid} selected={day} isStrict={strictDayLimit} onPick={pickDay} />,
  }
  const Picture = isOpen ? Icons.close : Icons.chevDown

  return (
    <View ref={field} style={dropdownStyles}>
      <Pressable
        accessibilityRole="button"
        aria-haspopup="dialog"
        aria-expanded={isOpen}
        onPress={toggle}
        style={[
          styles.field,
          isOpen
            ? [styles.openField, calendarOpenContainerStyles]
            : [styles.closedField, calendarClosedContainerStyles],
        ]}
        {...accessibility(`calendar-date-${accId}`)}
      >
        <Text
          numberOfLines={1}
          style={[styles.label, calendarLabelTextStyles]}
          {...accessibility('selected-date-text')}
        >
          {label}
        </Text>
        <Picture size={20} color={look.enabledTextColor} />
      </Pressable>
      <Popup anchor={field} isOpen={isOpen} onClose={close} label={label}>
        {({ y }, room) => {
          const lowest = room.bottom - popupHeight
          // The pop-up starts at the field's place but moves up if it would not fit. In a room
          // from 0 to 844 the lowest top is 844 - 280 = 564, so a field at 700 gives 564 and one
          // at 100 gives 100. `room.top` is applied last: in a room that is too short, the bottom
          // is cut off and not the header.
          const top = Math.max(room.top, Math.min(y - modalTopPaddingAdjustment, lowest))
          const isYearGrid = view.grid === CalendarType.year
          return (
            <View style={[styles.layer, { paddingTop: top }, modalStyles]}>
              <Text aria-hidden style={styles.helper} {...accessibility('acc-helper')} />
              <MovingView
                motions={[fadeIn]}
                style={[
                  styles.popup,
                  isYearGrid ? { maxHeight: room.bottom - top } : { height: popupHeight },
                  popUpContainerStyles,
                  popUpStyles,
                ]}
                {...accessibility(
                  isYearGrid ? 'calendar-year-view' : 'calendar-year-month-day-view',
                )}
              >
                {!isYearGrid && (
                  <YearHeader {...grid} onView={setView} leadsUp={allowYearDropdown} />
                )}
                {grids[view.grid]}
              </MovingView>
            </View>
          )
        }}
      </Popup>
    </View>
  )
}

const fadeIn: Motion = { from: { opacity: 0 }, to: { opacity: 1 }, ms: 100 }

const defaultColors: CalendarColors = {
  selectedOptionColor: colors.accentB400,
  neutralTextColor: colors.primaryBlack,
  selectedTextColor: colors.accentC400,
  disabledTextColor: colors.neutral600,
  enabledTextColor: colors.neutral100,
}

/**
 * The field's height is fixed, so its thicker border when open does not shift what is below. The
 * layer lets touches beside the pop-up through, and the helper text takes no room.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: 40,
    paddingHorizontal: 12,
    backgroundColor: colors.white,
  },
  closedField: { borderWidth: 1, borderColor: colors.neutral100 },
  openField: { borderWidth: 3, borderColor: colors.accentB400 },
  label: {
    flex: 1,
    fontFamily: fonts.families.primary,
    fontSize: fonts.fontSize.md,
    color: colors.neutral100,
    textTransform: 'capitalize',
  },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  helper: { position: 'absolute', opacity: 0 },
  popup: {
    width: '100%',
    backgroundColor: colors.white,
    boxShadow: '5px 5px 5px rgba(37, 37, 37, 0.5)',
  },
})
