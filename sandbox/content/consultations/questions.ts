import type { Localized } from '../../cms/fields.ts'

type Texts = { title: Localized; subtitle?: Localized; subheading?: Localized }

/** A question with its options, the label of each under the value that is stored for it. */
const question =
  (type: 'singleChoice' | 'multipleChoice') =>
  (key: string, texts: Texts, options: Record<string, Localized>) => ({
    key,
    type,
    subtitle: null,
    subheading: null,
    ...texts,
    q_options: Object.entries(options).map(([value, text]) => ({ text, value })),
  })

export const one = question('singleChoice')
export const several = question('multipleChoice')
