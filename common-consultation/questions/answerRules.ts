import type { ConsultationQuestion } from '../answers/ConsultationQuestion'
import type { AnswerType, Anwsers, InnerAnswer } from '../answers/ConsultationSectionData'

/** Stands alone among the options of a question that takes several, and counts for nothing. */
const none = 'none'

export const withoutNone = (chosen: string[]) => chosen.filter(value => value !== none)

export const isSingleChoice = ({ type }: ConsultationQuestion) => type === 'singleChoice'

/** How many options can be chosen at once */
export const limitOf = ({ select_limit }: ConsultationQuestion) => Number(select_limit) || Infinity

/** What is chosen after a press on an option; the same list where the press changes nothing. */
export function pressValue(question: ConsultationQuestion, chosen: string[], value: string) {
  if (isSingleChoice(question)) return chosen.includes(value) ? [] : [value]
  if (value === none) return [none]
  if (chosen.includes(value)) return chosen.filter(other => other !== value)
  const others = withoutNone(chosen)
  return others.length < limitOf(question) ? [...others, value] : chosen
}

/** What was answered to a question */
export const answersTo = <Answer extends AnswerType | Anwsers>(
  questions: Answer[] | undefined,
  id: string,
): Answer['answers'] => questions?.find(answer => answer.id === id)?.answers ?? []

/** An answer stands in the place of the earlier one to its question, else at the end. */
export const withAnswer = <Answer extends { id: string }>(
  questions: Answer[] = [],
  answer: Answer,
) =>
  questions.some(({ id }) => id === answer.id)
    ? questions.map(earlier => (earlier.id === answer.id ? answer : earlier))
    : [...questions, answer]

/** What a line holds that somebody has opened and left empty so far */
export const opened = 'emptyInput'

/** What stands in the fields of an option */
export const typedInto = ([first]: InnerAnswer[], option: string) =>
  first?.id === option ? first.values : []

/**
 * The answers after a text was typed into one of an option's fields; the same list where somebody only
 * passed through the field, or has chosen as much as possible. What is typed stands first, and takes
 * the place of what was typed into another option.
 */
export function typeText(
  question: ConsultationQuestion,
  answers: InnerAnswer[],
  option: string,
  field: number,
  text: string,
) {
  const before = typedInto(answers, option)
  if (before.length === 0 && (!text || isFull(question, answers))) return answers
  // Services want a text from each field, also from those before it that were left out.
  const count = Math.max(before.length, field + 1)
  const values = Array.from({ length: count }, (_, index) => before[index] ?? '')
  values[field] = text
  const others = chosenBeside(question, answers)
  return values.some(Boolean) ? [{ id: option, values }, ...others] : others
}

/** What stays chosen while something is typed */
const chosenBeside = (question: ConsultationQuestion, answers: InnerAnswer[]) =>
  isSingleChoice(question) ? [] : answers.filter(({ id, values }) => id !== none && !values?.length)

/** Nothing can be typed beside what is chosen. */
export const isFull = (question: ConsultationQuestion, answers: InnerAnswer[]) =>
  chosenBeside(question, answers).length >= limitOf(question)
