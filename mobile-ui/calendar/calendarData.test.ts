/*
 * Checks the calendar's range arithmetic on fixed dates: the open months of a year, the 42 days
 * around a month, the days within limits, and where the arrows stop. Where years matter, the range
 * goes through `createCalendarDataOnStartAndEndDates` first, so its entries are tested together
 * with the helpers that read them.
 */
import { createCalendarDataOnStartAndEndDates } from './calendarData'
import { canLeaf, daysAround, isDayOpen, isMonthOpen } from './calendarView'

/** The months that can be picked, by year */
const openMonths = (begin: string, end: string, pendingStart?: string) =>
  createCalendarDataOnStartAndEndDates(begin, end, pendingStart).calendar.map(entry => {
    // `isMonthOpen` counts months from 1, so index 0 becomes January.
    const months = Array.from({ length: 12 }, (_, index) => index + 1)
    return [entry.year, months.filter(month => isMonthOpen(entry, month)).join(' ')]
  })
const all = '1 2 3 4 5 6 7 8 9 10 11 12'

// A limit of 0 means none. The first range gives 2022 `from` 11, 2023 no limits, and 2024 `upto`
// 2. A range whose end year lies before its first year yields no entries, and so does one with
// unreadable ends.
test.each([
  [
    'over several years',
    '2022-11-15',
    '2024-02-10',
    [
      [2024, '1 2'],
      [2023, all],
      [2022, '11 12'],
    ],
  ],
  ['within a year', '2024-03-01', '2024-07-31', [[2024, '3 4 5 6 7']]],
  ['within a month', '2024-03-01', '2024-03-31', [[2024, '3']]],
  ['that ends in the year before it begins', '2024-03-01', '2023-03-01', []],
  ['without its ends', '', '', []],
])('a range %s has its months open', (_, begin, end, years) => {
  expect(openMonths(begin, end)).toEqual(years)
})

// December 2023 lies before February 2024, so it becomes the first month. As 2024 is then no
// longer the first year, its `from` is 0 and January opens as well.
test('a range reaches back to a start that is being chosen', () => {
  expect(openMonths('2024-02-01', '2024-04-30', '2023-12-24')).toEqual([
    [2024, '1 2 3 4'],
    [2023, '12'],
  ])
})

// February 2024 begins on a Thursday, so its grid starts four days earlier, on 28 January. October
// 2023 begins on a Sunday and starts with its own first day.
test.each([
  ['2024-02', '2024-01-28', '2024-03-09'],
  ['2023-02', '2023-01-29', '2023-03-11'],
  ['2023-10', '2023-10-01', '2023-11-11'],
])('the six weeks of %s go from %s to %s', (text, first, last) => {
  const [year = 0, month = 0] = text.split('-').map(Number)
  const days = daysAround({ year, month })
  expect([days.length, days[0], days.at(-1)]).toEqual([42, first, last])
})

test('both ends of a strict range can be picked, and no day beside them', () => {
  const range = { beginDate: '2024-02-10', endDate: '2024-02-12' }
  const month = { year: 2024, month: 2 }
  const open = daysAround(month).filter(day => isDayOpen(day, month, range))
  expect(open).toEqual(['2024-02-10', '2024-02-11', '2024-02-12'])
  expect(daysAround(month).filter(day => isDayOpen(day, month))).toHaveLength(29)
})

// The day grid compares months, the month grid only years. So December 2023 cannot lead back in
// the month grid, because 2023 is already the first year.
test('the arrows stop at the ends of the range', () => {
  const { calendar } = createCalendarDataOnStartAndEndDates('2023-11-15', '2024-02-10')
  const at = (grid: 'day' | 'month', year: number, month: number) => {
    const view = { grid, year, month: { year, month } }
    return [canLeaf(calendar, view, -1), canLeaf(calendar, view, 1)]
  }
  expect(at('day', 2023, 11)).toEqual([false, true])
  expect(at('day', 2024, 1)).toEqual([true, true])
  expect(at('day', 2024, 2)).toEqual([true, false])
  expect(at('month', 2023, 12)).toEqual([false, true])
  expect(at('month', 2024, 1)).toEqual([true, false])
})
