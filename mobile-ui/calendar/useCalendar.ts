/*
 * Keeps the view and the selected day of one calendar, starting from `activeDate`, else from its
 * own end of the range, else from today. In a day calendar, a changed pending range replaces the
 * selected day.
 */
import { useState } from 'react'
import { type CalendarData, CalendarType, readMonth } from './calendarData'
import type { CalendarView } from './calendarView'

/** What a calendar shows, and the day that is selected at its end of the range. */
export function useCalendar(payload: CalendarData, type: CalendarType, forStartDate: boolean) {
  const { activeDate, beginDate, endDate, calendar, tempStartDate, tempEndDate } = payload
  const ownEnd = forStartDate ? beginDate : endDate
  const [view, setView] = useState<CalendarView>(() => {
    const today = new Date()
    const month = readMonth(activeDate || ownEnd) ?? {
      year: today.getFullYear(),
      month: today.getMonth() + 1,
    }
    return { grid: type, month, year: month.year }
  })
  const [day, setDay] = useState(ownEnd)

  const pendingRange = tempStartDate && tempEndDate && `${tempStartDate} ${tempEndDate}`
  const [shownRange, setShownRange] = useState<string>()
  // State is set while rendering, so React renders again before showing the old day. `shownRange`
  // remembers the handled range, without which this would repeat endlessly.
  if (type === CalendarType.day && pendingRange !== shownRange) {
    setShownRange(pendingRange)
    const pending = pendingRange && (forStartDate ? tempStartDate : tempEndDate)
    setDay(pending || ownEnd)
    const month = readMonth(pending)
    // A pending month in a year outside the calendar leaves the view where it was.
    if (month && calendar.some(({ year }) => year === month.year))
      setView({ ...view, month, year: month.year })
  }

  return { view, setView, day, setDay }
}
