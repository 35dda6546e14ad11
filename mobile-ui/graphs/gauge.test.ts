/*
 * Checks where values land on the gauge's arc and how the arc is drawn, with angles given as
 * shares of π.
 */
import { gaugeFrame, placeValue, segmentStart } from './gauge'

const labels = [0, 50, 100].map(value => ({ value, valueLabel: String(value) }))

// For 25 the position is 0.5 plus the gap of 0.08, so the angle is (2 - 0.58) / 2 = 0.71. A value
// of 300 is first cut to 100.
test.each([
  ['half way to the second label', 25, 1, 0.71],
  ['on a label, in the gap after it', 50, 1, 0.46],
  ['beyond the last label', 300, 2, -0.04],
  ['on the first label', 0, 0, 1],
  ['before the first label', -7, 0, 1],
])('a value %s has its place on the arc', (_, value, active, share) => {
  const place = placeValue(labels, value)
  expect(place.active).toBe(active)
  expect(place.angle / Math.PI).toBeCloseTo(share)
})

test('the arc begins at the left end and leaves a gap after each label within it', () => {
  expect(segmentStart(0, 2)).toBeCloseTo(Math.PI)
  expect(segmentStart(1, 2)).toBeCloseTo(0.46 * Math.PI)
  const { height, middle, arc } = gaugeFrame(350, 8)
  expect({ height, middle }).toEqual({ height: 150, middle: { x: 175, y: 130 } })
  expect(arc(Math.PI, Math.PI / 2)).toMatch(/^M 106 130.* A 69 69 0 0 1 175.* 61$/)
})
