import { useShallow } from 'zustand/react/shallow'
import { type SkinConsultation, useSkinConsultationStore } from './skinConsultationStore'

export type ShownConsultation = Omit<SkinConsultation, 'hasAnnonymousData'>

/** All that screens show of the consultation */
export const useSkinConsultation = (): ShownConsultation =>
  useSkinConsultationStore(
    useShallow(state => ({
      activeSection: state.activeSection,
      consultationProgress: state.consultationProgress,
      focusAreasSection: state.focusAreasSection,
      lifestyleSection: state.lifestyleSection,
      photoAssessmentSection: state.photoAssessmentSection,
      yourSkinSection: state.yourSkinSection,
      youSection: state.youSection,
      recommendations: state.recommendations,
    })),
  )
