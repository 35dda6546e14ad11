import type { SkinRecommendations } from '@qv/common-consultation/recommendations/SkinRecommendations'
import { withSkinType } from '@qv/common-consultation/skin/withSkinType'
import { askForRecommendations } from './profileService'
import type { SapId } from './saveSection'
import { type SkinConsultation, useSkinConsultationStore } from './skinConsultationStore'

const { getState, setState } = useSkinConsultationStore

function toRequest(consultation: SkinConsultation, market: string, sapId: SapId) {
  const owner = { sapId: sapId || 'anonymous' }
  return {
    market,
    skinProfile: {
      ...owner,
      overallPercentageProgress: consultation.consultationProgress,
      yourSkin: withSkinType(consultation.yourSkinSection),
      lifestyle: consultation.lifestyleSection,
      photoAssessment: consultation.photoAssessmentSection,
      you: consultation.youSection,
    },
    myGoals: { ...owner, ...consultation.focusAreasSection },
  }
}

async function choose(now: SkinConsultation, market: string, sapId: SapId) {
  const recommendations = await askForRecommendations(toRequest(now, market, sapId))
  // Nothing was saved since.
  if (getState().recommendations === now.recommendations) setState({ recommendations })
  return recommendations
}

/** By the record that each will replace, so that who comes back waits for the same request. */
const underWay = new WeakMap<SkinRecommendations, Promise<SkinRecommendations>>()

/** Asks what is good for the skin, by the answers in hand, and keeps it until they are saved anew. */
export async function getRecommendationData(
  market: string,
  sapId: SapId,
): Promise<SkinRecommendations> {
  const { person } = getState()
  // Each save empties the recommendations, so one that is under way has to end first.
  await person.inTurn(async () => {})
  const now = getState()
  if (now.person === person) {
    const held = now.recommendations
    const choice =
      underWay.get(held) ?? choose(now, market, sapId).finally(() => underWay.delete(held))
    underWay.set(held, choice)
    const recommendations = await choice
    if (getState().recommendations === recommendations) return recommendations
    if (getState().person === person) return getRecommendationData(market, sapId)
  }
  throw new Error('Whoever asked for recommendations is no longer there')
}
