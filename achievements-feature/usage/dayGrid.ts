import { daysFrom } from '@qv/services/localDay'
import dayjs from 'dayjs'

const activeDays = 30

/** From Monday, which is 0 */
const weekdayOf = (day: string) => (dayjs(day).day() + 6) % 7

type GridDay = {
  /** As in "2024-05-01" */
  date: string
  /** One of the last 30 days */
  active: boolean
}

/** Today and the 29 days before it, in whole weeks from Monday to Sunday. */
export function dayGrid(today: string): { firstDay: string; weeks: GridDay[][] } {
  const firstDay = daysFrom(today, 1 - activeDays)
  const before = weekdayOf(firstDay)
  const after = 6 - weekdayOf(today)
  const days = Array.from({ length: before + activeDays + after }, (_, index) => ({
    date: daysFrom(firstDay, index - before),
    active: index >= before && index < before + activeDays,
  }))
  const weeks = Array.from({ length: days.length / 7 }, (_, week) =>
    days.slice(week * 7, week * 7 + 7),
  )
  return { firstDay, weeks }
}
