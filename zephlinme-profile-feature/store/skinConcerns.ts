import type { SkinConcern } from '@qv/common-consultation/skin/concernWeights'
import { topConcerns } from '@qv/common-consultation/skin/topConcerns'
import type { Sections } from './skinConsultationStore'

export type { SkinConcern }

/** Other names of questions than the weights have */
const keys = { gender: 'sex', sourceOfSpf: 'sourceOfSPF', pollutionLevel: 'polutionLevel' }

/** The three concerns that the answers and the photo speak for, the strongest first */
export const skinConcerns = (consultation: Omit<Sections, 'focusAreasSection'>): SkinConcern[] =>
  topConcerns(
    {
      you: consultation.youSection,
      lifestyle: consultation.lifestyleSection,
      yourSkin: consultation.yourSkinSection,
      photo: consultation.photoAssessmentSection.assessment,
    },
    keys,
  )
