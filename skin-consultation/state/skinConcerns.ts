import {
  type SkinAnswers,
  suggestedConcerns as suggestedBy,
  topConcerns,
} from '@qv/common-consultation/skin/topConcerns'
import type { SkinFeatureState } from './skinState'

/** What was saved, and the last photo since the app's start */
const known = ({ skinProfileData, youCamAnalyseResult }: SkinFeatureState): SkinAnswers => ({
  lifestyle: skinProfileData.lifestyle,
  yourSkin: skinProfileData.yourSkin,
  photo: youCamAnalyseResult,
})

/** The three things that matter most. Who has said nothing has them, too. */
export const skinConcerns = (state: SkinFeatureState) => topConcerns(known(state))

/** The same, but none before there is an answer or a photo that suggests them */
export const suggestedConcerns = (state: SkinFeatureState) => suggestedBy(known(state))
