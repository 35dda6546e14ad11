import type { SkinConcern } from '@qv/common-consultation/skin/concernWeights'
import { topConcerns } from '@qv/common-consultation/skin/topConcerns'
import type { ShownConsultation } from './useSkinConsultation'

export type { SkinConcern }

type Answered = Pick<
  ShownConsultation,
  'youSection' | 'lifestyleSection' | 'yourSkinSection' | 'photoAssessmentSection'
>

/** Other names of questions than the weights have */
const keys = { gender: 'sex', sourceOfSpf: 'sourceOfSPF', pollutionLevel: 'polutionLevel' }

/** The three concerns that the answers and the photo speak for, the strongest first */
export const skinConcerns = (consultation: Answered): SkinConcern[] =>
  topConcerns(
    {
      you: consultation.youSection,
      lifestyle: consultation.lifestyleSection,
      yourSkin: consultation.yourSkinSection,
      photo: consultation.photoAssessmentSection.assessment,
    },
    keys,
  )
