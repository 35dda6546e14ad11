/** Phones do so by themselves. */
export const pressWithSpaceBar = () => {}
