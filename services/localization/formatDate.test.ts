/*
 * Checks that dates come out as local calendar days with month and weekday names of the right
 * language. The visible formats read the held locale, so those tests call setLocalization first;
 * the others pass the language or use a pattern of digits alone.
 */
import { daysFrom, localDay } from '../localDay'
import { formatDate, formatVisibleDate, getVisibleDateFormat, weekdayLetter } from './formatDate'
import { setLocalization } from './localization'
import { regionTable } from './regionTable'

const inMay = '2024-05-01'

test.each([
  ['US', 'en', 'May 01, 2024', 'May 01'],
  ['DE', 'de', 'Mai 01, 2024', 'Mai 01'],
  ['JP', 'ja', '2024年 5月 1日', '5月 1日'],
  ['TW', 'zh', '5月 01, 2024', '5月 01'],
  ['IL', 'iw', 'מאי 01, 2024', 'מאי 01'],
])('%s-%s reads a local day as "%s"', async (country, language, date, short) => {
  await setLocalization(country, language)
  expect(formatVisibleDate(inMay)).toBe(date)
  expect(formatVisibleDate(inMay, 'SHORT')).toBe(short)
})

test('every language of a market has its own months', async () => {
  const english = formatDate('2024-01-01', 'MMMM dd, yyyy', 'en')
  const locales = regionTable
    .flatMap(region => region.countryname)
    .flatMap(({ countryCode, languageCodes }) =>
      languageCodes.map(it => [countryCode, it] as const),
    )
    .filter(([, language]) => language !== 'en')
  const inEnglish: string[] = []
  for (const [country, language] of locales) {
    await setLocalization(country, language)
    // A language whose month names were never loaded would print "January 01, 2024" like the
    // English text.
    if (formatVisibleDate('2024-01-01', 'LONG') === english) inEnglish.push(language)
  }
  expect(locales.length).toBeGreaterThan(30)
  expect(inEnglish).toEqual([])
})

test.each([
  ['en', 'MTWTFSS'],
  ['de', 'MDMDFSS'],
  ['ja', '月火水木金土日'],
])('a week in "%s" has the letters %s', (language, letters) => {
  // 2024-04-29 is a Monday, so counts 0 to 6 run from Monday to Sunday.
  const week = letters.split('').map((_, count) => daysFrom('2024-04-29', count))
  expect(week.map(day => weekdayLetter(day, language)).join('')).toBe(letters)
})

test('the pattern follows the language in either letter case, and the length', () => {
  expect(getVisibleDateFormat('JA')).toBe('yo MMM do')
  expect(getVisibleDateFormat('ja', 'SHORT')).toBe('MMM do')
  expect(getVisibleDateFormat('en', 'LONG')).toBe('MMMM dd, yyyy')
})

test('days are those of the phone’s calendar, also where clocks change', () => {
  // Months count from 0 in this constructor, so 4 is May.
  expect(localDay(new Date(2024, 4, 1, 0, 0, 1))).toBe(inMay)
  expect(localDay(new Date(2024, 4, 1, 23, 59))).toBe(inMay)
  expect(formatDate(new Date(2024, 4, 1, 23, 59), 'yyyy-MM-dd')).toBe(inMay)
  const year = Array.from({ length: 366 }, (_, count) => daysFrom('2024-01-01', count))
  // 2024 is a leap year. Steps of a fixed 24 hours could land on the same day twice where clocks
  // go back, and the set would be smaller.
  expect(new Set(year).size).toBe(366)
  expect(year.at(-1)).toBe('2024-12-31')
  expect(daysFrom('2024-03-01', -1)).toBe('2024-02-29')
})
