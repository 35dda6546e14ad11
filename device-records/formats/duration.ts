import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'

const withUnit = (count: number, one: string, many: string) => `${count} ${count > 1 ? many : one}`

export type DurationWords = [minute: string, minutes: string, second: string, seconds: string]

/** Whole seconds in words, such as "1 minute 30 seconds". */
export function formatDuration(
  seconds: number,
  ...[minuteWord, minutesWord, secondWord, secondsWord]: DurationWords
) {
  const minutes = Math.floor(seconds / 60)
  const rest = seconds % 60
  const parts = [
    minutes > 0 && withUnit(minutes, minuteWord, minutesWord),
    rest > 0 && withUnit(rest, secondWord, secondsWord),
  ].filter(Boolean)
  return parts.join(' ') || `0 ${secondsWord}`
}

/** Whole seconds as on a clock, such as "1:05". */
export const formatNumericDuration = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`

/** In minutes, as a number is written in the app's language: "7.5" or "7,5" */
export const formatMinutes = (
  seconds: number,
  language = getLocalization(LocalizationFormat.JUST_LANGUAGE),
) => (seconds / 60).toLocaleString(language, { maximumFractionDigits: 2 })

/** A unit as it stands beside a number. German writes its nouns with a capital wherever they stand. */
export const unitBeside = (
  word = '',
  language = getLocalization(LocalizationFormat.JUST_LANGUAGE),
) => (language === 'de' ? word : word.toLowerCase())

/** So many things and how long they take together, such as "4 zones | 2 minutes". */
export const formatCountAndDuration = (
  count: number,
  oneWord: string,
  manyWord: string,
  seconds: number,
  ...words: DurationWords
) => `${count} ${count === 1 ? oneWord : manyWord} | ${formatDuration(seconds, ...words)}`
