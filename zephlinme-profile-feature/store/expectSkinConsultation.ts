/*
 * Throws for an id other than that of the skin consultation.
 */
import { questionnaireTypeEnums } from './constants'

export function expectSkinConsultation(questionnaireId: string) {
  if (questionnaireId !== questionnaireTypeEnums.SKIN)
    throw new Error(`Invalid questionnaire ID: ${questionnaireId}`)
}
