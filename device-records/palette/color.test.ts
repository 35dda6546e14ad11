/*
 * Checks reading and writing hex colours, shading them, and choosing black or white for text.
 */
import { computeTextColor, hexToB, hexToG, hexToR, rgbToHex, shadeColor } from './color'

test('colours are read with or without "#", and written with it', () => {
  expect(['#00B5E2', '00b5e2'].map(it => [hexToR(it), hexToG(it), hexToB(it)])).toEqual([
    [0, 181, 226],
    [0, 181, 226],
  ])
  expect(rgbToHex(0, 181, 226)).toBe('#00b5e2')
})

test('a shade above 1 is darker, and 1 changes nothing', () => {
  // Divided by 1.5, 255 becomes 170, which is aa. Divided by 0.5, it stops at 255.
  expect([1, 1.5, 0.5].map(factor => shadeColor('#ffc000', factor))).toEqual([
    '#ffc000',
    '#aa8000',
    '#ffff00',
  ])
})

// On #777777 the rules differ: its luminance of about 0.184 is above 0.179, its weight of 119
// below 186.
test.each([
  ['#FFFFFF', '#000000', '#000000'],
  ['#7123D9', '#ffffff', '#ffffff'],
  ['#777777', '#000000', '#ffffff'],
  ['#000000', '#ffffff', '#ffffff'],
])('text on %s is %s, by the simple rule %s', (color, byEye, simple) => {
  expect(computeTextColor(color)).toBe(byEye)
  expect(computeTextColor(color, true)).toBe(simple)
})
