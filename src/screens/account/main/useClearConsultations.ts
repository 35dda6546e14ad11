import { ClearSkinData } from '@qv/skin-consultation/state/skinState'
import { skinDispatch } from '@qv/skin-consultation/state/skinStore'
import { ClearWellnessData } from '@qv/wellness-consultation/state/wellnessState'
import { wellnessDispatch } from '@qv/wellness-consultation/state/wellnessStore'

/**
 * Gives the function that empties what the skin and the wellness consultation, in this order, hold
 * of a person.
 */
export const useClearConsultations = () => clearConsultations

function clearConsultations() {
  skinDispatch(ClearSkinData)
  wellnessDispatch(ClearWellnessData)
}
