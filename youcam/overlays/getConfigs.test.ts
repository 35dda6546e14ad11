/*
 * Checks which toggles the content leads to, in which order, and which engine features each of
 * them shows.
 */
import { getConfigs } from './getConfigs'

const defaults = ['All', 'Wrinkles', 'Spots', 'Texture', 'Dark Circles']

// Only a value of exactly true counts, so a `__typename` with its text does not become a toggle.
test.each([
  ['nothing is chosen', undefined, defaults],
  ['everything is turned off', { wrinkles: false, __typename: 'Toggles' }, defaults],
  [
    'some are chosen',
    { dark_circles: true, redness: true, spots: false },
    ['All', 'Dark Circles', 'Redness'],
  ],
])('offers toggles when %s', (_, features_toggle, expected) => {
  expect(Object.keys(getConfigs({ features_toggle }))).toEqual(expected)
})

test('shows everything but what covers the whole face', () => {
  const names = ['wrinkles', 'spots', 'texture', 'dark_circles', 'redness', 'oiliness', 'moisture']
  const map = getConfigs({ features_toggle: Object.fromEntries(names.map(it => [it, true])) })
  expect(map.All).toEqual(['wrinkle', 'age_spot', 'texture', 'dark_circle'])
  expect(map.Spots).toEqual(['age_spot'])
  // Redness alone still comes with 'All', though that then shows nothing.
  expect(getConfigs({ features_toggle: { redness: true } }).All).toEqual([])
})
