import type { Picture } from '@qv/services/content/picture'
import type { ColorValue } from 'react-native'
import type { ConsultationQuestion } from '../answers/ConsultationQuestion'
import type { AnswerType, ConsultationSectionData } from '../answers/ConsultationSectionData'
import { CommonTitle } from '../header/CommonTitle'

type SectionData = ConsultationSectionData<AnswerType>

type Props = {
  /** The section's questions, as they are shown at the moment */
  question?: readonly ConsultationQuestion[] | null
  /** From 1 */
  pageCount: number
  /** Changed in place, and handed back */
  sectionData: SectionData
  updateSelectedData: (sectionData: SectionData) => void
  /** Several can be chosen, or a choice was taken back: there may be more or less to go on with. */
  updateContinueVisible: () => void
  /** Half a second after the only choice */
  onNext: () => void
  /** Whether further questions are needed, and whether the question is answered without them */
  onHelp?: (showMore: boolean, answered: boolean) => void
  /** The section's content */
  sectionValue?: { t_zone_text?: string | null; t_zone_imageConnection?: Picture | null } | null
  /** Behind a chosen option */
  backgroundColor?: ColorValue
  /** Of a ticked box */
  iconColor?: ColorValue
  /** The first two questions then have pictures beside their options. */
  isGoal?: boolean
  isMiniIcon?: boolean
  /** Address of the mark beside the suggested options of the first question */
  goalImage?: string
  /** The values of the suggested options */
  defaultAnswers?: readonly string[]
}

/** A question with options to choose from. */
export function CommonConsultationSelection({ question, pageCount }: Props) {
  const shown = question?.[pageCount - 1]
  return (
    <CommonTitle title={shown?.title} subTitle={shown?.subtitle} subHeading={shown?.subheading} />
  )
}
