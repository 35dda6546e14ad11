/** Browsers have their own. */
export const installBase64 = () => {}
