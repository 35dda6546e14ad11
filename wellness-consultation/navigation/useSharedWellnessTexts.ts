import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useEffect } from 'react'
import { FETCH_WELLNESS_LOCALIZATION_DATA } from '../content/wellnessPages'
import { ActionKind } from '../state/wellnessState'
import { wellnessDispatch } from '../state/wellnessStore'

/** Nobody should be asked without words. */
const defaults = {
  exit_popup_title: 'Leave the consultation?',
  exit_section_popup_title: 'Leave this section?',
  continue_btn: 'Leave',
  cancel_btn: 'Stay',
}

/** Loads what the prompts of all wellness screens say. */
export function useSharedWellnessTexts() {
  const { page } = useContent(FETCH_WELLNESS_LOCALIZATION_DATA, 'WellnessConsultation')
  useEffect(() => {
    const payload = withDefaults(page ?? {}, defaults)
    wellnessDispatch({ type: ActionKind.updateWellnessLocalizationData, payload })
  }, [page])
}
