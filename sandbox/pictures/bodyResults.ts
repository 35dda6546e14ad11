/**
 * Exports an empty set, so it adds no pictures or names.
 */
export const bodyResults = {}
