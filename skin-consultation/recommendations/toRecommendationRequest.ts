import { withSkinType } from '@qv/common-consultation/skin/withSkinType'
import type { SkinProfile, SkinSectionData } from '../state/skinState'

/** What the service wants to know of somebody's skin */
export const toRecommendationRequest = (
  market: string,
  profile: SkinProfile,
  goals: SkinSectionData,
) => ({
  market,
  skinProfile: { ...profile, yourSkin: withSkinType(profile.yourSkin ?? undefined) },
  myGoals: goals,
})
