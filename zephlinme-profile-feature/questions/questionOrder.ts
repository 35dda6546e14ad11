import type { ConsultationSection, OpenQuestionnaireId } from '../entry/ConsultationSection'
import type { Answer, AnswerType } from '../store/SkinProfile'
import type { ConsultationOption, ConsultationQuestion } from './formatQuestionnaireData'
import {
  CONSULTATION_FOCUS_AREA_SUMMARY_SECTION,
  SKIN_CONSULTATION_EXTENDED_OPTION_RESULT,
  summaryRoute,
} from './sectionRoutes'

export type Answers = readonly AnswerType<Answer>[]

/** The values of the options that are chosen, whatever a section keeps beside them */
export const valuesOf = (answers: readonly Answer[] = []) =>
  answers.map(answer => (typeof answer === 'string' ? answer : answer.id))

export const chosenFor = (answers: Answers, key: string | undefined) =>
  valuesOf(answers.find(({ id }) => id === key)?.answers)

/** Nobody can choose what they cannot read. */
const isReadable = ({ label }: ConsultationOption) => Boolean(label)

/** What is asked by the answers so far: some questions belong to an option of an earlier one. */
export function filteredQuestions(questions: ConsultationQuestion[], answers: Answers) {
  const extending = questions.flatMap(({ key, qoptions }) => {
    const [first] = chosenFor(answers, key)
    return qoptions.filter(({ value, extend }) => extend && value === first)
  })
  return questions.filter(
    ({ parent, qoptions }) =>
      (!parent || parent === extending[0]?.value) && qoptions.some(isReadable),
  )
}

type Section = Pick<ConsultationSection, 'id' | 'haveExtendedResultScreen'> & {
  questionnaireId: OpenQuestionnaireId
}

/** The route that follows a question, whether it was answered or skipped */
export function nextPage(
  { id, questionnaireId, haveExtendedResultScreen }: Section,
  questions: ConsultationQuestion[],
  answers: Answers,
  key: string,
): string {
  const isFocusAreas = id === 'focusAreasSection'
  const place = questions.findIndex(question => question.key === key)
  const asked = filteredQuestions(questions, answers)
  const next = asked.find(question => questions.indexOf(question) > place)
  // Who names no concern has nothing to say about the one that matters most.
  const isOver = isFocusAreas && place === 0 && chosenFor(answers, key).length === 0
  if (next && !isOver) return next.key
  // Who did not know the answer was asked further questions, and sees what comes of them.
  const isExtended = asked.some(({ parent }) => parent)
  if (haveExtendedResultScreen && isExtended) return SKIN_CONSULTATION_EXTENDED_OPTION_RESULT
  return isFocusAreas ? CONSULTATION_FOCUS_AREA_SUMMARY_SECTION : summaryRoute(questionnaireId)
}
