import type { ConsultationSectionData } from '../answers/ConsultationSectionData'
import type { ServiceErrorRecord } from '../service/ConsultationServiceError'
import { createAnswers } from './createAnswers'

/** A section of which `saved` is stored */
function keep(saved: ConsultationSectionData) {
  const held: { answers: ConsultationSectionData; failure: ServiceErrorRecord } = {
    answers: {},
    failure: {},
  }
  const answers = createAnswers(['diet'], {
    read: () => ({ apiName: 'postDietData', saved, ...held }),
    hold: (_, answers) => (held.answers = answers),
    fail: (_, error) => (held.failure = error ?? {}),
    keep: () => {},
  })
  return { held, answers }
}

test('a saved question without its answers counts as one that has none', () => {
  const { held, answers } = keep({ questions: [{ id: 'water' } as never] })
  answers.open('diet')
  expect(held.answers.questions).toEqual([{ id: 'water', answers: [] }])
  expect(answers.isUnsent('diet')).toBe(false)
})

test('a save that cannot even be sent has failed', async () => {
  const { held, answers } = keep({})
  const countNothing = () => {
    throw new Error('No such question')
  }
  expect(await answers.save('diet', countNothing)).toBe(false)
  expect(held.failure).toMatchObject({ isAxiosError: true })
})
