import type { Picture } from '@qv/services/content/picture'

/** Editors may leave any field empty. */
export type Fields<T> = { [Name in keyof T]?: T[Name] | null }

export type ConsultationOption = Fields<{
  text: string
  /** A second line */
  subtext: string
  /** What the answer holds */
  value: string
  /** Choosing it asks for further questions. */
  extend: boolean
  iconConnection: Picture
  /** "input" where something is typed */
  type: string
}>

export type ConsultationQuestion = Fields<{
  /** Becomes the `id` of its answer */
  key: string
  title: string
  subtitle: string
  subheading: string
  /** "singleChoice", "multipleChoice", or another kind, which takes several choices, too */
  type: string
  /** How many options can be chosen at once */
  select_limit: number | string
  /** "help" where it is asked only of who does not know the answer to another question */
  parent: string
  q_options: ConsultationOption[]
}>
