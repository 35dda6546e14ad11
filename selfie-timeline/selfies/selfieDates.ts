import { timeIn } from '@qv/services/localization/formatDate'

const dayMs = 24 * 60 * 60 * 1000
/** Parts the day from the time of day. Earlier versions of the app have also stored the second. */
const separators = { line: ', ', lines: '\n\n' }

const japanesePattern = 'YYYY年 M月 D日, A h:mm'
/** Until the editors' own has come */
const builtInPattern = 'M/D/YYYY, h:mm A'

export const getSelfieTimelineRawDate = () => Date.now()

/**
 * A time, or the current one, as it will always be shown. A pattern parts day and time by a single
 * ", ".
 */
export function getSelfieTimelineFormattedDate(
  keepComma: boolean,
  pattern: string,
  locale: string,
  time?: number,
): string {
  const language = locale || 'en'
  const text = timeIn(language, time).format(
    language === 'ja' ? japanesePattern : pattern || builtInPattern,
  )
  return keepComma ? text : text.replace(separators.line, separators.lines)
}

export const getDateForListCard = (date: string) => date.replace(separators.lines, separators.line)

/** The day (0) or the time of day (1) of a stored date */
export function selfieFormattedDateStringComponents(date: string, index: number): string {
  const parts = date.split(date.includes(separators.lines) ? separators.lines : separators.line)
  return (parts.length === 2 ? parts[index] : undefined) ?? 'invalid date'
}

/** In whole days of 24 hours; half a day counts as one. */
export const daysBetweenSelfieDates = (one: number, other: number) =>
  Math.round(Math.abs(one - other) / dayMs)

export const sharePhotosInUpperRange = (one: number, other: number, maxDays: number) =>
  daysBetweenSelfieDates(one, other) <= maxDays

export const sharePhotosInLowerRange = (one: number, other: number, minDays: number) =>
  daysBetweenSelfieDates(one, other) >= minDays
