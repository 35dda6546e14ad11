/*
 * Checks the rules of the goals section on one small set of questions: which pages the answers
 * bring up, and which answers survive a change. Three areas can be chosen, but only eyes and lines
 * have a further question, so pores stands for an area without one.
 */
import { askedGoals, trimGoals } from './goalPages'

const option = (value: string) => ({ value, text: value })
const goals = {
  questions: [
    { key: 'areas', q_options: ['eyes', 'lines', 'pores'].map(option) },
    { key: 'top', q_options: [] },
  ],
  extended_question: [
    { key: 'whichEyes', parent: 'eyes' },
    { key: 'whichLines', parent: 'lines' },
  ],
}
const given = (answers: Record<string, string[]>) => ({
  questions: Object.entries(answers).map(([id, answers]) => ({ id, answers })),
})

// The further question needs both answers: eyes must be chosen and also matter most. In the fourth
// row eyes is chosen but pores matters most, so whichEyes is not asked.
test.each([
  [{}, ['areas']],
  [{ areas: [] }, ['areas']],
  [{ areas: ['pores'] }, ['areas', 'top']],
  [{ areas: ['pores', 'eyes'], top: ['pores'] }, ['areas', 'top']],
  [{ areas: ['pores', 'eyes'], top: ['eyes'] }, ['areas', 'top', 'whichEyes']],
])('after the answers %j people are asked %j', (answers, keys) => {
  expect(askedGoals(goals, given(answers)).map(({ key }) => key)).toEqual(keys)
})

test('only what was chosen can matter most, in the order of the editors', () => {
  const [, top] = askedGoals(goals, given({ areas: ['pores', 'eyes'] }))
  expect(top?.q_options?.map(({ value }) => value)).toEqual(['eyes', 'pores'])
})

const eyes = { areas: ['eyes', 'pores'], top: ['eyes'], whichEyes: ['dark'] }

// Each row gives the page just changed, counted from 1, then the answers before and after
// trimming. The page matters: the same full answers shrink to the areas on page 1 and stay whole
// on page 3. An emptied answer is kept only on its own page.
test.each<[string, number, Record<string, string[]>, Record<string, string[]>]>([
  ['goes with its area', 1, { areas: ['pores'], top: ['eyes'] }, { areas: ['pores'] }],
  [
    'stays while another area goes',
    1,
    { areas: ['eyes'], top: ['eyes'] },
    { areas: ['eyes'], top: ['eyes'] },
  ],
  ['goes with all areas', 1, { ...eyes, areas: [] }, { areas: [] }],
  ['is asked again when everything was answered', 1, eyes, { areas: eyes.areas }],
  [
    'takes what was asked about it along',
    2,
    { ...eyes, top: ['pores'] },
    { areas: eyes.areas, top: ['pores'] },
  ],
  [
    'leaves no answer about another one behind',
    2,
    { areas: ['eyes', 'lines'], top: ['lines'], whichEyes: ['dark'] },
    { areas: ['eyes', 'lines'], top: ['lines'] },
  ],
  ['can be taken back', 2, { ...eyes, top: [] }, { areas: eyes.areas, top: [] }],
  ['stays as it is while more is said about it', 3, eyes, eyes],
])('what matters most %s', (_, page, answers, left) => {
  expect(trimGoals(goals, given(answers), page)).toEqual(given(left))
})
