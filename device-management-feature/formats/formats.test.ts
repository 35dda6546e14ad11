/*
 * Pins down by example how durations, colours and texts with places to fill in come out. The cases
 * sit at the edges where a rule turns: 59, 60 and 61 seconds, a count of one, a shading factor on
 * either side of 1, and filled-in words that themselves look like places.
 */
import {
  formatCountAndDuration,
  formatDuration,
  formatMinutes,
  formatNumericDuration,
} from '@qv/device-records/formats/duration'
import {
  computeTextColor,
  hexToB,
  hexToG,
  hexToR,
  rgbToHex,
  shadeColor,
} from '@qv/device-records/palette/color'
import { fillIn } from '@qv/mobile-ui/base/fillIn'

/**
 * In the order of the last parameters of formatDuration; "as const" makes it a tuple, without
 * which TypeScript would not let it be spread into them.
 */
const words = ['minute', 'minutes', 'second', 'seconds'] as const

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

// 450 / 60 is 7.5, and 100 / 60 is cut to two decimals, while 300 / 60 shows none.
test('minutes have the fraction of their language, and no endless one', () => {
  expect([formatMinutes(450, 'en'), formatMinutes(450, 'de')]).toEqual(['7.5', '7,5'])
  expect([formatMinutes(100, 'en'), formatMinutes(300, 'en')]).toEqual(['1.67', '5'])
})

test('only one thing is named in the singular', () => {
  const summary = (count: number) =>
    formatCountAndDuration(count, 'zone', 'zones', count * 30, ...words)
  expect([0, 1, 2].map(summary)).toEqual([
    '0 zones | 0 seconds',
    '1 zone | 30 seconds',
    '2 zones | 1 minute',
  ])
})

test('colours are read with or without "#", and written with it', () => {
  expect(['#00B5E2', '00b5e2'].map(it => [hexToR(it), hexToG(it), hexToB(it)])).toEqual([
    [0, 181, 226],
    [0, 181, 226],
  ])
  expect(rgbToHex(0, 181, 226)).toBe('#00b5e2')
})

// The factor divides: 255 / 1.5 is 170 (aa) and 192 / 1.5 is 128 (80). By 0.5 both would pass 255
// and stop at ff.
test('a shade above 1 is darker, and 1 changes nothing', () => {
  expect([1, 1.5, 0.5].map(factor => shadeColor('#ffc000', factor))).toEqual([
    '#ffc000',
    '#aa8000',
    '#ffff00',
  ])
})

test.each([
  ['#FFFFFF', '#000000', '#000000'],
  ['#7123D9', '#ffffff', '#ffffff'],
  ['#777777', '#000000', '#ffffff'],
  ['#000000', '#ffffff', '#ffffff'],
])('text on %s is %s, by the simple rule %s', (color, byEye, simple) => {
  expect(computeTextColor(color)).toBe(byEye)
  expect(computeTextColor(color, true)).toBe(simple)
})

test.each([
  ['$1 did not answer: $2', 'Ava did not answer: no link'],
  ['$2 ($1)', 'no link (Ava)'],
  ['$1 and $1, $3', 'Ava and $1, $3'],
  [undefined, ''],
])('fills "%s" in', (text, filled) => {
  expect(fillIn(text, 'Ava', 'no link')).toBe(filled)
})

// "$&" has a meaning of its own in the replacement string of String.replace, and here it must come
// out as written.
test('what is filled in is not filled in itself', () => {
  expect(fillIn('$1: $2', '$2 $&', '$1')).toBe('$2 $&: $1')
})
