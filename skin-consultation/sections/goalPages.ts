import type { ConsultationQuestion } from '@qv/common-consultation/answers/ConsultationQuestion'
import { answersTo } from '@qv/common-consultation/questions/answerRules'
import type { SkinSectionData } from '../state/skinState'

export type Goals = {
  /** The focus areas, and which of them matters most */
  questions?: ConsultationQuestion[]
  /** Each belongs to one focus area, its `parent`. */
  extended_question?: ConsultationQuestion[]
}

/** What is asked by now: which of the chosen areas matters most, and something about that one. */
export function askedGoals(
  { questions = [], extended_question = [] }: Goals,
  { questions: answers }: SkinSectionData,
): ConsultationQuestion[] {
  const [areas, top] = questions
  if (!areas) return []
  const chosen = answersTo(answers, areas.key ?? '')
  if (!top || chosen.length === 0) return [areas]
  const options = areas.q_options?.filter(({ value }) => chosen.includes(value ?? ''))
  const [concern = ''] = answersTo(answers, top.key ?? '')
  const further = extended_question.find(({ parent }) => parent === concern)
  const pages = [areas, { ...top, q_options: options }]
  return further && chosen.includes(concern) ? [...pages, further] : pages
}

/** Leaves out what no longer follows from the rest, after a change on a page, counted from 1. */
export function trimGoals(goals: Goals, given: SkinSectionData, page: number): SkinSectionData {
  const asked = askedGoals(goals, given)
  const answers = asked
    .flatMap(({ key }) => given.questions?.find(({ id }) => id === key) ?? [])
    .filter(answer => answer.answers?.length > 0 || answer.id === asked[page - 1]?.key)
  const [areas, top, further] = answers
  const isTopGone = top?.answers?.some(concern => !areas?.answers?.includes(concern))
  // Who changes the areas when everything is answered is asked again what matters most.
  const isAskedAgain = page === 1 && further && !top?.answers?.includes(further.answers?.[0] ?? '')
  return { ...given, questions: isTopGone || isAskedAgain ? answers.slice(0, 1) : answers }
}

/** The areas that matter most by what is known of the skin come first. */
export const suggestedFirst = (
  areas: ConsultationQuestion,
  suggested: readonly string[],
): ConsultationQuestion => {
  const isSuggested = ({ value }: { value?: string | null }) => suggested.includes(value ?? '')
  const options = areas.q_options ?? []
  return {
    ...areas,
    q_options: [...options.filter(isSuggested), ...options.filter(option => !isSuggested(option))],
  }
}
