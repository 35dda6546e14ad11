/*
 * Checks the arithmetic of a ring of pictures: the signed shorter way to a picture, and where a
 * turn ends.
 */
import { turnTo, wayTo } from './ringPlaces'

test.each([
  ['to the next one', 1, 0, 5, 1],
  ['from the first to the last one', 4, 0, 5, -1],
  ['from the last to the first one', 0, 4, 5, 1],
  ['after three times round', 2, 16.5, 5, 0.5],
  ['below the first one', 4, -1.5, 5, 0.5],
  ['where there is only one', 0, 0, 1, 0],
])('takes the shorter way round: %s', (_, index, place, count, way) => {
  expect(wayTo(index, place, count)).toBe(way)
})

// Each turn starts at picture 3. Speed adds half a picture at most: 3.2 at 1.4 becomes 3.7, which
// rounds to 4.
test.each([
  ['falls back after a short push', 3.3, 0, 3],
  ['goes on after half of the way', 3.6, 0, 4],
  ['goes on after a flick', 3.2, 1.4, 4],
  ['goes back after a flick that way', 2.8, -1.4, 2],
  ['passes by none', 5.1, 2, 4],
])('%s', (_, place, speed, end) => {
  expect(turnTo(place, 3, speed)).toBe(end)
})
