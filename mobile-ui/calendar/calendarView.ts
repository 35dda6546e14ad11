import { daysFrom } from '@qv/services/localDay'
import dayjs from 'dayjs'
import { type CalendarObject, CalendarType, type Month, placeOf, readMonth } from './calendarData'

/** What the pop-up of a calendar shows. */
export type CalendarView = {
  grid: CalendarType
  /** The selected month, whose days the day grid shows */
  month: Month
  /** The year whose months the month grid shows */
  year: number
}

/** Whether a month of a year can be picked. Where `upto` is before `from`, the range ends in December. */
export const isMonthOpen = ({ from, upto }: CalendarObject, month: number) =>
  month >= from && (upto === 0 || upto < from || month <= upto)

/** Whether the arrows lead on within the range: by a month in the day grid, else by a year. */
export function canLeaf(calendar: CalendarObject[], view: CalendarView, step: 1 | -1) {
  const end = step < 0 ? calendar.at(-1) : calendar[0]
  if (!end) return false
  const last = { year: end.year, month: step < 0 ? end.from : end.upto }
  const left =
    view.grid === CalendarType.day ? placeOf(last) - placeOf(view.month) : last.year - view.year
  return left * step > 0
}

export function leaf(view: CalendarView, step: 1 | -1): CalendarView {
  if (view.grid !== CalendarType.day) return { ...view, year: view.year + step }
  const { year, month } = view.month
  const next = new Date(year, month - 1 + step)
  return {
    ...view,
    year: next.getFullYear(),
    month: { year: next.getFullYear(), month: next.getMonth() + 1 },
  }
}

/** Six weeks from the Sunday before a month, or on which it begins */
export function daysAround({ year, month }: Month) {
  const first = dayjs(new Date(year, month - 1))
  return Array.from({ length: 42 }, (_, index) =>
    daysFrom(first.format('YYYY-MM-DD'), index - first.day()),
  )
}

/** Whether a day belongs to a month and, where there are limits, lies within them. */
export function isDayOpen(
  day: string,
  month: Month,
  limits?: { beginDate: string; endDate: string },
) {
  const own = readMonth(day)
  if (!own || placeOf(own) !== placeOf(month)) return false
  return !limits || (day >= limits.beginDate && (!limits.endDate || day <= limits.endDate))
}
