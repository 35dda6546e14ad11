import type { Localized } from '../../cms/fields.ts'

type Option = { value: string; text: Localized | null; subtext?: Localized | null }
type Question = {
  key: string
  type: string
  title: Localized
  subtitle: Localized | null
  q_options: Option[]
}

const inSnakeCase = (key: string) => key.replace(/[A-Z]/g, letter => `_${letter.toLowerCase()}`)

const optionField = (value: string) => (/^\d/.test(value) ? `value_${value}` : inSnakeCase(value))

/** The options of a question, each a field of its own. A number is named "value_" and the number. */
export const optionFields = <Extra extends object>(
  options: Option[],
  extra?: (value: string) => Extra,
) =>
  Object.fromEntries(
    options.map(({ value, text, subtext = null }) => [
      optionField(value),
      { label: text, subtext, ...extra?.(value) },
    ]),
  )

/** A question as the profile consultation wants it, whose key is the name of its field */
export const questionField = <Extra extends object>(
  { type, title, subtitle, q_options }: Question,
  extra?: (value: string) => Extra,
) => ({
  type,
  title,
  subtitle,
  subheading: null,
  qoptions: optionFields(q_options, extra),
})

/** By the key that its answer is stored under */
export function find(questions: Question[], key: string): Question {
  const found = questions.find(question => question.key === key)
  if (!found) throw new Error(`There is no question "${key}"`)
  return found
}

/** With options under other values; those without a new one are left out. */
export const renamed = (question: Question, values: Record<string, string>): Question => ({
  ...question,
  q_options: question.q_options.flatMap(option => {
    const value = values[option.value]
    return value ? { ...option, value } : []
  }),
})
