/*
 * Checks how durations, units and counts are written. Where the language matters it is passed in,
 * so the results do not depend on the app's setting.
 */
import {
  formatCountAndDuration,
  formatDuration,
  formatMinutes,
  formatNumericDuration,
  unitBeside,
} from './duration'

const words = ['minute', 'minutes', 'second', 'seconds'] as const

// A part that is zero is left out, but 0 as a whole still has to say something. There are no
// hours: 3600 stays 60 minutes.
test.each([
  [0, '0 seconds', '0:00'],
  [1, '1 second', '0:01'],
  [59, '59 seconds', '0:59'],
  [60, '1 minute', '1:00'],
  [61, '1 minute 1 second', '1:01'],
  [150, '2 minutes 30 seconds', '2:30'],
  [3600, '60 minutes', '60:00'],
])('%i seconds read "%s" and "%s"', (seconds, text, clock) => {
  expect(formatDuration(seconds, ...words)).toBe(text)
  expect(formatNumericDuration(seconds)).toBe(clock)
})

test('minutes have the fraction of their language, and no endless one', () => {
  expect([formatMinutes(450, 'en'), formatMinutes(450, 'de')]).toEqual(['7.5', '7,5'])
  // 100 / 60 is 1.666 and so on, rounded to two digits; 300 / 60 is whole and gets no fraction.
  expect([formatMinutes(100, 'en'), formatMinutes(300, 'en')]).toEqual(['1.67', '5'])
})

test('a unit beside a number is written small, but not in German', () => {
  expect([unitBeside('Min', 'es'), unitBeside('Min.', 'de')]).toEqual(['min', 'Min.'])
})

test('only one thing is named in the singular', () => {
  // With 30 seconds for each zone, two zones make a full minute.
  const summary = (count: number) =>
    formatCountAndDuration(count, 'zone', 'zones', count * 30, ...words)
  expect([0, 1, 2].map(summary)).toEqual([
    '0 zones | 0 seconds',
    '1 zone | 30 seconds',
    '2 zones | 1 minute',
  ])
})
