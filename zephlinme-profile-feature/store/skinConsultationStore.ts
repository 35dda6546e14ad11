import type { SkinRecommendations } from '@qv/common-consultation/recommendations/SkinRecommendations'
import { create } from 'zustand'
import type { SectionId } from './constants'
import type { ConsultationSectionData, InnerAnswer, PhotoSectionData } from './SkinProfile'

export type SkinConsultation = {
  /** The section whose questions are open */
  activeSection: SectionId | '' | null
  /** There are answers of a visitor that no service has yet. */
  hasAnnonymousData: boolean
  /** 0 to 100 */
  consultationProgress: number
  focusAreasSection: ConsultationSectionData
  lifestyleSection: ConsultationSectionData
  photoAssessmentSection: PhotoSectionData
  yourSkinSection: ConsultationSectionData
  youSection: ConsultationSectionData<InnerAnswer>
  /** Empty until they were asked for, and after each change of an answer */
  recommendations: SkinRecommendations
}

const noAnswers = () => ({ percentageProgress: 0, questions: [] })

export const emptyConsultation = (): SkinConsultation => ({
  activeSection: '',
  hasAnnonymousData: false,
  consultationProgress: 0,
  focusAreasSection: noAnswers(),
  lifestyleSection: noAnswers(),
  photoAssessmentSection: { percentageProgress: 0, assessment: {} },
  yourSkinSection: noAnswers(),
  youSection: noAnswers(),
  recommendations: {},
})

/** Only `consultationActions` write to it. */
export const useSkinConsultationStore = create(emptyConsultation)
