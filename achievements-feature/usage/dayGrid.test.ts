/** @jest-environment ./testing/clockChangeEnvironment.cjs */
import { dayGrid } from './dayGrid'

/**
 * The weeks laid end to end, so that a cell can be found by its index.
 */
const days = (today: string) => dayGrid(today).weeks.flat()

// The numbers are the inactive cells before and after the 30 days. For Tuesday 2026-12-22 the
// first day is Monday 2026-11-23, so none come before it and five follow, up to Sunday.
test.each([
  ['a Monday', '2026-12-21', 6, 6],
  ['a Tuesday', '2026-12-22', 0, 5],
  ['a Thursday', '2026-12-24', 2, 3],
  ['a Sunday', '2026-12-27', 5, 0],
])('on %s, whole weeks hold the last 30 days', (_, today, older, coming) => {
  const cells = days(today)
  expect(cells.map(it => it.active)).toEqual([
    ...Array(older).fill(false),
    ...Array(30).fill(true),
    ...Array(coming).fill(false),
  ])
  expect(cells[older]?.date).toBe(dayGrid(today).firstDay)
  expect(cells[older + 29]?.date).toBe(today)
})

test.each([
  ['March', '2026-04-10', '2026-03-29'],
  ['October', '2026-11-10', '2026-10-25'],
])('a day whose clocks change in %s stands there once, as every other', (_, today, changed) => {
  // Fails if the time zone of the test has no clock change on that day, as the checks below would
  // then prove nothing.
  expect(new Date(`${changed}T00:00`).getTimezoneOffset()).not.toBe(
    new Date(`${changed}T23:00`).getTimezoneOffset(),
  )
  const dates = days(today).map(it => it.date)
  expect(dates).toContain(changed)
  // Both cases fill five weeks: 3 + 30 + 2 cells for April and 0 + 30 + 5 for November. A repeated
  // day would make the set smaller.
  expect(new Set(dates).size).toBe(35)
  expect([...dates].sort()).toEqual(dates)
})
