import { ClearWellnessData } from '@qv/wellness-consultation/state/wellnessState'
import { wellnessDispatch } from '@qv/wellness-consultation/state/wellnessStore'

/**
 * Gives the function that empties what the skin and the wellness consultation, in this order, hold
 * of a person. There is nothing to empty of the skin consultation until it exists.
 */
export const useClearConsultations = () => clearConsultations

const clearConsultations = () => wellnessDispatch(ClearWellnessData)
