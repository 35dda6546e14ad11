import type { ColorValue } from 'react-native'
import type { CalendarData } from './calendarData'
import type { CalendarView } from './calendarView'

export type CalendarColors = {
  /** Behind what is selected */
  selectedOptionColor: ColorValue
  neutralTextColor: ColorValue
  /** Of the month of `defaultDate`, while another is selected */
  selectedTextColor: ColorValue
  disabledTextColor: ColorValue
  /** Of the years, and of the field's picture */
  enabledTextColor: ColorValue
}

/** What the parts of a calendar's pop-up share. */
export type GridProps = {
  payload: CalendarData
  view: CalendarView
  onView: (view: CalendarView) => void
  /** Of the months and weekdays */
  language: string
  look: CalendarColors
}
