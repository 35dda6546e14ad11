import type {
  ProductContentBySku,
  SkinRecommendations,
} from '@qv/common-consultation/recommendations/SkinRecommendations'
import { loadProductContent } from '@qv/common-consultation/skin/loadProductContent'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useReducer, useRef, useState } from 'react'
import { useShallow } from 'zustand/react/shallow'
import type { OpenQuestionnaireId } from '../entry/ConsultationSection'
import { eventIdentifier } from '../store/constants'
import { consultationActions } from '../store/consultationActions'
import { useSkinConsultationStore } from '../store/skinConsultationStore'

const component = 'ConsultationRecommendation'

type Found = {
  recommendations: SkinRecommendations
  products: ProductContentBySku
  /** They were chosen while the page is open. */
  isFresh: boolean
}
type Load = { status: 'loading' | 'failed' } | ({ status: 'ready' } & Found)

const { getState } = useSkinConsultationStore

/**
 * What is recommended by the answers, with the products themselves. It is chosen anew after each save
 * of a section, and for whoever signs in meanwhile.
 */
export function useRecommendations(id: OpenQuestionnaireId) {
  const { person, isComing } = useSkinConsultationStore(
    useShallow(state => ({
      person: state.person,
      // Their answers are still on the way, and may be others than those of the visitor.
      isComing: state.person.sapId !== undefined && !state.isSynced,
    })),
  )
  const [load, setLoad] = useState<Load>({ status: 'loading' })
  const [attempt, retry] = useReducer((count: number) => count + 1, 0)
  const fresh = useRef<SkinRecommendations>(undefined)

  // biome-ignore lint/correctness/useExhaustiveDependencies: again after a failure
  useEffect(() => {
    let isLatest = true
    const prefix = eventIdentifier[id]

    async function choose() {
      const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
      const chosen = await consultationActions(id).getRecommendationData(market, person.sapId)
      fresh.current = chosen
      const params = { recommend_products: JSON.stringify(chosen) }
      const action = 'ZephlinProfile-FetchRecommendedProducts'
      Logger.event(`${prefix}_RecommendedProducts`, component, params, action)
      return chosen
    }
    async function find(): Promise<Found> {
      // Each save empties the recommendations, so one that is under way has to end first.
      await person.inTurn(async () => {})
      const held = getState().recommendations
      const recommendations = Object.keys(held).length > 0 ? held : await choose()
      const products = await loadProductContent({ result: { recommendations } })
      return { recommendations, products, isFresh: recommendations === fresh.current }
    }

    setLoad({ status: 'loading' })
    if (!isComing)
      find().then(
        found => isLatest && setLoad({ status: 'ready', ...found }),
        error => {
          if (!isLatest) return
          const message = `${prefix}_Recommendation Error generating recommendation`
          Logger.error(message, component, error)
          setLoad({ status: 'failed' })
        },
      )
    return () => {
      isLatest = false
    }
  }, [id, person, isComing, attempt])

  return { load, retry }
}
