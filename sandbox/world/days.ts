import dayjs from 'dayjs'

const pattern = 'YYYY-MM-DD'

/** Days are those of the local calendar, such as "2024-05-01". */
export const dayOf = (time: number | Date) => dayjs(time).format(pattern)

/** Where clocks change, a day has no 24 hours. */
export const addDays = (day: string, count: number) => dayjs(day).add(count, 'day').format(pattern)

export const today = () => dayOf(Date.now())

/** The Monday of a day's week. */
export const mondayOf = (day: string) => addDays(day, -((dayjs(day).day() + 6) % 7))

export const hourOf = (time: number) => new Date(time).getHours()

/** So many days ago, at a time such as "07:30" or at the time that it is now. */
export function daysAgo(count: number, clock?: string): number {
  const day = dayjs().subtract(count, 'day')
  if (!clock) return day.valueOf()
  const [hours = 0, minutes = 0] = clock.split(':').map(Number)
  return day.startOf('day').hour(hours).minute(minutes).valueOf()
}

/** Points in time are written in UTC, such as "2024-05-01T11:45:10Z". */
export const utcTime = (time: number) => new Date(time).toISOString().replace(/\.\d+Z$/, 'Z')
