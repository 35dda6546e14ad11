import type { ConsultationQuestion } from '../answers/ConsultationQuestion'
import type { Anwsers, ConsultationSectionData } from '../answers/ConsultationSectionData'
import { CommonTitle } from '../header/CommonTitle'

type YouData = ConsultationSectionData<Anwsers>

type Props = {
  question?: readonly ConsultationQuestion[] | null
  /** From 1 */
  pageCount: number
  /** Changed in place, also while somebody types, and handed back */
  youData: YouData
  updateSelectedData: (youData: YouData) => void
  setContinueVisible: (isAnswered: boolean) => void
  /** Half a second after the only choice */
  onNext: () => void
}

/** A question whose options can also ask for something typed. */
export function CommonYouSelectionSection({ question, pageCount }: Props) {
  const shown = question?.[pageCount - 1]
  return (
    <CommonTitle title={shown?.title} subTitle={shown?.subtitle} subHeading={shown?.subheading} />
  )
}
