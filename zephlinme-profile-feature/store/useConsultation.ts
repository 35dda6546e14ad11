import { expectSkinConsultation } from './expectSkinConsultation'
import type { ShownConsultation } from './skinConsultationStore'
import { useSkinConsultation } from './useSkinConsultation'

/** The answers, progress and recommendations of a questionnaire */
export function useConsultation(questionnaireId: string): ShownConsultation {
  expectSkinConsultation(questionnaireId)
  return useSkinConsultation()
}
