/** Phones have no bench. */
export const benchPage = undefined
