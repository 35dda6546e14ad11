/** Browsers have them. */
export const installArrayCopies = () => {}
