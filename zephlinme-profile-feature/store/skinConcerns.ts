import type { SkinConcern } from '@qv/common-consultation/skin/concernWeights'
import {
  type SkinAnswers,
  suggestedConcerns as suggestedBy,
  topConcerns,
} from '@qv/common-consultation/skin/topConcerns'
import type { Sections } from './skinConsultationStore'

export type { SkinConcern }

/** Other names of questions than the weights have */
const keys = { gender: 'sex', sourceOfSpf: 'sourceOfSPF', pollutionLevel: 'polutionLevel' }

type Answered = Omit<Sections, 'focusAreasSection'>

const known = (answered: Answered): SkinAnswers => ({
  you: answered.youSection,
  lifestyle: answered.lifestyleSection,
  yourSkin: answered.yourSkinSection,
  photo: answered.photoAssessmentSection.assessment,
})

/** The three things that matter most, the strongest first. Whose skin has no concerns has them, too. */
export const skinConcerns = (answered: Answered): SkinConcern[] =>
  topConcerns(known(answered), keys)

/** The same, but none where no answer and no photo speaks for any: these are marked as suggested. */
export const suggestedConcerns = (answered: Answered): SkinConcern[] =>
  suggestedBy(known(answered), keys)
