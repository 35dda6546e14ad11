import dayjs from 'dayjs'
import './dateLanguages'
import { getLocalization, LocalizationFormat } from './localization'

export const DateFormats = {
  DEFAULT_DATE_FORMAT: 'yyyy-MM-dd',
  MONTH_FORMAT: 'MMM',
  VISIBLE_LONG_DEFAULT_FORMAT: 'MMMM dd, yyyy',
  VISIBLE_MEDIUM_DEFAULT_FORMAT: 'MMM dd, yyyy',
  VISIBLE_SHORT_DEFAULT_FORMAT: 'MMM dd',
  VISIBLE_LONG_JAPANESE_FORMAT: 'yo MMM do',
  VISIBLE_MEDIUM_JAPANESE_FORMAT: 'yo MMM do',
  VISIBLE_SHORT_JAPANESE_FORMAT: 'MMM do',
} as const
type DateFormat = (typeof DateFormats)[keyof typeof DateFormats]

export const DateLength = { short: 'SHORT', medium: 'MEDIUM', long: 'LONG' } as const
export type DateLength = (typeof DateLength)[keyof typeof DateLength]

export function getVisibleDateFormat(
  language: string,
  length: DateLength = DateLength.medium,
): DateFormat {
  const kind = language.toLowerCase() === 'ja' ? 'JAPANESE' : 'DEFAULT'
  return DateFormats[`VISIBLE_${length}_${kind}_FORMAT` as const]
}

/** How the date library writes the fields. Only Japanese has the last two. */
const fields: Record<string, string> = { yyyy: 'YYYY', dd: 'DD', yo: 'YYYY[年]', do: 'D[日]' }

const currentLanguage = () => getLocalization(LocalizationFormat.MOMENT)

/** A time, or the current one, whose months and days have the names of a language */
export const timeIn = (language: string, time?: Date | number | string) =>
  dayjs(time).locale(language === 'iw' ? 'he' : language)

/** A time in the phone's time zone; a text without one, such as "2024-05-01", is that local day. */
export function formatDate(
  time: Date | number | string,
  format: DateFormat,
  language = currentLanguage(),
) {
  const pattern = format.replace(/yyyy|dd|yo|do/g, field => fields[field] ?? field)
  return timeIn(language, time).format(pattern)
}

/** A date as people read it, such as "May 01, 2024". */
export const formatVisibleDate = (time: Date | number | string, length?: DateLength) =>
  formatDate(time, getVisibleDateFormat(currentLanguage(), length))

/** How calendars name a day of the week, such as "M" for a Monday. */
export const weekdayLetter = (day: Date | string, language = currentLanguage()) =>
  timeIn(language, day).format('dd').charAt(0).toUpperCase()
