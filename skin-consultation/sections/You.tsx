/** Whose skin it is */
export const You = () => null
