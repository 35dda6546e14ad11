/*
 * Pins down the arithmetic and the texts of selfie dates. Day counts are rounded and ignore order,
 * both range checks include their bound, and a formatted date comes in one line or split by a
 * blank line, which the last two helpers take apart or join again.
 */
import {
  daysBetweenSelfieDates,
  getDateForListCard,
  getSelfieTimelineFormattedDate,
  selfieFormattedDateStringComponents,
  sharePhotosInLowerRange,
  sharePhotosInUpperRange,
} from './selfieDates'

const hour = 60 * 60 * 1000
const day = 24 * hour
const now = Date.UTC(2024, 2, 5)

// The count turns at the half day: one millisecond under 36 hours is still 1 day, and 36 hours are
// 2.
test.each([
  [0, 0],
  [12 * hour - 1, 0],
  [12 * hour, 1],
  [36 * hour - 1, 1],
  [36 * hour, 2],
])('two selfies %d ms apart lie %d days apart, whichever comes first', (apart, days) => {
  expect(daysBetweenSelfieDates(now, now + apart)).toBe(days)
  expect(daysBetweenSelfieDates(now + apart, now)).toBe(days)
})

test.each([
  [6, false, true],
  [7, true, true],
  [365, true, true],
  [366, true, false],
])(
  '%d days reach the lower bound of 7: %p, and keep to the upper one of 365: %p',
  (days, ...expected) => {
    const other = now + days * day
    expect([
      sharePhotosInLowerRange(now, other, 7),
      sharePhotosInUpperRange(now, other, 365),
    ]).toEqual(expected)
  },
)

afterEach(() => jest.useRealTimers())

test.each([
  ['2024-03-05T14:07', '', 'M/D/YYYY, h:mm A', '3/5/2024, 2:07 PM'],
  ['2024-03-05T14:07', 'de', 'D. MMMM YYYY, H:mm', '5. März 2024, 14:07'],
  ['2024-03-05T14:07', 'en', '', '3/5/2024, 2:07 PM'],
  ['2024-03-05T14:07', 'ja', 'M/D/YYYY, h:mm A', '2024年 3月 5日, 午後 2:07'],
  ['2024-03-05T00:30', 'ja', '', '2024年 3月 5日, 午前 12:30'],
])('at %s in the language "%s" the pattern "%s" gives "%s"', (time, locale, pattern, text) => {
  // No time is passed below, so the clock supplies it. These strings carry no zone and are read as
  // local time, so the expected texts hold in any time zone.
  jest.useFakeTimers({ now: new Date(time) })
  expect(getSelfieTimelineFormattedDate(true, pattern, locale)).toBe(text)
  expect(getSelfieTimelineFormattedDate(false, pattern, locale)).toBe(text.replace(', ', '\n\n'))
})

// A blank line takes precedence over a comma, so "2:07, PM" stays whole. Three parts between
// commas make every index invalid, and index 2 is invalid even for a good date.
test.each([
  ['3/5/2024, 2:07 PM', ['3/5/2024', '2:07 PM', 'invalid date']],
  ['3/5/2024\n\n2:07, PM', ['3/5/2024', '2:07, PM', 'invalid date']],
  ['Tue, 3/5/2024, 2:07 PM', ['invalid date', 'invalid date', 'invalid date']],
])('%j has its day and its time of day', (date, parts) => {
  expect([0, 1, 2].map(index => selfieFormattedDateStringComponents(date, index))).toEqual(parts)
})

test('a card shows both in one line', () => {
  expect(getDateForListCard('3/5/2024\n\n2:07 PM')).toBe('3/5/2024, 2:07 PM')
})
