import type { ConsultationOption, ConsultationQuestion } from '../answers/ConsultationQuestion'
import type { AnswerType, ConsultationSectionData } from '../answers/ConsultationSectionData'
import { answersTo, isSingleChoice, pressValue, withAnswer } from './answerRules'

type SectionData = ConsultationSectionData<AnswerType>

export type SelectionCaller = {
  /** The section's questions, as they are shown at the moment */
  question?: readonly ConsultationQuestion[] | null
  /** Changed in place, and handed back */
  sectionData: SectionData
  updateSelectedData: (sectionData: SectionData) => void
  /** Several can be chosen, or a choice was taken back: there may be more or less to go on with. */
  updateContinueVisible: () => void
  /** Half a second after the only choice */
  onNext: () => void
  /** Whether further questions are needed, and whether the question is answered without them */
  onHelp?: (showMore: boolean, answered: boolean) => void
}

/** Time to see what was chosen */
export const timeToSee = 500

const skinType = 'skinType'
/** What is asked whatever the skin type */
const staying = [skinType, 'sensitivity']

/** Writes down what a press on an option means, and tells the caller where it leads. */
export function pressOption(
  asked: ConsultationQuestion,
  option: ConsultationOption,
  caller: SelectionCaller,
) {
  const { sectionData, question } = caller
  const id = asked.key ?? ''
  const keep = (questions: AnswerType[]) => {
    sectionData.questions = questions
    caller.updateSelectedData(sectionData)
  }

  const before = answersTo(sectionData.questions, id)
  const answers = pressValue(asked, before, option.value ?? '')
  const isTakenBack = answers.length === 0
  const isSkinType = id === skinType
  if (answers !== before) {
    const questions = withAnswer(sectionData.questions, { id, answers })
    keep(
      isSkinType && isTakenBack ? questions.filter(kept => staying.includes(kept.id)) : questions,
    )
  }
  if (!isSingleChoice(asked)) return caller.updateContinueVisible()

  const asksForMore = Boolean(option.extend)
  if (isSkinType && (isTakenBack || !asksForMore))
    for (const { key, parent } of question ?? [])
      if (parent === 'help')
        keep(
          (sectionData.questions ?? []).map(kept =>
            kept.id === key ? { id: key, answers: [] } : kept,
          ),
        )

  if (isTakenBack) {
    if (isSkinType) caller.onHelp?.(false, false)
    caller.updateContinueVisible()
  } else if (asksForMore) caller.onHelp?.(true, false)
  else if (isSkinType) caller.onHelp?.(option.value === 'help', option.value !== 'help')
  else setTimeout(caller.onNext, timeToSee)
}
