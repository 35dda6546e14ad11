export const CalendarType = { year: 'year', month: 'month', day: 'day' } as const
export type CalendarType = (typeof CalendarType)[keyof typeof CalendarType]

/** A year of the range, with the months that can be picked in it: 1 to 12, and 0 for no limit */
export type CalendarObject = { year: number; from: number; upto: number }

/** The range of a calendar. Its days are written as "2024-05-01". */
export type CalendarData = {
  beginDate: string
  endDate: string
  /** What shows first. Without it, that is the end of the range which the calendar picks. */
  activeDate: string
  /** Its month has a colour of its own. It falls back as `activeDate` does. */
  defaultDate: string
  labelDate: string
  /** The latest year first */
  calendar: CalendarObject[]
  monthList: string[]
  /** A range that is being chosen */
  tempStartDate?: string
  tempEndDate?: string
}

/** A month counts from 1. */
export type Month = { year: number; month: number }

/** To tell which of two months is the later one */
export const placeOf = ({ year, month }: Month) => 12 * year + month

/** The month of "2024-05-01", "2024/05" or "05/2024" */
export function readMonth(text = ''): Month | undefined {
  const [, year, month] = text.match(/^(\d{4})[-/](\d{1,2})/) ?? []
  const [, monthFirst, yearLast] = text.match(/^(\d{1,2})[-/](\d{4})$/) ?? []
  const found = { year: Number(year ?? yearLast), month: Number(month ?? monthFirst) }
  return found.month >= 1 && found.month <= 12 ? found : undefined
}

/** The years from one end of a range to the other, or from a pending start before it. */
function yearsOf(beginDate: string, endDate: string, tempStartDate?: string): CalendarObject[] {
  const begin = readMonth(beginDate)
  const last = readMonth(endDate)
  if (!begin || !last) return []
  const pending = readMonth(tempStartDate)
  const first = pending && placeOf(pending) < placeOf(begin) ? pending : begin
  const count = Math.max(0, last.year - first.year + 1)
  return Array.from({ length: count }, (_, index) => last.year - index).map(year => ({
    year,
    from: year === first.year ? first.month : 0,
    upto: year === last.year ? last.month : 0,
  }))
}

export const createCalendarDataOnStartAndEndDates = (
  beginDate: string,
  endDate: string,
  tempStartDate?: string,
  tempEndDate?: string,
): CalendarData => ({
  beginDate,
  endDate,
  activeDate: '',
  defaultDate: '',
  labelDate: '',
  calendar: yearsOf(beginDate, endDate, tempStartDate),
  monthList: [],
  tempStartDate,
  tempEndDate,
})
