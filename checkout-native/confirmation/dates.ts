import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import { dateLocaleOf } from './dateLocales'

dayjs.extend(localizedFormat)

type Time = string | number | Date | null | undefined

/** A short date as people of the market write it, such as "12/24/2026" for "en_US"; "" for none. */
export function getCountryFormattedDate(time: Time, locale: string): string {
  const date = dayjs(time || Number.NaN)
  return date.isValid() ? date.locale(dateLocaleOf(locale || 'en')).format('L') : ''
}

/** The name of a date's month in a language */
export const getMonth = (date: Date | null | undefined, language: string, isShort = true): string =>
  date?.toLocaleDateString(language, { month: isShort ? 'short' : 'long' }) ?? ''

/** The day of a month, in English as "22nd" */
export function getOrdinalDay(day: number | Date, language: string): string | number {
  const number = typeof day === 'number' ? day : day.getDate()
  if (language !== 'en') return number
  const last = number % 10
  const suffix = number - last === 10 ? 'th' : (['th', 'st', 'nd', 'rd'][last] ?? 'th')
  return `${number}${suffix}`
}
