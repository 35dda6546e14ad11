/*
 * Checks the geometry behind the insight graphs by comparing exact points, parts and degrees.
 * Besides the ordinary shapes it covers values beyond the scale, too few values and a missing
 * baseline.
 */
import { EMPTY_VANTIC_DATA } from '@qv/qde-engine/stores/vanticStore'
import { coloredParts, curve, movementCurves, serumNeedle, voltagePulses } from './traces'

/**
 * A curve has 94 points and so 93 steps, which at this width makes x equal to a point's index.
 */
const scale = { width: 93, height: 100, min: 0, max: 600 }
const flat = (length: number, value = 0) => Array<number>(length).fill(value)

test('a curve shows the newest values, and those beyond the scale at its edge', () => {
  // Of these 144 values the newest 94 stay, so the leading 600s are gone and the first point lies
  // at the bottom. 300 is half of the scale, 900 is held at the top and -5 at the bottom.
  const points = curve([...flat(50, 600), ...flat(91), 300, 900, -5], scale)
  expect([points.length, points[0]]).toEqual([94, [0, 100]])
  expect(points.slice(-3)).toEqual([
    [91, 50],
    [92, 0],
    [93, 100],
  ])
  expect(curve([1, 2], scale)).toEqual([])
})

test.each([
  [1, [[0, 92]]],
  [
    6,
    [
      [0, 15],
      [15, 31],
      [31, 47],
      [47, 62],
      [62, 78],
      [78, 92],
    ],
  ],
])('a curve of %s colours has a part for each', (count, ends) => {
  const points = curve(flat(94), scale)
  // Neighbouring parts share a point, as with 15 in the table, so the line has no gap where its
  // colour changes.
  const parts = coloredParts(points, flat(count).map(String))
  expect(parts.map(it => [it.points[0]?.[0], it.points.at(-1)?.[0]])).toEqual(ends)
})

test('the pulses of the voltage rise and fall from the middle line', () => {
  const values = flat(94).map((_, index) => index)
  // The leading 7 is one value too many and drops out. The 120 corners are 30 pulses of four, each
  // 10 wide: the second goes up by 3 from the middle at x 10 and comes back at x 15.
  const pulses = voltagePulses([7, ...values], 300, 46)
  expect(pulses).toHaveLength(120)
  expect(pulses.slice(4, 8)).toEqual([
    [10, 23],
    [10, 20],
    [15, 20],
    [15, 23],
  ])
  expect(voltagePulses(flat(93), 300, 46)).toEqual([])
})

test('a movement waits for its three directions', () => {
  const { xData, yData } = EMPTY_VANTIC_DATA
  // On this scale zero lies at 50, and a 3 is held at the upper edge.
  const around = { ...scale, min: -2, max: 2 }
  expect(movementCurves([xData, yData, flat(130, 3)], around).map(it => it[0]?.[1])).toEqual([
    50, 50, 0,
  ])
  expect(movementCurves([xData, yData, flat(12)], around)).toEqual([])
  expect(movementCurves([flat(10), flat(10), flat(10)], around)).toEqual([])
})

test.each([
  [500, 700, 216, true],
  [550, 700, 153, true],
  [551, 700, 152, false],
  [900, 700, -36, false],
  [0, undefined, 216, true],
])(
  'with %s of a baseline of %s the needle stands at %s degrees',
  (current, baseline, angle, isLow) => {
    // The limit belongs to the low side: 550 of 700 is low and 551 is not. Readings far below or
    // above stop at the ends, 216 and -36.
    const needle = serumNeedle(current, baseline)
    expect([Math.round((needle.angle * 180) / Math.PI), needle.isLow]).toEqual([angle, isLow])
  },
)
