import type { ContentOption, ContentQuestion, SectionContent } from '../content/questionnaires'

export type ConsultationOption = ContentOption & {
  /** What the answer holds */
  value: string
}

export type ConsultationQuestion = Omit<ContentQuestion, 'qoptions'> & {
  /** Names its page, and is the `id` of its answer. */
  key: string
  /** The value of the option that brings it up; without one it is always asked. */
  parent?: string
  qoptions: ConsultationOption[]
}

const inCamelCase = (name: string) => name.replace(/_([a-z])/g, (_, letter) => letter.toUpperCase())

/** The records among the fields of one, in their order */
const recordsIn = <Record extends object>(fields: { [name: string]: Record | undefined } = {}) =>
  Object.entries(fields).filter(
    (field): field is [string, Record] => field[0] !== '__typename' && Boolean(field[1]),
  )

const without = <Record extends object>(record: Record, ...names: (string | undefined)[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) as Record

/** The options by their names in the CMS, as a list: "value_43" is the answer "43". */
export const formatOptions = (qoptions: ContentQuestion['qoptions']): ConsultationOption[] =>
  recordsIn(qoptions).map(([name, option]) => ({
    ...without(option, '__typename'),
    value: name.includes('value_') ? name.replace('value_', '') : inCamelCase(name),
  }))

/**
 * The questions by their names in the CMS, as a list. One with a field "parent_help" is asked only of
 * who has chosen the option "help", whatever that field holds.
 */
export const formatQuestions = (
  questions: SectionContent['questions'] = {},
): ConsultationQuestion[] =>
  recordsIn(questions).map(([name, question]) => {
    const marked = Object.keys(question).find(field => field.includes('parent_'))
    const parent = marked ? marked.replace('parent_', '') : question.parent
    return {
      ...without(question, '__typename', marked),
      key: inCamelCase(name),
      parent: parent && inCamelCase(parent),
      qoptions: formatOptions(question.qoptions),
    }
  })

export const formatQuestionnaireData = (questions: SectionContent['questions']) => ({
  questions: formatQuestions(questions),
})
