import { useAuthStore } from '@qv/services/signIn/authStore'
import type { ConsultationSectionData } from '../answers/ConsultationSectionData'
import { askService } from '../service/askService'
import type {
  ConsultationServiceError,
  ServiceErrorRecord,
} from '../service/ConsultationServiceError'
import type { ApiName } from '../service/getServiceConfig'
import { createSaves } from './createSaves'

type Answers = ConsultationSectionData
type Questions = NonNullable<Answers['questions']>

/** Where a consultation keeps what is answered in its sections */
type Keeper<Section> = {
  read: (section: Section) => {
    apiName: ApiName
    /** As they are being given */
    answers: Answers
    saved: Answers | null | undefined
    /** Of the last save */
    failure: ServiceErrorRecord
  }
  hold: (section: Section, answers: Answers) => void
  /** Without an error, a new save begins. */
  fail: (section: Section, error?: ConsultationServiceError) => void
  /** `body` is stored now, and `answer` is what the service says to it. */
  keep: (section: Section, body: Answers, answer: object) => void
}

/** The pages of questions change the answers that they are given. */
const copy = (answers: Answers): Answers => JSON.parse(JSON.stringify(answers))

/** Takes the answers of a consultation's sections from what is saved, and saves them. */
export function createAnswers<Section extends string>(keeper: Keeper<Section>) {
  const saves = createSaves<Section>()
  return {
    /** Begins with what is saved, unless the answers in hand are newer and only wait to be saved. */
    takeSaved(section: Section) {
      const { saved, failure } = keeper.read(section)
      const hasAnswers = Array.isArray(saved?.questions) && saved.questions.length > 0
      if (hasAnswers && !failure.isAxiosError && !saves.isUnderWay(section))
        keeper.hold(section, copy(saved))
    },

    /**
     * Sends the latest answers, and tells whether they are stored. `progressOf` says how much of the
     * section they are, in whole per cent.
     */
    async save(section: Section, progressOf: (questions: Questions) => number) {
      const outcome = await saves.save(section, async () => {
        const { apiName, answers } = keeper.read(section)
        const questions = answers.questions ?? []
        const body = copy({
          percentageProgress: progressOf(questions),
          sapId: useAuthStore.getState().user?.user_profile?.sapId,
          questions,
        })
        keeper.fail(section)
        const outcome = await askService({ apiName, body })
        if (outcome.status === 'failed') keeper.fail(section, outcome.error)
        if (outcome.status === 'answered') keeper.keep(section, body, outcome.answer)
        return outcome.status
      })
      return outcome === 'answered'
    },
  }
}
