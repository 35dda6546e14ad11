import { shareOf } from '@qv/common-consultation/answers/savedProgress'

export const PercentangeCalculation = {
  /**
   * How much of a section is answered, in whole per cent. Answers stay when their question is no longer
   * asked, so that there can be more of them than questions.
   */
  wellnessPercentage(questions: { answers: unknown[] }[] = [], total: number) {
    const answered = questions.filter(({ answers }) => answers?.length > 0)
    return Math.min(100, Math.round(shareOf(answered.length, total)))
  },
}
