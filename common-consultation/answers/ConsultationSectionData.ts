/** The answer to a question whose options are chosen */
export type AnswerType = {
  /** The question's key */
  id: string
  /** The value of each chosen option, in the order chosen */
  answers: string[]
}

/** One chosen option of a question that can also ask for something typed */
export type InnerAnswer = {
  /** The option's value; empty for a free line of text */
  id: string
  /** What stands in each of the option's fields; empty for a choice */
  values: (string | null)[]
}

/** The answer to a question that can also ask for something typed */
export type Anwsers = {
  id: string
  answers: InnerAnswer[]
  /** Kept for the services */
  subquestions: unknown[]
}

/** The answers of one section, as they are held and sent */
export type ConsultationSectionData<Answer = AnswerType | Anwsers> = {
  /** 0 to 100 */
  percentageProgress?: number
  sapId?: string
  /** In the order in which the questions were first answered */
  questions?: Answer[]
}

/** What a person has saved, by section. A service may put numbers of its own beside them. */
export type StoredProfile = Partial<Record<string, SavedSection | number | null>>

/** All that tells how far a section has come */
export type SavedSection = { percentageProgress?: number | null }
