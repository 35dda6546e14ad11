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
   * How many of a section's answers hold something, in whole per cent. A question that was never touched
   * has none, and does not count; one whose answer was taken back does.
   */
  skinPercentage(answers: { answers?: unknown[] }[] = []) {
    const given = answers.filter(answer => answer.answers?.length)
    return Math.round(shareOf(given.length, answers.length))
  },
}
