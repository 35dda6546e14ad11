/*
 * Runs `createAnswers` against a keeper made of plain variables, to see which answers are in hand
 * after a section opens, after its saved answers are replaced and after a save that throws. The
 * tests change what is held or saved, call one of the methods, and then look at what was written
 * back.
 */
import type { ConsultationSectionData } from '../answers/ConsultationSectionData'
import type { ServiceErrorRecord } from '../service/ConsultationServiceError'
import type { SavedRecord } from '../service/readRecord'
import { createAnswers } from './createAnswers'

const record = { apiName: 'getWellnessProfile' } as SavedRecord

/** A section of which `saved` is stored */
function keep(saved: ConsultationSectionData | undefined) {
  // `read` spreads this object anew at each call, so answers that a test puts here directly count
  // as given by the person.
  const held: { answers: ConsultationSectionData; failure: ServiceErrorRecord } = {
    answers: {},
    failure: {},
  }
  const answers = createAnswers(['diet'], {
    read: () => ({ apiName: 'postDietData', record, saved, ...held }),
    hold: (_, answers) => (held.answers = answers),
    fail: (_, error) => (held.failure = error ?? {}),
    keep: () => {},
  })
  // What is saved has to change inside the callback: `renew` reads it before and after, and skips
  // a section where both are the same object.
  const renew = (stored?: ConsultationSectionData) =>
    answers.renew(() => {
      saved = stored
    })
  return { held, answers, renew }
}

type Given = Record<string, string>
const questions = (answers: Given) => ({
  questions: Object.entries(answers).map(([id, answer]) => ({ id, answers: [answer] })),
})

// In the first row, meals went from three to two here, so two outlasts the stored four, while the
// untouched water follows to lots.
test.each<[string, Given, Given]>([
  [
    'follow another phone, but for what was answered since',
    { water: 'lots', meals: 'four', sugar: 'none' },
    { water: 'lots', meals: 'two', sugar: 'none' },
  ],
  ['lose one that was taken back there', { meals: 'three' }, { meals: 'two' }],
  ['stay when another phone has begun anew', {}, { water: 'some', meals: 'two' }],
])('the answers of an open section %s', (_, stored, expected) => {
  const { held, answers, renew } = keep(questions({ water: 'some', meals: 'three' }))
  answers.open('diet')
  held.answers = questions({ water: 'some', meals: 'two' })
  renew(questions(stored))
  expect(held.answers).toEqual(questions(expected))
})

test('a section that nobody has open is empty once another phone has begun anew', () => {
  const { held, answers, renew } = keep(questions({ water: 'some' }))
  // Opened and closed at once, so the copy in hand equals what is saved and nobody would miss it.
  answers.open('diet')()
  renew()
  expect(held.answers.questions).toEqual([])
})

test('a saved question without its answers counts as one that has none', () => {
  // Both sides of the comparison in `isUnsent` get the same empty list, so filling it in does not
  // look like an edit.
  const { held, answers } = keep({ questions: [{ id: 'water' } as never] })
  answers.open('diet')
  expect(held.answers.questions).toEqual([{ id: 'water', answers: [] }])
  expect(answers.isUnsent('diet')).toBe(false)
})

test('a save that cannot even be sent has failed', async () => {
  const { held, answers } = keep({})
  // It throws while the body is being put together, before any request, and `save` turns that into
  // a failure instead of rejecting.
  const countNothing = () => {
    throw new Error('No such question')
  }
  expect(await answers.save('diet', countNothing)).toBe(false)
  expect(held.failure).toMatchObject({ isAxiosError: true })
})
