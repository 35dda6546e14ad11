import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { keepUnsent } from '@qv/services/signIn/brokenSession'
import { currentSession, forgetWithPerson } from '@qv/services/signIn/session'
import type { ConsultationSectionData } from '../answers/ConsultationSectionData'
import { keepEdits } from '../answers/keepEdits'
import { askService } from '../service/askService'
import {
  type ConsultationServiceError,
  type ServiceErrorRecord,
  toServiceError,
} from '../service/ConsultationServiceError'
import type { ApiName } from '../service/getServiceConfig'
import { hasNothing, readRecord, type SavedRecord } from '../service/readRecord'
import { createSaves } from './createSaves'

type Answers = ConsultationSectionData
type Questions = NonNullable<Answers['questions']>

/** Where a consultation keeps what is answered in its sections */
type Keeper<Section> = {
  read: (section: Section) => {
    apiName: ApiName
    /** What the service holds of it */
    record: SavedRecord
    /** As they are being given */
    answers: Answers
    saved: Answers | null | undefined
    /** Of the last save */
    failure: ServiceErrorRecord
    /** Somebody has changed them, and has not given that up: they stay in hand until they are saved. */
    isChanged?: boolean
    /** Each question follows from the answers before it. */
    isOneAnswer?: boolean
  }
  hold: (section: Section, answers: Answers) => void
  /** Without an error, a new save begins. */
  fail: (section: Section, error?: ConsultationServiceError) => void
  /** `body` is stored now, and `answer` is what the service says to it. */
  keep: (section: Section, body: Answers, answer: object) => void
}

/**
 * The pages of questions change the answers that they are given. An entry that was saved without any
 * has an empty list here.
 */
function copy(given: Answers): Answers {
  const { questions, ...rest }: Answers = JSON.parse(JSON.stringify(given))
  if (!Array.isArray(questions)) return rest
  const filled = questions.map(question => ({ ...question, answers: question.answers ?? [] }))
  return { ...rest, questions: filled as Questions }
}

const questionsIn = (answers?: Answers | null) => copy(answers ?? {}).questions ?? []
const asText = (answers?: Answers | null) => JSON.stringify(questionsIn(answers))

/** How much of a section its answers are, in whole per cent */
type ProgressOf = (questions: Questions) => number

/** Takes the answers of a consultation's sections from what is saved, and saves them. */
export function createAnswers<Section extends string>(
  sections: readonly Section[],
  keeper: Keeper<Section>,
) {
  const saves = createSaves<Section>()
  /** Whose pages are there, each as often as it is open */
  const open: Section[] = []
  /**
   * What a broken session has left unsent is in hand again, and not saved yet. With it stands what was saved
   * then, until it is known what is saved by now.
   */
  const resumed = new Map<Section, Questions | undefined>()
  const progress = new Map<Section, ProgressOf>()
  forgetWithPerson(() => resumed.clear())

  /** Whether a save is under way, or has failed and waits for another try */
  const isBeingSaved = (section: Section) =>
    Boolean(keeper.read(section).failure.isAxiosError) || saves.isUnderWay(section)

  /** Whether the answers in hand make way for what is saved when the section opens */
  function isOutdated(section: Section) {
    const { saved, isChanged } = keeper.read(section)
    const hasAnswers = Array.isArray(saved?.questions) && saved.questions.length > 0
    return hasAnswers && !isChanged && !isBeingSaved(section) && !resumed.has(section)
  }

  /** Whether the answers in hand differ from what is saved */
  function isUnsent(section: Section) {
    const { answers, saved } = keeper.read(section)
    return asText(answers) !== asText(saved)
  }

  /** Whether somebody would miss the answers in hand */
  const isNeeded = (section: Section) =>
    open.includes(section) || (!isOutdated(section) && isUnsent(section))

  async function send(section: Section, progressOf: ProgressOf) {
    const { isCurrent } = currentSession()
    keeper.fail(section)
    const { apiName, record } = keeper.read(section)
    const sapId = useAuthStore.getState().user?.user_profile?.sapId
    // The whole section is stored, and another phone may have changed what was not answered here.
    const error = sapId ? await readRecord(record, sapId, isCurrent) : undefined
    if (!isCurrent()) return 'left'
    if (error && !hasNothing(error)) {
      keeper.fail(section, error)
      return 'failed'
    }
    const { questions = [] } = copy(keeper.read(section).answers)
    const body = { percentageProgress: progressOf(questions), sapId, questions }
    const outcome = await askService({ apiName, body })
    if (outcome.status === 'failed') keeper.fail(section, outcome.error)
    if (outcome.status === 'answered') {
      resumed.delete(section)
      keeper.keep(section, body, outcome.answer)
    }
    return outcome.status
  }

  async function save(section: Section, progressOf: ProgressOf) {
    progress.set(section, progressOf)
    const outcome = await saves.save(section, () =>
      send(section, progressOf).catch((error: unknown) => {
        Logger.error('A section could not be saved', 'createAnswers', error, { section })
        keeper.fail(section, toServiceError())
        return 'failed' as const
      }),
    )
    return outcome === 'answered'
  }

  keepUnsent(() => {
    const unsent = sections.flatMap(section => {
      if (!isNeeded(section) || !isUnsent(section)) return []
      // A save that the end of the session has cut off is sent again when they are back.
      const progressOf = saves.isUnderWay(section) ? progress.get(section) : undefined
      const { answers, saved } = keeper.read(section)
      const before = resumed.get(section) ?? questionsIn(saved)
      return { section, answers: copy(answers), before, progressOf }
    })
    if (unsent.length === 0) return undefined
    return () => {
      for (const { section, answers, before, progressOf } of unsent) {
        resumed.set(section, before)
        keeper.hold(section, answers)
        if (progressOf) void save(section, progressOf)
      }
    }
  })

  return {
    /**
     * Begins with what is saved, unless the answers in hand are newer and only wait to be saved. Gives
     * what is to be called when the section closes.
     */
    open(section: Section) {
      const { saved } = keeper.read(section)
      if (saved && isOutdated(section)) keeper.hold(section, copy(saved))
      open.push(section)
      return () => void open.splice(open.indexOf(section), 1)
    },

    /**
     * `keep` puts what the service has told into the place of what was saved. The answers in hand follow
     * it, but for those that were given since.
     */
    renew(keep: () => void) {
      const former = sections.map(section => {
        const { saved } = keeper.read(section)
        const before = resumed.get(section) ?? questionsIn(saved)
        return { section, last: saved, before, isNeeded: isNeeded(section) }
      })
      keep()
      for (const { section, last, before, isNeeded } of former) {
        const { answers, saved, isOneAnswer } = keeper.read(section)
        // It was about other sections.
        if (saved === last) continue
        if (resumed.has(section)) resumed.set(section, undefined)
        const stored = questionsIn(saved)
        // A section that nobody has open takes what is saved when it opens, where there is any.
        if (!isNeeded && stored.length > 0) continue
        const questions = isNeeded
          ? keepEdits<Questions[number]>(
              stored,
              before,
              questionsIn(answers),
              open.includes(section),
              isOneAnswer,
            )
          : []
        const next = { ...answers, questions: questions as Questions }
        if (asText(next) !== asText(answers)) keeper.hold(section, next)
      }
    },

    isUnsent,
    isBeingSaved,

    /** Sends the latest answers, and tells whether they are stored. */
    save,
  }
}
