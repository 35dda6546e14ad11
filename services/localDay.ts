import dayjs from 'dayjs'

/** The day that the phone's calendar shows at a time, such as "2024-05-01". */
export const localDay = (time: Date | number | string = Date.now()) =>
  dayjs(time).format('YYYY-MM-DD')

/** So many days after a day, or before it. Where clocks change, a day has no 24 hours. */
export const daysFrom = (day: string, count: number) =>
  localDay(dayjs(day).add(count, 'day').valueOf())
