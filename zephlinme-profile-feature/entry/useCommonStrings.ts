import { useContent } from '@qv/services/content/useContent'
import { useLayoutEffect } from 'react'
import { FETCH_ALL_COMMON_STRINGS } from '../content/consultationPages'
import { consultationActions } from '../store/consultationActions'
import type { OpenQuestionnaireId } from './ConsultationSection'

/** Keeps what the editors call things throughout the consultation, for all of its pages. */
export function useCommonStrings(id: OpenQuestionnaireId) {
  const content = useContent(FETCH_ALL_COMMON_STRINGS, 'SkinConsultationNavigator')
  const items = content.status === 'ready' ? content.all.result : undefined
  useLayoutEffect(() => {
    if (items) consultationActions(id).saveCommonStrings({ result: { items } })
  }, [id, items])
  return content
}
