import { topConcerns } from '@qv/common-consultation/skin/topConcerns'
import type { SkinFeatureState } from './skinState'

/** The three things that matter most by what was saved, and by the last photo since the app's start. */
export const skinConcerns = ({ skinProfileData, youCamAnalyseResult }: SkinFeatureState) =>
  topConcerns({
    lifestyle: skinProfileData.lifestyle,
    yourSkin: skinProfileData.yourSkin,
    photo: youCamAnalyseResult,
  })
