import { toExitTexts } from '@qv/common-consultation/sections/toExitTexts'
import { useContent } from '@qv/services/content/useContent'
import { useEffect } from 'react'
import { FETCH_WELLNESS_LOCALIZATION_DATA } from '../content/wellnessPages'
import { ActionKind } from '../state/wellnessState'
import { wellnessDispatch } from '../state/wellnessStore'

/** Loads what the prompts of all wellness screens say. */
export function useSharedWellnessTexts() {
  const { page } = useContent(FETCH_WELLNESS_LOCALIZATION_DATA, 'WellnessConsultation')
  useEffect(() => {
    const payload = toExitTexts(page)
    wellnessDispatch({ type: ActionKind.updateWellnessLocalizationData, payload })
  }, [page])
}
