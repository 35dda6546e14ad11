import { shareOf } from '@qv/common-consultation/answers/savedProgress'
import { Utils as common } from '@qv/common-consultation/service/Utils'

/** Accented letters too, but a letter after a hyphen stays small. */
const words = /(^|\s)([a-zÀ-ÖØ-öø-\u1ef3\u1ef5-\u1fff])/g

export const Utils = {
  ...common,
  /** "YOUR skin-care" becomes "Your Skin-care". */
  pascalCaseLetter: <Text extends string | null | undefined>(text: Text) =>
    text?.toLowerCase().replace(words, letter => letter.toUpperCase()),
  /**
   * How many of a section's questions hold an answer, in whole per cent. Those that were never touched
   * do not count; those whose answer was taken back do.
   */
  skinPercentage(questions: { answers?: unknown[] | null }[] | null = [], _total?: number) {
    const answered = questions?.filter(({ answers }) => answers?.length) ?? []
    return Math.round(shareOf(answered.length, questions?.length))
  },
}
