import { useShallow } from 'zustand/react/shallow'
import { type ShownConsultation, useSkinConsultationStore } from './skinConsultationStore'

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
