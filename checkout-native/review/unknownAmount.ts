/** Stands where nothing is known yet: a 0 would be a price. */
export const unknownAmount = '----'
