/*
 * Checks `keepEdits` where all questions of a section count as one answer, so that either side is
 * kept whole.
 */
import { keepEdits } from './keepEdits'

const goals = (areas: string[], top: string) => [
  { id: 'areas', answers: areas },
  { id: 'top', answers: [top] },
]
const before = goals(['pores', 'eyes'], 'pores')
const elsewhere = goals(['pores', 'dryness'], 'dryness')

test.each([
  ['with the areas that it was chosen among', goals(['pores', 'eyes'], 'eyes'), 'here'],
  ['by another phone, where nothing was changed here', before, 'there'],
])('what matters most is said %s', (_, now, place) => {
  // `elsewhere` is not empty, so only an edit decides: `top` going from pores to eyes keeps both
  // answers.
  const kept = keepEdits(elsewhere, before, now, true, true)
  expect(kept).toEqual(place === 'here' ? now : elsewhere)
})
