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
 * The answers after a text was typed into one of an option's fields; the same list where somebody
 * only passed through the field.
 */
export function typeText(answers: InnerAnswer[], option: string, field: number, text: string) {
  const before = typedInto(answers, option)
  if (!text && before.length === 0) return answers
  // Services want a text from each field, also from those before it that were left out.
  const count = Math.max(before.length, field + 1)
  const values = Array.from({ length: count }, (_, index) => before[index] ?? '')
  values[field] = text
  return values.some(Boolean) ? [{ id: option, values }, ...answers.slice(1)] : []
}
