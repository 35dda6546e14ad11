/*
 * Checks which of two sets of answers `chosenAreas` reads, each pair laid over a fresh initial
 * state. A saved but empty list of questions still wins, so the last row gives [] and not `eyes`.
 */
import { initialState, type SkinSectionData } from '../state/skinState'
import { chosenAreas } from './chosenAreas'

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
