/*
 * Checks how areas are split and ordered by choice and concerns, and which set of goals counts as
 * the choice. Both tests compare plain keys, so the points that bring about the order show only
 * through it.
 */
import { initialState, type SkinSectionData } from '../state/skinState'
import { chosenAreas, sortFocusAreas } from './sortFocusAreas'

const areas = ['acne', 'pores', 'dryness', 'eyes', 'lines'].map(key => ({ key }))
const concerns = ['lines', 'pores', 'eyes']

// Without a choice the three concerns are listed with 10 points each, so they keep the order of
// `areas`. In the second row `lines` has 10 and `acne` 0, which turns them round. The key `gone`
// belongs to no area and vanishes.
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

const goals = (...answers: string[]): SkinSectionData => ({
  questions: [{ id: 'skinConcern', answers }],
})

test.each([
  ['saved before the app started', goals('acne'), { questions: [] }, ['acne']],
  ['not saved, over others that are', goals('acne'), goals('eyes'), ['acne']],
  ['not saved, where nothing is', {}, goals('eyes'), ['eyes']],
  ['saved as none', { questions: [] }, goals('eyes'), []],
])('of goals that were %s, the right ones count', (_, skinFocusAreas, skinGoalsData, chosen) => {
  expect(chosenAreas({ ...initialState(), skinFocusAreas, skinGoalsData })).toEqual(chosen)
})
