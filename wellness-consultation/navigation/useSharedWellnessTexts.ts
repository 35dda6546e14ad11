import { toExitTexts } from '@qv/common-consultation/sections/toExitTexts'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useContent } from '@qv/services/content/useContent'
import { useRetryWhen } from '@qv/services/content/useRetryWhen'
import { useEffect } from 'react'
import { FETCH_WELLNESS_LOCALIZATION_DATA } from '../content/wellnessPages'
import { ActionKind } from '../state/wellnessState'
import { wellnessDispatch } from '../state/wellnessStore'

/** Loads what the prompts of all wellness screens say. */
export function useSharedWellnessTexts() {
  const content = useContent(FETCH_WELLNESS_LOCALIZATION_DATA, 'WellnessConsultation')
  // Whoever has got on to the sections may have a better connection by then.
  useRetryWhen(!useIsScreenInView(), content)
  const { page } = content
  useEffect(() => {
    const payload = toExitTexts(page)
    wellnessDispatch({ type: ActionKind.updateWellnessLocalizationData, payload })
  }, [page])
}
