/*
 * Checks the split and the order of areas. With 'acne' and 'lines' chosen, 'lines' is also a
 * concern and scores 10 against 0, so it moves ahead; 'gone' has no area and drops out.
 */
import { sortFocusAreas } from './sortFocusAreas'

const areas = ['acne', 'pores', 'dryness', 'eyes', 'lines'].map(key => ({ key }))
const concerns = ['lines', 'pores', 'eyes']

test.each([
  [[], ['pores', 'eyes', 'lines'], ['acne', 'dryness']],
  [
    ['acne', 'lines'],
    ['lines', 'acne'],
    ['pores', 'dryness', 'eyes'],
  ],
  [['dryness', 'gone'], ['dryness'], ['acne', 'pores', 'eyes', 'lines']],
])('who has chosen %j works on %j, and not on %j', (chosen, listed, others) => {
  const sorted = sortFocusAreas(areas, chosen, concerns)
  expect(sorted.listed.map(({ key }) => key)).toEqual(listed)
  expect(sorted.others.map(({ key }) => key)).toEqual(others)
})
