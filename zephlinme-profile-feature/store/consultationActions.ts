/*
 * Joins the skin consultation's actions with those for the common strings, once the id has passed
 * a check that throws.
 */
import { getCommonStrings, saveCommonStrings } from './commonStrings'
import { expectSkinConsultation } from './expectSkinConsultation'
import { skinConsultationActions } from './skinConsultationActions'

/** What can be done in a questionnaire */
export function consultationActions(questionnaireId: string) {
  expectSkinConsultation(questionnaireId)
  return { ...skinConsultationActions, getCommonStrings, saveCommonStrings }
}
