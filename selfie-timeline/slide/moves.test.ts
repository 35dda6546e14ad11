/*
 * Checks the arithmetic for slide and tiles on plain numbers, without gestures or views. Each
 * function works from its arguments alone, so the tests need no order. Expected values cover
 * ordinary movements and the limits at which pictures would stop filling their frame.
 */
import {
  calcXPosition,
  calcYPosition,
  nextSlidePan,
  nextSlideZoom,
  nextTileOffset,
  nextTileZoom,
  pinchFactors,
  tilePercent,
} from './moves'

const screen = 390
const still = { x: 0, y: 0 }
const ends = { x: 999, y: -999 }

test.each([390, 370, 200])(
  'a slide %d wide is split below the finger, which need not reach the right edge',
  width => {
    const left = (screen - width) / 2
    // The screen's left edge, the slide's left edge, halfway, 25 points before the slide's right
    // edge, and the screen's right edge. At a width of 200, `left` is 95 and halfway is 182.5, so
    // (182.5 - 95) / 175 gives 50.
    const splits = [0, left, (screen - 25) / 2, screen - left - 25, screen]
    expect(splits.map(x => calcXPosition(x, width, screen))).toEqual([0, 0, 50, 100, 100])
  },
)

test('the handle is as high as the finger, and stays on the slide', () => {
  expect([100, 130, 380, 630, 700].map(y => calcYPosition(y, 500, 130))).toEqual([
    0, 0, 50, 100, 100,
  ])
})

const ios = 2
const android = 4
test.each([
  [200, 0.5, ios, 202],
  [200, -0.5, ios, 197],
  [200, 0, ios, 198],
  [200, 30, ios, 230],
  [200, 0.5, android, 204],
  [399, 0.5, ios, 400],
  [101, -30, ios, 100],
])(
  'on the slide, pictures at %d %% and fingers at a speed of %d, pushed by %d, give %d %%',
  (zoom, velocity, push, next) => {
    // A speed of 0 counts as zooming out: with a push of 2, 200 becomes 198. Results are rounded
    // down, so 197.5 gives 197.
    expect(nextSlideZoom(zoom, velocity, push)).toBe(next)
  },
)

test('on the slide, pictures follow the finger as far as they fill it', () => {
  const size = { width: 300, height: 400 }
  expect(nextSlidePan({ x: 10, y: 0 }, { x: 30, y: -5 }, 200, size)).toEqual({ x: -20, y: 5 })
  expect(nextSlidePan(still, ends, 200, size)).toEqual({ x: -150, y: 200 })
  // At 100 percent there is no room to move. The lower limit is then -0, which `toEqual` tells
  // from 0.
  expect(nextSlidePan(still, ends, 100, size)).toEqual({ x: -0, y: 0 })
})

test.each([
  ['ios', 1, { scale: 2, velocity: 5 }, 1.1],
  ['ios', 2, { scale: 0.5, velocity: -5 }, 1.75],
  ['android', 1, { scale: 2, velocity: 0.005 }, 1.12],
  ['android', 2, { scale: 0.5, velocity: -0.005 }, 1.9375],
  ['ios', 3.99, { scale: 4, velocity: 5 }, 4],
  ['ios', 1.1, { scale: 0.5, velocity: -5 }, 1],
] as const)('on %s, tiles at %d and the fingers %j give %d', (platform, zoom, pinch, next) => {
  expect(nextTileZoom(zoom, pinch, pinchFactors[platform])).toBeCloseTo(next, 10)
})

test('pictures in tiles go on with the finger’s speed, as far as they fill them', () => {
  const tile = { width: 180, height: 240 }
  expect(nextTileOffset({ x: 1, y: 0 }, { x: 400, y: -40 }, 2, tile)).toEqual({ x: 11, y: -1 })
  expect(nextTileOffset(still, { x: 1e6, y: -1e6 }, 2, tile)).toEqual({ x: 90, y: -120 })
  expect(tilePercent(1.009)).toBe(100)
  expect(nextTileOffset(still, { x: 1e6, y: 1e6 }, 1.009, tile)).toEqual(still)
})
