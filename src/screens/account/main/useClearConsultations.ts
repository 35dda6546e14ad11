/**
 * Gives the function that empties what the skin and the wellness consultation, in this order, hold
 * of a person. There is nothing to empty until they exist.
 */
export const useClearConsultations = () => clearNothing

const clearNothing = () => {}
