import type { ConsultationQuestion } from './formatQuestionnaireData'
import { type Answers, chosenFor } from './questionOrder'

/** The options of the second question are named after those of the first. */
const asTop = (concern: string) => `concern${concern.charAt(0).toUpperCase()}${concern.slice(1)}`

/** The concern that matters most is one of those that were chosen before. */
export function withChosenConcerns(questions: ConsultationQuestion[], answers: Answers) {
  const chosen = chosenFor(answers, questions[0]?.key).map(asTop)
  return questions.map((question, index) =>
    index === 1
      ? { ...question, qoptions: question.qoptions.filter(({ value }) => chosen.includes(value)) }
      : question,
  )
}

/** What no longer counts: a concern cannot matter most that is not chosen any more. */
export function orphanedQuestions(
  [concerns, top, ...others]: ConsultationQuestion[],
  answers: Answers,
) {
  const [first] = chosenFor(answers, top?.key)
  if (!top || !first || chosenFor(answers, concerns?.key).map(asTop).includes(first)) return []
  const isAnswered = ({ key }: ConsultationQuestion) =>
    answers.some(({ id, parent }) => id === key && parent === first)
  return [top, ...others.filter(isAnswered)]
}
