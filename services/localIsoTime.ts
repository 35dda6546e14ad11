import dayjs from 'dayjs'

/** A point in time to the second as the phone's clock shows it, such as "2024-05-01T13:45:10+02:00". */
export const localIsoTime = (time: Date | number | string): string =>
  dayjs(time).format('YYYY-MM-DDTHH:mm:ssZ').replace('+00:00', 'Z')
