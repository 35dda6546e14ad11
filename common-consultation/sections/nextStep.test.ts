/*
 * Plays lists of events through `nextStep`, starting from `firstStep`, and compares the step that
 * comes out. Except in the last test, the section has two questions, so page 2 is the last one and
 * going on from there asks for a save.
 */
import { firstStep, nextStep, type SectionEvent } from './nextStep'

const next = (page: number): SectionEvent => ({ kind: 'next', page })
const back: SectionEvent = { kind: 'back' }
const changed: SectionEvent = { kind: 'changed' }
const save: SectionEvent = { kind: 'save' }
const ended = (isSaved: boolean): SectionEvent => ({ kind: 'ended', isSaved })

const begun = [next(0), next(1)]
const sent = [...begun, next(2)]

// Each row names only the fields that matter to it. In the last one, `changed` marks the running
// save as outdated, so its success starts a second save and `saves` goes from 1 to 2.
test.each<[string, SectionEvent[], object]>([
  ['goes from the welcome through the questions', begun, { page: 2 }],
  ['goes back, and no further than the welcome', [...begun, back, back, back], { page: 0 }],
  ['leads on once from a choice that was followed by a press', [...begun, next(1)], { page: 2 }],
  ['leads nobody back who went on before', [...begun, next(0)], { page: 2 }],
  ['leads on from a choice after a step back', [next(0), back, next(1)], { page: 2 }],
  ['is saved after the last question', sent, { page: 2, status: 'saving', saves: 1 }],
  [
    'is saved once, however often that is asked for',
    [...sent, next(2), back, save],
    { status: 'saving', saves: 1 },
  ],
  ['ends when it is saved', [...sent, ended(true), next(2)], { status: 'saved', saves: 1 }],
  ['comes back to the last question when that fails', [...sent, ended(false)], { page: 2 }],
  ['leads back from what follows the last question', [...sent, ended(true), back], { page: 2 }],
  ['is saved at once by who skips the rest', [next(0), save], { page: 1, status: 'saving' }],
  ['can be saved again then', [...sent, ended(false), save], { status: 'saving', saves: 2 }],
  [
    'is saved again when an answer was changed meanwhile',
    [...sent, changed, ended(true)],
    { status: 'saving', saves: 2 },
  ],
])('a section %s', (_, events, expected) => {
  // With a count of 2, `next(0)` and `next(1)` lead to pages 1 and 2, and `next(2)` saves.
  const step = events.reduce((before, event) => nextStep(before, event, 2), firstStep)
  // A row without a status expects `answering`, as its own fields are spread last.
  expect(step).toMatchObject({ status: 'answering', ...expected })
})

test('nothing is saved before the questions are there', () => {
  // With a count of 0 no page can follow, and the step stays as it was.
  expect(nextStep(firstStep, next(0), 0)).toEqual(firstStep)
})
