/*
 * Asks the recommendation service for products, loads their content and reports one status for
 * both steps. The request is kept as JSON text in `asked`, so equal answers do not start a new
 * one; a changed `asked` or language makes a new `ask`, and the effect runs it. Products and
 * failures go to the skin store, while the answer and the asking flag stay in the hook. A counter
 * numbers the asks, so that an outcome is used just when nothing has replaced its ask meanwhile.
 */
import type { RecommendationAnswer } from '@qv/common-consultation/recommendations/SkinRecommendations'
import { askService } from '@qv/common-consultation/service/askService'
import {
  type ServiceErrorRecord,
  toServiceError,
} from '@qv/common-consultation/service/ConsultationServiceError'
import { loadProductContent } from '@qv/common-consultation/skin/loadProductContent'
import { useCurrentPrices } from '@qv/common-consultation/skin/useCurrentPrices'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useCallback, useEffect, useRef, useState } from 'react'
import { ActionKind } from '../state/skinState'
import { skinDispatch, useSkinStore } from '../state/skinStore'
import { toRecommendationRequest } from './toRecommendationRequest'

const component = 'SkinRecommendation'

/** What is recommended, with the products themselves */
async function recommend(body: object) {
  // Taken before the request, so that it stands for the session that asked. If that is no longer
  // current once the products are loaded, they are dropped as `left`.
  const { isCurrent } = currentSession()
  const outcome = await askService<RecommendationAnswer>({
    apiName: 'postSkinRecommendation',
    body,
  })
  if (outcome.status !== 'answered') return outcome
  try {
    const products = await loadProductContent(outcome.answer)
    return isCurrent() ? { ...outcome, products } : ({ status: 'left' } as const)
  } catch (error) {
    Logger.warn('There are no products for a recommendation', { error: describeError(error) })
    return { status: 'failed', error: toServiceError() } as const
  }
}

const keepFailure = (payload: ServiceErrorRecord) =>
  skinDispatch({ type: ActionKind.productContentErrorOnSave, payload })

/**
 * Asks for products when the page opens, and again when what is saved of the person has changed. Those in
 * view stay until the page is left, since that may have happened on another phone.
 */
export function useRecommendations() {
  const profile = useSkinStore(s => s.skinProfileData)
  const goals = useSkinStore(s => s.skinFocusAreas)
  const products = useCurrentPrices(useSkinStore(s => s.productContent))
  const hasFailed = useSkinStore(s => Boolean(s.productContentErrorOnSave.isAxiosError))
  useLocalization()
  const language = getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)
  const market = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // The same answers often come anew.
  const latestRequest = JSON.stringify(toRecommendationRequest(market, profile, goals))
  const person = usePersonKey()
  const isInView = useIsScreenInView()
  const [asked, setAsked] = useState({ request: latestRequest, person })
  // True from the first draw, before the effect has run, so the page does not begin as ready with
  // nothing in it.
  const [isAsking, setAsking] = useState(true)
  const [answer, setAnswer] = useState<RecommendationAnswer>({})
  const latest = useRef(0)

  const isOther = asked.person !== person
  // Products in view are kept when just the request changes. A running or failed ask has none to
  // keep, and a change of person is taken up regardless.
  const isKept = isInView && !isAsking && !hasFailed
  // React draws again at once with the new `asked`; both comparisons then match, so this ends
  // after one round.
  if (isOther || (asked.request !== latestRequest && !isKept))
    setAsked({ request: latestRequest, person })

  // biome-ignore lint/correctness/useExhaustiveDependencies: products are described in the language
  const ask = useCallback(async () => {
    // The first ask has number 1 and finds `latest` at 2 once another has begun or the cleanup
    // below has run.
    const turn = ++latest.current
    setAsking(true)
    keepFailure({ isAxiosError: false })
    const found = await recommend(JSON.parse(asked.request))
    // A replaced ask ends without touching the asking flag, since the newer one is still at work.
    if (turn !== latest.current || found.status === 'left') return
    if (found.status === 'failed') {
      const message = 'SkinV2Recommendation Section has encountered Error '
      Logger.error(message, component, found.error.statusCode, found.error)
      keepFailure(found.error)
    } else {
      const params = { recommend_products: JSON.stringify(found.answer) }
      Logger.event('skinV2RecommendedProducts', component, params)
      // Products and answer are both set before asking ends, so `ready` finds them together.
      skinDispatch({ type: ActionKind.productContent, payload: found.products })
      setAnswer(found.answer)
    }
    setAsking(false)
  }, [asked, language])
  useEffect(() => {
    void ask()
    return () => {
      latest.current++
    }
  }, [ask])

  // Asking comes first, so a retry shows as loading and not as the failure before it.
  const status = isAsking ? 'loading' : hasFailed ? 'failed' : 'ready'
  return { status, answer, products, ask } as const
}
